import type { DisplayObject } from '#engine';
import { clamp, Script } from '#engine';

/** How far aside a foe is drawn who stands where the hero stands, as a share of both their widths. */
const SHARE = 0.4;
/** Foes stand in one place who are no farther from each other than these shares of a width and a height. */
const SAME_PLACE = { x: 0.6, y: 0.3 } as const;
/** Small ones, too, have a name that is as high as others'. */
const NAME_PX = 34;
/** Each of them is drawn farther out than the one before by this share of the broader one, at most so many times. */
const STEP = 0.75;
const MOST_STEPS = 2;
/** Whoever looks so many times as broad as another one would hide it, and is seen behind it. */
const GIANT = 1.5;
/**
 * But nobody is seen farther from where he stands, lest somebody far away seems to bite. Giants are: they reach back to the
 * hero, and would hide him.
 */
const FARTHEST_PX = 120;
/** Where that leaves no room, each comes forward instead, at most so far: one reads the names of those behind him. */
const FORWARD_PX = 42;
/** So much of the way there it takes in each step. */
const PACE = 0.15;
/** For less than that it does not change sides. */
export const MIN_TURN_DISTANCE_PX = 20;
/** Nobody farther from the hero than that has to be told apart. */
const NEAR_PX = 600;

/** Who is after a hero, in the order in which they came. */
const packs = new WeakMap<DisplayObject, Set<AvoidHeroOverlap>>();

/**
 * The hero would hide a foe who is near, and foes who come the same way would hide each other: they are drawn side by
 * side, each with its name and its life. Blows reach them where they stand, not where they are seen.
 */
export class AvoidHeroOverlap extends Script {
  private side: 1 | -1 | 0 = 0;
  /** So far to the right he is drawn on the map, px: his own units turn with him. */
  private aside = 0;

  /** `offsetShare` is for foes who look larger than their bodies are; where all stand on one line, nobody comes `forward`. */
  constructor(
    private readonly hero: DisplayObject,
    public offsetShare = SHARE,
    private readonly forward = FORWARD_PX,
  ) {
    super();
  }

  override awake(): void {
    packs.set(this.hero, this.pack.add(this));
  }

  override destroy(): void {
    this.pack.delete(this);
  }

  private get pack(): Set<AvoidHeroOverlap> {
    return packs.get(this.hero) ?? new Set();
  }

  override update(): void {
    const { owner, hero } = this;
    const [body, his] = [owner.boundsInParent(), hero.boundsInParent()];
    const [dx, dy] = [body.x + body.width / 2 - his.x - his.width / 2, body.bottom - his.bottom];
    const distance = Math.hypot(dx, dy);
    if (distance > NEAR_PX && this.aside === 0) return;
    if (!this.side || Math.abs(dx) > MIN_TURN_DISTANCE_PX) this.side = dx > 0 ? 1 : -1;
    const { breadth } = this;
    const before = this.thoseBefore(breadth);
    const fromHim = Math.max(0, (body.width + his.width) * this.offsetShare - distance / 2);
    const out = before.reduce((px, other) => px + STEP * Math.max(other.breadth, breadth), fromHim);
    const forward = clamp(out - FARTHEST_PX, 0, before.length * this.forward);
    const most = Math.max(fromHim, Math.sqrt(FARTHEST_PX ** 2 - forward ** 2));
    this.aside = approach(this.aside, Math.min(out, most) * this.side);
    owner.drawOffsetX = this.aside / owner.scaleX;
    owner.drawOffsetY = approach(owner.drawOffsetY, forward / owner.scaleY);
  }

  /** Those in its place who came there earlier. A giant is always before others, as it would hide them. */
  private thoseBefore(breadth: number): AvoidHeroOverlap[] {
    const found: AvoidHeroOverlap[] = [];
    let cameEarlier = true;
    for (const other of this.pack) {
      if (found.length === MOST_STEPS) break;
      if (other === this) cameEarlier = false;
      else if (other.side === this.side && this.isWith(other)) {
        const ratio = other.breadth / breadth;
        if (ratio > GIANT || (cameEarlier && ratio > 1 / GIANT)) found.push(other);
      }
    }
    return found;
  }

  private isWith({ owner: { x, y, visible } }: AvoidHeroOverlap): boolean {
    const { owner } = this;
    return (
      visible &&
      Math.abs(x - owner.x) < owner.width * SAME_PLACE.x &&
      Math.abs(y - owner.y) < Math.max(owner.height * SAME_PLACE.y, NAME_PX)
    );
  }

  /** How broad it looks. */
  private get breadth(): number {
    return (this.owner.boundsInParent().width * this.offsetShare) / SHARE;
  }
}

function approach(from: number, to: number): number {
  const way = to - from;
  return Math.abs(way) < 1 ? to : from + way * PACE;
}

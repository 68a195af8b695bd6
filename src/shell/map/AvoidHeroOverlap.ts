import type { DisplayObject } from '#engine';
import { clamp, Script } from '#engine';

/** How far aside a foe is drawn who stands where the hero stands, as a share of both their widths. */
const DEFAULT_OFFSET_SHARE = 0.4;
/** Foes stand in one place who are no farther from each other than these shares of a width and a height. */
const OVERLAP_SHARES = { x: 0.6, y: 0.3 } as const;
/** Small ones, too, have a name that is as high as others'. */
const NAME_HEIGHT_PX = 34;
/** Each of them is drawn farther out than the one before by this share of the broader one, at most so many times. */
const SPACING_SHARE = 0.75;
const MAX_ENEMIES_BEFORE = 2;
/** Whoever looks so many times as broad as another one would hide it, and is seen behind it. */
const GIANT_WIDTH_RATIO = 1.5;
/**
 * But nobody is seen farther from where he stands, lest somebody far away seems to bite. Giants are: they reach back to the
 * hero, and would hide him.
 */
const MAX_OFFSET_PX = 120;
/** Where that leaves no room, each comes forward instead, at most so far: one reads the names of those behind him. */
const FORWARD_OFFSET_PX = 42;
/** So much of the way there it takes in each step. */
const OFFSET_LERP = 0.15;
/** For less than that it does not change sides. */
export const MIN_TURN_DISTANCE_PX = 20;
/** Nobody farther from the hero than that has to be told apart. */
const MAX_HERO_DISTANCE_PX = 600;

/** Who is after a hero, in the order in which they came. */
const enemiesByHero = new WeakMap<DisplayObject, Set<AvoidHeroOverlap>>();

/**
 * The hero would hide a foe who is near, and foes who come the same way would hide each other: they are drawn side by
 * side, each with its name and its life. Blows reach them where they stand, not where they are seen.
 */
export class AvoidHeroOverlap extends Script {
  private side: 1 | -1 | 0 = 0;
  /** So far to the right he is drawn on the map, px: his own units turn with him. */
  private offsetX = 0;

  /** `offsetShare` is for foes who look larger than their bodies are; where all stand on one line, nobody comes `forward`. */
  constructor(
    private readonly hero: DisplayObject,
    public offsetShare = DEFAULT_OFFSET_SHARE,
    private readonly forwardOffset = FORWARD_OFFSET_PX,
  ) {
    super();
  }

  override awake(): void {
    enemiesByHero.set(this.hero, this.enemies.add(this));
  }

  override destroy(): void {
    this.enemies.delete(this);
  }

  private get enemies(): Set<AvoidHeroOverlap> {
    return enemiesByHero.get(this.hero) ?? new Set();
  }

  override update(): void {
    const { owner, hero } = this;
    const [ownBounds, heroBounds] = [owner.boundsInParent(), hero.boundsInParent()];
    const [dx, dy] = [
      ownBounds.x + ownBounds.width / 2 - heroBounds.x - heroBounds.width / 2,
      ownBounds.bottom - heroBounds.bottom,
    ];
    const distance = Math.hypot(dx, dy);
    if (distance > MAX_HERO_DISTANCE_PX && this.offsetX === 0) return;
    if (!this.side || Math.abs(dx) > MIN_TURN_DISTANCE_PX) this.side = dx > 0 ? 1 : -1;
    const { visibleWidth } = this;
    const enemiesBefore = this.findEnemiesBefore(visibleWidth);
    const offsetFromHero = Math.max(
      0,
      (ownBounds.width + heroBounds.width) * this.offsetShare - distance / 2,
    );
    const totalOffset = enemiesBefore.reduce(
      (px, other) => px + SPACING_SHARE * Math.max(other.visibleWidth, visibleWidth),
      offsetFromHero,
    );
    const offsetY = clamp(totalOffset - MAX_OFFSET_PX, 0, enemiesBefore.length * this.forwardOffset);
    const maxOffset = Math.max(offsetFromHero, Math.sqrt(MAX_OFFSET_PX ** 2 - offsetY ** 2));
    this.offsetX = moveTowards(this.offsetX, Math.min(totalOffset, maxOffset) * this.side);
    owner.drawOffsetX = this.offsetX / owner.scaleX;
    owner.drawOffsetY = moveTowards(owner.drawOffsetY, offsetY / owner.scaleY);
  }

  /** Those in its place who came there earlier. A giant is always before others, as it would hide them. */
  private findEnemiesBefore(visibleWidth: number): AvoidHeroOverlap[] {
    const found: AvoidHeroOverlap[] = [];
    let cameEarlier = true;
    for (const other of this.enemies) {
      if (found.length === MAX_ENEMIES_BEFORE) break;
      if (other === this) cameEarlier = false;
      else if (other.side === this.side && this.overlaps(other)) {
        const widthRatio = other.visibleWidth / visibleWidth;
        if (widthRatio > GIANT_WIDTH_RATIO || (cameEarlier && widthRatio > 1 / GIANT_WIDTH_RATIO))
          found.push(other);
      }
    }
    return found;
  }

  private overlaps({ owner: { x, y, visible } }: AvoidHeroOverlap): boolean {
    const { owner } = this;
    return (
      visible &&
      Math.abs(x - owner.x) < owner.width * OVERLAP_SHARES.x &&
      Math.abs(y - owner.y) < Math.max(owner.height * OVERLAP_SHARES.y, NAME_HEIGHT_PX)
    );
  }

  /** How broad it looks. */
  private get visibleWidth(): number {
    return (this.owner.boundsInParent().width * this.offsetShare) / DEFAULT_OFFSET_SHARE;
  }
}

function moveTowards(from: number, to: number): number {
  const difference = to - from;
  return Math.abs(difference) < 1 ? to : from + difference * OFFSET_LERP;
}

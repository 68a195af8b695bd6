import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';

/** How far aside a foe is drawn who stands where the hero stands, as a share of both their widths. */
const SHARE = 0.4;
/** Foes stand in one place who are no farther from each other than these shares of a width and a height. */
const SAME_PLACE = { x: 0.6, y: 0.3 } as const;
/** Small ones, too, have a name that is as high as others'. */
const NAME_PX = 34;
/** Each of them is drawn farther out than the one before by this share of its width, at most so many times. */
const STEP = 0.75;
const MOST_STEPS = 3;
/** So much of the way there it takes in each step. */
const PACE = 0.15;
/** For less than that it does not change sides. */
export const TURN_PX = 20;
/** Nobody farther from the hero than that has to be told apart. */
const NEAR_PX = 600;

/** Who is after a hero, in the order in which they came. */
const packs = new WeakMap<DisplayObject, Set<BesideHero>>();

/**
 * The hero would hide a foe who is near, and foes who come the same way would hide each other: they are drawn side by
 * side, each with its name and its life. Blows reach them where they stand, not where they are seen.
 */
export class BesideHero extends Script {
  private side: 1 | -1 = 1;

  /** `share` is for foes who look larger than their bodies are. */
  constructor(
    private readonly hero: DisplayObject,
    public share = SHARE,
  ) {
    super();
  }

  override awake(): void {
    packs.set(this.hero, this.pack.add(this));
  }

  override destroy(): void {
    this.pack.delete(this);
  }

  private get pack(): Set<BesideHero> {
    return packs.get(this.hero) ?? new Set();
  }

  override update(): void {
    const { owner, hero } = this;
    const [feet, his] = [feetOf(owner), feetOf(hero)];
    const distance = Utils.GetDistance(feet.x, feet.y, his.x, his.y);
    if (distance > NEAR_PX && owner.aside === 0) return;
    const fromHero = feet.x - his.x;
    if (Math.abs(fromHero) > TURN_PX) this.side = fromHero > 0 ? 1 : -1;
    const fromHim = Math.max(0, (owner.width + hero.width) * this.share - distance / 2);
    const fromOthers = this.countBefore() * STEP * owner.width * (this.share / SHARE);
    const way = (fromHim + fromOthers) * this.side - owner.aside;
    if (way !== 0) owner.aside += Math.abs(way) < 1 ? way : way * PACE;
  }

  /** How many of those who came earlier stand in its place. */
  private countBefore(): number {
    const { owner, side } = this;
    let count = 0;
    for (const other of this.pack) {
      if (other === this || count === MOST_STEPS) break;
      const { x, y, visible } = other.owner;
      const isHere =
        Math.abs(x - owner.x) < owner.width * SAME_PLACE.x &&
        Math.abs(y - owner.y) < Math.max(owner.height * SAME_PLACE.y, NAME_PX);
      if (visible && other.side === side && isHere) count++;
    }
    return count;
  }
}

/** Wherever it is held. */
const feetOf = ({ x, y, width, height, anchorX, anchorY }: DisplayObject) => ({
  x: x + width * (0.5 - anchorX),
  y: y + height * (1 - anchorY),
});

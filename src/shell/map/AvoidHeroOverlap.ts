import type { DisplayObject } from '#engine';
import { clamp, Script } from '#engine';

/** How far an enemy at the hero's position is drawn to the side, as a share of the width of both together. */
const DEFAULT_OFFSET_SHARE = 0.4;
/** Two enemies overlap if they are closer to each other than these shares of their width and height. */
const OVERLAP_SHARES = { x: 0.6, y: 0.3 } as const;
/** Names are this high even above small enemies, so enemies that are closer than this vertically overlap, too. */
const NAME_HEIGHT_PX = 34;
/** Additional distance for each overlapping enemy, as a share of the wider one's width. */
const SPACING_SHARE = 0.75;
/** At most this many overlapping enemies are taken into account. */
const MAX_ENEMIES_TO_AVOID = 2;
/** An enemy that is this many times wider than another one would hide it, so the smaller one is drawn in front. */
const GIANT_WIDTH_RATIO = 1.5;
/**
 * Maximum distance between the real and the drawn position of an enemy, so that it doesn't seem to attack from far
 * away. Very wide enemies may exceed it, because they would still hide the hero.
 */
const MAX_OFFSET_PX = 120;
/**
 * If the sideways offset has reached its limit, enemies are also drawn lower, by up to this distance for each
 * overlapping enemy. The names behind them stay readable.
 */
const MAX_DOWN_PER_ENEMY_PX = 42;
/** Share of the remaining distance that an enemy's drawn position moves per step. */
const DRAW_OFFSET_LERP = 0.15;
/** An enemy changes sides only if it is horizontally farther from the hero than this. */
export const MIN_TURN_DISTANCE_PX = 20;
/** Enemies that are farther from the hero are drawn at their real position. */
const MAX_HERO_DISTANCE_PX = 600;

/** The enemies of each hero, in the order in which they were added. */
const enemiesByHero = new WeakMap<DisplayObject, Set<AvoidHeroOverlap>>();

/**
 * Add this script to enemies, so that they don't hide the hero or each other: enemies close to the hero are drawn side
 * by side, and each name and life bar stays visible. Only the drawn position changes. Hits still use the real position.
 */
export class AvoidHeroOverlap extends Script {
  /** Side of the hero on which the enemy is drawn: -1 for left, 1 for right, 0 before the first step. */
  private side: 1 | -1 | 0 = 0;
  /**
   * Horizontal distance from the real to the drawn position on the map, px. `drawOffsetX` is in the enemy's own units,
   * which are mirrored when it turns.
   */
  private offsetX = 0;

  /**
   * Pass a larger `offsetShare` for enemies that look wider than their bounds, and 0 as `maxDownPerEnemy` if all
   * characters are on one line.
   */
  constructor(
    private readonly hero: DisplayObject,
    public offsetShare = DEFAULT_OFFSET_SHARE,
    private readonly maxDownPerEnemy = MAX_DOWN_PER_ENEMY_PX,
  ) {
    super();
  }

  override awake(): void {
    const { enemies } = this;
    enemies.add(this);
    // The first enemy of a hero creates the set.
    enemiesByHero.set(this.hero, enemies);
  }

  override destroy(): void {
    this.enemies.delete(this);
  }

  private get enemies(): Set<AvoidHeroOverlap> {
    return enemiesByHero.get(this.hero) ?? new Set();
  }

  override update(): void {
    const { owner, hero } = this;
    const ownBounds = owner.boundsInParent();
    const heroBounds = hero.boundsInParent();
    const dx = ownBounds.x + ownBounds.width / 2 - heroBounds.x - heroBounds.width / 2;
    const distance = Math.hypot(dx, ownBounds.bottom - heroBounds.bottom);
    const isDrawnAtRealPosition = this.offsetX === 0;
    if (distance > MAX_HERO_DISTANCE_PX && isDrawnAtRealPosition) return;

    // The enemy keeps its side until it has clearly passed the hero.
    const hasPassedHero = Math.abs(dx) > MIN_TURN_DISTANCE_PX;
    if (!this.side || hasPassedHero) this.side = dx > 0 ? 1 : -1;

    // The closer the two are, the farther the enemy is drawn to the side.
    const heroClearance = (ownBounds.width + heroBounds.width) * this.offsetShare - distance / 2;
    const { sideways, down } = this.findOffset(Math.max(0, heroClearance));
    this.offsetX = moveTowards(this.offsetX, sideways * this.side);
    owner.drawOffsetX = this.offsetX / owner.scaleX;
    owner.drawOffsetY = moveTowards(owner.drawOffsetY, down / owner.scaleY);
  }

  /**
   * Returns how far to move the drawn position, so that neither the hero nor overlapping enemies are hidden. Enemies
   * move to the side first. If that would be too far, they also move down. `heroClearance` is the distance to the side
   * that keeps the hero visible.
   */
  private findOffset(heroClearance: number): { sideways: number; down: number } {
    const { visibleWidth } = this;
    const enemiesToAvoid = this.findEnemiesToAvoid(visibleWidth);
    let wantedSideways = heroClearance;
    for (const other of enemiesToAvoid)
      wantedSideways += SPACING_SHARE * Math.max(other.visibleWidth, visibleWidth);

    const down = clamp(wantedSideways - MAX_OFFSET_PX, 0, enemiesToAvoid.length * this.maxDownPerEnemy);
    // The drawn position stays in a circle around the real one, so the lower it is, the less it may move sideways.
    const limitInCircle = Math.sqrt(MAX_OFFSET_PX ** 2 - down ** 2);
    // Very wide enemies may leave the circle. Otherwise they would hide the hero.
    const maxSideways = Math.max(limitInCircle, heroClearance);
    const sideways = Math.min(wantedSideways, maxSideways);
    return { sideways, down };
  }

  /**
   * Returns the overlapping enemies for which this one moves aside: those that were added earlier, unless they are much
   * narrower, and all that are much wider.
   */
  private findEnemiesToAvoid(visibleWidth: number): AvoidHeroOverlap[] {
    const found: AvoidHeroOverlap[] = [];
    // The enemies are in the order in which they were added, so those after this one were added later.
    let wasAddedEarlier = true;
    for (const other of this.enemies) {
      if (found.length === MAX_ENEMIES_TO_AVOID) break;
      if (other === this) wasAddedEarlier = false;
      else if (this.movesAsideFor(other, wasAddedEarlier, visibleWidth)) found.push(other);
    }
    return found;
  }

  private movesAsideFor(other: AvoidHeroOverlap, wasAddedEarlier: boolean, visibleWidth: number): boolean {
    if (other.side !== this.side || !this.overlaps(other)) return false;
    const widthRatio = other.visibleWidth / visibleWidth;
    const isMuchWider = widthRatio > GIANT_WIDTH_RATIO;
    const isSimilarOrWider = widthRatio > 1 / GIANT_WIDTH_RATIO;
    return isMuchWider || (wasAddedEarlier && isSimilarOrWider);
  }

  private overlaps({ owner: { x, y, visible } }: AvoidHeroOverlap): boolean {
    const { owner } = this;
    return (
      visible &&
      Math.abs(x - owner.x) < owner.width * OVERLAP_SHARES.x &&
      Math.abs(y - owner.y) < Math.max(owner.height * OVERLAP_SHARES.y, NAME_HEIGHT_PX)
    );
  }

  /** Approximate width of what is drawn, which can be more than the width of the object. */
  private get visibleWidth(): number {
    return (this.owner.boundsInParent().width * this.offsetShare) / DEFAULT_OFFSET_SHARE;
  }
}

function moveTowards(from: number, to: number): number {
  const difference = to - from;
  return Math.abs(difference) < 1 ? to : from + difference * DRAW_OFFSET_LERP;
}

import type { DisplayObject } from '#engine';
import { Script } from '#engine';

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
/** Number of enemies that have been added so far, in all games. */
let addedEnemies = 0;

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
  /** Of two overlapping enemies of similar width, the one with the higher number moves aside. */
  private entryNumber = 0;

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
    this.entryNumber = addedEnemies++;
    // The first enemy of a hero creates the set.
    enemiesByHero.set(this.hero, enemies);
  }

  override destroy(): void {
    this.enemies.delete(this);
  }

  private get enemies(): Set<AvoidHeroOverlap> {
    return enemiesByHero.get(this.hero) ?? new Set();
  }

  /** Draws the enemy to the side while it is near the hero, so that the hero stays visible. */
  override update(): void {
    const own = this.owner.boundsInParent();
    const hero = this.hero.boundsInParent();
    const dx = own.x + own.width / 2 - hero.x - hero.width / 2;
    const distance = Math.hypot(dx, own.bottom - hero.bottom);
    const isFarAway = distance > MAX_HERO_DISTANCE_PX;
    const isAtRealPosition = this.offsetX === 0;
    if (isFarAway && isAtRealPosition) return;

    this.side = this.chooseSide(dx);
    // The closer the enemy is to the hero, the farther it is drawn to the side.
    const largestOffset = (own.width + hero.width) * this.offsetShare;
    const offsetForHero = Math.max(0, largestOffset - distance / 2);
    const { sideways, down } = this.findOffset(offsetForHero);
    this.moveDrawnPosition(sideways * this.side, down);
  }

  /** The enemy keeps its side until it has clearly passed the hero. `dx` is its horizontal distance from the hero. */
  private chooseSide(dx: number): 1 | -1 {
    const hasPassedHero = Math.abs(dx) > MIN_TURN_DISTANCE_PX;
    if (this.side !== 0 && !hasPassedHero) return this.side;
    return dx > 0 ? 1 : -1;
  }

  /**
   * Moves the drawn position one step towards its target. `targetX` and `targetY` are relative to the real position, in
   * pixels of the map.
   */
  private moveDrawnPosition(targetX: number, targetY: number): void {
    const { owner } = this;
    this.offsetX = moveTowards(this.offsetX, targetX);
    owner.drawOffsetX = this.offsetX / owner.scaleX;
    owner.drawOffsetY = moveTowards(owner.drawOffsetY, targetY / owner.scaleY);
  }

  /** Returns the offset at which the enemy hides neither the hero nor overlapping enemies. */
  private findOffset(offsetForHero: number): Offset {
    const { visibleWidth } = this;
    const enemiesToAvoid = this.findEnemiesToAvoid(visibleWidth);
    const offsetForAll = addSpaceFor(enemiesToAvoid, visibleWidth, offsetForHero);
    if (offsetForAll <= MAX_OFFSET_PX) return { sideways: offsetForAll, down: 0 };

    // There is not enough space to the side, so the enemy is also drawn lower.
    const maxDown = enemiesToAvoid.length * this.maxDownPerEnemy;
    const down = Math.min(offsetForAll - MAX_OFFSET_PX, maxDown);
    // The total distance stays at the maximum.
    const sideways = Math.sqrt(MAX_OFFSET_PX ** 2 - down ** 2);
    // Very wide enemies are drawn even farther to the side, because they would still hide the hero.
    return { sideways: Math.max(sideways, offsetForHero), down };
  }

  /** Returns the overlapping enemies for which this one moves aside, but not more than `MAX_ENEMIES_TO_AVOID`. */
  private findEnemiesToAvoid(ownWidth: number): AvoidHeroOverlap[] {
    const found: AvoidHeroOverlap[] = [];
    for (const other of this.enemies) {
      if (found.length === MAX_ENEMIES_TO_AVOID) break;
      if (other !== this && this.movesAsideFor(other, ownWidth)) found.push(other);
    }
    return found;
  }

  /** Whether this enemy moves aside for another one. Of two enemies, only one moves. */
  private movesAsideFor(other: AvoidHeroOverlap, ownWidth: number): boolean {
    if (other.side !== this.side || !this.overlaps(other)) return false;
    // A giant would hide a small enemy, so the small one moves.
    const widthRatio = other.visibleWidth / ownWidth;
    if (widthRatio > GIANT_WIDTH_RATIO) return true;
    if (widthRatio <= 1 / GIANT_WIDTH_RATIO) return false;
    // Of two enemies of similar width, the one that was added later moves.
    return this.entryNumber > other.entryNumber;
  }

  /** Whether another enemy is visible and so close that it overlaps this one, or the name above it. */
  private overlaps({ owner: other }: AvoidHeroOverlap): boolean {
    const { owner } = this;
    if (!other.visible) return false;
    const minDx = owner.width * OVERLAP_SHARES.x;
    const minDy = Math.max(owner.height * OVERLAP_SHARES.y, NAME_HEIGHT_PX);
    return Math.abs(other.x - owner.x) < minDx && Math.abs(other.y - owner.y) < minDy;
  }

  /** Approximate width of what is drawn, which can be more than the width of the object. */
  get visibleWidth(): number {
    return (this.owner.boundsInParent().width * this.offsetShare) / DEFAULT_OFFSET_SHARE;
  }
}

/** Distances from the real to the drawn position of an enemy, px on the map. */
interface Offset {
  readonly sideways: number;
  readonly down: number;
}

/** Adds the space beside overlapping enemies to the space beside the hero. */
function addSpaceFor(enemies: readonly AvoidHeroOverlap[], ownWidth: number, offsetForHero: number): number {
  let offset = offsetForHero;
  for (const enemy of enemies) offset += SPACING_SHARE * Math.max(enemy.visibleWidth, ownWidth);
  return offset;
}

/** Returns a value between the two, so that the drawn position moves smoothly. */
function moveTowards(from: number, to: number): number {
  const difference = to - from;
  return Math.abs(difference) < 1 ? to : from + difference * DRAW_OFFSET_LERP;
}

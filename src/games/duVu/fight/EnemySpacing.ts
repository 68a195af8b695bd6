import type { PointData } from 'pixi.js';
import type { Box, DisplayObject } from '#engine';
import { Script } from '#engine';
import { overlap } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import type { DuVuPlayer } from '../ui/GameDuVu.gen.ts';
import { DuVuBoss, DuVuEnemy } from '../ui/GameDuVu.gen.ts';

/**
 * Two enemies are drawn at least this far apart. The distance is larger than their bodies, so that their heads and
 * weapons stay visible.
 */
const ENEMY_SPACING_PX = { x: 88, y: 62 } as const;
/**
 * No enemy is drawn within this ellipse around the player, because the player's figure would cover it. The center of
 * the ellipse is below the player's feet, so that the figure doesn't cover the heads of enemies further down either.
 */
const PLAYER_MARGIN_PX = { x: 96, y: 126, offsetY: 16 } as const;
const BOSS_MARGIN_PX = { x: 108, y: 62 } as const;
/** Enemies that are too close move apart gradually: by this share of the missing distance per step. */
const PUSH_APART_SHARE_PER_STEP = 0.5;
/** How fast the drawing of an enemy returns to its real position when there is space. */
const DRAW_OFFSET_DECREASE_PX_PER_STEP = 1;
/** Maximum distance between an enemy and its drawing. */
const MAX_DRAW_OFFSET_PX = 110;
/** An enemy that the staff can hit is also drawn at most this far from the player. */
const STAFF_RANGE_PX = 140;
/** Height of the area that an enemy's feet need on the ground. */
const ENEMY_FEET_HEIGHT_PX = 30;
/** Only the nearest enemies are spread out: those within this distance of the player, up to this number. */
const [MAX_DISTANCE_TO_PLAYER_PX, MAX_SPREAD_OUT_ENEMIES] = [700, 60] as const;

/**
 * All enemies walk to exactly the player's position and would hide each other there. This script draws them side by
 * side around the player and the boss. Attacks still hit them at their real positions.
 */
export class EnemySpacing extends Script<DuVuPlayer> {
  constructor(
    private readonly enemyLayer: Component,
    private readonly getWalls: () => readonly Box[],
  ) {
    super();
  }

  override update(): void {
    const drawnPositions = this.findNearestEnemies().map((enemy, index) => new DrawnPosition(enemy, index));
    this.moveApart(drawnPositions);
    const walls = this.getWalls();
    for (const position of drawnPositions) position.updateDrawOffset(this.owner, walls);
  }

  /** Moves the drawn positions a little farther from each other, from the bosses and from the player. */
  private moveApart(positions: readonly DrawnPosition[]): void {
    const bosses = this.enemyLayer.childrenOf(DuVuBoss).map(({ drawnX, y }) => ({ x: drawnX, y }));
    const belowPlayer = { x: this.owner.x, y: this.owner.y + PLAYER_MARGIN_PX.offsetY };
    positions.forEach((position, i) => {
      for (const other of positions.slice(i + 1)) position.separateFrom(other);
      for (const boss of bosses) position.moveOutOf(boss, BOSS_MARGIN_PX);
      position.moveOutOf(belowPlayer, PLAYER_MARGIN_PX);
    });
  }

  private findNearestEnemies(): readonly DuVuEnemy[] {
    const { owner: player, enemyLayer } = this;
    return enemyLayer
      .childrenOf(DuVuEnemy)
      .map((enemy) => ({ enemy, distance: Math.hypot(enemy.x - player.x, enemy.y - player.y) }))
      .filter(({ distance }) => distance < MAX_DISTANCE_TO_PLAYER_PX)
      .sort((a, b) => a.distance - b.distance)
      .slice(0, MAX_SPREAD_OUT_ENEMIES)
      .map(({ enemy }) => enemy);
  }
}

/** Where an enemy is drawn. */
class DrawnPosition {
  x: number;
  y: number;

  constructor(
    private readonly enemy: DuVuEnemy,
    private readonly index: number,
  ) {
    const { x, y, drawOffsetX, drawOffsetY } = enemy;
    // Begins slightly closer to the enemy's real position than in the last step.
    const offsetLength = Math.hypot(drawOffsetX, drawOffsetY) || 1;
    const remainingShare = 1 - Math.min(1, DRAW_OFFSET_DECREASE_PX_PER_STEP / offsetLength);
    this.x = x + drawOffsetX * remainingShare;
    this.y = y + drawOffsetY * remainingShare;
  }

  /** Moves both enemies apart if they overlap. */
  separateFrom(other: DrawnPosition): void {
    const { x, y } = this;
    const hasSpaceBetween =
      Math.abs(other.x - x) >= ENEMY_SPACING_PX.x || Math.abs(other.y - y) >= ENEMY_SPACING_PX.y;
    if (hasSpaceBetween) return;
    // Both distances are measured before the first move.
    this.moveOutOf(other, ENEMY_SPACING_PX, PUSH_APART_SHARE_PER_STEP / 2);
    other.moveOutOf({ x, y }, ENEMY_SPACING_PX, PUSH_APART_SHARE_PER_STEP / 2);
  }

  /** Inside the ellipse, moves away from its center. Enemies at the exact center leave in different directions. */
  moveOutOf(center: PointData, radius: PointData, share = PUSH_APART_SHARE_PER_STEP): void {
    // Relative to the size of the ellipse, so that its edge is at distance 1.
    const relativeX = (this.x - center.x) / radius.x;
    const relativeY = (this.y - center.y) / radius.y;
    const relativeDistance = Math.hypot(relativeX, relativeY);
    if (relativeDistance >= 1) return;
    const angle = relativeDistance > 0 ? Math.atan2(relativeY, relativeX) : this.index;
    this.x += Math.cos(angle) * radius.x * (1 - relativeDistance) * share;
    this.y += Math.sin(angle) * radius.y * (1 - relativeDistance) * share;
  }

  /** Draws the enemy here, but not on a wall, and not too far from the player or the enemy's real position. */
  updateDrawOffset(player: DisplayObject, walls: readonly Box[]): void {
    const { enemy } = this;
    const distanceToPlayer = Math.hypot(enemy.x - player.x, enemy.y - player.y);
    // An enemy that the staff can hit must not look out of reach.
    const maxDrawnDistance = Math.max(distanceToPlayer, STAFF_RANGE_PX);
    this.stayWithin(maxDrawnDistance, player);
    for (const wall of walls) this.moveOffWall(wall);
    this.stayWithin(MAX_DRAW_OFFSET_PX, enemy);
    enemy.drawOffsetX = this.x - enemy.x;
    enemy.drawOffsetY = this.y - enemy.y;
  }

  private stayWithin(maxDistance: number, center: PointData): void {
    const dx = this.x - center.x;
    const dy = this.y - center.y;
    const distance = Math.hypot(dx, dy) || 1;
    const scale = Math.min(1, maxDistance / distance);
    this.x = center.x + dx * scale;
    this.y = center.y + dy * scale;
  }

  /** If the enemy's feet would be on a wall, moves them off by the shortest path. */
  private moveOffWall(wall: Box): void {
    const { width } = this.enemy;
    const height = ENEMY_FEET_HEIGHT_PX;
    const feet = { x: this.x - width / 2, y: this.y - height, width, height };
    if (!overlap(wall, feet)) return;
    const dx = shorterDistance(wall.x - feet.x - width, wall.x + wall.width - feet.x);
    const dy = shorterDistance(wall.y - this.y, wall.y + wall.height - feet.y);
    if (Math.abs(dx) <= Math.abs(dy)) this.x += dx;
    else this.y += dy;
  }
}

/** Distances to the left and upwards are negative. */
const shorterDistance = (a: number, b: number): number => (Math.abs(a) <= Math.abs(b) ? a : b);

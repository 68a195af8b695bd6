import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import { pushVector } from '../shared/separateFighters.ts';
import type { EnemyScript } from './EnemyScript.ts';
import type { Fighter } from './Fighter.ts';

/**
 * Minimum distance between two drawn enemies, as a share of their combined width, and in pixels. It leaves space for
 * tails and wings, which are wider than the bodies.
 */
const MIN_ENEMY_SPACING = { widthShare: 0.75, minPx: 90 } as const;
/** Minimum horizontal distance between the hero and a drawn enemy, as a share of their combined width. */
const MIN_HERO_SPACING_WIDTH_SHARE = 0.55;
/** Height of the hero with the text above. An enemy less than this far behind the hero would be hidden. */
const HERO_HEIGHT_WITH_TEXT_PX = 185;
/** Maximum distance between an enemy's real position and the position at which it is drawn. */
const MAX_DRAW_OFFSET_PX = 120;
/** Enemies that are farther from the hero are drawn at their real position. */
const SPREAD_RADIUS_AROUND_HERO_PX = 450;
/**
 * In each step, all drawings are moved apart this many times. Each time, they move by this share of the distance that is
 * still missing.
 */
const SEPARATION_ITERATION_COUNT = 8;
const PUSH_SHARE_PER_ITERATION = 0.35;
/** Share of the remaining distance that the drawing moves per step. */
const DRAW_OFFSET_LERP = 0.12;
/**
 * Each step starts with this share of the previous offset. Without it, enemies in the middle of a group would move back
 * and forth.
 */
const KEPT_DRAW_OFFSET_SHARE = 0.15;

/** The position at which an enemy is drawn. */
interface DrawnPosition {
  readonly enemy: EnemyScript;
  x: number;
  y: number;
}

/**
 * Draws enemies around the hero, because they all walk to the same point and would hide the hero and each other. Only
 * the drawings move. Hits still use the real position.
 */
export function drawEnemiesApart(enemies: readonly EnemyScript[], hero: Fighter): void {
  const positions = enemies.map(initialDrawnPositionOf);
  const positionsNearHero = positions.filter(
    ({ x, y }) => Utils.GetDistance(x, y, hero.X, hero.Y) < SPREAD_RADIUS_AROUND_HERO_PX,
  );
  for (let iteration = 0; iteration < SEPARATION_ITERATION_COUNT; iteration++)
    separatePositions(positionsNearHero, hero);
  for (const position of positions) moveDrawingTowards(position);
}

function initialDrawnPositionOf(enemy: EnemyScript): DrawnPosition {
  const { x, y, drawOffsetX, drawOffsetY } = enemy.owner;
  return { enemy, x: x + drawOffsetX * KEPT_DRAW_OFFSET_SHARE, y: y + drawOffsetY * KEPT_DRAW_OFFSET_SHARE };
}

function separatePositions(positions: readonly DrawnPosition[], hero: Fighter): void {
  positions.forEach((position, i) => {
    // Each pair is separated once.
    for (let j = 0; j < i; j++) pushApart(position, positions[j]!);
    movePosition(position, vectorAwayFromHero(hero, position), PUSH_SHARE_PER_ITERATION);
  });
}

function pushApart(position: DrawnPosition, otherPosition: DrawnPosition): void {
  const combinedWidth = position.enemy.Width + otherPosition.enemy.Width;
  const minDistance = Math.max(MIN_ENEMY_SPACING.minPx, combinedWidth * MIN_ENEMY_SPACING.widthShare);
  const push = pushVector(position, otherPosition, minDistance);
  movePosition(position, push, PUSH_SHARE_PER_ITERATION / 2);
  movePosition(otherPosition, push, -PUSH_SHARE_PER_ITERATION / 2);
}

/** Returns how far an enemy's drawing has to move so that the enemy and the hero don't cover each other. */
function vectorAwayFromHero(hero: Fighter, { enemy, x, y }: DrawnPosition): PointData {
  const offset = { x: x - hero.X, y: y - hero.Y };
  const isBehindHero = offset.y < 0;
  return shortestWayOut(offset, {
    x: (enemy.Width + hero.Width) * MIN_HERO_SPACING_WIDTH_SHARE,
    // The one in front covers what is behind it.
    y: isBehindHero ? HERO_HEIGHT_WITH_TEXT_PX : enemy.heightWithLabels,
  });
}

/** Returns the shorter way to the minimum distance, either horizontal or vertical. */
function shortestWayOut({ x: dx, y: dy }: PointData, minDistance: PointData): PointData {
  const overlapX = minDistance.x - Math.abs(dx);
  const overlapY = minDistance.y - Math.abs(dy);
  if (overlapX <= 0 || overlapY <= 0) return { x: 0, y: 0 };
  if (overlapX < overlapY) return { x: Math.sign(dx || 1) * overlapX, y: 0 };
  return { x: 0, y: Math.sign(dy || 1) * overlapY };
}

function movePosition(position: DrawnPosition, distance: PointData, share: number): void {
  position.x += distance.x * share;
  position.y = Math.max(position.y + distance.y * share, position.enemy.minY);
}

/** Moves an enemy's drawing one step towards a position. Enemies that are drawn lower on the screen are in front. */
function moveDrawingTowards(position: DrawnPosition): void {
  const { owner } = position.enemy;
  const targetOffset = limitedDrawOffset(position);
  owner.drawOffsetX += (targetOffset.x - owner.drawOffsetX) * DRAW_OFFSET_LERP;
  owner.drawOffsetY += (targetOffset.y - owner.drawOffsetY) * DRAW_OFFSET_LERP;
  owner.zIndex = owner.drawnY;
}

/** Returns the offset from an enemy's real position, shortened if it is too long. */
function limitedDrawOffset({ enemy, x, y }: DrawnPosition): PointData {
  const dx = x - enemy.owner.x;
  const dy = y - enemy.owner.y;
  const distance = Math.hypot(dx, dy) || 1;
  const allowedShare = Math.min(1, MAX_DRAW_OFFSET_PX / distance);
  return { x: dx * allowedShare, y: dy * allowedShare };
}

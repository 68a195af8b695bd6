import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import { pushVector } from '../shared/separateFighters.ts';
import type { EnemyScript } from './EnemyScript.ts';
import type { Fighter } from './Fighter.ts';

/**
 * Minimum distance between two drawn enemies, as a share of the width of both, and in pixels. Tails and wings are wider
 * than the bodies.
 */
const ENEMY_SPACING = { widthShare: 0.75, minPx: 90 } as const;
/** Horizontal distance between the hero and a drawn enemy, as a share of the width of both. */
const HERO_SPACING_SHARE = 0.55;
/** The hero and the text above hide enemies up to this distance behind the hero. */
const HERO_HEIGHT_PX = 185;
/** Maximum distance between an enemy's real position and its drawing. */
const MAX_OFFSET_PX = 120;
/** Enemies that are farther from the hero are drawn at their real position. */
const MAX_HERO_DISTANCE_PX = 450;
/**
 * Number of times per step that all enemies are moved apart, and the share of the missing distance that they move each
 * time.
 */
const ITERATION_COUNT = 8;
const PUSH_SHARE = 0.35;
/** Share of the remaining distance that the drawing moves per step. */
const OFFSET_LERP = 0.12;
/**
 * Share of the previous offset that is kept as the starting point, so that enemies in the middle don't move back and
 * forth.
 */
const KEPT_OFFSET_SHARE = 0.15;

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
  const positions = enemies.map((enemy): DrawnPosition => {
    const { x, y, drawOffsetX, drawOffsetY } = enemy.owner;
    return { enemy, x: x + drawOffsetX * KEPT_OFFSET_SHARE, y: y + drawOffsetY * KEPT_OFFSET_SHARE };
  });
  const positionsNearHero = positions.filter(
    ({ x, y }) => Utils.GetDistance(x, y, hero.X, hero.Y) < MAX_HERO_DISTANCE_PX,
  );
  for (let iteration = 0; iteration < ITERATION_COUNT; iteration++)
    separatePositions(positionsNearHero, hero);
  for (const { enemy, x, y } of positions) {
    const { owner } = enemy;
    const [dx, dy] = [x - owner.x, y - owner.y];
    const share = Math.min(1, MAX_OFFSET_PX / (Math.hypot(dx, dy) || 1));
    owner.drawOffsetX += (dx * share - owner.drawOffsetX) * OFFSET_LERP;
    owner.drawOffsetY += (dy * share - owner.drawOffsetY) * OFFSET_LERP;
    // Enemies that are drawn lower on the screen are in front.
    owner.zIndex = owner.drawnY;
  }
}

function separatePositions(positions: readonly DrawnPosition[], hero: Fighter): void {
  positions.forEach((one, i) => {
    for (let j = 0; j < i; j++) {
      const other = positions[j]!;
      const minDistance = Math.max(
        ENEMY_SPACING.minPx,
        (one.enemy.Width + other.enemy.Width) * ENEMY_SPACING.widthShare,
      );
      const push = pushVector(one, other, minDistance);
      move(one, push, PUSH_SHARE / 2);
      move(other, push, -PUSH_SHARE / 2);
    }
    move(one, pushFromHero(hero, one), PUSH_SHARE);
  });
}

/** Returns how far an enemy's drawing has to move so that the hero and the text above don't cover it. */
function pushFromHero(hero: Fighter, { enemy, x, y }: DrawnPosition): PointData {
  const [dx, dy] = [x - hero.X, y - hero.Y];
  const overlapX = (enemy.Width + hero.Width) * HERO_SPACING_SHARE - Math.abs(dx);
  const overlapY = (dy < 0 ? HERO_HEIGHT_PX : enemy.Height - enemy.owner.m_lvTF.y) - Math.abs(dy);
  if (overlapX <= 0 || overlapY <= 0) return { x: 0, y: 0 };
  return overlapX < overlapY
    ? { x: Math.sign(dx || 1) * overlapX, y: 0 }
    : { x: 0, y: Math.sign(dy || 1) * overlapY };
}

function move(one: DrawnPosition, distance: PointData, share: number): void {
  one.x += distance.x * share;
  one.y += distance.y * share;
}

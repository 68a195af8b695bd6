import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import { pushVector } from '../shared/separateFighters.ts';
import type { EnemyScript } from './EnemyScript.ts';
import type { Fighter } from './Fighter.ts';

/** Tails and wings reach farther than bodies do: so far apart foes are seen, by both their widths. */
const ENEMY_SPACING = { widthShare: 0.75, minPx: 90 } as const;
/** So far to a side of the hero a foe is seen, by both their widths. */
const HERO_SPACING_SHARE = 0.55;
/** The hero, with his level, hides so much behind him. */
const HERO_HEIGHT_PX = 185;
/** Nobody is seen farther from where he stands. */
const MAX_OFFSET_PX = 120;
/** Nobody farther from the hero has to be told apart. */
const MAX_HERO_DISTANCE_PX = 450;
/** So often all of them make room for each other, and so much of what is lacking each time. */
const ITERATION_COUNT = 8;
const PUSH_SHARE = 0.35;
/** So much of the way there they take in each step. */
const OFFSET_LERP = 0.12;
/** So much counts where one is seen already: nobody who stands in the middle goes to and fro. */
const KEPT_OFFSET_SHARE = 0.15;

/** Where a foe is to be seen. */
interface DrawnPosition {
  readonly enemy: EnemyScript;
  x: number;
  y: number;
}

/**
 * All foes go for the hero's very place and would hide him and each other there: they are drawn around him. Blows reach
 * them where they stand, not where they are seen.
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
    // Whoever is seen lower is in front.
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

/** The hero is seen before all others, and would hide whoever comes too near, with his name. */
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

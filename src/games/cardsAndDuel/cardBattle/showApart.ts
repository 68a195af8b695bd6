import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import { wayOut } from '../shared/keepApart.ts';
import type { EnemyScript } from './EnemyScript.ts';
import type { Fighter } from './Fighter.ts';

/** Tails and wings reach farther than bodies do: so far apart foes are seen, by both their widths. */
const APART = { share: 0.75, leastPx: 90 } as const;
/** So far to a side of the hero a foe is seen, by both their widths. */
const BESIDE = 0.55;
/** The hero, with his level, hides so much behind him. */
const HERO_PX = 185;
/** Nobody is seen farther from where he stands. */
const FARTHEST_PX = 120;
/** Nobody farther from the hero has to be told apart. */
const NEAR_PX = 450;
/** So often all of them make room for each other, and so much of what is lacking each time. */
const ROUNDS = 8;
const GIVES_WAY = 0.35;
/** So much of the way there they take in each step. */
const PACE = 0.12;
/** So much counts where one is seen already: nobody who stands in the middle goes to and fro. */
const STAYS = 0.15;

/** Where a foe is to be seen. */
interface Place {
  readonly foe: EnemyScript;
  x: number;
  y: number;
}

/**
 * All foes go for the hero's very place and would hide him and each other there: they are drawn around him. Blows reach
 * them where they stand, not where they are seen.
 */
export function showApart(foes: readonly EnemyScript[], hero: Fighter): void {
  const places = foes.map((foe): Place => {
    const { x, y, drawOffsetX, drawOffsetY } = foe.owner;
    return { foe, x: x + drawOffsetX * STAYS, y: y + drawOffsetY * STAYS };
  });
  const crowd = places.filter(({ x, y }) => Utils.GetDistance(x, y, hero.X, hero.Y) < NEAR_PX);
  for (let round = 0; round < ROUNDS; round++) makeRoom(crowd, hero);
  for (const { foe, x, y } of places) {
    const { owner } = foe;
    const [dx, dy] = [x - owner.x, y - owner.y];
    const share = Math.min(1, FARTHEST_PX / (Math.hypot(dx, dy) || 1));
    owner.drawOffsetX += (dx * share - owner.drawOffsetX) * PACE;
    owner.drawOffsetY += (dy * share - owner.drawOffsetY) * PACE;
    // Whoever is seen lower is in front.
    owner.zIndex = owner.drawnY;
  }
}

function makeRoom(crowd: readonly Place[], hero: Fighter): void {
  crowd.forEach((one, i) => {
    for (let j = 0; j < i; j++) {
      const other = crowd[j]!;
      const gap = Math.max(APART.leastPx, (one.foe.Width + other.foe.Width) * APART.share);
      const way = wayOut(one, other, gap);
      go(one, way, GIVES_WAY / 2);
      go(other, way, -GIVES_WAY / 2);
    }
    go(one, wayPast(hero, one), GIVES_WAY);
  });
}

/** The hero is seen before all others, and would hide whoever comes too near, with his name. */
function wayPast(hero: Fighter, { foe, x, y }: Place): PointData {
  const [dx, dy] = [x - hero.X, y - hero.Y];
  const across = (foe.Width + hero.Width) * BESIDE - Math.abs(dx);
  const down = (dy < 0 ? HERO_PX : foe.Height - foe.owner.m_lvTF.y) - Math.abs(dy);
  if (across <= 0 || down <= 0) return { x: 0, y: 0 };
  return across < down ? { x: Math.sign(dx || 1) * across, y: 0 } : { x: 0, y: Math.sign(dy || 1) * down };
}

function go(one: Place, way: PointData, share: number): void {
  one.x += way.x * share;
  one.y += way.y * share;
}

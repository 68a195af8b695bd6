import type { EnemyScript } from './EnemyScript.ts';

/** How near two enemies stand, by their width, and at least, so that their names do not cover each other. */
const GAP = { share: 0.5, leastPx: 84 } as const;
/** Seen from above at a slant, a step to the front covers more than one to the side. */
const SLANT = 1.5;

/** Enemies who go for the same hero would all stand in one place: they push each other aside. */
export function keepApart(enemies: readonly EnemyScript[]): void {
  for (let i = 0; i < enemies.length; i++) {
    for (let j = 0; j < i; j++) push(enemies[i]!, enemies[j]!);
  }
}

function push(one: EnemyScript, other: EnemyScript): void {
  if (one.isDown || other.isDown) return;
  const gap = Math.max(GAP.leastPx, (one.Width + other.Width) * GAP.share);
  // Who stands in the very same place goes to the right.
  const dx = one.X - other.X || 1;
  const dy = (one.Y - other.Y) * SLANT;
  const distance = Math.hypot(dx, dy);
  if (distance >= gap) return;
  const part = (gap / distance - 1) / 2;
  one.owner.moveTo(one.X + dx * part, one.Y + (dy * part) / SLANT);
  other.owner.moveTo(other.X - dx * part, other.Y - (dy * part) / SLANT);
}

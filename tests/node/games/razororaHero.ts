import { input } from '#engine';
import type { Fight } from '../../../src/games/razorora/fight/Fight.ts';

export const [A, D] = [65, 68];
export const J = 74;
/** The keys of all skills, from the blow on. */
export const SKILLS = [J, 75, 76, 85, 73];

const NEAR_PX = 60;

/** Goes to the enemy with some skills held, until he looks again. */
export function fightOn({ m_enemys: [foe], player }: Fight, skills: readonly number[]): void {
  letGo();
  if (!foe) return;
  const way = foe.X - player.X;
  if (Math.abs(way) > NEAR_PX) input.keyDown(way > 0 ? D : A);
  for (const key of skills) input.keyDown(key);
}

export function letGo(): void {
  for (const key of [A, D, ...SKILLS]) input.keyUp(key);
}

import { input } from '#engine';
import type { Fight } from '../../../src/games/razorora/fight/Fight.ts';

/** Key codes. `J` uses the first skill. */
export const [A, D] = [65, 68];
export const J = 74;
/** The key codes of all skills, in the order of their buttons. */
export const SKILL_KEYS = [J, 75, 76, 85, 73];

const ATTACK_DISTANCE_PX = 60;

/** Holds the keys to walk to the first enemy and to use some skills, until the next call. */
export function attackEnemy({ m_enemys: [enemy], player }: Fight, skillKeys: readonly number[]): void {
  releaseKeys();
  if (!enemy) return;
  const dx = enemy.X - player.X;
  if (Math.abs(dx) > ATTACK_DISTANCE_PX) input.keyDown(dx > 0 ? D : A);
  for (const key of skillKeys) input.keyDown(key);
}

export function releaseKeys(): void {
  for (const key of [A, D, ...SKILL_KEYS]) input.keyUp(key);
}

import {
  BASE_ATTACK,
  ENEMY_ATTACK_CD,
  ENEMY_COUNT,
  HP_PER_ROLE_LEVEL,
  PLAYER_ATTACK_CD,
} from '../constants.ts';
import type { EnemyStats } from '../run/enemyStats.ts';
import { bossStatsOf, guardStatsOf } from '../run/enemyStats.ts';
import type { RunData } from '../run/RunData.ts';
import type { SavedPlayer } from '../SavedPlayer.ts';
import { recommendedWeapon } from '../weapons.ts';

type DangerLevel = 'easy' | 'fair' | 'deadly';

/** How often each foe strikes first. */
const FIRST_ATTACK_CHANCE = 0.1;
/** Up to so many lives that a run costs somebody clumsy, it is still easy, or fair. */
const MAX_LIVES_LOST = { easy: 0.7, fair: 1.8 } as const;

/** How the foes of a map compare with the best weapon in a hand and the shortest life among the players. */
export function dangerOf(run: RunData, players: readonly SavedPlayer[]): DangerLevel {
  const attack = Math.max(BASE_ATTACK, ...players.map((player) => recommendedWeapon(player)?.Atk ?? 0));
  const minPlayerHp = Math.min(...players.map(({ level }) => level * HP_PER_ROLE_LEVEL));
  // The first blow hits from farther away than he can strike.
  const expectedDamage = ({ hp, atk }: EnemyStats) =>
    atk * (FIRST_ATTACK_CHANCE + ((Math.ceil(hp / attack) - 1) * PLAYER_ATTACK_CD) / ENEMY_ATTACK_CD);
  const [guard, boss] = [guardStatsOf(run), bossStatsOf(run)];
  // Nobody learns from a single blow.
  if (Math.max(guard.atk, boss?.atk ?? 0) >= minPlayerHp) return 'deadly';
  const livesLost = (ENEMY_COUNT * expectedDamage(guard) + (boss ? expectedDamage(boss) : 0)) / minPlayerHp;
  if (livesLost <= MAX_LIVES_LOST.easy) return 'easy';
  return livesLost <= MAX_LIVES_LOST.fair ? 'fair' : 'deadly';
}

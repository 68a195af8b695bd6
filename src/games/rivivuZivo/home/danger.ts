import {
  BASE_ATTACK,
  ENEMY_ATTACK_CD,
  ENEMY_COUNT,
  HP_PER_ROLE_LEVEL,
  PLAYER_ATTACK_CD,
} from '../constants.ts';
import type { EnemyStats } from '../run/enemyStats.ts';
import { bossStatsOf, enemyStatsOf } from '../run/enemyStats.ts';
import type { RunData } from '../run/RunData.ts';
import type { SavedPlayer } from '../SavedPlayer.ts';
import { recommendedWeapon } from '../weapons.ts';

type DangerLevel = 'easy' | 'fair' | 'deadly';

/** Average number of attacks by an enemy before the player's first hit. */
const ENEMY_ATTACKS_BEFORE_FIRST_HIT = 0.1;
/** A run is easy or fair if a clumsy player would lose all hit points no more often than this. */
const MAX_LIVES_LOST = { easy: 0.7, fair: 1.8 } as const;

/** Compares the enemies of a map with the players' best weapon and lowest hit points. */
export function dangerOf(runData: RunData, players: readonly SavedPlayer[]): DangerLevel {
  const attack = Math.max(BASE_ATTACK, ...players.map((player) => recommendedWeapon(player)?.Atk ?? 0));
  const minPlayerHp = Math.min(...players.map(({ level }) => level * HP_PER_ROLE_LEVEL));
  // The player's first hit comes from outside the enemy's range, so only the time for further hits counts.
  const expectedDamage = ({ hp, atk }: EnemyStats) =>
    atk *
    (ENEMY_ATTACKS_BEFORE_FIRST_HIT + ((Math.ceil(hp / attack) - 1) * PLAYER_ATTACK_CD) / ENEMY_ATTACK_CD);
  const [enemy, boss] = [enemyStatsOf(runData), bossStatsOf(runData)];
  // If one hit can kill, the player has no chance to react.
  if (Math.max(enemy.atk, boss?.atk ?? 0) >= minPlayerHp) return 'deadly';
  const livesLost = (ENEMY_COUNT * expectedDamage(enemy) + (boss ? expectedDamage(boss) : 0)) / minPlayerHp;
  if (livesLost <= MAX_LIVES_LOST.easy) return 'easy';
  return livesLost <= MAX_LIVES_LOST.fair ? 'fair' : 'deadly';
}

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
export function dangerLevelOf(runData: RunData, players: readonly SavedPlayer[]): DangerLevel {
  const weaponAttacks = players.map((player) => recommendedWeapon(player)?.Atk ?? 0);
  const playerAttack = Math.max(BASE_ATTACK, ...weaponAttacks);
  const lowestPlayerHp = Math.min(...players.map(({ level }) => level * HP_PER_ROLE_LEVEL));

  const enemy = enemyStatsOf(runData);
  const boss = bossStatsOf(runData);
  const strongestEnemyAttack = Math.max(enemy.attackPower, boss?.attackPower ?? 0);
  // If one hit can kill, the player has no chance to react.
  if (strongestEnemyAttack >= lowestPlayerHp) return 'deadly';

  const damageByEnemies = ENEMY_COUNT * expectedDamageBy(enemy, playerAttack);
  const damageByBoss = boss ? expectedDamageBy(boss, playerAttack) : 0;
  const livesLost = (damageByEnemies + damageByBoss) / lowestPlayerHp;
  if (livesLost <= MAX_LIVES_LOST.easy) return 'easy';
  return livesLost <= MAX_LIVES_LOST.fair ? 'fair' : 'deadly';
}

/** Damage that an enemy is likely to deal before the player has defeated it. */
function expectedDamageBy({ hp, attackPower }: EnemyStats, playerAttack: number): number {
  // The player's first hit comes from outside the enemy's range, so only the time for further hits counts.
  const furtherHits = Math.ceil(hp / playerAttack) - 1;
  const enemyAttacks = ENEMY_ATTACKS_BEFORE_FIRST_HIT + (furtherHits * PLAYER_ATTACK_CD) / ENEMY_ATTACK_CD;
  return attackPower * enemyAttacks;
}

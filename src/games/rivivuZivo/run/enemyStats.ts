import { TableMgr } from '#core/TableMgr';
import type { RunData } from './RunData.ts';

/** Hit points and attack power of an enemy. */
export interface EnemyStats {
  readonly hp: number;
  readonly attackPower: number;
}

/** Only runs with at least this difficulty can have a boss. */
const MIN_BOSS_DIFFICULTY = 2;
const BOSS_BASE_HP = 10_000;
const BOSS_BASE_ATTACK = 100;

export function enemyStatsOf({ mapId, difficulty }: RunData): EnemyStats {
  const level = TableMgr.inst.sys_RivivuZivoGameLevel.getData(mapId);
  if (!level) throw new Error(`no enemies are known for map ${mapId}`);
  return { hp: level.SmallHp * difficulty ** 2, attackPower: level.SmallAtk * difficulty };
}

export function bossStatsOf({ mapId, difficulty }: RunData): EnemyStats | null {
  const strengthFactor = mapId * difficulty;
  return difficulty < MIN_BOSS_DIFFICULTY
    ? null
    : { hp: BOSS_BASE_HP * strengthFactor ** 2, attackPower: BOSS_BASE_ATTACK * strengthFactor };
}

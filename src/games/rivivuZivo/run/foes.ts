import { TableMgr } from '#core/TableMgr';
import type { RunData } from './RunData.ts';

/** What somebody of the school can take, and does with each blow. */
export interface Foe {
  readonly hp: number;
  readonly atk: number;
}

/** From this difficulty on there may be a boss. */
const BOSS_FROM = 2;
const BOSS_HP = 10_000;
const BOSS_ATTACK = 100;

export function guardsOf({ mapId, difficulty }: RunData): Foe {
  const level = TableMgr.inst.sys_RivivuZivoGameLevel.getData(mapId);
  if (!level) throw new Error(`no enemies are known for map ${mapId}`);
  return { hp: level.SmallHp * difficulty ** 2, atk: level.SmallAtk * difficulty };
}

export function bossOf({ mapId, difficulty }: RunData): Foe | null {
  const rank = mapId * difficulty;
  return difficulty < BOSS_FROM ? null : { hp: BOSS_HP * rank ** 2, atk: BOSS_ATTACK * rank };
}

import type { IdAndCount } from '#core/rows/Row';
import { TableMgr } from '#core/TableMgr';
import { HJMW_CHASE_RANGE, HJMW_DROP_CHANCE } from '../constants.ts';
import { HjmwMapItemType } from '../itemTypes.ts';

/** What a monster is like. */
export interface MonsterStats {
  readonly name: string;
  readonly icon: string;
  readonly hp: number;
  readonly atk: number;
  /** From so far away it comes. */
  readonly chaseRange: number;
  readonly exp: number;
  readonly drop?: readonly IdAndCount[];
  readonly coins: number;
  /** Drawn when it falls. */
  readonly rollDiamonds: () => number;
  /** Heard when it falls. */
  readonly sound?: string;
  /** Told whoever has beaten a boss. */
  readonly victoryMessage?: string;
}

export type MonsterKind = HjmwMapItemType.Monster | HjmwMapItemType.Boss;

export const RING_COUNT = 9;
/** A boss for each so many rings around the home. */
export const RINGS_PER_BOSS = 3;

export const rollOneDiamond = (): number => (Math.random() < HJMW_DROP_CHANCE ? 1 : 0);

/** Who lives in a ring around the home, from 1 to 9. */
export function monsterStatsOfRing(kind: MonsterKind, ring: number): MonsterStats {
  const isBoss = kind === HjmwMapItemType.Boss;
  const level = isBoss ? ring / RINGS_PER_BOSS : ring;
  const row = TableMgr.inst.sys_HjmWorldMapItem
    .getArr()
    .find(({ Type, Level }) => Type === kind && Level === level);
  if (!row) throw new Error(`nobody of kind ${kind} lives in ring ${ring}`);
  return {
    name: row.Name,
    icon: row.Icon,
    hp: row.Hp ?? 0,
    atk: row.Atk ?? 0,
    chaseRange: HJMW_CHASE_RANGE,
    exp: row.Exp ?? 0,
    drop: row.Drop,
    coins: row.Coin ?? 0,
    rollDiamonds: isBoss ? () => level * 5 : rollOneDiamond,
    sound: row.Sound,
    victoryMessage: isBoss ? victoryMessageFor(row.Name, ring) : undefined,
  };
}

/** True in whatever order they fall. */
const victoryMessageFor = (name: string, ring: number): string =>
  ring < RING_COUNT ? `打败了${name}！越往外圈，对手越强` : `打败了${name}！它是这片世界最强的`;

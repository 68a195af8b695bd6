import type { HjmWorldMapItem } from '#core/rows/hjmWorld';
import type { IdAndCount } from '#core/rows/Row';
import { TableMgr } from '#core/TableMgr';
import { HJMW_CHASE_RANGE, HJMW_DROP_CHANCE } from '../constants.ts';
import { HjmwMapItemType } from '../itemTypes.ts';

/** The properties of a kind of monster. */
export interface MonsterStats {
  readonly name: string;
  readonly pictureName: string;
  readonly hp: number;
  readonly attackPower: number;
  /** Distance at which the monster notices a player, px. */
  readonly chaseRange: number;
  readonly exp: number;
  readonly droppedItems?: readonly IdAndCount[];
  readonly coins: number;
  /** Called when the monster dies. */
  readonly rollDiamondCount: () => number;
  /** Played when the monster dies. */
  readonly deathSound?: string;
  /** Shown when the monster dies. Only bosses have one. */
  readonly victoryMessage?: string;
}

export type MonsterKind = HjmwMapItemType.Monster | HjmwMapItemType.Boss;

export const RING_COUNT = 9;
/** Every third ring has a boss. */
export const RINGS_PER_BOSS = 3;
export const DIAMONDS_PER_BOSS_LEVEL = 5;

export const rollOneDiamond = (): number => (Math.random() < HJMW_DROP_CHANCE ? 1 : 0);

/** Returns the values of the monsters in a ring around the hut, from 1 to 9. */
export function monsterStatsOfRing(kind: MonsterKind, ring: number): MonsterStats {
  const row = findMonsterRow(kind, ring);
  const { Level: level = 0 } = row;
  const isBoss = kind === HjmwMapItemType.Boss;
  return {
    name: row.Name,
    pictureName: row.Icon,
    hp: row.Hp ?? 0,
    attackPower: row.Atk ?? 0,
    chaseRange: HJMW_CHASE_RANGE,
    exp: row.Exp ?? 0,
    droppedItems: row.Drop,
    coins: row.Coin ?? 0,
    rollDiamondCount: isBoss ? () => level * DIAMONDS_PER_BOSS_LEVEL : rollOneDiamond,
    deathSound: row.Sound,
    victoryMessage: isBoss ? victoryMessageFor(row.Name, ring) : undefined,
  };
}

/** Bosses live only in every third ring, but their levels are 1, 2 and 3. */
function findMonsterRow(kind: MonsterKind, ring: number): HjmWorldMapItem {
  const level = kind === HjmwMapItemType.Boss ? ring / RINGS_PER_BOSS : ring;
  const rows = TableMgr.inst.sys_HjmWorldMapItem.getArr();
  const row = rows.find(({ Type, Level }) => Type === kind && Level === level);
  if (!row) throw new Error(`no monster of type ${kind} for ring ${ring}`);
  return row;
}

/** Bosses can be defeated in any order, so the message doesn't mention the next one. */
const victoryMessageFor = (name: string, ring: number): string =>
  ring < RING_COUNT ? `打败了${name}！越往外圈，对手越强` : `打败了${name}！它是这片世界最强的`;

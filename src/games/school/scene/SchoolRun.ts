import type { SchoolGoods, SchoolMap, SchoolMonster } from '#core/rows/school';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { Stack } from '#savedata/stacks';
import { FOUND_BELOW_QUALITY, MOST_ABNORMALS, TASK_GOODS_ID } from '../constants.ts';
import { SchoolAbnormal, SchoolGameMode, SchoolGoodsType } from '../kinds.ts';
import { mapTypeOf, roomOf } from './doors.ts';

/** By room, as "Cs0". */
type ByRoom<T> = Record<string, T>;

const MOST_MONSTERS = 2;
const MOST_GOODS = 4;
const MOST_TO_SELL = 5;
/** The task asks for 3 to 5 things; each place that is searched may hold one. */
const TASK_GOODS = { least: 3, most: 5, chance: 0.5 } as const;

/** How many things the player has found, and how many the task asks for. */
export interface GoodsCount {
  readonly goodsNum: number;
  readonly maxNum: number;
}

/** One night in the school, from its first step into the hallway until the task is handed in. */
export class SchoolRun {
  /** What lies behind each door, from the first visit on. */
  readonly Room: ByRoom<SchoolMap> = {};
  /** By room and place. What was taken is gone for the rest of the run. */
  readonly GoodsData: ByRoom<Stack[][]> = {};
  /** Those of the places into which the player has looked. */
  readonly seen = new Set<readonly Stack[]>();
  /** What is odd in each room, and what the player has marked there. */
  readonly Abnormal: ByRoom<readonly number[]> = {};
  readonly TaskData: ByRoom<number[]> = {};
  /** Who still walks there. */
  readonly Monster: ByRoom<SchoolMonster[]> = {};

  /** How many things the task asks for, how many of them lie somewhere, and how many the player has. */
  readonly m_taskGoodsMaxNum = Utils.MakeRandomInt(TASK_GOODS.most + 1, TASK_GOODS.least);
  m_getTaskGoodsNum = 0;
  private m_taskGoodsNum = 0;
  /** Whether it is over and paid. */
  isHandedIn = false;

  constructor(
    readonly mode: SchoolGameMode,
    hallDoors: readonly string[],
  ) {
    for (const room of new Set(hallDoors.filter((door) => mapTypeOf(door) !== undefined).map(roomOf))) {
      if (this.asksForGoods) this.Monster[room] = randomMonsters();
      else {
        this.Abnormal[room] = randomAbnormal();
        this.TaskData[room] = [];
      }
    }
  }

  /** What lies in the places of a room: rolled at the first visit. */
  goodsIn(room: string, places: number): readonly Stack[][] {
    this.GoodsData[room] ??= Array.from({ length: places }, () => this.randomGoods());
    return this.GoodsData[room];
  }

  /** Whether it is about goods, not about oddities. */
  get asksForGoods(): boolean {
    return this.mode === SchoolGameMode.GameMode1;
  }

  /** How many rooms the player has not seen yet. */
  get roomsLeft(): number {
    return (
      Object.keys(this.asksForGoods ? this.Monster : this.Abnormal).length - Object.keys(this.Room).length
    );
  }

  /** Whether nobody has to look into a place: it is empty, or he has left there what the task doesn't ask for. */
  isSearched(goods: readonly Stack[]): boolean {
    return goods.length === 0 || (this.seen.has(goods) && !goods.some(isAsked));
  }

  /** Whether nothing is left to do in a room: it was seen, or searched where the task asks for goods. */
  isDone(room: string): boolean {
    if (!this.asksForGoods) return this.Room[room] !== undefined;
    return this.GoodsData[room]?.every((goods) => this.isSearched(goods)) ?? false;
  }

  get hasMarks(): boolean {
    return Object.values(this.TaskData).some((kinds) => kinds.length > 0);
  }

  /**
   * Whether any of what the task asks for can still lie somewhere: not every night has all of it, and whoever has no gun
   * searches only where nobody walks.
   */
  canFindMore(hasGun: boolean): boolean {
    const isOpen = (room: string) => hasGun || !this.Monster[room]?.length;
    const left = Object.entries(this.GoodsData).filter(([room]) => isOpen(room));
    return this.roomsLeft > 0 || left.some(([, places]) => places.flat().some(isAsked));
  }

  /** How many things the player still has to find. */
  get goodsLeft(): number {
    return this.m_taskGoodsMaxNum - this.m_getTaskGoodsNum;
  }

  private randomGoods(): Stack[] {
    const kept = canPickGoods();
    const goods = Array.from({ length: Utils.MakeRandomInt(MOST_GOODS + 1) }, (): Stack => {
      const { ID, Type } = drawn(kept);
      return { id: ID, num: Type === SchoolGoodsType.Goods_Sell ? Utils.MakeRandomInt(MOST_TO_SELL) + 1 : 1 };
    });
    const isMissing = this.asksForGoods && this.m_taskGoodsNum < this.m_taskGoodsMaxNum;
    if (isMissing && Math.random() < TASK_GOODS.chance) {
      this.m_taskGoodsNum++;
      goods.push({ id: TASK_GOODS_ID, num: 1 });
    }
    return goods;
  }
}

const isAsked = ({ id }: Stack) => id === TASK_GOODS_ID;

/** How many marks are right, and how many wrong. */
export function countMarks({
  Abnormal,
  TaskData,
}: Pick<SchoolRun, 'Abnormal' | 'TaskData'>): readonly [right: number, wrong: number] {
  const marks = Object.entries(TaskData).flatMap(([room, kinds]) =>
    kinds.map((kind) => Abnormal[room]?.includes(kind) ?? false),
  );
  const right = marks.filter((isThere) => isThere).length;
  return [right, marks.length - right];
}

/** Any row of a table but its last one. */
const drawn = <T>(rows: readonly T[]): T => rows[Utils.MakeRandomInt(rows.length - 1)]!;

/** What may lie about. */
const canPickGoods = (): readonly SchoolGoods[] =>
  TableMgr.inst.sys_ShoolGoods.getArr().filter(({ Type, Quality }) => {
    if (Type <= SchoolGoodsType.Goods_Dress) return Quality < FOUND_BELOW_QUALITY;
    return Type !== SchoolGoodsType.Goods_Misc;
  });

/** Each kind is as likely as the others: who marks blindly gets little. */
function randomAbnormal(): readonly number[] {
  const kinds = Object.values(SchoolAbnormal).filter((kind) => typeof kind === 'number');
  return Array.from(
    { length: Utils.MakeRandomInt(MOST_ABNORMALS + 1) },
    () => kinds.splice(Utils.MakeRandomInt(kinds.length), 1)[0]!,
  );
}

function randomMonsters(): SchoolMonster[] {
  const rows = TableMgr.inst.sys_SchoolMonster.getArr();
  return Array.from({ length: Utils.MakeRandomInt(MOST_MONSTERS + 1) }, () => drawn(rows));
}

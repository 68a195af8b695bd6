import type { SchoolGoods, SchoolMap, SchoolMonster } from '#core/rows/school';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { Stack } from '#savedata/stacks';
import { MAX_ANOMALIES_PER_ROOM, MIN_SHOP_ONLY_QUALITY, TASK_GOODS_ID } from '../constants.ts';
import { SchoolAbnormal, SchoolGameMode, SchoolGoodsType } from '../kinds.ts';
import { mapTypeOf, roomOf } from './doors.ts';

/** By room, as "Cs0". */
type ByRoom<T> = Record<string, T>;

const MAX_MONSTERS_PER_ROOM = 2;
const MAX_GOODS_PER_CONTAINER = 4;
const MAX_STACK_SIZE = 5;
/** The task asks for 3 to 5 things; each place that is searched may hold one. */
const TASK_GOODS = { min: 3, max: 5, chancePerContainer: 0.5 } as const;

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
  readonly openedContainers = new Set<readonly Stack[]>();
  /** What is odd in each room, and what the player has marked there. */
  readonly Abnormal: ByRoom<readonly number[]> = {};
  readonly TaskData: ByRoom<number[]> = {};
  /** Who still walks there. */
  readonly Monster: ByRoom<SchoolMonster[]> = {};

  /** How many things the task asks for, how many of them lie somewhere, and how many the player has. */
  readonly m_taskGoodsMaxNum = Utils.MakeRandomInt(TASK_GOODS.max + 1, TASK_GOODS.min);
  m_getTaskGoodsNum = 0;
  private m_taskGoodsNum = 0;
  /** Whether it is over and paid. */
  isHandedIn = false;

  constructor(
    readonly mode: SchoolGameMode,
    hallwayDoors: readonly string[],
  ) {
    for (const room of new Set(hallwayDoors.filter((door) => mapTypeOf(door) !== undefined).map(roomOf))) {
      if (this.hasGoodsTask) this.Monster[room] = randomMonsters();
      else {
        this.Abnormal[room] = randomAbnormal();
        this.TaskData[room] = [];
      }
    }
  }

  /** What lies in the places of a room: rolled at the first visit. */
  goodsIn(room: string, containerCount: number): readonly Stack[][] {
    this.GoodsData[room] ??= Array.from({ length: containerCount }, () => this.randomGoods());
    return this.GoodsData[room];
  }

  /** Whether it is about goods, not about oddities. */
  get hasGoodsTask(): boolean {
    return this.mode === SchoolGameMode.GameMode1;
  }

  /** How many rooms the player has not seen yet. */
  get unvisitedRoomCount(): number {
    return (
      Object.keys(this.hasGoodsTask ? this.Monster : this.Abnormal).length - Object.keys(this.Room).length
    );
  }

  /** Whether nobody has to look into a place: it is empty, or he has left there what the task doesn't ask for. */
  isSearched(goods: readonly Stack[]): boolean {
    return goods.length === 0 || (this.openedContainers.has(goods) && !goods.some(isTaskGoods));
  }

  /** Whether nothing is left to do in a room: it was seen, or searched where the task asks for goods. */
  isRoomDone(room: string): boolean {
    if (!this.hasGoodsTask) return this.Room[room] !== undefined;
    return this.GoodsData[room]?.every((goods) => this.isSearched(goods)) ?? false;
  }

  get hasMarks(): boolean {
    return Object.values(this.TaskData).some((kinds) => kinds.length > 0);
  }

  /**
   * Whether any of what the task asks for can still lie somewhere: not every night has all of it, and whoever has no gun
   * searches only where nobody walks.
   */
  canFindMoreTaskGoods(hasGun: boolean): boolean {
    const isAccessible = (room: string) => hasGun || !this.Monster[room]?.length;
    const accessibleRooms = Object.entries(this.GoodsData).filter(([room]) => isAccessible(room));
    return (
      this.unvisitedRoomCount > 0 ||
      accessibleRooms.some(([, containers]) => containers.flat().some(isTaskGoods))
    );
  }

  /** How many things the player still has to find. */
  get missingGoodsCount(): number {
    return this.m_taskGoodsMaxNum - this.m_getTaskGoodsNum;
  }

  private randomGoods(): Stack[] {
    const findable = findableGoods();
    const goods = Array.from({ length: Utils.MakeRandomInt(MAX_GOODS_PER_CONTAINER + 1) }, (): Stack => {
      const { ID, Type } = randomRow(findable);
      return {
        id: ID,
        num: Type === SchoolGoodsType.Goods_Sell ? Utils.MakeRandomInt(MAX_STACK_SIZE) + 1 : 1,
      };
    });
    const needsTaskGoods = this.hasGoodsTask && this.m_taskGoodsNum < this.m_taskGoodsMaxNum;
    if (needsTaskGoods && Math.random() < TASK_GOODS.chancePerContainer) {
      this.m_taskGoodsNum++;
      goods.push({ id: TASK_GOODS_ID, num: 1 });
    }
    return goods;
  }
}

const isTaskGoods = ({ id }: Stack) => id === TASK_GOODS_ID;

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
const randomRow = <T>(rows: readonly T[]): T => rows[Utils.MakeRandomInt(rows.length - 1)]!;

/** What may lie about. */
const findableGoods = (): readonly SchoolGoods[] =>
  TableMgr.inst.sys_ShoolGoods.getArr().filter(({ Type, Quality }) => {
    if (Type <= SchoolGoodsType.Goods_Dress) return Quality < MIN_SHOP_ONLY_QUALITY;
    return Type !== SchoolGoodsType.Goods_Misc;
  });

/** Each kind is as likely as the others: who marks blindly gets little. */
function randomAbnormal(): readonly number[] {
  const kinds = Object.values(SchoolAbnormal).filter((kind) => typeof kind === 'number');
  return Array.from(
    { length: Utils.MakeRandomInt(MAX_ANOMALIES_PER_ROOM + 1) },
    () => kinds.splice(Utils.MakeRandomInt(kinds.length), 1)[0]!,
  );
}

function randomMonsters(): SchoolMonster[] {
  const rows = TableMgr.inst.sys_SchoolMonster.getArr();
  return Array.from({ length: Utils.MakeRandomInt(MAX_MONSTERS_PER_ROOM + 1) }, () => randomRow(rows));
}

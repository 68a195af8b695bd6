import type { SchoolGoods, SchoolMap, SchoolMonster } from '#core/rows/school';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { Stack } from '#savedata/stacks';
import { MAX_ANOMALIES_PER_ROOM, MIN_SHOP_ONLY_QUALITY, TASK_GOODS_ID } from '../constants.ts';
import { isEquipment } from '../goods.ts';
import { SchoolAbnormal, SchoolGameMode, SchoolGoodsType } from '../kinds.ts';
import { mapTypeBehind, roomBehind } from './doors.ts';

/** The keys are names of rooms, such as `Cs0`. */
type ByRoom<T> = Record<string, T>;

const MAX_MONSTERS_PER_ROOM = 2;
const MAX_GOODS_PER_CONTAINER = 4;
const MAX_STACK_SIZE = 5;
/** The number of diary pages to find, and the chance that a container has one. */
const DIARY_PAGES = { min: 3, max: 5, chancePerContainer: 0.5 } as const;

/** The number of diary pages that the player has found, and the number that the task requires. */
export interface DiaryPageCount {
  readonly goodsNum: number;
  readonly maxNum: number;
}

/** One night in the school, until the task is handed in: what is in the rooms, and what the player has done there. */
export class SchoolRun {
  /** The map of each visited room. */
  readonly Room: ByRoom<SchoolMap> = {};
  /** The remaining goods in each container of the visited rooms. */
  readonly GoodsData: ByRoom<Stack[][]> = {};
  /** The containers that the player has opened, as their lists in `GoodsData`. */
  readonly openedContainers = new Set<readonly Stack[]>();
  /** The anomalies of each room. */
  readonly Abnormal: ByRoom<readonly number[]> = {};
  /** The anomalies that the player has marked in each room, rightly or wrongly. */
  readonly TaskData: ByRoom<number[]> = {};
  /** The living monsters in each room. */
  readonly Monster: ByRoom<SchoolMonster[]> = {};

  /** Number of diary pages that the task requires. */
  readonly m_taskGoodsMaxNum = Utils.MakeRandomInt(DIARY_PAGES.max + 1, DIARY_PAGES.min);
  /** Number of diary pages that the player has found. */
  m_getTaskGoodsNum = 0;
  /** Number of diary pages that were put into containers. */
  private m_taskGoodsNum = 0;
  /** Whether the task was handed in. The reward has been paid then. */
  isHandedIn = false;

  constructor(
    readonly mode: SchoolGameMode,
    hallwayDoors: readonly string[],
  ) {
    const rooms = new Set(hallwayDoors.filter((door) => mapTypeBehind(door) !== undefined).map(roomBehind));
    for (const room of rooms) {
      if (this.hasDiaryTask) this.Monster[room] = randomMonsters();
      else {
        this.Abnormal[room] = randomAbnormal();
        this.TaskData[room] = [];
      }
    }
  }

  /** Returns the goods in each container of a room. They are chosen at random at the first visit. */
  goodsIn(room: string, containerCount: number): readonly Stack[][] {
    this.GoodsData[room] ??= Array.from({ length: containerCount }, () => this.randomGoods());
    return this.GoodsData[room];
  }

  /** Whether the player has to find diary pages, not anomalies. */
  get hasDiaryTask(): boolean {
    return this.mode === SchoolGameMode.GameMode1;
  }

  get unvisitedRoomCount(): number {
    const allRooms = this.hasDiaryTask ? this.Monster : this.Abnormal;
    return Object.keys(allRooms).length - Object.keys(this.Room).length;
  }

  /** Returns whether a container is finished: it is empty, or the player has opened it and it has no diary page. */
  isContainerSearched(goods: readonly Stack[]): boolean {
    return goods.length === 0 || (this.openedContainers.has(goods) && !goods.some(isDiaryPage));
  }

  /** Returns whether the player has visited a room or, if the task requires diary pages, has searched it completely. */
  isRoomFinished(room: string): boolean {
    if (!this.hasDiaryTask) return this.Room[room] !== undefined;
    return this.GoodsData[room]?.every((goods) => this.isContainerSearched(goods)) ?? false;
  }

  get hasMarkedAnomalies(): boolean {
    return Object.values(this.TaskData).some((kinds) => kinds.length > 0);
  }

  /** Some nights have too few pages for the task. Without a gun, the rooms with monsters are too dangerous. */
  canFindMoreDiaryPages(hasGun: boolean): boolean {
    if (this.unvisitedRoomCount > 0) return true;
    const isAccessible = (room: string) => hasGun || !this.Monster[room]?.length;
    return Object.entries(this.GoodsData).some(
      ([room, containers]) => isAccessible(room) && containers.flat().some(isDiaryPage),
    );
  }

  /** Number of diary pages that the player still has to find. */
  get missingDiaryPageCount(): number {
    return this.m_taskGoodsMaxNum - this.m_getTaskGoodsNum;
  }

  /** Returns the goods for a new container. It may also get a diary page, until there are enough for the task. */
  private randomGoods(): Stack[] {
    const findableRows = findableGoods();
    const stackCount = Utils.MakeRandomInt(MAX_GOODS_PER_CONTAINER + 1);
    const goods = Array.from({ length: stackCount }, () => randomStack(findableRows));
    const needsDiaryPage = this.hasDiaryTask && this.m_taskGoodsNum < this.m_taskGoodsMaxNum;
    if (needsDiaryPage && Math.random() < DIARY_PAGES.chancePerContainer) {
      this.m_taskGoodsNum++;
      goods.push({ id: TASK_GOODS_ID, num: 1 });
    }
    return goods;
  }
}

export const isDiaryPage = ({ id }: Stack): boolean => id === TASK_GOODS_ID;

/** Counts the player's right and wrong marks. */
export function countMarks(
  run: Pick<SchoolRun, 'Abnormal' | 'TaskData'>,
): readonly [right: number, wrong: number] {
  const areMarksRight = Object.entries(run.TaskData).flatMap(([room, markedKinds]) =>
    markedKinds.map((kind) => run.Abnormal[room]?.includes(kind) ?? false),
  );
  const rightCount = areMarksRight.filter((isRight) => isRight).length;
  return [rightCount, areMarksRight.length - rightCount];
}

/** Only goods to sell are stacked. */
function randomStack(rows: readonly SchoolGoods[]): Stack {
  const { ID, Type } = randomRowExceptLast(rows);
  const isStacked = Type === SchoolGoodsType.Goods_Sell;
  return { id: ID, num: isStacked ? Utils.MakeRandomInt(MAX_STACK_SIZE) + 1 : 1 };
}

/** Returns a random row, but never the last one. */
const randomRowExceptLast = <T>(rows: readonly T[]): T => rows[Utils.MakeRandomInt(rows.length - 1)]!;

/** Returns all goods that can be in containers. */
const findableGoods = (): readonly SchoolGoods[] =>
  TableMgr.inst.sys_ShoolGoods.getArr().filter((row) => {
    if (isEquipment(row)) return row.Quality < MIN_SHOP_ONLY_QUALITY;
    return row.Type !== SchoolGoodsType.Goods_Misc;
  });

/** All anomalies are equally likely, so that guessing doesn't pay. */
function randomAbnormal(): readonly number[] {
  const remainingKinds = Object.values(SchoolAbnormal).filter((kind) => typeof kind === 'number');
  const takeRandomKind = () => remainingKinds.splice(Utils.MakeRandomInt(remainingKinds.length), 1)[0]!;
  return Array.from({ length: Utils.MakeRandomInt(MAX_ANOMALIES_PER_ROOM + 1) }, takeRandomKind);
}

function randomMonsters(): SchoolMonster[] {
  const rows = TableMgr.inst.sys_SchoolMonster.getArr();
  const count = Utils.MakeRandomInt(MAX_MONSTERS_PER_ROOM + 1);
  return Array.from({ length: count }, () => randomRowExceptLast(rows));
}

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { driver, input, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { middleOf } from '#shell/map/boxes';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import content from '../../../src/games/school/content/gameSchool.ts';
import '../../../src/games/school/launch.ts';
import { SchoolGameMode, SchoolMapType } from '../../../src/games/school/kinds.ts';
import { SchoolGameWnd } from '../../../src/games/school/SchoolGameWnd.ts';
import { SchoolRun } from '../../../src/games/school/scene/SchoolRun.ts';
import { SchoolRoomListWindow } from '../../../src/games/school/windows/SchoolRoomListWindow.ts';
import { SchoolTaskResultWindow } from '../../../src/games/school/windows/SchoolTaskResultWindow.ts';
import { game, handAction, map, monsters, player, walkTo } from './schoolHero.ts';

const [D_KEY, J_KEY] = [68, 74];
const MAP = { home: 'HomeMap', hallway: 'HallWayMap', classroom: 'JsMap', toilets: 'CsMap' } as const;
const SCHOOL_GATE_X = 930;
/** The hallway has doors to the toilets, which is the room `Cs1`, and two doors to the first classroom. */
const TOILETS_DOOR_X = 500;
const CLASSROOM_DOORS_X = { left: 960, right: 1440 } as const;
/** Distance of a door from the end of a room. */
const ROOM_DOOR_X = 150;
/** Position of the first container in the toilets. */
const CONTAINER_X = 789;
const FULL_HP = 200;
const INITIAL_COINS = 5000;
const COINS_PER_FIND = 500;
const BAG_SIZE = 30;
const DIARY_PAGE = { id: 4001, num: 1 } as const;

const { sys_SchoolMap, sys_SchoolMonster, sys_ShoolGoods } = TableMgr.inst;
const goods = (id: number) => sys_ShoolGoods.getData(id)!;
const [pistol, revolver, sportswear, raincoat, milk, bell] = [
  goods(1),
  goods(2),
  goods(1001),
  goods(1002),
  goods(2002),
  goods(3004),
];
const [ghost, , bones] = sys_SchoolMonster.getArr();

beforeEach(() => startGame('School', content));
afterEach(() => vi.restoreAllMocks());

const save = () => GameData.inst;
const hp = () => game().m_gameUI.m_hpBar.value;
const bag = () => save().getSchoolBag();
const topWindowName = () => WindowMgr.Instance.stack.at(-1)?.constructor.name;

/** The current text of the guide. */
function hintText(): string {
  runFor(350);
  return game().m_gameUI.m_goal.text;
}

function walkToAndUseHand(x: number): void {
  walkTo(x);
  click('SchoolGameWnd/handBtn');
  runFor(200);
}

/** Leaves the toilets through their only door and comes back. */
function leaveToiletsAndReturn(): void {
  walkToAndUseHand(ROOM_DOOR_X);
  expect(map().name).toBe(MAP.hallway);
  walkToAndUseHand(TOILETS_DOOR_X);
  expect(map().name).toBe(MAP.toilets);
}

/** Starts a night with a task and returns its data. */
function startNight(task: 'anomalies' | 'diary'): SchoolRun {
  walkToAndUseHand(SCHOOL_GATE_X);
  click(`SchoolModeWindow/${task === 'anomalies' ? 'mode0Btn' : 'mode1Btn'}`);
  // Only the search for diary pages begins with the room list.
  if (task === 'anomalies') click('SchoolGameWnd/taskBtn');
  runFor(300);
  const { data } = WindowMgr.Instance.getOpenWindow(SchoolRoomListWindow)!.uiOpenData!;
  click('SchoolRoomListWindow/goOnBtn');
  runFor(200);
  if (!(data instanceof SchoolRun)) throw new Error('the room list has no data of a run');
  return data;
}

// ---- Guide

test('the guide leads a new player to buy a gun, equip it and enter the school', () => {
  expect(save().SchoolCoin, 'coins of a new player, who needs a first gun').toBeGreaterThanOrEqual(
    pistol.Price,
  );
  expect(hintText()).toContain('商店');

  click('SchoolGameWnd/shopBtn');
  click('ShopWnd/gunList/强光手枪');
  click('GoodsWnd/buyBtn');
  click('ShopWnd/closeBtn');
  expect(save().SchoolCoin).toBe(INITIAL_COINS - pistol.Price);
  expect(hintText()).toContain('背包');

  openBagItem('强光手枪');
  click('GoodsWnd/useBtn');
  click('SchoolGoodsBoxWindow/closeBtn');
  expect(save().SchoolGun).toBe(pistol.ID);
  expect(bag()).toEqual([]);
  expect(game().m_gameUI.m_gunBtn.visible).toBe(true);
  expect(hintText()).toContain('门');

  walkToAndUseHand(SCHOOL_GATE_X);
  expect(topWindowName()).toBe('SchoolModeWindow');
});

/** Makes all rooms count as visited. */
function visitAllRooms(run: SchoolRun): void {
  const [anyMap] = sys_SchoolMap.getArr();
  for (const room in run.Monster) run.Room[room] ??= anyMap!;
}

test('the guide sends the player home when all rooms have been searched', () => {
  const run = startNight('diary');
  for (const room in run.Monster) run.Monster[room] = [];
  walkToAndUseHand(TOILETS_DOOR_X);
  run.GoodsData.Cs1 = [[{ id: bell.ID, num: 3 }], [], [], []];
  expect(hintText()).toContain('发光');

  walkToAndUseHand(CONTAINER_X);
  click('SchoolGoodsBoxWindow/closeBtn');
  expect(hintText()).toContain('去下一间');

  visitAllRooms(run);
  expect(hintText()).toContain('去交任务');
});

test('the guide does not send an unarmed player to a room with monsters', () => {
  const run = startNight('diary');
  visitAllRooms(run);
  run.GoodsData.Js1 = [[DIARY_PAGE]];

  run.Monster.Js1 = [];
  expect(hintText()).toContain('进房间找日记');

  run.Monster.Js1 = [ghost!];
  expect(hintText()).toContain('去交任务');
});

// ---- Rooms and anomalies

test('the player can walk through a classroom from one hallway door to the other', () => {
  startNight('anomalies');
  const place = () => ({ map: map().name, x: player().x });

  walkToAndUseHand(CLASSROOM_DOORS_X.left);
  expect(place()).toEqual({ map: MAP.classroom, x: ROOM_DOOR_X });

  const rightDoorX = map().width - ROOM_DOOR_X;
  walkToAndUseHand(rightDoorX);
  expect(place()).toEqual({ map: MAP.hallway, x: CLASSROOM_DOORS_X.right });
  expect(handAction()).toBe('enter');

  walkToAndUseHand(CLASSROOM_DOORS_X.right);
  expect(place()).toEqual({ map: MAP.classroom, x: rightDoorX });
});

test("both doors of a classroom show a check mark after the player's visit", () => {
  startNight('anomalies');

  walkToAndUseHand(CLASSROOM_DOORS_X.left);
  walkToAndUseHand(ROOM_DOOR_X);

  const checkedDoors = map()
    .childrenOf(Component)
    .filter((door) => door.getChild('done')?.visible);
  expect(checkedDoors.map(({ name }) => name)).toEqual(['door_Js_1_1', 'door_Js_1_2']);
});

test('the player can mark at most two anomalies in each visited room', () => {
  const run = startNight('anomalies');
  const rooms = Object.keys(run.Abnormal);
  expect(rooms).toHaveLength(6);
  click('SchoolGameWnd/backBtn');
  const canMarkBeforeVisit = driver.find('SchoolRoomListWindow/ycBtn2')?.touchable;
  click('SchoolRoomListWindow/goOnBtn');

  walkToAndUseHand(TOILETS_DOOR_X);
  click('SchoolGameWnd/backBtn');
  for (const anomaly of [2, 3, 5]) click(`SchoolRoomListWindow/ycBtn${anomaly}`);

  const [firstRoom = ''] = rooms;
  expect(canMarkBeforeVisit).toBe(false);
  expect(run.TaskData[firstRoom]).toEqual([2, 3]);
});

test('the player is paid for each correct mark, and once more after a video', () => {
  const run = startNight('anomalies');
  run.Abnormal.Cs1 = [2, 5];
  run.TaskData.Cs1 = [2, 3];

  click('SchoolGameWnd/backBtn');
  click('SchoolRoomListWindow/submitBtn');
  expect(save().SchoolCoin).toBe(INITIAL_COINS + COINS_PER_FIND);

  makeNextVideoLast(5000);
  click('SchoolTaskResultWindow/videoBtn');
  runFor(6000);
  expect(save().SchoolCoin).toBe(INITIAL_COINS + 2 * COINS_PER_FIND);
  expect(map().name).toBe(MAP.home);
});

test.each([
  { task: 'correct marks', model: SchoolGameMode.GameMode0, pages: 0, expected: { found: 1, missed: 2 } },
  { task: 'diary pages', model: SchoolGameMode.GameMode1, pages: 3, expected: { found: 3, missed: 2 } },
])('the result window shows the reward for $task', ({ model, pages, expected }) => {
  // The player has marked one of three anomalies correctly, and two others that don't exist.
  const data = { Abnormal: { Cs0: [2, 5], Js1: [7] }, TaskData: { Cs0: [2, 7], Js1: [5] } };

  const result = { data, model, goodsNum: pages, maxNum: 5 };
  const { m_findTF, m_noFindTF, m_getCashTF } = WindowMgr.Instance.openWindow(
    SchoolTaskResultWindow,
    result,
  ).view;

  expect(m_findTF.text).toBe(`${expected.found}`);
  expect(m_noFindTF.text).toBe(`${expected.missed}`);
  expect(m_getCashTF.text).toBe(`${expected.found * COINS_PER_FIND}`);
});

// ---- Diary pages and monsters

/** Shoots this many times at the monsters in front of the player. */
function fireRevolver(shots: number): void {
  const timeOfNextShotMs = shots * revolver.CD! * 1000;
  holdKeys(timeOfNextShotMs - 50, J_KEY);
}

test('dead monsters do not return during the same night', () => {
  EventBus.Send(EventNames.MVC_EQUIP, [revolver.ID]);
  const run = startNight('diary');
  run.Monster.Cs1 = [ghost!];
  walkToAndUseHand(TOILETS_DOOR_X);
  monsters()[0]!.x = player().x + 100;

  fireRevolver(Math.ceil(ghost!.Hp / revolver.Atk!));
  expect(monsters()).toEqual([]);
  expect(run.Monster.Cs1).toEqual([]);

  leaveToiletsAndReturn();
  expect(monsters()).toEqual([]);
});

test('an emptied container is still empty when the player returns to the room', () => {
  const run = startNight('diary');
  run.Monster.Cs1 = [];
  walkToAndUseHand(TOILETS_DOOR_X);
  const [container] = run.GoodsData.Cs1!;
  container!.splice(0, container!.length, { ...DIARY_PAGE }, { id: bell.ID, num: 3 });

  walkToAndUseHand(CONTAINER_X);
  click('SchoolGoodsBoxWindow/boxList/日记残页');
  click('GoodsWnd/getBtn');
  runFor(200);
  click('SchoolGoodsBoxWindow/boxList/铜铃铛');
  click('GoodsWnd/getBtn');
  // Diary pages are only counted. They are not in the bag.
  expect(run.m_getTaskGoodsNum).toBe(1);
  expect(bag()).toEqual([{ id: bell.ID, num: 3 }]);
  expect(container).toEqual([]);

  click('SchoolGoodsBoxWindow/closeBtn');
  leaveToiletsAndReturn();
  expect(run.GoodsData.Cs1![0]).toEqual([]);
});

test('containers in the school never hold more diary pages than the task requires', () => {
  const run = new SchoolRun(SchoolGameMode.GameMode1, []);

  const goodsInManyContainers = run.goodsIn('Cs0', 99).flat();

  const diaryPages = goodsInManyContainers.filter(({ id }) => id === DIARY_PAGE.id);
  expect(diaryPages).toHaveLength(run.missingDiaryPageCount);
});

/** Starts a night, enters a room with a strong monster, and waits for its first attack. Returns the lost hit points. */
function waitForFirstAttack(): number {
  const run = startNight('diary');
  run.Monster.Cs1 = [bones!];
  walkToAndUseHand(TOILETS_DOOR_X);
  for (let ms = 0; ms < 8000 && hp() === FULL_HP; ms += 10) runFor(10);
  return FULL_HP - hp();
}

test('clothes reduce the damage of monsters', () => {
  save().SchoolDress = sportswear.ID;

  const lostHp = waitForFirstAttack();

  expect(lostHp).toBe(bones!.AtkValue - sportswear.Def!);
});

test('monsters cannot hurt the player while the bag is open', () => {
  waitForFirstAttack();
  const hpBefore = hp();
  // The next attack would hit while the bag window opens.
  runFor(bones!.AtkTime - 150);

  click('SchoolGameWnd/bagBtn');
  runFor(5000);

  expect(hpBefore).toBeLessThan(FULL_HP);
  expect(hp()).toBe(hpBefore);
});

test('a defeated player can watch a video to go on, or go home', () => {
  waitForFirstAttack();
  const timeToLoseMs = 15_000;

  runFor(timeToLoseMs);
  makeNextVideoLast(100);
  click('SchoolReLifeWindow/reLifeBtn');
  runFor(200);
  expect(map().name).toBe(MAP.toilets);
  expect(hp()).toBeGreaterThan(0.75 * FULL_HP);

  runFor(timeToLoseMs);
  click('SchoolReLifeWindow/closeBtn');
  expect(map().name).toBe(MAP.home);
  expect(player().x).toBe(300);
  expect(save().SchoolCoin).toBe(INITIAL_COINS);

  startNight('anomalies');
  expect(hp()).toBe(FULL_HP);
});

// ---- Bag and shop

/** Opens the bag and taps one of its items. */
function openBagItem(name: string): void {
  click('SchoolGameWnd/bagBtn');
  click(`SchoolGoodsBoxWindow/bagList/${name}`);
}

/** Leaves one free slot in the bag. */
function fillBagExceptLastSlot(): void {
  for (let i = 0; i < BAG_SIZE - 1; i++) save().addSchoolBag(sportswear.ID, 1);
}

test.each([
  [
    'can be equipped if that frees a slot for the old gun',
    { revolverCount: 1, expectedGun: revolver.ID, expectedLastEntry: { id: pistol.ID, num: 1 } },
  ],
  [
    'cannot be equipped if there is no slot for the old gun',
    { revolverCount: 2, expectedGun: pistol.ID, expectedLastEntry: { id: revolver.ID, num: 2 } },
  ],
])('with a full bag, a gun %s', (_result, { revolverCount, expectedGun, expectedLastEntry }) => {
  save().SchoolGun = pistol.ID;
  fillBagExceptLastSlot();
  save().addSchoolBag(revolver.ID, revolverCount);

  openBagItem('双倍强光');
  click('GoodsWnd/useBtn');

  expect(save().SchoolGun).toBe(expectedGun);
  expect(bag()).toHaveLength(BAG_SIZE);
  expect(bag().at(-1)).toEqual(expectedLastEntry);
});

test('with a full bag, the player can still change clothes', () => {
  save().SchoolDress = raincoat.ID;
  fillBagExceptLastSlot();
  save().addSchoolBag(revolver.ID, 1);

  openBagItem('运动服');
  click('GoodsWnd/useBtn');

  expect(save().SchoolDress).toBe(sportswear.ID);
  expect(bag()).toHaveLength(BAG_SIZE);
  expect(bag().slice(-2)).toEqual([
    { id: revolver.ID, num: 1 },
    { id: raincoat.ID, num: 1 },
  ]);
});

test('a player without coins can watch a video in the shop and then buy several items', () => {
  save().SchoolCoin = 0;
  makeNextVideoLast(100);
  click('SchoolGameWnd/shopBtn');
  click('ShopWnd/drugTab');
  click('ShopWnd/DrugList/热牛奶');
  click('GoodsWnd/jiaBtn');
  click('GoodsWnd/jiaBtn');

  click('GoodsWnd/buyBtn');
  click('SchoolVideoCashWindow/videoBtn');
  click('GoodsWnd/buyBtn');

  const coinsPerVideo = 10_000;
  expect(save().SchoolCoin).toBe(coinsPerVideo - 3 * milk.Price);
  expect(bag()).toEqual([{ id: milk.ID, num: 3 }]);
});

test('the player can drink several bottles of milk at once', () => {
  save().addSchoolBag(milk.ID, 3);
  game().m_gameUI.m_hpBar.value = 20;

  openBagItem('热牛奶');
  // The player starts with one bottle, can't choose fewer, and then adds another one.
  click('GoodsWnd/jianBtn');
  click('GoodsWnd/jiaBtn');
  click('GoodsWnd/useBtn');

  expect(hp()).toBe(20 + 2 * milk.Hp! * FULL_HP);
  expect(bag()).toEqual([{ id: milk.ID, num: 1 }]);
});

test('the player can sell some pieces of an item and keep the others', () => {
  save().addSchoolBag(bell.ID, 3);

  openBagItem('铜铃铛');
  // All three bells are selected at first.
  click('GoodsWnd/jianBtn');
  click('GoodsWnd/sellBtn');

  expect(save().SchoolCoin).toBe(INITIAL_COINS + 2 * bell.Price);
  expect(bag()).toEqual([{ id: bell.ID, num: 1 }]);
});

test('in the school, the player can drop some pieces of an item and keep the others', () => {
  save().addSchoolBag(bell.ID, 3);
  startNight('diary');

  openBagItem('铜铃铛');
  // All three bells are selected at first.
  click('GoodsWnd/jianBtn');
  click('GoodsWnd/dqBtn');

  expect(save().SchoolCoin).toBe(INITIAL_COINS);
  expect(bag()).toEqual([{ id: bell.ID, num: 1 }]);
});

// ---- Sounds, maps and tables

test('the sound of footsteps stops when the player closes the game', () => {
  const soundCalls: string[] = [];
  vi.spyOn(SoundMgr.instance, 'playSound').mockImplementation((name) => void soundCalls.push(`play ${name}`));
  vi.spyOn(SoundMgr.instance, 'stopSound').mockImplementation((name) => void soundCalls.push(`stop ${name}`));

  input.keyDown(D_KEY);
  runFor(300);
  WindowMgr.Instance.getOpenWindow(SchoolGameWnd)!.close();
  runFor(300);
  input.keyUp(D_KEY);

  expect(soundCalls).toEqual(['play School/step', 'stop School/step']);
});

test('no high wall is close to a door, a container or a place where the player starts', () => {
  const [MIN_DISTANCE_PX, HIGH_WALL_PX, HOME_START_X] = [40, 100, 300];
  /** Maps are wider than the widest screen. */
  const MIN_MAP_WIDTH_PX = 1700;

  for (const { Res: mapName } of sys_SchoolMap.getArr()) {
    const map = UIHelper.getComp('GameSchool', mapName)!;
    const doorsAndContainers = [...map.childrenNamed('door'), ...map.childrenNamed('Goods')];
    const placesX = [
      HOME_START_X,
      ROOM_DOOR_X,
      map.width - ROOM_DOOR_X,
      ...doorsAndContainers.map((part) => middleOf(part).x),
    ];
    const highWalls = map.childrenNamed('wall').filter(({ height }) => height > HIGH_WALL_PX);
    const isCloseToWall = (x: number) =>
      highWalls.some((wall) => Math.abs(x - middleOf(wall).x) - wall.width / 2 <= MIN_DISTANCE_PX);

    expect(placesX.filter(isCloseToWall), mapName).toEqual([]);
    expect(map.width, mapName).toBeGreaterThanOrEqual(MIN_MAP_WIDTH_PX);
  }
});

test('every room has four containers, and none of them is in front of a door', () => {
  const roomRows = sys_SchoolMap.getArr().filter(({ Type }) => Type >= SchoolMapType.Cs);
  for (const { Res, Type } of roomRows) {
    const room = UIHelper.getComp('GameSchool', Res)!;
    const doors = room.childrenNamed('door');
    const containers = room.childrenNamed('Goods');
    const isInFrontOfDoor = ({ x, width }: DisplayObject) =>
      doors.some((door) => middleOf(door).x >= x && middleOf(door).x <= x + width);

    expect(containers).toHaveLength(4);
    expect(doors).toHaveLength(Type === SchoolMapType.Js ? 2 : 1);
    expect(containers.filter(isInFrontOfDoor), Res).toEqual([]);
  }
});

test('no clothes protect the player completely from any monster', () => {
  const minDamage = Math.min(...sys_SchoolMonster.getArr().map(({ AtkValue }) => AtkValue));
  const maxDefence = Math.max(...sys_ShoolGoods.getArr().map(({ Def = 0 }) => Def));

  expect(maxDefence).toBeLessThan(minDamage);
});

test('all goods have a picture', () => {
  for (const { Res } of sys_ShoolGoods.getArr()) expect(content.pictures).toHaveProperty(Res);
});

/*
 * Plays the school game the way a player would, by clicking window buttons, walking and letting
 * game time pass, and then checks the save data, the current map and the open windows. `startGame`
 * runs before each test, and most tests then either work at home or call `startNight`. That helper
 * returns the `SchoolRun` object the game itself works with, so a test can put its own monsters,
 * goods or marks into it and see the game react. Expected amounts are mostly calculated from the
 * game tables, so a change of prices or damage there rarely breaks a test. The last tests play
 * nothing and check maps, tables and pictures directly.
 */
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
import { click, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { Component } from '#toolkit';
import content from '../../../src/games/school/content/gameSchool.ts';
import '../../../src/games/school/launch.ts';
import { SchoolGameMode, SchoolMapType } from '../../../src/games/school/kinds.ts';
import { SchoolGameWnd } from '../../../src/games/school/SchoolGameWnd.ts';
import { SchoolRun } from '../../../src/games/school/scene/SchoolRun.ts';
import { SchoolRoomListWindow } from '../../../src/games/school/windows/SchoolRoomListWindow.ts';
import { SchoolTaskResultWindow } from '../../../src/games/school/windows/SchoolTaskResultWindow.ts';
import { game, handAction, map, monsters, player, walkTo } from './schoolHero.ts';

/**
 * Numeric key codes of the letters D and J. Holding D makes the player walk, and holding J fires
 * the gun.
 */
const [D_KEY, J_KEY] = [68, 74];
const MAP = { home: 'HomeMap', hallway: 'HallWayMap', classroom: 'JsMap', toilets: 'CsMap' } as const;
const HOME_START_X = 300;
const SCHOOL_GATE_X = 930;
/** Names of rooms in the data of a night. */
const [TOILETS, CLASSROOM] = ['Cs1', 'Js1'] as const;
/** The hallway has one door to the toilets and two doors to the classroom. */
const TOILETS_DOOR_X = 500;
const CLASSROOM_DOORS_X = { left: 960, right: 1440 } as const;
/** Distance of a door from the end of a room. */
const ROOM_DOOR_X = 150;
/** Position of the first container in the toilets. */
const CONTAINER_X = 789;
/**
 * Value of the health bar at full health. Damage is measured as the difference from it, and milk
 * heals a fraction of it.
 */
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
/**
 * Picks monsters by their position in the table, not by ID, so reordering the rows changes which
 * monsters the fights use. The second row is skipped.
 */
const [ghost, , bones] = sys_SchoolMonster.getArr();

beforeEach(() => startGame('School', content));
// Puts back the real sound functions that the footsteps test replaces, so that its spies don't
// leak into later tests.
afterEach(() => vi.restoreAllMocks());

/**
 * These helpers are functions rather than constants, so each call reads the state at that moment.
 */
const save = () => GameData.inst;
const hp = () => game().m_gameUI.m_hpBar.value;
const bag = () => save().getSchoolBag();
const topWindowName = () => WindowMgr.Instance.stack.at(-1)?.constructor.name;

/** The current text of the guide. */
function hintText(): string {
  // Lets the game run briefly, so that the guide can react to what the test has just changed
  // before its text is read.
  runFor(350);
  return game().m_gameUI.m_goal.text;
}

/**
 * Uses whatever the hand button offers at this position: a door, the school gate or a container.
 * The wait at the end lets a change of map finish, because callers read `map()` right afterwards.
 */
function walkToAndUseHand(x: number): void {
  walkTo(x);
  click('SchoolGameWnd/handBtn');
  runFor(200);
}

/** Leaves the toilets through their only door and comes back. */
function leaveToiletsAndReturn(): void {
  // The checks after each door make a failed passage show up here, and not as a confusing error in
  // a later step of the test.
  walkToAndUseHand(ROOM_DOOR_X);
  expect(map().name).toBe(MAP.hallway);
  walkToAndUseHand(TOILETS_DOOR_X);
  expect(map().name).toBe(MAP.toilets);
}

/** Starts a night and returns its data. Only the rooms with diary pages have containers and monsters. */
function startNight(task: 'find anomalies' | 'find diary pages'): SchoolRun {
  walkToAndUseHand(SCHOOL_GATE_X);
  click(`SchoolModeWindow/${task === 'find anomalies' ? 'mode0Btn' : 'mode1Btn'}`);
  // Only the search for diary pages begins with the room list.
  if (task === 'find anomalies') click('SchoolGameWnd/taskBtn');
  runFor(300);
  // The run has to be read while the room list is still open, because it is the data with which
  // that window was opened. It is the live object and not a copy, so what tests write into it
  // takes effect in the game.
  const { data } = WindowMgr.Instance.getOpenWindow(SchoolRoomListWindow)!.uiOpenData!;
  click('SchoolRoomListWindow/goOnBtn');
  runFor(200);
  // Fails early with a clear message, and also narrows the type for the return statement.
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
  click(`ShopWnd/gunList/${pistol.Name}`);
  click('GoodsWnd/buyBtn');
  click('ShopWnd/closeBtn');
  expect(save().SchoolCoin).toBe(INITIAL_COINS - pistol.Price);
  expect(hintText()).toContain('背包');

  openBagItem(pistol);
  click('GoodsWnd/useBtn');
  click('SchoolGoodsBoxWindow/closeBtn');
  expect(save().SchoolGun).toBe(pistol.ID);
  // Equipping takes the gun out of the bag, so the bag is empty again although the gun was bought
  // into it.
  expect(bag()).toEqual([]);
  expect(game().m_gameUI.m_gunBtn.visible).toBe(true);
  expect(hintText()).toContain('门');

  walkToAndUseHand(SCHOOL_GATE_X);
  expect(topWindowName()).toBe('SchoolModeWindow');
  click('SchoolModeWindow/closeBtn');
  expect(topWindowName()).toBe('SchoolGameWnd');
});

/** Parts of the texts with which the guide leads through a night. */
const HINT = {
  enterRooms: '进房间找日记',
  searchContainers: '发光',
  goToNextRoom: '去下一间',
  handInTask: '去交任务',
} as const;

/** Enters a room in which only the first container has goods and no monster waits. */
function enterRoomWithGoods(run: SchoolRun, ...goods: { id: number; num: number }[]): void {
  // Monsters are removed before the player enters, because they appear according to this list on
  // entry. Goods are set after entering instead, so that they replace anything the room has been
  // given by then.
  run.Monster[TOILETS] = [];
  walkToAndUseHand(TOILETS_DOOR_X);
  // Copies, because the game changes a stack when the player takes something from it.
  const stacks = goods.map((stack) => ({ ...stack }));
  // One list for each of the four containers of a room. Only the first one gets goods.
  run.GoodsData[TOILETS] = [stacks, [], [], []];
}

/** Makes all rooms count as visited. */
function visitAllRooms(run: SchoolRun): void {
  // Any row of the map table will do, since only the presence of an entry matters here. `??=`
  // keeps the entries of rooms that the player has really visited.
  const [anyMap] = sys_SchoolMap.getArr();
  for (const room in run.Monster) run.Room[room] ??= anyMap!;
}

test('the guide sends the player to the containers, then to the next room, and finally to hand in the task', () => {
  const run = startNight('find diary pages');
  const anyGoods = { id: bell.ID, num: 1 };
  enterRoomWithGoods(run, anyGoods);
  expect(hintText()).toContain(HINT.searchContainers);

  // Opening the container and closing it again is enough for the guide to move on. The bell is
  // still inside.
  walkToAndUseHand(CONTAINER_X);
  click('SchoolGoodsBoxWindow/closeBtn');
  expect(hintText()).toContain(HINT.goToNextRoom);

  visitAllRooms(run);
  expect(hintText()).toContain(HINT.handInTask);
});

test('the guide sends a player without a gun only to rooms without monsters', () => {
  expect(save().SchoolGun, 'gun of a new player').toBe(0);
  const run = startNight('find diary pages');
  // With every room visited, rooms that still contain diary pages are the only reason left for the
  // guide to send the player anywhere. The test can then switch the hint just by changing the
  // monsters of one room.
  visitAllRooms(run);
  const onlyRoomWithPages = CLASSROOM;
  run.GoodsData[onlyRoomWithPages] = [[DIARY_PAGE]];

  run.Monster[onlyRoomWithPages] = [];
  expect(hintText()).toContain(HINT.enterRooms);

  // Now there is no safe room with pages left, so the player should finish the night.
  run.Monster[onlyRoomWithPages] = [ghost!];
  expect(hintText()).toContain(HINT.handInTask);
});

// ---- Rooms and anomalies

test('the player can walk through a classroom from one hallway door to the other', () => {
  startNight('find anomalies');
  const place = () => ({ map: map().name, x: player().x });

  walkToAndUseHand(CLASSROOM_DOORS_X.left);
  // The left hallway door leads to the left end of the classroom. The right one, at 1440, belongs
  // to the door that is 150 before the right end.
  expect(place()).toEqual({ map: MAP.classroom, x: ROOM_DOOR_X });

  const rightDoorX = map().width - ROOM_DOOR_X;
  walkToAndUseHand(rightDoorX);
  expect(place()).toEqual({ map: MAP.hallway, x: CLASSROOM_DOORS_X.right });
  // The player comes out right in front of the door, so the hand offers to enter again without
  // another step.
  expect(handAction()).toBe('enter');

  walkToAndUseHand(CLASSROOM_DOORS_X.right);
  expect(place()).toEqual({ map: MAP.classroom, x: rightDoorX });
});

test("both doors of a classroom show a check mark after the player's visit", () => {
  startNight('find anomalies');

  walkToAndUseHand(CLASSROOM_DOORS_X.left);
  // The player goes in and out through the left door only, so the mark on the right door shows
  // that visits count for the room and not for the door.
  walkToAndUseHand(ROOM_DOOR_X);

  // Collects every door with a visible mark, so the test also fails if the unvisited toilets get
  // one.
  const checkedDoors = map()
    .childrenOf(Component)
    .filter((door) => door.getChild('done')?.visible);
  const classroomDoors = ['door_Js_1_1', 'door_Js_1_2'];
  expect(checkedDoors.map(({ name }) => name)).toEqual(classroomDoors);
});

/** Opens the list in which the player marks the anomalies of the current room. */
function openRoomList(): void {
  click('SchoolGameWnd/taskBtn');
  runUntilPressable('SchoolRoomListWindow/goOnBtn');
}

test('the player can mark up to two anomalies in a room that they have visited', () => {
  const run = startNight('find anomalies');
  const [firstKind, secondKind, thirdKind] = [2, 3, 5];
  const markButton = (kind: number) => `SchoolRoomListWindow/ycBtn${kind}`;

  openRoomList();
  // The player is still in the hallway and has visited no room, so marking must be disabled.
  expect(driver.find(markButton(firstKind))?.canBePressed, 'before the visit').toBe(false);
  click('SchoolRoomListWindow/goOnBtn');

  walkToAndUseHand(CLASSROOM_DOORS_X.left);
  openRoomList();
  // The hand points at the current room in the list.
  tapWhereHandPoints();
  // The third click has no effect: the first two marks stay, in the order in which they were made.
  for (const kind of [firstKind, secondKind, thirdKind]) click(markButton(kind));
  expect(run.TaskData[CLASSROOM], 'without the third mark').toEqual([firstKind, secondKind]);
});

test('the player has to look for anomalies in six rooms', () => {
  const { Abnormal: anomaliesByRoom } = startNight('find anomalies');

  expect(Object.keys(anomaliesByRoom)).toHaveLength(6);
});

test('the player is paid for an anomaly that they have marked, and once more after a video', () => {
  const run = startNight('find anomalies');
  const [markedAnomaly, missedAnomaly, wrongMark] = [2, 5, 3];
  // The room has anomalies 2 and 5, and the player has marked 2 and 3. Only 2 is in both lists, so
  // the pay is 500. The wrong mark costs nothing.
  run.Abnormal[TOILETS] = [markedAnomaly, missedAnomaly];
  run.TaskData[TOILETS] = [markedAnomaly, wrongMark];

  click('SchoolGameWnd/backBtn');
  click('SchoolRoomListWindow/submitBtn');
  expect(save().SchoolCoin).toBe(INITIAL_COINS + COINS_PER_FIND);

  // The length has to be set before the click that starts the video. Running 6000 ms then covers
  // the 5000 ms video and the payment after it, which brings the total to 5000 + 2 * 500 = 6000
  // coins.
  makeNextVideoLast(5000);
  click('SchoolTaskResultWindow/videoBtn');
  runFor(6000);
  expect(save().SchoolCoin).toBe(INITIAL_COINS + 2 * COINS_PER_FIND);
  expect(map().name).toBe(MAP.home);
});

/** The texts in the result window. Failures are wrong marks or missing diary pages. */
const shownNumbers = ({ view }: SchoolTaskResultWindow) => ({
  successes: view.m_findTF.text,
  failures: view.m_noFindTF.text,
  reward: view.m_getCashTF.text,
});

test('the result window shows the numbers of right and wrong marks for anomalies, and the reward', () => {
  // Marks count per room. The 7 marked in the toilets is wrong although the classroom has a 7, and
  // so is the 5 in the classroom. That makes one success and two failures; the missed 7 in the
  // classroom is not a third failure.
  const anomalies = { [TOILETS]: [2], [CLASSROOM]: [7] };
  // Only the first mark is right.
  const marks = { [TOILETS]: [2, 7], [CLASSROOM]: [5] };

  // Opens the window directly with made-up data, so no night has to be played. The page numbers
  // are 0 because this mode doesn't use them.
  const result = WindowMgr.Instance.openWindow(SchoolTaskResultWindow, {
    model: SchoolGameMode.GameMode0,
    data: { Abnormal: anomalies, TaskData: marks },
    goodsNum: 0,
    maxNum: 0,
  });

  expect(shownNumbers(result)).toEqual({ successes: '1', failures: '2', reward: `${COINS_PER_FIND}` });
});

test('the result window shows the numbers of found and missing diary pages, and the reward', () => {
  // With 3 of 5 pages found, 5 - 3 = 2 are missing, and the reward is 3 * 500 = 1500.
  const [foundPages, requiredPages] = [3, 5];

  const result = WindowMgr.Instance.openWindow(SchoolTaskResultWindow, {
    model: SchoolGameMode.GameMode1,
    data: { Abnormal: {}, TaskData: {} },
    goodsNum: foundPages,
    maxNum: requiredPages,
  });

  expect(shownNumbers(result)).toEqual({
    successes: '3',
    failures: '2',
    reward: `${foundPages * COINS_PER_FIND}`,
  });
  click('SchoolTaskResultWindow/closeBtn');
  expect(topWindowName()).toBe('SchoolGameWnd');
});

// ---- Diary pages and monsters

/** Shoots this many times at the monsters in front of the player. */
function fireRevolver(shots: number): void {
  // The first shot comes at once, so shot number n + 1 would follow after n cooldowns. With a
  // cooldown of 0.5 s, three shots come at 0, 500 and 1000 ms and a fourth at 1500 ms. Letting go
  // 50 ms earlier prevents that extra shot.
  const timeOfNextShotMs = shots * revolver.CD! * 1000;
  holdKeys(timeOfNextShotMs - 50, J_KEY);
}

test('dead monsters do not return during the same night', () => {
  // Equips the gun through the game's event, which spares the test the way through shop and bag.
  EventBus.Send(EventNames.MVC_EQUIP, [revolver.ID]);
  const run = startNight('find diary pages');
  run.Monster[TOILETS] = [ghost!];
  walkToAndUseHand(TOILETS_DOOR_X);
  const withinGunRangePx = 450;
  // Moves the monster to a fixed distance in front of the player, so that the number of hits
  // doesn't depend on where it appeared.
  monsters()[0]!.x = player().x + withinGunRangePx;

  // Rounded up, because a last shot is needed even if it takes only the remaining few hit points.
  fireRevolver(Math.ceil(ghost!.Hp / revolver.Atk!));
  expect(monsters()).toEqual([]);
  // The run's own list has to lose the monster too, because the room is filled from it at the next
  // visit.
  expect(run.Monster[TOILETS]).toEqual([]);

  leaveToiletsAndReturn();
  expect(monsters()).toEqual([]);
});

/** Takes a whole stack out of the open container. */
function takeFromContainer({ Name }: { Name: string }): void {
  click(`SchoolGoodsBoxWindow/boxList/${Name}`);
  click('GoodsWnd/getBtn');
  runFor(200);
}

const THREE_BELLS = { id: bell.ID, num: 3 } as const;

/** Enters a room whose first container has a diary page and three bells, and takes everything out of it. */
function emptyContainer(run: SchoolRun): void {
  enterRoomWithGoods(run, DIARY_PAGE, THREE_BELLS);
  walkToAndUseHand(CONTAINER_X);
  takeFromContainer(goods(DIARY_PAGE.id));
  takeFromContainer(bell);
}

test('goods from a container go into the bag, but diary pages are only counted', () => {
  const run = startNight('find diary pages');

  emptyContainer(run);

  // The page shows up in the run's counter and not in the bag, which holds nothing but the bells.
  expect({ bag: bag(), diaryPages: run.m_getTaskGoodsNum }).toEqual({ bag: [THREE_BELLS], diaryPages: 1 });
});

test('a container stays empty after the player has taken everything from it, even if they drop goods there', () => {
  const run = startNight('find diary pages');
  // Looks the container up anew on each call, so the check still holds if the game replaces the
  // list.
  const goodsInContainer = () => run.GoodsData[TOILETS]![0];

  emptyContainer(run);
  // All bells are selected at first.
  click(`SchoolGoodsBoxWindow/bagList/${bell.Name}`);
  // Drops the bells while the container is still open. They leave the bag but don't land in the
  // container, so dropped goods are gone.
  click('GoodsWnd/dqBtn');
  expect(bag()).toEqual([]);
  expect(goodsInContainer()).toEqual([]);

  click('SchoolGoodsBoxWindow/closeBtn');
  leaveToiletsAndReturn();
  expect(goodsInContainer()).toEqual([]);
});

test('a school with many containers has exactly as many diary pages as the task requires', () => {
  // Creates a run without starting the game's night, since only the distribution of goods matters.
  const run = new SchoolRun(SchoolGameMode.GameMode1, []);

  // Far more containers than a real room has, so that pages handed out without a limit would
  // exceed the required number. No page has been taken yet, so the missing count equals the full
  // requirement.
  const containerCount = 99;
  const goodsInManyContainers = run.goodsIn(TOILETS, containerCount).flat();

  const diaryPages = goodsInManyContainers.filter(({ id }) => id === DIARY_PAGE.id);
  expect(diaryPages).toHaveLength(run.missingDiaryPageCount);
});

/** Starts a night, enters a room with a strong monster, and waits for its first attack. Returns the lost hit points. */
function waitForFirstAttack(): number {
  const run = startNight('find diary pages');
  run.Monster[TOILETS] = [bones!];
  walkToAndUseHand(TOILETS_DOOR_X);
  // Small steps stop the wait right after the first hit, so a second one can't add to the result.
  // After 8000 ms without an attack the loop gives up and the function returns 0.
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

  // Makes sure that the monster did attack before. Otherwise the unchanged health would prove
  // nothing.
  expect(hpBefore).toBeLessThan(FULL_HP);
  expect(hp()).toBe(hpBefore);
});

/** Waits in a room with a monster until the player has no hit points left. */
function loseFight(): void {
  waitForFirstAttack();
  runUntilPressable('SchoolReLifeWindow/reLifeBtn');
}

/** Loses a fight, then watches a video to continue. */
function loseFightAndRevive(): void {
  loseFight();
  makeNextVideoLast(100);
  click('SchoolReLifeWindow/reLifeBtn');
  // Long enough for the 100 ms video to end and the game to go on. The monster is still in the
  // room afterwards.
  runFor(200);
}

test('a defeated player can watch a video to continue in the same room', () => {
  loseFightAndRevive();

  expect(map().name).toBe(MAP.toilets);
  // The monster may have attacked again since then.
  expect(hp()).toBeGreaterThanOrEqual(FULL_HP - bones!.AtkValue);
});

test('a player who has revived after a video can be defeated again and go home', () => {
  loseFightAndRevive();

  // No further action is needed, because the monster in the room keeps attacking until the player
  // is defeated a second time.
  runUntilPressable('SchoolReLifeWindow/closeBtn');
  click('SchoolReLifeWindow/closeBtn');
  expect(map().name).toBe(MAP.home);
});

test('a defeated player can go home without a reward, and starts the next night with full health', () => {
  loseFight();

  click('SchoolReLifeWindow/closeBtn');
  expect(map().name).toBe(MAP.home);
  expect(player().x).toBe(HOME_START_X);
  expect(save().SchoolCoin).toBe(INITIAL_COINS);

  // The health bar has to be refilled between nights, as the last one ended with no hit points.
  startNight('find anomalies');
  expect(hp()).toBe(FULL_HP);
});

// ---- Bag and shop

/** Opens the bag and taps one of its items. */
function openBagItem({ Name }: { Name: string }): void {
  click('SchoolGameWnd/bagBtn');
  click(`SchoolGoodsBoxWindow/bagList/${Name}`);
}

const selectOneLess = () => click('GoodsWnd/jianBtn');
const selectOneMore = () => click('GoodsWnd/jiaBtn');

/** Fills this number of slots in the bag with sportswear. Each piece needs a slot of its own. */
function fillBagSlots(count: number): void {
  for (let i = 0; i < count; i++) save().addSchoolBag(sportswear.ID, 1);
}

// In both cases the bag has 30 used slots: 29 pieces of sportswear and one stack of revolvers. A
// single revolver leaves its slot empty, and the pistol takes it. Of two revolvers one would stay
// behind, so there is no room for the pistol and nothing changes.
test.each([
  [
    'a player with a full bag can equip a gun if that frees a slot for the old one',
    { revolverCount: 1, expectedGun: revolver.ID, expectedLastEntry: { id: pistol.ID, num: 1 } },
  ],
  [
    'a player with a full bag cannot equip one of several equal guns, because the old gun has no slot',
    { revolverCount: 2, expectedGun: pistol.ID, expectedLastEntry: { id: revolver.ID, num: 2 } },
  ],
])('%s', (_title, { revolverCount, expectedGun, expectedLastEntry }) => {
  save().SchoolGun = pistol.ID;
  fillBagSlots(BAG_SIZE - 1);
  save().addSchoolBag(revolver.ID, revolverCount);

  openBagItem(revolver);
  click('GoodsWnd/useBtn');

  expect(save().SchoolGun).toBe(expectedGun);
  expect(bag()).toHaveLength(BAG_SIZE);
  expect(bag().at(-1)).toEqual(expectedLastEntry);
});

test('with a full bag, the player can still change clothes', () => {
  save().SchoolDress = raincoat.ID;
  fillBagSlots(BAG_SIZE - 1);
  save().addSchoolBag(revolver.ID, 1);
  expect(bag(), 'full bag').toHaveLength(BAG_SIZE);

  openBagItem(sportswear);
  click('GoodsWnd/useBtn');

  expect(save().SchoolDress).toBe(sportswear.ID);
  expect(bag()).toHaveLength(BAG_SIZE);
  // The sportswear taken from an earlier slot lets the revolver move up by one, and the raincoat
  // that was worn goes to the end.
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
  click(`ShopWnd/DrugList/${milk.Name}`);
  // One piece is already selected.
  selectOneMore();
  selectOneMore();

  // The first click can't buy anything without coins and offers a video instead. After the video,
  // the second click buys the three bottles that are still selected.
  click('GoodsWnd/buyBtn');
  click('SchoolVideoCashWindow/videoBtn');
  click('GoodsWnd/buyBtn');

  const coinsPerVideo = 10_000;
  expect(save().SchoolCoin).toBe(coinsPerVideo - 3 * milk.Price);
  expect(bag()).toEqual([{ id: milk.ID, num: 3 }]);
});

test('the player can drink several bottles of milk at once', () => {
  save().addSchoolBag(milk.ID, 3);
  // Sets a low value directly, so that the healing of two bottles can be seen in full.
  game().m_gameUI.m_hpBar.value = 20;

  openBagItem(milk);
  // One bottle is already selected, and the player can't choose fewer.
  selectOneLess();
  // The selection stays at 1 after the minus button and becomes 2 here. If it could drop to 0,
  // only one bottle would be drunk and both checks below would fail.
  selectOneMore();
  click('GoodsWnd/useBtn');

  expect(hp()).toBe(20 + 2 * milk.Hp! * FULL_HP);
  expect(bag()).toEqual([{ id: milk.ID, num: 1 }]);
});

test('at home, the player can sell milk', () => {
  save().addSchoolBag(milk.ID, 1);

  openBagItem(milk);
  click('GoodsWnd/sellBtn');

  expect(save().SchoolCoin).toBe(INITIAL_COINS + milk.Price);
  expect(bag()).toEqual([]);
});

// Both cases start with three bells and choose two of them, so one stays in the bag. Selling pays
// for two, dropping pays nothing.
test.each([
  [
    'at home, the player can sell a part of a stack',
    { isInSchool: false, button: 'sellBtn', reward: 2 * bell.Price },
  ],
  ['in the school, the player can drop a part of a stack', { isInSchool: true, button: 'dqBtn', reward: 0 }],
])('%s', (_title, { isInSchool, button, reward }) => {
  save().addSchoolBag(bell.ID, 3);
  if (isInSchool) startNight('find diary pages');

  openBagItem(bell);
  // All three bells are selected at first.
  selectOneLess();
  click(`GoodsWnd/${button}`);

  expect(save().SchoolCoin).toBe(INITIAL_COINS + reward);
  expect(bag()).toEqual([{ id: bell.ID, num: 1 }]);
});

// ---- Sounds, maps and tables

test('the sound of footsteps stops when the player closes the game', () => {
  const soundCalls: string[] = [];
  // Records the calls in one common list instead of playing sounds, so that the order of play and
  // stop can be checked as well.
  vi.spyOn(SoundMgr.instance, 'playSound').mockImplementation((name) => void soundCalls.push(`play ${name}`));
  vi.spyOn(SoundMgr.instance, 'stopSound').mockImplementation((name) => void soundCalls.push(`stop ${name}`));

  input.keyDown(D_KEY);
  runFor(300);
  // The key is still held here, so it must be the closing of the window that stops the sound. The
  // time after it would reveal steps that start again.
  WindowMgr.Instance.getOpenWindow(SchoolGameWnd)!.close();
  runFor(300);
  input.keyUp(D_KEY);

  expect(soundCalls).toEqual(['play School/step', 'stop School/step']);
});

test('no high wall blocks the way to a door or a container, or stands where the player starts', () => {
  const minDistancePx = 40;
  const highWallHeightPx = 100;
  // Measures from the nearest edge of the wall, not from its middle. For a wall 60 wide with its
  // middle at 500, x = 570 gives 70 - 30 = 40 and still counts as close. Positions inside the wall
  // give a negative number.
  const isClose = (x: number, wall: DisplayObject) =>
    Math.abs(x - middleOf(wall).x) - wall.width / 2 <= minDistancePx;

  for (const { Res: mapName } of sys_SchoolMap.getArr()) {
    const map = UIHelper.getComp('GameSchool', mapName)!;
    const highWalls = map.childrenNamedLike('wall').filter(({ height }) => height > highWallHeightPx);
    const doorsAndContainers = [...map.childrenNamedLike('door'), ...map.childrenNamedLike('Goods')];
    // The player starts at home or next to a door at either end of a room. All three positions are
    // checked on every map, even where a map doesn't use them.
    const possibleStartXs = [HOME_START_X, ROOM_DOOR_X, map.width - ROOM_DOOR_X];
    const xsToKeepFree = [...possibleStartXs, ...doorsAndContainers.map((part) => middleOf(part).x)];

    const blockedXs = xsToKeepFree.filter((x) => highWalls.some((wall) => isClose(x, wall)));
    expect(blockedXs, mapName).toEqual([]);
  }
});

test('all maps are wider than the widest screen', () => {
  const widestScreen = 1700;
  const maps = sys_SchoolMap.getArr().map(({ Res }) => UIHelper.getComp('GameSchool', Res)!);

  expect(Math.min(...maps.map(({ width }) => width))).toBeGreaterThanOrEqual(widestScreen);
});

test('every room has its doors and four containers, none of which hides a door', () => {
  // Relies on the order of the enum: types from `Cs` upwards are rooms, while home and hallway
  // come before it.
  const roomRows = sys_SchoolMap.getArr().filter(({ Type }) => Type >= SchoolMapType.Cs);
  for (const { Res, Type } of roomRows) {
    const room = UIHelper.getComp('GameSchool', Res)!;
    const doors = room.childrenNamedLike('door');
    const containers = room.childrenNamedLike('Goods');
    // A container hides a door if the middle of the door lies within the container's width.
    const isInFrontOfDoor = ({ x, width }: DisplayObject) =>
      doors.some((door) => middleOf(door).x >= x && middleOf(door).x <= x + width);
    const isClassroom = Type === SchoolMapType.Js;

    expect(containers, Res).toHaveLength(4);
    expect(doors, Res).toHaveLength(isClassroom ? 2 : 1);
    expect(containers.filter(isInFrontOfDoor), Res).toEqual([]);
  }
});

test('no clothes protect the player completely from any monster', () => {
  const minDamage = Math.min(...sys_SchoolMonster.getArr().map(({ AtkValue }) => AtkValue));
  // Most goods aren't clothes and may have no `Def`. Without the default of 0, a single missing
  // value would turn the maximum into NaN.
  const maxDefence = Math.max(...sys_ShoolGoods.getArr().map(({ Def = 0 }) => Def));

  // Damage is attack minus defence, so comparing the weakest attack with the best defence covers
  // every pair. Equal values would already mean no damage, hence the strict comparison.
  expect(maxDefence).toBeLessThan(minDamage);
});

test('all goods have a picture', () => {
  for (const { Res } of sys_ShoolGoods.getArr()) expect(content.pictures).toHaveProperty(Res);
});

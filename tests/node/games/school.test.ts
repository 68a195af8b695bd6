import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { driver, input, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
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

const [D, J] = [68, 74];
const [PISTOL, REVOLVER, SPORT, RAINCOAT, MILK, BELL] = [1, 2, 1001, 1002, 2002, 3004];
const SCHOOL_GATE_X = 930;
const FULL_HP = 200;
const goods = (id: number) => TableMgr.inst.sys_ShoolGoods.getData(id)!;
const [ghost, , bones] = TableMgr.inst.sys_SchoolMonster.getArr();

beforeEach(() => startGame('School', content));
afterEach(() => vi.restoreAllMocks());

const hp = () => game().m_gameUI.m_hpBar.value;
const bag = () => GameData.inst.getSchoolBag();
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

/** Starts a night with a task and returns its data. 0 is the search for anomalies, 1 the search for diary pages. */
function startNight(mode: 0 | 1): SchoolRun {
  walkToAndUseHand(SCHOOL_GATE_X);
  click(`SchoolModeWindow/mode${mode}Btn`);
  if (mode === 0) click('SchoolGameWnd/taskBtn');
  runFor(300);
  const { data } = WindowMgr.Instance.getOpenWindow(SchoolRoomListWindow)!.uiOpenData!;
  click('SchoolRoomListWindow/goOnBtn');
  runFor(200);
  if (!(data instanceof SchoolRun)) throw new Error('the room list has no data of a run');
  return data;
}

test('the guide leads a new player to buy a gun, equip it and enter the school', () => {
  const { Price } = goods(PISTOL);
  const coinsBefore = GameData.inst.SchoolCoin;
  expect(coinsBefore, 'coins of a new player, who needs a first gun').toBeGreaterThanOrEqual(Price);
  expect(hintText()).toContain('商店');
  click('SchoolGameWnd/shopBtn');
  click('ShopWnd/gunList/强光手枪');
  click('GoodsWnd/buyBtn');
  click('ShopWnd/closeBtn');
  expect([GameData.inst.SchoolCoin, hintText()]).toEqual([
    coinsBefore - Price,
    expect.stringContaining('背包'),
  ]);
  click('SchoolGameWnd/bagBtn');
  click('SchoolGoodsBoxWindow/bagList/强光手枪');
  click('GoodsWnd/useBtn');
  click('SchoolGoodsBoxWindow/closeBtn');
  expect([GameData.inst.SchoolGun, bag(), game().m_gameUI.m_gunBtn.visible]).toEqual([PISTOL, [], true]);
  expect(hintText()).toContain('门');
  walkToAndUseHand(SCHOOL_GATE_X);
  expect(topWindowName()).toBe('SchoolModeWindow');
});

test("both doors of a classroom show a check mark after the player's visit", () => {
  startNight(0);
  walkToAndUseHand(960);
  expect([map().name, player().x]).toEqual(['JsMap', 150]);
  walkToAndUseHand(map().width - 150);
  expect([map().name, player().x, handAction()]).toEqual(['HallWayMap', 1440, 'enter']);
  const checkedDoors = map()
    .childrenOf(Component)
    .filter((door) => door.getChild('done')?.visible);
  expect(checkedDoors.map(({ name }) => name)).toEqual(['door_Js_1_1', 'door_Js_1_2']);
  walkToAndUseHand(1440);
  expect([map().name, player().x]).toEqual(['JsMap', map().width - 150]);
});

test('the player can mark at most two anomalies in each visited room', () => {
  const run = startNight(0);
  const rooms = Object.keys(run.Abnormal);
  expect(rooms).toHaveLength(6);
  const [first = ''] = rooms;
  Object.assign(run.Abnormal, { [first]: [2, 5] });
  click('SchoolGameWnd/backBtn');
  expect(driver.find('SchoolRoomListWindow/ycBtn2')?.touchable).toBe(false);
  click('SchoolRoomListWindow/goOnBtn');
  walkToAndUseHand(500);
  click('SchoolGameWnd/backBtn');
  for (const kind of [2, 3, 5]) click(`SchoolRoomListWindow/ycBtn${kind}`);
  expect(run.TaskData[first]).toEqual([2, 3]);
  click('SchoolRoomListWindow/submitBtn');
  expect(GameData.inst.SchoolCoin).toBe(5500);
  makeNextVideoLast(5000);
  click('SchoolTaskResultWindow/videoBtn');
  runFor(6000);
  expect([map().name, GameData.inst.SchoolCoin]).toEqual(['HomeMap', 6000]);
});

test.each([
  { task: 'correct marks', model: 0, goodsNum: 0, expectedTexts: ['1', '2', '500'] },
  { task: 'diary pages', model: 1, goodsNum: 3, expectedTexts: ['3', '2', '1500'] },
])('the result window shows the reward for $task', ({ model, goodsNum, expectedTexts }) => {
  const data = { Abnormal: { Cs0: [2, 5], Js1: [7] }, TaskData: { Cs0: [2, 7], Js1: [5] } };
  const result = WindowMgr.Instance.openWindow(SchoolTaskResultWindow, { data, model, goodsNum, maxNum: 5 });
  const { m_findTF, m_noFindTF, m_getCashTF } = result.view;
  expect([m_findTF.text, m_noFindTF.text, m_getCashTF.text]).toEqual(expectedTexts);
});

test('dead monsters and found goods do not return during the same night', () => {
  EventBus.Send(EventNames.MVC_EQUIP, [REVOLVER]);
  const run = startNight(1);
  run.Monster.Cs1 = [ghost!];
  walkToAndUseHand(500);
  monsters()[0]!.x = 600;
  const { Atk, CD } = goods(REVOLVER);
  const shotsToKill = Math.ceil(ghost!.Hp / Atk!);
  input.keyDown(J);
  runFor(shotsToKill * CD! * 1000 - 50);
  input.keyUp(J);
  expect([monsters().length, run.Monster.Cs1]).toEqual([0, []]);

  const [container] = run.GoodsData.Cs1!;
  container!.splice(0, 9, { id: 4001, num: 1 }, { id: BELL, num: 3 });
  walkToAndUseHand(789);
  click('SchoolGoodsBoxWindow/boxList/日记残页');
  click('GoodsWnd/getBtn');
  runFor(200);
  click('SchoolGoodsBoxWindow/boxList/铜铃铛');
  click('GoodsWnd/getBtn');
  expect([run.m_getTaskGoodsNum, bag(), container]).toEqual([1, [{ id: BELL, num: 3 }], []]);
  click('SchoolGoodsBoxWindow/bagList/铜铃铛');
  click('GoodsWnd/jianBtn');
  click('GoodsWnd/dqBtn');
  expect(bag()).toEqual([{ id: BELL, num: 1 }]);
  click('SchoolGoodsBoxWindow/closeBtn');
  walkToAndUseHand(150);
  walkToAndUseHand(500);
  expect([monsters().length, run.GoodsData.Cs1![0]]).toEqual([0, []]);
});

test('containers in the school never hold more diary pages than the task requires', () => {
  const run = new SchoolRun(SchoolGameMode.GameMode1, []);
  const pages = run
    .goodsIn('Cs0', 99)
    .flat()
    .filter(({ id }) => id === 4001);
  expect(pages).toHaveLength(run.missingDiaryPageCount);
});

test('the guide sends the player home when no more diary pages can be found', () => {
  const run = startNight(1);
  for (const room in run.Monster) run.Monster[room] = [];
  walkToAndUseHand(500);
  run.GoodsData.Cs1 = [[{ id: BELL, num: 3 }], [], [], []];
  expect(hintText()).toContain('发光');
  walkToAndUseHand(789);
  click('SchoolGoodsBoxWindow/closeBtn');
  expect(hintText()).toContain('去下一间');
  const [anyMap] = TableMgr.inst.sys_SchoolMap.getArr();
  for (const room in run.Monster) run.Room[room] ??= anyMap!;
  expect(hintText()).toContain('去交任务');
  // Without a gun, the player is not sent to a room with monsters.
  run.GoodsData.Js1 = [[{ id: 4001, num: 1 }]];
  expect(hintText()).toContain('去下一间');
  run.Monster.Js1 = TableMgr.inst.sys_SchoolMonster.getArr().slice(0, 1);
  expect(hintText()).toContain('去交任务');
});

test('monsters cannot hurt the player while the bag is open', () => {
  GameData.inst.SchoolDress = SPORT;
  const run = startNight(1);
  run.Monster.Cs1 = [bones!];
  walkToAndUseHand(500);
  runFor(6000);
  const hpBefore = hp();
  for (let ms = 0; ms < 1500 && hp() === hpBefore; ms += 10) runFor(10);
  expect(hpBefore - hp()).toBe(bones!.AtkValue - goods(SPORT).Def!);
  // The next attack would hit while the bag window opens.
  runFor(850);
  const hpBeforeBag = hp();
  click('SchoolGameWnd/bagBtn');
  runFor(5000);
  expect([hpBeforeBag < 200, hp()]).toEqual([true, hpBeforeBag]);
  click('SchoolGoodsBoxWindow/closeBtn');
  runFor(15_000);
  makeNextVideoLast(100);
  click('SchoolReLifeWindow/reLifeBtn');
  runFor(200);
  expect([map().name, hp() > 150]).toEqual(['CsMap', true]);
  runFor(15_000);
  click('SchoolReLifeWindow/closeBtn');
  expect([map().name, player().x, GameData.inst.SchoolCoin]).toEqual(['HomeMap', 300, 5000]);
  startNight(0);
  expect(hp()).toBe(FULL_HP);
});

/** Opens the bag and taps one of its items. */
function openBagItem(name: string): void {
  click('SchoolGameWnd/bagBtn');
  click(`SchoolGoodsBoxWindow/bagList/${name}`);
}

test.each([
  {
    result: 'can be equipped if that frees a slot for the old gun',
    guns: 1,
    expectedGun: REVOLVER,
    lastEntry: { id: PISTOL, num: 1 },
  },
  {
    result: 'cannot be equipped if there is no slot for the old gun',
    guns: 2,
    expectedGun: PISTOL,
    lastEntry: { id: REVOLVER, num: 2 },
  },
])('with a full bag, a gun $result', ({ guns, expectedGun, lastEntry }) => {
  GameData.inst.SchoolGun = PISTOL;
  for (let i = 0; i < 29; i++) GameData.inst.addSchoolBag(SPORT, 1);
  GameData.inst.addSchoolBag(REVOLVER, guns);
  openBagItem('双倍强光');
  click('GoodsWnd/useBtn');
  runFor(200);
  expect([GameData.inst.SchoolGun, bag().length, bag().at(-1)]).toEqual([expectedGun, 30, lastEntry]);
  GameData.inst.SchoolDress = RAINCOAT;
  click('SchoolGoodsBoxWindow/bagList/运动服');
  click('GoodsWnd/useBtn');
  expect(GameData.inst.SchoolDress).toBe(SPORT);
  GameData.inst.removeSchoolBag(SPORT, 28);
  expect(bag()).toEqual([lastEntry, { id: RAINCOAT, num: 1 }]);
});

test('the player can buy, use and sell several items at once', () => {
  const milk = goods(MILK);
  GameData.inst.SchoolCoin = 0;
  makeNextVideoLast(100);
  click('SchoolGameWnd/shopBtn');
  click('ShopWnd/drugTab');
  click('ShopWnd/DrugList/热牛奶');
  click('GoodsWnd/jiaBtn');
  click('GoodsWnd/jiaBtn');
  click('GoodsWnd/buyBtn');
  click('SchoolVideoCashWindow/videoBtn');
  click('GoodsWnd/buyBtn');
  click('ShopWnd/closeBtn');
  game().m_gameUI.m_hpBar.value = 20;
  openBagItem('热牛奶');
  click('GoodsWnd/jianBtn');
  click('GoodsWnd/jiaBtn');
  click('GoodsWnd/useBtn');
  expect([hp(), bag()]).toEqual([20 + 2 * milk.Hp! * FULL_HP, [{ id: MILK, num: 1 }]]);
  runFor(200);
  click('SchoolGoodsBoxWindow/bagList/热牛奶');
  click('GoodsWnd/jianBtn');
  click('GoodsWnd/sellBtn');
  expect([GameData.inst.SchoolCoin, bag()]).toEqual([10_000 - 2 * milk.Price, []]);
});

test('the sound of footsteps stops when the player closes the game', () => {
  const soundCalls: string[] = [];
  vi.spyOn(SoundMgr.instance, 'playSound').mockImplementation((name) => void soundCalls.push(name));
  vi.spyOn(SoundMgr.instance, 'stopSound').mockImplementation((name) => void soundCalls.push(`no ${name}`));
  input.keyDown(D);
  runFor(300);
  WindowMgr.Instance.getOpenWindow(SchoolGameWnd)!.close();
  runFor(300);
  input.keyUp(D);
  expect(soundCalls).toEqual(['School/step', 'no School/step']);
});

test('the player can reach every door and container on each map', () => {
  const { sys_SchoolMap, sys_SchoolMonster, sys_ShoolGoods } = TableMgr.inst;
  for (const { Res, Type } of sys_SchoolMap.getArr()) {
    const map = UIHelper.getComp('GameSchool', Res)!;
    const middlesOf = (word: string) => map.childrenNamed(word).map(({ x, width }) => x + width / 2);
    const [doors, containers, walls] = [
      middlesOf('door'),
      map.childrenNamed('Goods'),
      map.childrenNamed('wall'),
    ];
    expect(map.width).toBeGreaterThanOrEqual(1700);
    for (const x of [150, 300, map.width - 150, ...doors, ...middlesOf('Goods')])
      for (const wall of walls.filter(({ height }) => height > 100))
        expect(Math.abs(x - wall.x - wall.width / 2) - wall.width / 2, `${Res}: ${x}`).toBeGreaterThan(40);
    if (Type < SchoolMapType.Cs) continue;
    expect([containers.length, doors.length]).toEqual([4, Type === SchoolMapType.Js ? 2 : 1]);
    for (const { x, width } of containers)
      for (const door of doors) expect(door < x || door > x + width).toBe(true);
  }
  const minDamage = Math.min(...sys_SchoolMonster.getArr().map(({ AtkValue }) => AtkValue));
  for (const { Def = 0, Res } of sys_ShoolGoods.getArr()) {
    expect(Def).toBeLessThan(minDamage);
    expect(content.pictures).toHaveProperty(Res);
  }
});

import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { input, runFor, stage } from '#engine';
import { GameData } from '#savedata/GameData';
import { UIHelper } from '#shell/UIHelper';
import type { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, tapAt } from '#tests/harness/fingers';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import type { List } from '#toolkit';
import figures from '../../../src/games/vaviVivo/content/figures.ts';
import content from '../../../src/games/vaviVivo/content/vaviVivo.ts';
import { FishingGameWnd } from '../../../src/games/vaviVivo/FishingGameWnd.ts';
import { FishLevelWnd } from '../../../src/games/vaviVivo/FishLevelWnd.ts';
import { FightState, RodState } from '../../../src/games/vaviVivo/pond/states.ts';
import { BuyRodWnd } from '../../../src/games/vaviVivo/windows/BuyWnd.ts';
import { ChangeRodWnd, ChangeRoleWnd } from '../../../src/games/vaviVivo/windows/ChangeWnd.ts';
import { FishShopWnd } from '../../../src/games/vaviVivo/windows/FishShopWnd.ts';
import '../../../src/games/vaviVivo/launch.ts';

const KEY_J = 74;
const ROD = 'FishingGameWnd/ganBtn';
const save = () => GameData.inst;
const windows = () => WindowMgr.Instance.openList.map((window: BaseWindow) => window.constructor.name);
const view = () => WindowMgr.Instance.getOpenWindow(FishingGameWnd)!.view;
const hud = () => view().m_gameUI;
const rod = (): RodState => hud().m_ganBtn.m_type.selectedIndex;
const fight = (): FightState => hud().m_type.selectedIndex;

beforeEach(() => {
  startGame('VaviVivo', content, ...figures);
  save().init();
  click('FishLevelWnd/okBtn');
  runFor(200);
});

/** Casts, and waits for the fish. */
function untilBite(): void {
  click(ROD);
  runFor(2000);
  expect(rod()).toBe(RodState.Hook);
}

/** As a fish that no newcomer can pull out. */
function makeHeavy(): void {
  hud().m_fishBar.max = hud().m_fishBar.value = 1000;
}

function pull(times: number): void {
  for (; times > 0 && fight() !== FightState.None; times--) {
    click(ROD);
    runFor(100);
  }
}

/** Once its window has come in. */
function tapRow(list: List, i: number): void {
  runFor(500);
  tapAt(list.rowAt(i)!.middleIn(stage));
}

/** Up to the result of the catch. */
function catchFish(): number {
  untilBite();
  const weight = hud().m_fishBar.max;
  click(ROD);
  pull(100);
  runFor(800);
  return weight;
}

test('a catch pays by its weight, is a record, and is still there after a reload', () => {
  expect(hud().m_hand.visible).toBe(true);
  const weight = catchFish();
  expect(hud().m_hand.visible).toBe(false);
  expect([save().fishCoin, save().ATK]).toEqual([weight, 2 + weight / 2000]);
  click('FishCatchResultWnd/okBtn');
  runFor(300);
  expect(windows()).toContain('FishRecordWnd');
  expect(rod()).toBe(RodState.Cast);
  save().init();
  expect([save().fishCoin, save().maxWeight]).toEqual([weight, weight]);
});

test('no key casts beneath the result, so that the record is of the fish in it', () => {
  const weight = catchFish();
  const [J, K] = [74, 75];
  for (const key of [J, K]) {
    input.keyDown(key);
    input.keyUp(key);
  }
  runFor(3000);
  expect([rod(), fight()]).toEqual([RodState.Cast, FightState.None]);
  click('FishCatchResultWnd/okBtn');
  runFor(300);
  expect(save().maxWeight).toBe(weight);
});

test('a video makes fifty times as many coins of a catch', () => {
  const weight = catchFish();
  click('FishCatchResultWnd/videoBtn');
  runFor(300);
  expect(save().fishCoin).toBe(weight * 50);
  expect(windows()).not.toContain('FishCatchResultWnd');
});

test('who reels in before the bite has no fish', () => {
  click(ROD);
  runFor(900);
  click(ROD);
  runFor(3000);
  expect([rod(), view().m_player.m_showYx.selectedIndex]).toEqual([RodState.Cast, 0]);
});

test('a fish that nobody pulls is lost, and the methods are ready for the next one', () => {
  untilBite();
  makeHeavy();
  click(ROD);
  click('FishingGameWnd/methodList/MethodItem');
  runFor(1100);
  // The first pull, and five hits of a method of the first level.
  expect(hud().m_fishBar.value).toBeCloseTo(1000 - 2 - 5 * 2.2);
  expect(hud().m_methodList.alpha).toBeLessThan(1);
  runFor(15_000);
  expect([rod(), fight(), save().fishCoin]).toEqual([RodState.Cast, FightState.None, 0]);
  expect(view().m_player.m_yuer.m_dips.playing).toBe(false);

  untilBite();
  makeHeavy();
  click(ROD);
  expect(hud().m_methodList.alpha).toBe(1);
  click('FishingGameWnd/methodList/MethodItem');
  runFor(300);
  expect(hud().m_fishBar.value).toBeCloseTo(1000 - 2 - 2.2);
});

test('pulls draw the fish nearer and fill the energy for a combo; its order starts the method, a wrong one does not', () => {
  untilBite();
  makeHeavy();
  const far = view().m_player.m_yuer.x;
  click(ROD);
  pull(9);
  expect([fight(), view().m_player.m_yuer.x < far]).toEqual([FightState.Full, true]);
  const before = hud().m_fishBar.value;
  click('FishingGameWnd/czBtn');
  const { x } = view().m_player.m_yuer;
  runFor(5000);
  expect([fight(), view().m_player.m_yuer.x]).toEqual([FightState.Combo, x]);
  for (const part of ['btn0', 'btn1', 'useBtn']) click(`FishingGameWnd/skillPanel/${part}`);
  runFor(1100);
  expect([fight(), hud().m_fishBar.value]).toEqual([FightState.Fight, expect.closeTo(before - 5 * 2.2)]);

  pull(10);
  const after = hud().m_fishBar.value;
  click('FishingGameWnd/czBtn');
  click('FishingGameWnd/skillPanel/btn5');
  // Nobody goes on: the time runs out.
  runFor(11_100);
  runFor(1000);
  expect([fight(), hud().m_fishBar.value]).toEqual([FightState.Fight, after]);
});

test('going home while the catch flies keeps it, and no window opens for it', () => {
  untilBite();
  const weight = hud().m_fishBar.max;
  click(ROD);
  pull(100);
  click('FishingGameWnd/pauseBtn');
  click('FishPauseWnd/homeBtn');
  runFor(2000);
  expect([save().fishCoin, save().maxWeight]).toEqual([weight, weight]);
  expect(windows().at(-1)).toBe('FishLevelWnd');
});

test('a rod is sold once, for coins that are there; what only a video brings has no price', () => {
  const { sys_FishRod } = TableMgr.inst;
  const rod = sys_FishRod.getData(2)!;
  const look = (id: number) => {
    const { view } = WindowMgr.Instance.openWindow(BuyRodWnd, sys_FishRod.getData(id)!)!;
    return [view.m_buyBtn.renderable, view.m_videoBtn.renderable];
  };
  save().fishCoin = rod.Coin - 1;
  expect(look(rod.ID)).toEqual([true, false]);
  click('BuyRodWnd/buyBtn');
  expect([save().hasRod(rod.ID), save().fishCoin]).toEqual([false, rod.Coin - 1]);
  makeNextVideoLast(3000);
  click('FishVideoCoinWnd/videoBtn');
  click('FishVideoCoinWnd/okBtn');
  click('BuyRodWnd/buyBtn');
  expect([save().hasRod(rod.ID), save().fishCoin]).toEqual([true, 49_999]);
  expect(look(rod.ID)).toEqual([false, false]);
  click('BuyRodWnd/okBtn');
  runFor(300);
  const gift = sys_FishRod.getArr().find(({ ID, Coin }) => ID > 1 && Coin === 0)!;
  expect(look(gift.ID)).toEqual([false, true]);
});

test('a bought rod and a learnt method make the player stronger', () => {
  save().fishCoin = 400;
  click('FishingGameWnd/methodsBtn');
  click('FishMethodsWnd/studyBtn');
  click('FishMethodsWnd/closeBtn');
  expect([save().getMethodsLevel(1), save().fishCoin]).toEqual([2, 300]);
  click('FishingGameWnd/shopBtn');
  tapRow(WindowMgr.Instance.getOpenWindow(FishShopWnd)!.view.m_rodList, 1);
  click('BuyRodWnd/buyBtn');
  click('BuyRodWnd/okBtn');
  click('FishShopWnd/closeBtn');
  click('FishingGameWnd/changeBtn');
  tapRow(WindowMgr.Instance.getOpenWindow(ChangeRodWnd)!.view.m_list, 1);
  click('ChangeRodWnd/backBtn');
  runFor(300);
  untilBite();
  makeHeavy();
  click(ROD);
  expect(hud().m_fishBar.value).toBeCloseTo(1000 - 2 * 1.08);
});

test('the special method is learnt on its own page, and is paid like any other', () => {
  const { ID, Coin } = TableMgr.inst.sys_FishMethods.getArr().at(-1)!;
  save().fishCoin = Coin;
  click('FishingGameWnd/methodsBtn');
  click('FishMethodsWnd/specialBtn');
  click('FishMethodsWnd/list/MethodNumber');
  click('FishMethodsWnd/studyBtn');
  expect([save().getMethodsLevel(ID), save().getMethodsLevel(1), save().fishCoin]).toEqual([1, 1, 0]);
});

test.each([
  ['the shop, as long as he has only the first', 1, [], 'FishShopWnd'],
  ['his rods, with a better one than the shop would sell him next', 1, [4], 'ChangeRodWnd'],
  ['his rods, also from a later one to a better one', 2, [2, 4], 'ChangeRodWnd'],
])('whoever can pay for the second rod is led to %s', (_, inUse, bag, window) => {
  save().maxWeight = 1;
  save().fishCoin = TableMgr.inst.sys_FishRod.getData(2)!.Coin;
  for (const id of bag) save().addRod(id);
  save().nowRod = inUse;
  runFor(500);
  tapWhereHandPoints();
  expect(windows().at(-1)).toBe(window);
});

test('another angler, bought in the shop, stands at the pond as soon as he is chosen', () => {
  save().fishCoin = TableMgr.inst.sys_FishRole.getData(2)!.Coin;
  const { m_tug, m_info } = hud();
  const before = [m_tug.m_who.icon, Number(m_info.m_power.text)] as const;
  click('FishingGameWnd/shopBtn');
  tapRow(WindowMgr.Instance.getOpenWindow(FishShopWnd)!.view.m_roleList, 1);
  click('BuyRoleWnd/buyBtn');
  click('BuyRoleWnd/okBtn');
  click('FishShopWnd/closeBtn');
  click('FishingGameWnd/roleBtn');
  tapRow(WindowMgr.Instance.getOpenWindow(ChangeRoleWnd)!.view.m_list, 1);
  expect(m_tug.m_who.icon).not.toBe(before[0]);
  expect(Number(m_info.m_power.text)).toBeGreaterThan(before[1]);
  expect(save().fishCoin).toBe(0);
});

test('a new pond is told of when the power comes to it, and the player can go there at once', () => {
  save().ATK = 3.01;
  save().maxWeight = 5000;
  click('FishingGameWnd/pauseBtn');
  click('FishPauseWnd/homeBtn');
  click('FishLevelWnd/okBtn');
  runFor(200);
  catchFish();
  click('FishCatchResultWnd/okBtn');
  click('FishNewMapWnd/okBtn');
  runFor(500);
  const { uiOpenData } = WindowMgr.Instance.getOpenWindow(FishingGameWnd)!;
  expect([uiOpenData?.ID, view().m_bg.m_mapIndex.selectedIndex]).toEqual([2, 1]);
  expect(WindowMgr.Instance.getOpenWindow(FishLevelWnd)).toBeDefined();
});

test('the key that pulls goes on from the result, but not while it is still hammered', () => {
  catchFish();
  input.keyDown(KEY_J);
  input.keyUp(KEY_J);
  expect(windows().at(-1)).toBe('FishCatchResultWnd');
  runFor(1000);
  input.keyDown(KEY_J);
  runFor(300);
  expect(windows().at(-1)).toBe('FishRecordWnd');
});

test('nobody is told of the pond where he stands', () => {
  save().maxWeight = 5000;
  catchFish();
  click('FishCatchResultWnd/okBtn');
  runFor(300);
  expect(windows().at(-1)).toBe('FishingGameWnd');
});

test.each([
  [2001.5, '2001'],
  [2.5, '2.5'],
])('a power of %f is written as %s', (power, text) => {
  save().ATK = power;
  EventBus.Send(EventNames.MVC_GET_ROD);
  expect(hud().m_info.m_power.text).toBe(text);
});

test('every row of the tables has its picture, its figure and its fish', () => {
  const { sys_Fish, sys_FishMap, sys_FishMethods, sys_FishRod, sys_FishRole } = TableMgr.inst;
  const pictures = [
    ...sys_Fish.getArr().map(({ icon }) => `yu${icon}`),
    ...sys_FishRod.getArr().map(({ ID }) => `yg${ID}`),
    ...sys_FishRole.getArr().map(({ icon }) => icon),
    ...sys_FishMap.getArr().map(({ MapId }) => `lv${MapId}`),
    ...sys_FishMethods.getArr().map(({ ID }) => `ff${ID}`),
  ];
  expect(pictures.filter((name) => !UIHelper.getItemURL('VaviVivo', name))).toEqual([]);
  const files = figures.map(({ path }) => path);
  expect(sys_FishRole.getArr().map(({ SkName }) => `Fish/${SkName}`)).toEqual(files);
  const swimming = sys_FishMap.getArr().flatMap(({ Fish }) => Fish.split(','));
  expect(swimming.filter((id) => !sys_Fish.getData(id))).toEqual([]);
  const orders = sys_FishMethods.getArr().map(({ order }) => order.join());
  expect(new Set(orders).size).toBe(13);
});

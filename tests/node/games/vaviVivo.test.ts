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
const ROD_BUTTON = 'FishingGameWnd/ganBtn';
/** Damage of one pull by a new player. */
const PULL_DAMAGE = 2;
const { sys_FishMap, sys_FishMethods, sys_FishRod, sys_FishRole } = TableMgr.inst;
const firstMethod = sys_FishMethods.getData(1)!;
const firstMethodHits = Math.ceil(firstMethod.AtkTime / 200);
/** At level 1, a fishing method does 10 % more damage. */
const firstMethodHitDamage = PULL_DAMAGE * firstMethod.Attribute * 1.1;
const gameData = () => GameData.inst;
const openWindowNames = () =>
  WindowMgr.Instance.openList.map((window: BaseWindow) => window.constructor.name);
const pondView = () => WindowMgr.Instance.getOpenWindow(FishingGameWnd)!.view;
const gameUI = () => pondView().m_gameUI;
const rodState = (): RodState => gameUI().m_ganBtn.m_type.selectedIndex;
const fightState = (): FightState => gameUI().m_type.selectedIndex;

beforeEach(() => {
  startGame('VaviVivo', content, ...figures);
  gameData().init();
  click('FishLevelWnd/okBtn');
  runFor(200);
});

function castUntilBite(): void {
  click(ROD_BUTTON);
  runFor(2000);
  expect(rodState()).toBe(RodState.Hook);
}

/** Gives the hooked fish more hit points than a new player can defeat. */
function makeFishHeavy(): void {
  gameUI().m_fishBar.max = gameUI().m_fishBar.value = 1000;
}

function pullFish(times: number): void {
  for (; times > 0 && fightState() !== FightState.None; times--) {
    click(ROD_BUTTON);
    runFor(100);
  }
}

/** Taps a row of a list after the window has finished opening. */
function tapRowOfNewWindow(list: List, i: number): void {
  runFor(500);
  tapAt(list.rowAt(i)!.middleIn(stage));
}

/** Catches a fish, until the window with the result opens. Returns the weight. */
function catchFish(): number {
  castUntilBite();
  const weight = gameUI().m_fishBar.max;
  click(ROD_BUTTON);
  pullFish(100);
  runFor(800);
  return weight;
}

test('the player keeps the coins for a catch when the page is reloaded', () => {
  expect(gameUI().m_hand.visible).toBe(true);
  const weight = catchFish();
  expect(gameUI().m_hand.visible).toBe(false);
  expect([gameData().fishCoin, gameData().ATK]).toEqual([weight, 2 + weight / 2000]);
  click('FishCatchResultWnd/okBtn');
  runFor(300);
  expect(openWindowNames()).toContain('FishRecordWnd');
  expect(rodState()).toBe(RodState.Cast);
  gameData().init();
  expect([gameData().fishCoin, gameData().maxWeight]).toEqual([weight, weight]);
});

test('the keys do not cast the line while the result of a catch is open', () => {
  const weight = catchFish();
  const [J, K] = [74, 75];
  for (const key of [J, K]) {
    input.keyDown(key);
    input.keyUp(key);
  }
  runFor(3000);
  expect([rodState(), fightState()]).toEqual([RodState.Cast, FightState.None]);
  click('FishCatchResultWnd/okBtn');
  runFor(300);
  expect(gameData().maxWeight).toBe(weight);
});

test('the player can watch a video to get fifty times the coins for a catch', () => {
  const weight = catchFish();
  click('FishCatchResultWnd/videoBtn');
  runFor(300);
  expect(gameData().fishCoin).toBe(weight * 50);
  expect(openWindowNames()).not.toContain('FishCatchResultWnd');
});

test('the player gets no fish when reeling in before the bite', () => {
  click(ROD_BUTTON);
  runFor(900);
  click(ROD_BUTTON);
  runFor(3000);
  expect([rodState(), pondView().m_player.m_showYx.selectedIndex]).toEqual([RodState.Cast, 0]);
});

test('the player can use a fishing skill again after a fish has escaped', () => {
  castUntilBite();
  makeFishHeavy();
  click(ROD_BUTTON);
  click('FishingGameWnd/methodList/MethodItem');
  runFor(firstMethod.AtkTime + 100);
  expect(gameUI().m_fishBar.value).toBeCloseTo(1000 - PULL_DAMAGE - firstMethodHits * firstMethodHitDamage);
  expect(gameUI().m_methodList.alpha).toBeLessThan(1);
  runFor(15_000);
  expect([rodState(), fightState(), gameData().fishCoin]).toEqual([RodState.Cast, FightState.None, 0]);
  expect(pondView().m_player.m_yuer.m_dips.playing).toBe(false);

  castUntilBite();
  makeFishHeavy();
  click(ROD_BUTTON);
  expect(gameUI().m_methodList.alpha).toBe(1);
  click('FishingGameWnd/methodList/MethodItem');
  runFor(300);
  expect(gameUI().m_fishBar.value).toBeCloseTo(1000 - PULL_DAMAGE - firstMethodHitDamage);
});

test('the player must enter the correct button combo to use a fishing skill', () => {
  castUntilBite();
  makeFishHeavy();
  const startX = pondView().m_player.m_yuer.x;
  click(ROD_BUTTON);
  pullFish(9);
  expect([fightState(), pondView().m_player.m_yuer.x < startX]).toEqual([FightState.Full, true]);
  const hpBefore = gameUI().m_fishBar.value;
  click('FishingGameWnd/czBtn');
  const { x } = pondView().m_player.m_yuer;
  runFor(5000);
  expect([fightState(), pondView().m_player.m_yuer.x]).toEqual([FightState.Combo, x]);
  for (const part of ['btn0', 'btn1', 'useBtn']) click(`FishingGameWnd/skillPanel/${part}`);
  runFor(firstMethod.AtkTime + 100);
  expect([fightState(), gameUI().m_fishBar.value]).toEqual([
    FightState.Fight,
    expect.closeTo(hpBefore - firstMethodHits * firstMethodHitDamage),
  ]);

  pullFish(10);
  const hpBeforeWrongCombo = gameUI().m_fishBar.value;
  click('FishingGameWnd/czBtn');
  click('FishingGameWnd/skillPanel/btn5');
  // The player does nothing until the time for the combo is over.
  runFor(11_100);
  runFor(1000);
  expect([fightState(), gameUI().m_fishBar.value]).toEqual([FightState.Fight, hpBeforeWrongCombo]);
});

test('the player keeps a catch when going home before the result is shown', () => {
  castUntilBite();
  const weight = gameUI().m_fishBar.max;
  click(ROD_BUTTON);
  pullFish(100);
  click('FishingGameWnd/pauseBtn');
  click('FishPauseWnd/homeBtn');
  runFor(2000);
  expect([gameData().fishCoin, gameData().maxWeight]).toEqual([weight, weight]);
  expect(openWindowNames().at(-1)).toBe('FishLevelWnd');
});

test('the player cannot buy the same fishing rod twice', () => {
  const rod = sys_FishRod.getData(2)!;
  const visibleButtons = (id: number) => {
    const { view } = WindowMgr.Instance.openWindow(BuyRodWnd, sys_FishRod.getData(id)!)!;
    return [view.m_buyBtn.renderable, view.m_videoBtn.renderable];
  };
  gameData().fishCoin = rod.Coin - 1;
  expect(visibleButtons(rod.ID)).toEqual([true, false]);
  click('BuyRodWnd/buyBtn');
  expect([gameData().hasRod(rod.ID), gameData().fishCoin]).toEqual([false, rod.Coin - 1]);
  makeNextVideoLast(3000);
  click('FishVideoCoinWnd/videoBtn');
  click('FishVideoCoinWnd/okBtn');
  click('BuyRodWnd/buyBtn');
  expect([gameData().hasRod(rod.ID), gameData().fishCoin]).toEqual([true, 49_999]);
  expect(visibleButtons(rod.ID)).toEqual([false, false]);
  click('BuyRodWnd/okBtn');
  runFor(300);
  const videoRod = sys_FishRod.getArr().find(({ ID, Coin }) => ID > 1 && Coin === 0)!;
  expect(visibleButtons(videoRod.ID)).toEqual([false, true]);
});

test('the player does more damage with a better fishing rod', () => {
  const rod = sys_FishRod.getData(2)!;
  gameData().fishCoin = firstMethod.Coin + rod.Coin;
  click('FishingGameWnd/methodsBtn');
  click('FishMethodsWnd/studyBtn');
  click('FishMethodsWnd/closeBtn');
  expect([gameData().getMethodsLevel(1), gameData().fishCoin]).toEqual([2, rod.Coin]);
  click('FishingGameWnd/shopBtn');
  tapRowOfNewWindow(WindowMgr.Instance.getOpenWindow(FishShopWnd)!.view.m_rodList, 1);
  click('BuyRodWnd/buyBtn');
  click('BuyRodWnd/okBtn');
  click('FishShopWnd/closeBtn');
  click('FishingGameWnd/changeBtn');
  tapRowOfNewWindow(WindowMgr.Instance.getOpenWindow(ChangeRodWnd)!.view.m_list, 1);
  click('ChangeRodWnd/backBtn');
  runFor(300);
  castUntilBite();
  makeFishHeavy();
  click(ROD_BUTTON);
  expect(gameUI().m_fishBar.value).toBeCloseTo(1000 - PULL_DAMAGE * (1 + rod.Power));
});

test('the player can pay coins to learn the special fishing skill', () => {
  const { ID, Coin } = sys_FishMethods.getArr().at(-1)!;
  gameData().fishCoin = Coin;
  click('FishingGameWnd/methodsBtn');
  click('FishMethodsWnd/specialBtn');
  click('FishMethodsWnd/list/MethodNumber');
  click('FishMethodsWnd/studyBtn');
  expect([gameData().getMethodsLevel(ID), gameData().getMethodsLevel(1), gameData().fishCoin]).toEqual([
    1, 1, 0,
  ]);
});

test.each([
  ['the shop if the player has only the first rod', 1, [], 'FishShopWnd'],
  ['the list of rods if the player owns a better rod than the first', 1, [4], 'ChangeRodWnd'],
  ['the list of rods if the player owns a better rod than the second', 2, [2, 4], 'ChangeRodWnd'],
])("with enough coins for a rod, the tutorial's hand points to %s", (_, inUse, bag, window) => {
  gameData().maxWeight = 1;
  gameData().fishCoin = sys_FishRod.getData(2)!.Coin;
  for (const id of bag) gameData().addRod(id);
  gameData().nowRod = inUse;
  runFor(500);
  tapWhereHandPoints();
  expect(openWindowNames().at(-1)).toBe(window);
});

test('the player gets stronger by selecting a character from the shop', () => {
  gameData().fishCoin = sys_FishRole.getData(2)!.Coin;
  const { m_tug, m_info } = gameUI();
  const valuesBefore = [m_tug.m_who.icon, Number(m_info.m_power.text)] as const;
  click('FishingGameWnd/shopBtn');
  tapRowOfNewWindow(WindowMgr.Instance.getOpenWindow(FishShopWnd)!.view.m_roleList, 1);
  click('BuyRoleWnd/buyBtn');
  click('BuyRoleWnd/okBtn');
  click('FishShopWnd/closeBtn');
  click('FishingGameWnd/roleBtn');
  tapRowOfNewWindow(WindowMgr.Instance.getOpenWindow(ChangeRoleWnd)!.view.m_list, 1);
  expect(m_tug.m_who.icon).not.toBe(valuesBefore[0]);
  expect(Number(m_info.m_power.text)).toBeGreaterThan(valuesBefore[1]);
  expect(gameData().fishCoin).toBe(0);
});

test('the player can go to a new pond as soon as it is announced', () => {
  gameData().ATK = sys_FishMap.getData(2)!.Power + 0.01;
  gameData().maxWeight = 5000;
  click('FishingGameWnd/pauseBtn');
  click('FishPauseWnd/homeBtn');
  click('FishLevelWnd/okBtn');
  runFor(200);
  catchFish();
  click('FishCatchResultWnd/okBtn');
  click('FishNewMapWnd/okBtn');
  runFor(500);
  const { uiOpenData } = WindowMgr.Instance.getOpenWindow(FishingGameWnd)!;
  expect([uiOpenData?.ID, pondView().m_bg.m_mapIndex.selectedIndex]).toEqual([2, 1]);
  expect(WindowMgr.Instance.getOpenWindow(FishLevelWnd)).toBeDefined();
});

test('the key for reeling in closes the result window only after a delay', () => {
  catchFish();
  input.keyDown(KEY_J);
  input.keyUp(KEY_J);
  expect(openWindowNames().at(-1)).toBe('FishCatchResultWnd');
  runFor(1000);
  input.keyDown(KEY_J);
  runFor(300);
  expect(openWindowNames().at(-1)).toBe('FishRecordWnd');
});

test('the game does not announce the current pond as a new pond', () => {
  gameData().maxWeight = 5000;
  catchFish();
  click('FishCatchResultWnd/okBtn');
  runFor(300);
  expect(openWindowNames().at(-1)).toBe('FishingGameWnd');
});

test.each([
  [2001.5, '2001'],
  [2.5, '2.5'],
])('a power of %f is shown as %s', (power, text) => {
  gameData().ATK = power;
  EventBus.Send(EventNames.MVC_GET_ROD);
  expect(gameUI().m_info.m_power.text).toBe(text);
});

test('all pictures, figures and fish that the tables name exist', () => {
  const { sys_Fish } = TableMgr.inst;
  const pictureNames = [
    ...sys_Fish.getArr().map(({ icon }) => `yu${icon}`),
    ...sys_FishRod.getArr().map(({ ID }) => `yg${ID}`),
    ...sys_FishRole.getArr().map(({ icon }) => icon),
    ...sys_FishMap.getArr().map(({ MapId }) => `lv${MapId}`),
    ...sys_FishMethods.getArr().map(({ ID }) => `ff${ID}`),
  ];
  expect(pictureNames.filter((name) => !UIHelper.getItemURL('VaviVivo', name))).toEqual([]);
  const figurePaths = figures.map(({ path }) => path);
  expect(sys_FishRole.getArr().map(({ SkName }) => `Fish/${SkName}`)).toEqual(figurePaths);
  const fishIds = sys_FishMap.getArr().flatMap(({ Fish }) => Fish.split(','));
  expect(fishIds.filter((id) => !sys_Fish.getData(id))).toEqual([]);
  const combos = sys_FishMethods.getArr().map(({ order }) => order.join());
  expect(new Set(combos).size).toBe(13);
});

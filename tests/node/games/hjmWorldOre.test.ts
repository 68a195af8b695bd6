import { beforeEach, expect, test } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { driver, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { countOf } from '#savedata/stacks';
import { launch } from '#shell/launch/launch';
import { areasNamed, middleOf } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import content from '../../../src/games/hjmWorld/content/hjmWorld.ts';
import '../../../src/games/hjmWorld/launch.ts';
import { HjmwOreWindow } from '../../../src/games/hjmWorld/ore/HjmwOreWindow.ts';
import { calculateReward } from '../../../src/games/hjmWorld/ore/miningReward.ts';
import { HjmWorldSoloWnd } from '../../../src/games/hjmWorld/solo/HjmWorldSoloWnd.ts';
import { Player } from '../../../src/games/hjmWorld/ui/GameHjmWorld.gen.ts';

const KEY_J = 74;
const [EARTH, COPPER, EMERALD, STONE_SWORD, BEST_WEAPON] = [1001, 1004, 1012, 10002, 10015];
const priceOf = (id: number) => TableMgr.inst.sys_HjmWorldTool.getData(id)!.Price;
/** The surface and sixty lines. */
const SHAFT_DEPTH_PX = 67 * 74;

beforeEach(() => startGame('HjmWorld', content));

const enterFirstMine = () => click('HjmWorldSoloWnd/gameUI/btnOre');
const mineView = () => WindowMgr.Instance.getOpenWindow(HjmwOreWindow)!.view;
const miner = () => mineView().m_game.childrenOf(Player)[0]!;

function setMinedEarth(count: number): void {
  GameData.inst.HjmMiningBag = [{ type: 1, id: EARTH, num: count }];
}

/** Ends a trip to the mine with 12 pieces of earth, but doesn't collect the reward yet. */
function doubleRewardFor12Earth(): void {
  setMinedEarth(12);
  click('HjmwOreWindow/gameUI/pauseBtn');
  click('HjmwOreResultWindow/videoBtn');
}

/** The player keeps 5 of the 12 pieces and gets the price of the others. The video doubles both. */
function expectDoubledRewardFor12Earth(): void {
  const { HjmwCoin: coins } = GameData.inst;
  const earth = GameData.inst.getHjmwBagItemNum(EARTH);
  expect({ coins, earth }).toEqual({ coins: 2 * 7 * priceOf(EARTH), earth: 2 * 5 });
}

test('the player can enter a mine only with a weapon in hand', () => {
  const { m_game } = WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.view;
  const map = m_game.childAt(0, Component);
  const secondEntrance = areasNamed(map, 'Ore')[1]!;
  map.childrenOf(Player)[0]!.position.copyFrom(middleOf(secondEntrance));

  GameData.inst.HjmwHandItemId = EARTH;
  click('HjmWorldSoloWnd/gameUI/btnHand');
  expect(WindowMgr.Instance.getOpenWindow(HjmwOreWindow)).toBeUndefined();

  GameData.inst.HjmwHandItemId = BEST_WEAPON;
  click('HjmWorldSoloWnd/gameUI/btnHand');
  expect(mineView().m_level.selectedPage).toBe('2');
});

test('the player keeps the mined ore when taking the lift to another mine', () => {
  const minedEarth = () => countOf(GameData.inst.HjmMiningBag, EARTH);
  enterFirstMine();
  holdKeys(1500, KEY_J);
  const earthFromFirstMine = minedEarth();
  expect(earthFromFirstMine).toBeGreaterThan(0);

  click('HjmwOreWindow/gameUI/levelBtn');
  click('HjmwOreMapWindow/lvBtn2');
  // The top layer takes nine hits here, and gives three times as much earth.
  holdKeys(2500, KEY_J);

  expect(minedEarth()).toBeGreaterThanOrEqual(earthFromFirstMine + 3);
});

test('the player is paid for the mined ore when going back to the world', () => {
  enterFirstMine();
  doubleRewardFor12Earth();

  click('HjmwOreResultWindow/okBtn');
  runFor(500);

  expect(WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)).toBeDefined();
  expectDoubledRewardFor12Earth();

  enterFirstMine();
  expect(GameData.inst.HjmMiningBag).toEqual([]);
});

test('the player is paid only once for mined ore after leaving the game too early', () => {
  enterFirstMine();
  doubleRewardFor12Earth();

  for (let visit = 0; visit < 2; visit++) {
    driver.goHome();
    launch('HjmWorld');
    runUntilPressable('HjmWorldSoloWnd/gameUI/btnOre');
    expectDoubledRewardFor12Earth();
  }
});

/** Returns the hint for a player who has mined this number of pieces of earth. */
function hintForMinedEarth(count: number): string {
  setMinedEarth(count);
  runFor(300);
  return mineView().m_gameUI.m_hint.text;
}

test('a hint sends the player home when there is no useful ore below', () => {
  enterFirstMine();
  expect(hintForMinedEarth(7)).toBe('挖到：铜锭 0　泥土 7　随机带回2种');

  miner().y = SHAFT_DEPTH_PX / 2;
  expect(hintForMinedEarth(5)).toBe('再往下没有铜锭了，先回家结算');

  miner().y = SHAFT_DEPTH_PX;
  expect(hintForMinedEarth(5)).toBe('挖到矿底了！带着矿石回家结算');
});

test('a hint sends the player home when the mined ore pays for the next weapon', () => {
  const swordPrice = TableMgr.inst.sys_HjmWorldTool.getData(STONE_SWORD)!.MaterialCoin!;
  const coins = swordPrice - 3 * priceOf(EARTH);
  GameData.inst.HjmwCoin = coins;
  for (const ore of [EARTH, COPPER]) GameData.inst.addHjmwBagItem(ore, 10);
  enterFirstMine();
  miner().y = SHAFT_DEPTH_PX / 2;

  // Up to five pieces of a kind may be kept, so they don't count as money.
  expect(hintForMinedEarth(5)).toBe(`石剑：金币 ${coins}/${swordPrice}`);
  expect(hintForMinedEarth(5 + 3)).toBe('这趟挖够了，回家结算');
});

test('the player gets coins for mined ore that they cannot keep', () => {
  const minedOres = [
    { id: EARTH, num: 12 },
    { id: COPPER, num: 3 },
    { id: EMERALD, num: 7 },
  ];
  const totalPrice = (ores: readonly { id: number; num: number }[]) =>
    ores.reduce((sum, { id, num }) => sum + num * priceOf(id), 0);

  for (const { mine, keptKinds } of [
    { mine: 1, keptKinds: 2 },
    { mine: 2, keptKinds: 3 },
  ]) {
    const { keptOres, coins } = calculateReward(minedOres, mine);

    expect(keptOres).toHaveLength(keptKinds);
    expect(Math.max(...keptOres.map(({ num }) => num))).toBe(5);
    expect(coins).toBe(totalPrice(minedOres) - totalPrice(keptOres));
  }
});

test('the player can dig down to the floor of a mine', () => {
  GameData.inst.HjmwHandItemId = BEST_WEAPON;
  enterFirstMine();

  holdKeys(60_000, KEY_J);

  const feetY = miner().y + miner().height;
  expect(feetY).toBeCloseTo(SHAFT_DEPTH_PX, -1);
});

test("the damage boost's remaining time runs down only in the mine", () => {
  enterFirstMine();
  click('HjmwOreWindow/gameUI/dbBtn');
  runFor(10_000);

  click('HjmwOreWindow/gameUI/pauseBtn');
  click('HjmwOreResultWindow/okBtn');
  runFor(60_000);
  click('HjmWorldSoloWnd/gameUI/pauseBtn');
  click('HjmwPauseWindow/homeBtn');
  // Meanwhile, the memory of the closed game is released.
  runFor(5000);
  launch('HjmWorld');
  enterFirstMine();

  // The boost lasts for half an hour.
  expect(mineView().m_gameUI.m_dbBtn.text).toMatch(/^29:[45]\d$/);
});

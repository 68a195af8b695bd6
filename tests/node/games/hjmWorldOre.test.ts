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

const [J, EARTH, COPPER, EMERALD, STONE_SWORD, BEST_WEAPON] = [74, 1001, 1004, 1012, 10002, 10015];
const priceOf = (id: number) => TableMgr.inst.sys_HjmWorldTool.getData(id)!.Price;
/** For 12 pieces of earth, the player gets 5 pieces and the price of the others. A video doubles both. */
const DOUBLED_REWARD_FOR_EARTH = [2 * 7 * priceOf(EARTH), 2 * 5];
/** The surface and sixty lines. */
const SHAFT_DEPTH_PX = 67 * 74;
const mineWindow = () => WindowMgr.Instance.getOpenWindow(HjmwOreWindow)!;
beforeEach(() => startGame('HjmWorld', content));

test('the player can enter a mine only with a weapon in hand', () => {
  const { inst } = GameData;
  const { m_game } = WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.view;
  const map = m_game.childAt(0, Component);
  map.childrenOf(Player)[0]!.position.copyFrom(middleOf(areasNamed(map, 'Ore')[1]!));
  inst.HjmwHandItemId = EARTH;
  click('HjmWorldSoloWnd/gameUI/btnHand');
  expect(WindowMgr.Instance.getOpenWindow(HjmwOreWindow)).toBeUndefined();
  inst.HjmwHandItemId = BEST_WEAPON;
  click('HjmWorldSoloWnd/gameUI/btnHand');
  expect(mineWindow().view.m_level.selectedIndex).toBe(1);
});

test('the player is paid for the ore from several mines together', () => {
  click('HjmWorldSoloWnd/gameUI/btnOre');
  holdKeys(1500, J);
  const earthFromFirstMine = countOf(GameData.inst.HjmMiningBag, EARTH);
  expect(earthFromFirstMine).toBeGreaterThan(0);
  click('HjmwOreWindow/gameUI/levelBtn');
  click('HjmwOreMapWindow/lvBtn2');
  // The top layer takes nine hits here, and gives three times as much earth.
  holdKeys(2500, J);
  expect(countOf(GameData.inst.HjmMiningBag, EARTH)).toBeGreaterThanOrEqual(earthFromFirstMine + 3);
  GameData.inst.HjmMiningBag = [{ type: 1, id: EARTH, num: 12 }];
  click('HjmwOreWindow/gameUI/pauseBtn');
  click('HjmwOreResultWindow/videoBtn');
  click('HjmwOreResultWindow/okBtn');
  runFor(500);
  expect([GameData.inst.HjmwCoin, GameData.inst.getHjmwBagItemNum(EARTH)]).toEqual(DOUBLED_REWARD_FOR_EARTH);
  expect(WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)).toBeDefined();
  click('HjmWorldSoloWnd/gameUI/btnOre');
  expect(GameData.inst.HjmMiningBag).toEqual([]);
});

test('the player is still paid for mined ore after leaving the game too early', () => {
  click('HjmWorldSoloWnd/gameUI/btnOre');
  GameData.inst.HjmMiningBag = [{ type: 1, id: EARTH, num: 12 }];
  click('HjmwOreWindow/gameUI/pauseBtn');
  click('HjmwOreResultWindow/videoBtn');
  for (let visit = 0; visit < 2; visit++) {
    driver.goHome();
    launch('HjmWorld');
    runUntilPressable('HjmWorldSoloWnd/gameUI/btnOre');
    expect([GameData.inst.HjmwCoin, GameData.inst.getHjmwBagItemNum(EARTH)]).toEqual(
      DOUBLED_REWARD_FOR_EARTH,
    );
  }
});

test('a hint sends the player home when there is nothing useful left to mine', () => {
  const { inst } = GameData;
  click('HjmWorldSoloWnd/gameUI/btnOre');
  const hintFor = (num: number) => {
    inst.HjmMiningBag = [{ type: 1, id: EARTH, num }];
    runFor(300);
    return mineWindow().view.m_gameUI.m_hint.text;
  };
  expect(hintFor(7)).toBe('挖到：铜锭 0　泥土 7　随机带回2种');
  const [player] = mineWindow().view.m_game.childrenOf(Player);
  player!.y = SHAFT_DEPTH_PX / 2;
  expect(hintFor(5)).toBe('再往下没有铜锭了，先回家结算');
  player!.y = SHAFT_DEPTH_PX;
  expect(hintFor(5)).toBe('挖到矿底了！带着矿石回家结算');
  player!.y = SHAFT_DEPTH_PX / 2;

  // Up to five pieces of a kind may be kept, so they don't count as money.
  for (const ore of [EARTH, COPPER]) inst.addHjmwBagItem(ore, 10);
  const swordPrice = TableMgr.inst.sys_HjmWorldTool.getData(STONE_SWORD)!.MaterialCoin!;
  inst.HjmwCoin = swordPrice - 3 * priceOf(EARTH);
  expect([5, 8].map(hintFor)).toEqual([`石剑：金币 ${inst.HjmwCoin}/${swordPrice}`, '这趟挖够了，回家结算']);
});

test('the player gets coins for mined ore that they cannot keep', () => {
  const mined = [
    { id: EARTH, num: 12 },
    { id: COPPER, num: 3 },
    { id: EMERALD, num: 7 },
  ];
  const totalPrice = (ores: readonly { id: number; num: number }[]) =>
    ores.reduce((sum, { id, num }) => sum + num * priceOf(id), 0);
  for (const [mapId, keptKinds] of [
    [1, 2],
    [2, 3],
  ] as const) {
    const { keptOres, coins } = calculateReward(mined, mapId);
    // The ores that aren't kept are sold.
    expect([keptOres.length, coins + totalPrice(keptOres)]).toEqual([keptKinds, totalPrice(mined)]);
    expect(Math.max(...keptOres.map(({ num }) => num))).toBe(5);
  }
});

test("the damage boost's remaining time does not run down outside the mine", () => {
  GameData.inst.HjmwHandItemId = BEST_WEAPON;
  click('HjmWorldSoloWnd/gameUI/btnOre');
  click('HjmwOreWindow/gameUI/dbBtn');
  holdKeys(60_000, J);
  const [player] = mineWindow().view.m_game.childrenOf(Player);
  expect(player!.y + player!.height).toBeCloseTo(SHAFT_DEPTH_PX, -1);
  click('HjmwOreWindow/gameUI/pauseBtn');
  click('HjmwOreResultWindow/okBtn');
  // These two minutes in the world don't shorten the boost.
  runFor(120_000);
  click('HjmWorldSoloWnd/gameUI/pauseBtn');
  click('HjmwPauseWindow/homeBtn');
  // Meanwhile, the memory of the closed game is released.
  runFor(5000);
  launch('HjmWorld');
  click('HjmWorldSoloWnd/gameUI/btnOre');
  expect(mineWindow().view.m_gameUI.m_dbBtn.text).toMatch(/^2[89]:/);
});

import { beforeEach, expect, test } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { driver, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { countOf } from '#savedata/stacks';
import { launch } from '#shell/launch/launch';
import { areasNamedLike, middleOf } from '#shell/map/boxes';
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
/** Number of pieces of each ore that the player can bring home. The others are sold. */
const MAX_KEPT_PER_KIND = 5;
/** The surface and sixty lines. */
const SHAFT_DEPTH_PX = 67 * 74;
const BELOW_LAST_COPPER_Y = SHAFT_DEPTH_PX / 2;

beforeEach(() => startGame('HjmWorld', content));

const enterFirstMine = () => click('HjmWorldSoloWnd/gameUI/btnOre');
const mineView = () => WindowMgr.Instance.getOpenWindow(HjmwOreWindow)!.view;
const miner = () => mineView().m_game.childrenOf(Player)[0]!;

function setMinedEarth(count: number): void {
  GameData.inst.HjmMiningBag = [{ type: 1, id: EARTH, num: count }];
}

const ownedCoinsAndEarth = () => ({
  coins: GameData.inst.HjmwCoin,
  earth: GameData.inst.getHjmwBagItemNum(EARTH),
});

/**
 * Ends a trip to the mine with 12 pieces of earth, and doubles the reward with a video, but doesn't collect it. The
 * player may keep 5 pieces and gets the price of the other 7. Returns what the player owns after collecting the reward.
 */
function endTripWithoutCollectingReward(): ReturnType<typeof ownedCoinsAndEarth> {
  enterFirstMine();
  setMinedEarth(12);
  click('HjmwOreWindow/gameUI/pauseBtn');
  click('HjmwOreResultWindow/videoBtn');
  return { coins: 2 * 7 * priceOf(EARTH), earth: 2 * 5 };
}

test('the player can enter a mine only with a weapon in hand', () => {
  const { m_game } = WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.view;
  const map = m_game.childAt(0, Component);
  const entranceOfMine2 = areasNamedLike(map, 'Ore')[1]!;
  map.childrenOf(Player)[0]!.position.copyFrom(middleOf(entranceOfMine2));

  GameData.inst.HjmwHandItemId = EARTH;
  click('HjmWorldSoloWnd/gameUI/btnHand');
  expect(WindowMgr.Instance.getOpenWindow(HjmwOreWindow)).toBeUndefined();

  GameData.inst.HjmwHandItemId = BEST_WEAPON;
  click('HjmWorldSoloWnd/gameUI/btnHand');
  const mineNumber = mineView().m_level.selectedPage;
  expect(mineNumber).toBe('2');
});

test('the player keeps the mined ore when taking the lift to another mine, and can add more', () => {
  const minedEarth = () => countOf(GameData.inst.HjmMiningBag, EARTH);
  enterFirstMine();
  holdKeys(1500, KEY_J);
  const earthFromFirstMine = minedEarth();
  expect(earthFromFirstMine).toBeGreaterThan(0);

  click('HjmwOreWindow/gameUI/levelBtn');
  click('HjmwOreMapWindow/lvBtn2');
  expect(minedEarth()).toBe(earthFromFirstMine);

  // A block at the top takes nine hits here, and gives three pieces of earth.
  holdKeys(2500, KEY_J);
  expect(minedEarth()).toBeGreaterThanOrEqual(earthFromFirstMine + 3);
});

test('the player gets the reward for a mining trip when going back to the world', () => {
  const reward = endTripWithoutCollectingReward();

  click('HjmwOreResultWindow/okBtn');
  runFor(500);

  expect(WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)).toBeDefined();
  expect(ownedCoinsAndEarth()).toEqual(reward);

  // The next trip starts without the ore that has been paid.
  enterFirstMine();
  expect(GameData.inst.HjmMiningBag).toEqual([]);
});

test('a player who closes the game before collecting a reward gets it at the next visit, but only once', () => {
  const closeAndReopenGame = () => {
    driver.goHome();
    launch('HjmWorld');
    runUntilPressable('HjmWorldSoloWnd/gameUI/btnOre');
  };
  const reward = endTripWithoutCollectingReward();

  closeAndReopenGame();
  expect(ownedCoinsAndEarth()).toEqual(reward);

  closeAndReopenGame();
  expect(ownedCoinsAndEarth()).toEqual(reward);
});

/** Returns the hint with ordinary spaces. */
function currentHint(): string {
  runFor(300);
  return mineView().m_gameUI.m_hint.text.replaceAll('\u00a0', ' ');
}

test('a hint counts the mined ore for the next weapon, or sends the player home when none is left below', () => {
  enterFirstMine();
  setMinedEarth(7);
  expect(currentHint()).toBe('挖到：铜锭 0/5　泥土 5/5　随机带回2种');

  miner().y = BELOW_LAST_COPPER_Y;
  expect(currentHint()).toBe('再往下没有铜锭了，先回家结算');

  miner().y = SHAFT_DEPTH_PX;
  expect(currentHint()).toBe('挖到矿底了！带着矿石回家结算');
});

test('a player who has dug many kinds of ore is sent to the mine from which they can bring home the most kinds', () => {
  const mineOres = (...ids: readonly number[]) => {
    GameData.inst.HjmMiningBag = ids.map((id) => ({ type: 1, id, num: MAX_KEPT_PER_KIND }));
  };
  enterFirstMine();

  // From here, the player brings home two kinds.
  mineOres(EARTH, COPPER);
  expect(currentHint()).toBe('这趟挖够了，回家结算');

  mineOres(EARTH, COPPER, EMERALD);
  expect(currentHint()).toContain('去高级矿洞');

  click('HjmwOreWindow/gameUI/levelBtn');
  click('HjmwOreMapWindow/lvBtn3');
  expect(currentHint()).toBe('这趟挖够了，回家结算');
});

test('a hint sends the player home when the mined ore pays for the next weapon', () => {
  const swordPrice = TableMgr.inst.sys_HjmWorldTool.getData(STONE_SWORD)!.MaterialCoin!;
  const coins = swordPrice - 3 * priceOf(EARTH);
  GameData.inst.HjmwCoin = coins;
  // The player has the materials for the sword at home, so only coins are missing.
  for (const material of [EARTH, COPPER]) GameData.inst.addHjmwBagItem(material, 10);
  enterFirstMine();
  // Unlike copper, coins can be earned at every depth.
  miner().y = BELOW_LAST_COPPER_Y;

  // These pieces may be kept, so they don't count as coins.
  setMinedEarth(MAX_KEPT_PER_KIND);
  expect(currentHint()).toBe(`石剑：金币 ${coins}/${swordPrice}`);

  setMinedEarth(MAX_KEPT_PER_KIND + 3);
  expect(currentHint()).toBe('这趟挖够了，回家结算');
});

test.each([
  { mine: 1, keptKinds: 2 },
  { mine: 2, keptKinds: 3 },
])(
  'from mine $mine, the player keeps $keptKinds kinds of ore and gets coins for the rest',
  ({ mine, keptKinds }) => {
    const minedOres = [
      { id: EARTH, num: 12 },
      { id: COPPER, num: 3 },
      { id: EMERALD, num: 7 },
    ];
    const totalPrice = (ores: readonly { id: number; num: number }[]) =>
      ores.reduce((sum, { id, num }) => sum + num * priceOf(id), 0);

    const { keptOres, coins } = calculateReward(minedOres, mine);

    expect(keptOres).toHaveLength(keptKinds);
    expect(Math.max(...keptOres.map(({ num }) => num))).toBe(MAX_KEPT_PER_KIND);
    expect(coins).toBe(totalPrice(minedOres) - totalPrice(keptOres));
  },
);

test('the player can dig down to the floor of a mine', () => {
  GameData.inst.HjmwHandItemId = BEST_WEAPON;
  enterFirstMine();

  holdKeys(60_000, KEY_J);

  const feetY = miner().y + miner().height;
  // Within 5 pixels.
  expect(feetY).toBeCloseTo(SHAFT_DEPTH_PX, -1);
});

test("the damage boost's remaining time runs down only in the mine", () => {
  const leaveMine = () => {
    click('HjmwOreWindow/gameUI/pauseBtn');
    click('HjmwOreResultWindow/okBtn');
  };
  const closeGame = () => {
    click('HjmWorldSoloWnd/gameUI/pauseBtn');
    click('HjmwPauseWindow/homeBtn');
    // The memory of the closed game is released.
    runFor(5000);
  };
  enterFirstMine();
  click('HjmwOreWindow/gameUI/dbBtn');
  runFor(10_000);

  leaveMine();
  runFor(60_000);
  closeGame();
  launch('HjmWorld');
  enterFirstMine();

  // Of half an hour, only the seconds in the mine have passed.
  expect(mineView().m_gameUI.m_dbBtn.text).toMatch(/^29:[45]\d$/);
});

import { beforeEach, expect, test, vi } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { driver, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { MiningItemType } from '#savedata/parts/Mining';
import { launch } from '#shell/launch/launch';
import { Mine } from '#shell/mine/Mine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/mining/content/mining.ts';
import '../../../src/games/mining/launch.ts';
import { MiningGameWnd } from '../../../src/games/mining/MiningGameWnd.ts';
import { nextUpgradeStep } from '../../../src/games/mining/nextStep.ts';
import { MinerComp, OreComp } from '../../../src/games/mining/ui/GameMining.gen.ts';

const { Tools, Ore } = MiningItemType;
const [A, D, J, K] = [65, 68, 74, 75];
const [WOODEN_PICKAXE, STONE_PICKAXE, BOW] = [1, 2, 15];
const SOIL = 101;
const ATTACK_MS = 250;
const { sys_MiningOre, sys_MiningTools } = TableMgr.inst;
const soil = sys_MiningOre.getData(SOIL)!;
const woodenPickaxe = sys_MiningTools.getData(WOODEN_PICKAXE)!;
const stonePickaxe = sys_MiningTools.getData(STONE_PICKAXE)!;
const [SURFACE_Y, BLOCK_SIZE_PX] = [444, 74];

beforeEach(() => {
  startGame('Mining', content);
  GameData.inst.m_dbAtkTime = 0;
});

const gameView = () => WindowMgr.Instance.getOpenWindow(MiningGameWnd)!.view;
const miner = () => gameView().m_game.childrenOf(MinerComp)[0]!;
const feetY = () => miner().y + miner().height;
const countInBag = (type: number, id: number) =>
  GameData.inst.MiningBag.find((entry) => entry.type === type && entry.id === id)?.num ?? 0;

const blocks = () =>
  gameView()
    .m_game.childrenOf(Mine)[0]!
    .children.filter((block) => block instanceof OreComp);
function setBlockHp(hp: number): void {
  for (const block of blocks()) block.m_hpBar.value = hp;
}

/** Breaks the soil below and in front of the miner, who then falls. */
const breakSoil = () => holdKeys(Math.ceil(soil.Hp / woodenPickaxe.Atk!) * ATTACK_MS, J);

/** Returns the current hint. */
function currentHint(): string {
  runFor(250);
  return gameView().m_gameUI.m_goal.m_tf.text;
}

test('a new player who follows the hints gets the next pickaxe', () => {
  expect(currentHint()).toContain('石镐');
  breakSoil();
  runFor(500);
  expect([countInBag(Ore, SOIL), feetY()]).toEqual([2, SURFACE_Y + BLOCK_SIZE_PX - 1]);
  const { x } = miner();
  holdKeys(500, D);
  expect(miner().x - x).toBeGreaterThan(BLOCK_SIZE_PX / 2);
  holdKeys(800, A, K);
  expect(feetY()).toBe(SURFACE_Y - 1);
  const soilCount = Math.ceil(stonePickaxe.Price / soil.Price);
  GameData.inst.addMiningBag(Ore, SOIL, soilCount - 2);
  expect(currentHint()).toContain('卖');

  click('MiningGameWnd/mapBtn');
  click('MiningLevelWindow/lvBtn1');
  holdKeys(1800, A);
  click('MiningGameWnd/jhBtn');
  click('MiningSellConfirmWindow/yesBtn');
  runUntilPressable('MiningSellRewardWindow/closeBtn');
  click('MiningSellRewardWindow/closeBtn');
  expect([countInBag(Ore, SOIL), GameData.inst.MiningCoin]).toEqual([soilCount, 0]);
  click('MiningGameWnd/jhBtn');
  click('MiningSellConfirmWindow/yesBtn');
  click('MiningSellRewardWindow/okBtn');
  expect([countInBag(Ore, SOIL), GameData.inst.MiningCoin, currentHint()]).toEqual([
    0,
    soilCount * soil.Price,
    expect.stringContaining('商店'),
  ]);

  holdKeys(3200, D);
  click('MiningGameWnd/jhBtn');
  click('MiningShopWindow/shopList/石镐');
  click('MiningToolBuyWindow/buyBtn');
  click('MiningShopWindow/shop/closeBtn');
  expect([GameData.inst.MiningCoin, countInBag(Tools, STONE_PICKAXE), GameData.inst.MiningTool]).toEqual([
    soilCount * soil.Price - stonePickaxe.Price,
    1,
    WOODEN_PICKAXE,
  ]);
  click('MiningGameWnd/bagList/石镐');
  expect(GameData.inst.MiningTool).toBe(STONE_PICKAXE);
});

test('a better pickaxe breaks the blocks in front of the miner with one hit', () => {
  GameData.inst.MiningTool = STONE_PICKAXE;
  setBlockHp(stonePickaxe.Atk!);
  holdKeys(200, J);
  const broken = blocks().filter((block) => block.m_empty.selectedIndex);
  expect(broken.map(({ x }) => x / BLOCK_SIZE_PX)).toEqual([7, 8]);
});

test('the player gets a pass to the second mine only after watching the whole video', () => {
  const currentMineIndex = () => gameView().m_mapCtrl.selectedIndex;
  const takeLiftToSecondMine = () => {
    click('MiningGameWnd/mapBtn');
    click('MiningLevelWindow/lvBtn2');
  };
  takeLiftToSecondMine();
  expect(currentMineIndex()).toBe(0);
  holdKeys(1800, D);
  click('MiningGameWnd/jhBtn');
  click('MiningShopWindow/shopList/二号矿场通行证');
  endVideosAtOnce(1);
  click('MiningToolBuyWindow/videoBtn');
  expect(countInBag(Tools, 1002)).toBe(0);
  endVideosAtOnce();
  click('MiningToolBuyWindow/videoBtn');
  click('MiningShopWindow/shop/closeBtn');
  takeLiftToSecondMine();
  expect(currentMineIndex()).toBe(1);
  // The first pickaxe is too weak for the second mine.
  expect(currentHint()).toContain('一号矿场');
  click('MiningGameWnd/pauseBtn');
  click('MiningPauseWindow/homeBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(MiningGameWnd)).toBeUndefined();
});

test.each([
  { tools: [10], goal: '黑曜石镐' },
  { tools: [11], goal: '战神之刃' },
  { tools: [13], goal: '二号矿场通行证' },
  { tools: [13, 16], goal: '电钻运输机' },
  { tools: [13, 1003], goal: '电钻运输机' },
  { tools: [15, 16], goal: '三号矿场通行证' },
])('the hint tells a player with tools $tools to save for $goal', ({ tools, goal }) => {
  for (const id of tools) GameData.inst.addMiningBag(Tools, id, 1);
  GameData.inst.MiningTool = tools[0]!;
  expect(nextUpgradeStep()).toMatchObject({ action: 'dig', tool: { Name: goal } });
});

test('the hint recommends a video for a pass only while the player cannot enter a richer mine', () => {
  const RUBY_PICKAXE = 7;
  GameData.inst.addMiningBag(Tools, RUBY_PICKAXE, 1);
  GameData.inst.MiningTool = RUBY_PICKAXE;
  // The savings bar is visible only if the hint is about saving.
  const savingPage = () => gameView().m_gameUI.m_goal.m_saving.selectedPage;
  expect([currentHint(), savingPage()]).toEqual([expect.stringContaining('看视频'), 'no']);
  GameData.inst.addMiningBag(Tools, 16, 1);
  expect(currentHint()).toContain('坐电梯');
  click('MiningGameWnd/mapBtn');
  click('MiningLevelWindow/lvBtn2');
  expect([currentHint(), savingPage()]).toEqual([expect.stringContaining('下界合金镐'), 'yes']);
});

test('the hint recommends another mine only when the blocks are too hard for the player', () => {
  breakSoil();
  const tapFor = (seconds: number) => {
    for (let tap = 0; tap < seconds / 2; tap++) {
      holdKeys(100, J);
      runFor(1900);
    }
  };
  setBlockHp(20);
  tapFor(20);
  expect(currentHint()).toContain('石镐');
  setBlockHp(200);
  tapFor(12);
  expect(currentHint()).toContain('挖不动');
});

test('the player can dig down to the floor of a mine', () => {
  GameData.inst.MiningTool = BOW;
  GameData.inst.addMiningBag(Tools, BOW, 1);
  const floorY = (6 + 61) * BLOCK_SIZE_PX - 1;
  const addMiningBag = vi.spyOn(GameData.inst, 'addMiningBag');
  let maxOreKinds = 0;
  for (let attack = 0; attack < 400 && feetY() < floorY; attack++) {
    holdKeys(260, J, attack % 24 < 12 ? D : A);
    const minedOres = addMiningBag.mock.calls.map(([, id]) => id);
    expect(new Set(minedOres).size).toBe(minedOres.length);
    maxOreKinds = Math.max(maxOreKinds, minedOres.length);
    addMiningBag.mockClear();
  }
  holdKeys(1000, J);
  expect([feetY(), maxOreKinds > 2]).toEqual([floorY, true]);
});

test('the player does double damage for half an hour after watching a video', () => {
  endVideosAtOnce();
  click('MiningGameWnd/dbBtn');
  const hitsToBreak = Math.ceil(soil.Hp / (2 * woodenPickaxe.Atk!));
  holdKeys(hitsToBreak * ATTACK_MS - 50, J);
  expect(countInBag(Ore, SOIL)).toBe(2);
  runFor(60_000);
  expect(gameView().m_gameUI.m_dbBtn.text).toMatch(/^(29:00|28:59)$/);
  click('MiningGameWnd/pauseBtn');
  click('MiningPauseWindow/homeBtn');
  // Meanwhile, the memory of the closed game is released.
  runFor(5000);
  launch('Mining');
  runUntilPressable('MiningGameWnd/dbBtn');
  expect(gameView().m_gameUI.m_dbBtn.text).toMatch(/^(29:00|28:5\d)$/);
});

test('a sold tool stays in the bag until the player takes the coins', () => {
  GameData.inst.addMiningBag(Tools, STONE_PICKAXE, 2);
  holdKeys(1800, D);
  click('MiningGameWnd/jhBtn');
  click('MiningShopWindow/bag/木镐');
  runUntilPressable('MiningToolInfoWindow/closeBtn');
  expect(driver.find('MiningToolInfoWindow/cellBtn')).toBeNull();
  click('MiningToolInfoWindow/closeBtn');
  click('MiningShopWindow/bag/石镐');
  click('MiningToolInfoWindow/cellBtn');
  runUntilPressable('MiningSellRewardWindow/okBtn');
  expect([countInBag(Tools, STONE_PICKAXE), GameData.inst.MiningCoin]).toEqual([2, 0]);
  click('MiningSellRewardWindow/videoBtn');
  expect([countInBag(Tools, STONE_PICKAXE), GameData.inst.MiningCoin]).toEqual([0, stonePickaxe.Price]);
});

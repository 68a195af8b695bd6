import { beforeEach, expect, test, vi } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { driver, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { MiningItemType } from '#savedata/parts/Mining';
import { launch } from '#shell/launch/launch';
import { Mine, SURFACE_Y } from '#shell/mine/Mine';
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
const [WOODEN_PICKAXE, STONE_PICKAXE, RUBY_PICKAXE, BOW] = [1, 2, 7, 15];
/** Opens the second mine. The first one costs coins, the other one a video. */
const [COIN_PASS, VIDEO_PASS] = [16, 1002];
const SOIL = 101;
const ATTACK_MS = 250;
const BLOCK_SIZE_PX = 74;
const { sys_MiningOre, sys_MiningTools } = TableMgr.inst;
const soil = sys_MiningOre.getData(SOIL)!;
const woodenPickaxe = sys_MiningTools.getData(WOODEN_PICKAXE)!;
const stonePickaxe = sys_MiningTools.getData(STONE_PICKAXE)!;

beforeEach(() => {
  startGame('Mining', content);
  GameData.inst.m_dbAtkTime = 0;
});

const gameView = () => WindowMgr.Instance.getOpenWindow(MiningGameWnd)!.view;
const miner = () => gameView().m_game.childrenOf(MinerComp)[0]!;
/** Depth of the miner's feet below the surface. Feet are one pixel above the ground. */
const depthInBlocks = () => (miner().y + miner().height + 1 - SURFACE_Y) / BLOCK_SIZE_PX;
const countInBag = (type: number, id: number) =>
  GameData.inst.MiningBag.find((entry) => entry.type === type && entry.id === id)?.num ?? 0;

function equip(tool: number): void {
  GameData.inst.addMiningBag(Tools, tool, 1);
  GameData.inst.MiningTool = tool;
}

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

/** Takes the miner to the middle of the surface, if the player may enter this mine. */
function takeLiftTo(mine: 1 | 2): void {
  click('MiningGameWnd/mapBtn');
  click(`MiningLevelWindow/lvBtn${mine}`);
}

/** Walks from the middle of the surface to the counter at its left end, and sells all ore. */
function offerOreForSale(): void {
  holdKeys(1800, A);
  click('MiningGameWnd/jhBtn');
  click('MiningSellConfirmWindow/yesBtn');
}

/** Walks from the middle of the surface to the shop at its right end. */
function openShop(): void {
  holdKeys(1800, D);
  click('MiningGameWnd/jhBtn');
}

function goHome(): void {
  click('MiningGameWnd/pauseBtn');
  click('MiningPauseWindow/homeBtn');
}

test('the miner can walk in a hole and jump out of it', () => {
  breakSoil();
  runFor(500);
  expect({ minedSoil: countInBag(Ore, SOIL), depth: depthInBlocks() }).toEqual({ minedSoil: 2, depth: 1 });

  const startX = miner().x;
  holdKeys(500, D);
  expect(miner().x).toBeGreaterThan(startX + BLOCK_SIZE_PX / 2);

  holdKeys(800, A, K);
  expect(depthInBlocks()).toBe(0);
});

test('the hints lead a new player to the next pickaxe', () => {
  const soilForPickaxe = Math.ceil(stonePickaxe.Price / soil.Price);
  const coinsForSoil = soilForPickaxe * soil.Price;
  expect(currentHint()).toContain('石镐');

  breakSoil();
  GameData.inst.addMiningBag(Ore, SOIL, soilForPickaxe - countInBag(Ore, SOIL));
  expect(currentHint()).toContain('卖');

  takeLiftTo(1);
  offerOreForSale();
  click('MiningSellRewardWindow/okBtn');
  expect(GameData.inst.MiningCoin).toBe(coinsForSoil);
  expect(countInBag(Ore, SOIL)).toBe(0);
  expect(currentHint()).toContain('商店');

  takeLiftTo(1);
  openShop();
  click('MiningShopWindow/shopList/石镐');
  click('MiningToolBuyWindow/buyBtn');
  click('MiningShopWindow/shop/closeBtn');
  expect(GameData.inst.MiningCoin).toBe(coinsForSoil - stonePickaxe.Price);
  expect(countInBag(Tools, STONE_PICKAXE)).toBe(1);
  expect(GameData.inst.MiningTool).toBe(WOODEN_PICKAXE);

  click('MiningGameWnd/bagList/石镐');
  expect(GameData.inst.MiningTool).toBe(STONE_PICKAXE);
});

test('ore stays in the bag if the player closes the window with the coins for it', () => {
  GameData.inst.addMiningBag(Ore, SOIL, 10);

  offerOreForSale();
  runUntilPressable('MiningSellRewardWindow/closeBtn');
  click('MiningSellRewardWindow/closeBtn');

  expect({ soil: countInBag(Ore, SOIL), coins: GameData.inst.MiningCoin }).toEqual({ soil: 10, coins: 0 });
});

test('a better pickaxe breaks the blocks in front of the miner with one hit', () => {
  const minerColumn = Math.floor(miner().x / BLOCK_SIZE_PX);
  GameData.inst.MiningTool = STONE_PICKAXE;
  setBlockHp(stonePickaxe.Atk!);

  holdKeys(200, J);

  const brokenBlocks = blocks().filter((block) => block.m_empty.selectedPage === 'broken');
  const brokenColumns = brokenBlocks.map(({ x }) => x / BLOCK_SIZE_PX);
  expect(brokenColumns).toEqual([minerColumn, minerColumn + 1]);
});

test('the player gets a pass to the second mine only after watching the whole video', () => {
  openShop();
  click('MiningShopWindow/shopList/二号矿场通行证');

  endVideosAtOnce(1);
  click('MiningToolBuyWindow/videoBtn');
  expect(countInBag(Tools, VIDEO_PASS)).toBe(0);

  endVideosAtOnce(0);
  click('MiningToolBuyWindow/videoBtn');
  expect(countInBag(Tools, VIDEO_PASS)).toBe(1);
});

test('the player needs a pass to enter the second mine', () => {
  const currentMine = () => gameView().m_mapCtrl.selectedIndex + 1;

  takeLiftTo(2);
  expect(currentMine()).toBe(1);

  GameData.inst.addMiningBag(Tools, VIDEO_PASS, 1);
  takeLiftTo(2);
  expect(currentMine()).toBe(2);
  // The first pickaxe is too weak for this mine.
  expect(currentHint()).toContain('一号矿场');
});

const itemIds = {
  'netherite pickaxe': 10,
  'obsidian pickaxe': 11,
  'war blade': 12,
  'zenith sword': 13,
  'electric drill': 14,
  bow: BOW,
  'pass to mine 2': COIN_PASS,
  'pass to mine 3': 17,
  'video pass to mine 3': 1003,
} as const;

test.each([
  { owned: ['netherite pickaxe'], goal: 'obsidian pickaxe' },
  { owned: ['obsidian pickaxe'], goal: 'war blade' },
  { owned: ['zenith sword'], goal: 'pass to mine 2' },
  { owned: ['zenith sword', 'pass to mine 2'], goal: 'electric drill' },
  { owned: ['zenith sword', 'video pass to mine 3'], goal: 'electric drill' },
  { owned: ['bow', 'pass to mine 2'], goal: 'pass to mine 3' },
] as const)('a player who owns $owned should save for the $goal', ({ owned: [tool, pass], goal }) => {
  equip(itemIds[tool]);
  if (pass) GameData.inst.addMiningBag(Tools, itemIds[pass], 1);

  expect(nextUpgradeStep()).toMatchObject({ action: 'dig', tool: { ID: itemIds[goal] } });
});

test('the hint recommends a video for a pass only while the player cannot enter a richer mine', () => {
  const { m_saving: savingsBar } = gameView().m_gameUI.m_goal;
  equip(RUBY_PICKAXE);
  expect(currentHint()).toContain('看视频');
  expect(savingsBar.selectedPage).toBe('no');

  GameData.inst.addMiningBag(Tools, COIN_PASS, 1);
  expect(currentHint()).toContain('坐电梯');

  takeLiftTo(2);
  expect(currentHint()).toContain('下界合金镐');
  expect(savingsBar.selectedPage).toBe('yes');
});

test('the hint recommends another mine only when the blocks are too hard for the player', () => {
  const hitEveryTwoSeconds = (hits: number) => {
    for (let hit = 0; hit < hits; hit++) {
      holdKeys(100, J);
      runFor(1900);
    }
  };
  breakSoil();

  setBlockHp(20 * woodenPickaxe.Atk!);
  hitEveryTwoSeconds(10);
  expect(currentHint()).toContain('石镐');

  setBlockHp(200 * woodenPickaxe.Atk!);
  hitEveryTwoSeconds(6);
  expect(currentHint()).toContain('挖不动');
});

test('the player can dig down to the floor of a mine', () => {
  const MINE_DEPTH_IN_BLOCKS = 61;
  const ATTACKS_PER_DIRECTION = 12;
  equip(BOW);

  for (let attack = 0; attack < 400 && depthInBlocks() < MINE_DEPTH_IN_BLOCKS; attack++) {
    const isGoingRight = Math.floor(attack / ATTACKS_PER_DIRECTION) % 2 === 0;
    holdKeys(ATTACK_MS + 10, J, isGoingRight ? D : A);
  }
  // The floor itself can't be broken.
  holdKeys(1000, J);

  expect(depthInBlocks()).toBe(MINE_DEPTH_IN_BLOCKS);
});

test('an attack that breaks many blocks adds each kind of ore to the bag only once', () => {
  equip(BOW);
  setBlockHp(1);
  const addMiningBag = vi.spyOn(GameData.inst, 'addMiningBag');

  holdKeys(200, J);

  const addedOreIds = addMiningBag.mock.calls.map(([, id]) => id);
  expect(addedOreIds.length).toBeGreaterThan(1);
  expect(addedOreIds).toEqual([...new Set(addedOreIds)]);
});

test('the player does double damage for half an hour after watching a video', () => {
  endVideosAtOnce();
  click('MiningGameWnd/dbBtn');

  const hitsToBreakSoil = Math.ceil(soil.Hp / (2 * woodenPickaxe.Atk!));
  // Ends before another hit.
  holdKeys(hitsToBreakSoil * ATTACK_MS - 50, J);
  expect(countInBag(Ore, SOIL)).toBe(2);

  runFor(60_000);
  expect(gameView().m_gameUI.m_dbBtn.text).toMatch(/^(29:00|28:59)$/);
});

test('the damage boost continues when the player reopens the game', () => {
  endVideosAtOnce();
  click('MiningGameWnd/dbBtn');

  goHome();
  // Meanwhile, the memory of the closed game is released.
  runFor(5000);
  expect(WindowMgr.Instance.getOpenWindow(MiningGameWnd)).toBeUndefined();

  launch('Mining');
  runUntilPressable('MiningGameWnd/dbBtn');
  expect(gameView().m_gameUI.m_dbBtn.text).toMatch(/^(30:00|29:5\d)$/);
});

test('a sold tool stays in the bag until the player takes the coins', () => {
  GameData.inst.addMiningBag(Tools, STONE_PICKAXE, 2);
  openShop();
  click('MiningShopWindow/bag/石镐');
  click('MiningToolInfoWindow/cellBtn');
  runUntilPressable('MiningSellRewardWindow/okBtn');
  expect(countInBag(Tools, STONE_PICKAXE)).toBe(2);
  expect(GameData.inst.MiningCoin).toBe(0);

  click('MiningSellRewardWindow/videoBtn');
  expect(countInBag(Tools, STONE_PICKAXE)).toBe(0);
  expect(GameData.inst.MiningCoin).toBe(stonePickaxe.Price);
});

test('the first pickaxe cannot be sold', () => {
  openShop();
  click('MiningShopWindow/bag/木镐');
  runUntilPressable('MiningToolInfoWindow/closeBtn');

  expect(driver.find('MiningToolInfoWindow/cellBtn')).toBeNull();
});

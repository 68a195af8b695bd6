import { beforeEach, expect, test, vi } from 'vitest';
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
import { nextStep } from '../../../src/games/mining/nextStep.ts';
import { MinerComp, OreComp } from '../../../src/games/mining/ui/GameMining.gen.ts';

const { Tools, Ore } = MiningItemType;
const [A, D, J, K] = [65, 68, 74, 75];
const [WOODEN, STONE, BOW] = [1, 2, 15];
const [SURFACE, CELL] = [444, 74];

beforeEach(() => {
  startGame('Mining', content);
  GameData.inst.m_dbAtkTime = 0;
});

const game = () => WindowMgr.Instance.getOpenWindow(MiningGameWnd)!.view;
const miner = () => game().m_game.childrenOf(MinerComp)[0]!;
const feet = () => miner().y + miner().height;
const inBag = (type: number, id: number) =>
  GameData.inst.MiningBag.find((entry) => entry.type === type && entry.id === id)?.num ?? 0;

/** What the game advises now. */
function told(): string {
  runFor(250);
  return game().m_gameUI.m_goal.m_tf.text;
}

test('a newcomer digs, sells, buys the next pickaxe and takes it into his hand, as he is told', () => {
  expect(told()).toContain('石镐');
  holdKeys(500, J);
  runFor(500);
  // Two blows break the soil beneath him and before him, and down he goes.
  expect([inBag(Ore, 101), feet()]).toEqual([2, SURFACE + CELL - 1]);
  const { x } = miner();
  holdKeys(500, D);
  expect(miner().x - x).toBeGreaterThan(CELL / 2);
  holdKeys(800, A, K);
  expect(feet()).toBe(SURFACE - 1);
  GameData.inst.addMiningBag(Ore, 101, 198);
  expect(told()).toContain('卖');

  click('MiningGameWnd/mapBtn');
  click('MiningLevelWindow/lvBtn1');
  holdKeys(1800, A);
  click('MiningGameWnd/jhBtn');
  click('MiningSellConfirmWindow/yesBtn');
  runUntilPressable('MiningSellRewardWindow/closeBtn');
  click('MiningSellRewardWindow/closeBtn');
  expect([inBag(Ore, 101), GameData.inst.MiningCoin]).toEqual([200, 0]);
  click('MiningGameWnd/jhBtn');
  click('MiningSellConfirmWindow/yesBtn');
  click('MiningSellRewardWindow/okBtn');
  expect([inBag(Ore, 101), GameData.inst.MiningCoin, told()]).toEqual([
    0,
    200,
    expect.stringContaining('商店'),
  ]);

  holdKeys(3200, D);
  click('MiningGameWnd/jhBtn');
  click('MiningShopWindow/shopList/石镐');
  click('MiningToolBuyWindow/buyBtn');
  click('MiningShopWindow/shop/closeBtn');
  expect([GameData.inst.MiningCoin, inBag(Tools, STONE), GameData.inst.MiningTool]).toEqual([0, 1, WOODEN]);
  click('MiningGameWnd/bagList/石镐');
  expect(GameData.inst.MiningTool).toBe(STONE);
});

test('a better pickaxe breaks at one blow what lies before him', () => {
  GameData.inst.MiningTool = STONE;
  holdKeys(200, J);
  const [mine] = game().m_game.childrenOf(Mine);
  const broken = mine!.children.filter((block) => block instanceof OreComp && block.m_empty.selectedIndex);
  expect(broken.map(({ x }) => x / CELL)).toEqual([7, 8]);
});

test('a pass for a video opens the second mine; who gives up watching stays where he is', () => {
  const pages = () => game().m_mapCtrl.selectedIndex;
  const ride = () => {
    click('MiningGameWnd/mapBtn');
    click('MiningLevelWindow/lvBtn2');
  };
  ride();
  expect(pages()).toBe(0);
  holdKeys(1800, D);
  click('MiningGameWnd/jhBtn');
  click('MiningShopWindow/shopList/二号矿场通行证');
  endVideosAtOnce(1);
  click('MiningToolBuyWindow/videoBtn');
  expect(inBag(Tools, 1002)).toBe(0);
  endVideosAtOnce();
  click('MiningToolBuyWindow/videoBtn');
  click('MiningShopWindow/shop/closeBtn');
  ride();
  expect(pages()).toBe(1);
  // With the first pickaxe there is little to be had down there.
  expect(told()).toContain('一号矿场');
  click('MiningGameWnd/pauseBtn');
  click('MiningPauseWindow/homeBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(MiningGameWnd)).toBeUndefined();
});

test.each([
  { has: [10], goal: '黑曜石镐' },
  { has: [11], goal: '战神之刃' },
  { has: [13], goal: '二号矿场通行证' },
  { has: [13, 16], goal: '电钻运输机' },
  { has: [13, 1003], goal: '电钻运输机' },
  { has: [15, 16], goal: '三号矿场通行证' },
])('whoever has $has saves for $goal', ({ has, goal }) => {
  for (const id of has) GameData.inst.addMiningBag(Tools, id, 1);
  GameData.inst.MiningTool = has[0]!;
  expect(nextStep()).toMatchObject({ act: 'dig', tool: { Name: goal } });
});

test('whose pickaxe is good enough for a richer mine hears of the video that opens it, until he can go to one', () => {
  const RUBY = 7;
  GameData.inst.addMiningBag(Tools, RUBY, 1);
  GameData.inst.MiningTool = RUBY;
  // Savings are shown only with the words about them.
  const saving = () => game().m_gameUI.m_goal.m_saving.selectedPage;
  expect([told(), saving()]).toEqual([expect.stringContaining('看视频'), 'no']);
  GameData.inst.addMiningBag(Tools, 16, 1);
  expect(told()).toContain('坐电梯');
  click('MiningGameWnd/mapBtn');
  click('MiningLevelWindow/lvBtn2');
  expect([told(), saving()]).toEqual([expect.stringContaining('下界合金镐'), 'yes']);
});

test('who taps slowly is not sent away from a block that cracks, but from one that is too hard', () => {
  holdKeys(500, J);
  const [mine] = game().m_game.childrenOf(Mine);
  const harden = (hp: number) => {
    for (const block of mine!.children) if (block instanceof OreComp) block.m_hpBar.value = hp;
  };
  const tapFor = (seconds: number) => {
    for (let tap = 0; tap < seconds / 2; tap++) {
      holdKeys(100, J);
      runFor(1900);
    }
  };
  harden(20);
  tapFor(20);
  expect(told()).toContain('石镐');
  harden(200);
  tapFor(12);
  expect(told()).toContain('挖不动');
});

test('the deepest line lies on a floor; a blow that breaks many blocks fills the bag once for each kind', () => {
  GameData.inst.MiningTool = BOW;
  GameData.inst.addMiningBag(Tools, BOW, 1);
  const floor = (6 + 61) * CELL - 1;
  const add = vi.spyOn(GameData.inst, 'addMiningBag');
  let most = 0;
  for (let blow = 0; blow < 400 && feet() < floor; blow++) {
    holdKeys(260, J, blow % 24 < 12 ? D : A);
    const kinds = add.mock.calls.map(([, id]) => id);
    expect(new Set(kinds).size).toBe(kinds.length);
    most = Math.max(most, kinds.length);
    add.mockClear();
  }
  holdKeys(1000, J);
  expect([feet(), most > 2]).toEqual([floor, true]);
});

test('for a video one blow does what two did, for half an hour, a way home and back included', () => {
  endVideosAtOnce();
  click('MiningGameWnd/dbBtn');
  holdKeys(200, J);
  expect(inBag(Ore, 101)).toBe(2);
  runFor(60_000);
  expect(game().m_gameUI.m_dbBtn.text).toMatch(/^(29:00|28:59)$/);
  click('MiningGameWnd/pauseBtn');
  click('MiningPauseWindow/homeBtn');
  // The memory of a game that has been left is given back meanwhile.
  runFor(5000);
  launch('Mining');
  runUntilPressable('MiningGameWnd/dbBtn');
  expect(game().m_gameUI.m_dbBtn.text).toMatch(/^(29:00|28:5\d)$/);
});

test('what is sold in the shop stays in the bag until it is paid; what has no price is not sold', () => {
  GameData.inst.addMiningBag(Tools, STONE, 2);
  holdKeys(1800, D);
  click('MiningGameWnd/jhBtn');
  click('MiningShopWindow/bag/木镐');
  runUntilPressable('MiningToolInfoWindow/closeBtn');
  expect(driver.find('MiningToolInfoWindow/cellBtn')).toBeNull();
  click('MiningToolInfoWindow/closeBtn');
  click('MiningShopWindow/bag/石镐');
  click('MiningToolInfoWindow/cellBtn');
  runUntilPressable('MiningSellRewardWindow/okBtn');
  expect([inBag(Tools, STONE), GameData.inst.MiningCoin]).toEqual([2, 0]);
  click('MiningSellRewardWindow/videoBtn');
  expect([inBag(Tools, STONE), GameData.inst.MiningCoin]).toEqual([0, 200]);
});

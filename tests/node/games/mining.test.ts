/*
 * Plays the mining game through held keys and clicks on named buttons, then compares the save
 * data, the miner's position and the hint text with expected values. Expected prices, damage and
 * hit points are read from the game's tables, so most tests survive a change of balance. The save
 * in `GameData.inst` is the shared state: tests write coins, tools or passes into it to reach a
 * situation, and read it again after acting. Time advances only through the harness calls, so the
 * length of a key press decides how many attacks or steps happen. The helpers for the counter and
 * the shop expect the miner at the middle of the surface.
 */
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
/**
 * Key codes of A, D, J and K.
 */
const [LEFT, RIGHT, DIG, JUMP] = [65, 68, 74, 75];
/**
 * Row ids in the table of tools. Passes to other mines are kept under the same item type, so their
 * ids share this number range.
 */
const [WOODEN_PICKAXE, STONE_PICKAXE, RUBY_PICKAXE, NETHERITE_PICKAXE, OBSIDIAN_PICKAXE] = [1, 2, 7, 10, 11];
const [WAR_BLADE, ZENITH_SWORD, ELECTRIC_DRILL, BOW] = [12, 13, 14, 15];
/** Opens the second mine. The first one costs coins, the other one a video. */
const [COIN_PASS, VIDEO_PASS] = [16, 1002];
const [COIN_PASS_TO_MINE_3, VIDEO_PASS_TO_MINE_3] = [17, 1003];
const SOIL = 101;
/** Outcomes of a video. */
const [WATCHED, CLOSED_EARLY] = [0, 1] as const;
/**
 * Time that one attack takes while the dig key is held. A shorter press gives a single hit, and
 * three hits need 750 ms.
 */
const ATTACK_MS = 250;
const BLOCK_SIZE_PX = 74;
/**
 * The rows are looked up while the module loads, before `beforeEach` has started a game, so the
 * tables must be filled by then.
 */
const { sys_MiningOre, sys_MiningTools } = TableMgr.inst;
const soil = sys_MiningOre.getData(SOIL)!;
const woodenPickaxe = sys_MiningTools.getData(WOODEN_PICKAXE)!;
const stonePickaxe = sys_MiningTools.getData(STONE_PICKAXE)!;

beforeEach(() => {
  // Starts the game anew for each test. Afterwards no damage boost may be running, because
  // `breakSoil` and the hit counts below assume that one hit does exactly the pickaxe's `Atk`.
  startGame('Mining', content);
  GameData.inst.m_dbAtkTime = 0;
});

const gameView = () => WindowMgr.Instance.getOpenWindow(MiningGameWnd)!.view;
const miner = () => gameView().m_game.childrenOf(MinerComp)[0]!;
/** Depth of the miner's feet below the surface. Feet are one pixel above the ground. */
const depthInBlocks = () => (miner().y + miner().height + 1 - SURFACE_Y) / BLOCK_SIZE_PX;
/**
 * Looks for type and id together, as an id has a meaning only within its type. An item without an
 * entry counts as 0, so callers need not distinguish a missing entry from an empty one.
 */
const countInBag = (type: number, id: number) =>
  GameData.inst.MiningBag.find((entry) => entry.type === type && entry.id === id)?.num ?? 0;

/**
 * Puts the tool into the bag and then into the miner's hand. Tests that care only about damage set
 * `MiningTool` alone.
 */
function equip(tool: number): void {
  GameData.inst.addMiningBag(Tools, tool, 1);
  GameData.inst.MiningTool = tool;
}

/**
 * Collects the blocks anew on each call, so the result reflects what is in the mine now. The
 * `instanceof` check also gives the elements the type that has `m_hpBar`.
 */
const blocks = () =>
  gameView()
    .m_game.childrenOf(Mine)[0]!
    .children.filter((block) => block instanceof OreComp);
/**
 * Changes the current hit points of the blocks that exist at this moment, and leaves the maximum
 * of their bars alone.
 */
function setBlockHp(hp: number): void {
  for (const block of blocks()) block.m_hpBar.value = hp;
}

/** Breaks the soil below and in front of the miner, who then falls. */
const breakSoil = () => holdKeys(Math.ceil(soil.Hp / woodenPickaxe.Atk!) * ATTACK_MS, DIG);

/** Returns the current hint. */
function currentHint(): string {
  // Gives the game a quarter of a second to update the hint after the last change. Without it, the
  // text could still belong to the previous situation.
  runFor(250);
  return gameView().m_gameUI.m_goal.m_tf.text;
}

/** Takes the miner to the middle of the surface, if the player may enter this mine. */
function takeLiftTo(mine: 1 | 2): void {
  // Does not check whether the miner arrives: without a pass the clicks work, but the mine stays
  // the same, which one test relies on.
  click('MiningGameWnd/mapBtn');
  click(`MiningLevelWindow/lvBtn${mine}`);
}

/** Walks from the middle of the surface to the counter at its left end, and sells all ore. */
function offerOreForSale(): void {
  // The same button opens the counter here and the shop in `openShop`. Where the miner stands
  // decides, so the walk has to come first.
  holdKeys(1800, LEFT);
  click('MiningGameWnd/jhBtn');
  click('MiningSellConfirmWindow/yesBtn');
}

/** Walks from the middle of the surface to the shop at its right end. */
function openShop(): void {
  holdKeys(1800, RIGHT);
  click('MiningGameWnd/jhBtn');
}

function goHome(): void {
  click('MiningGameWnd/pauseBtn');
  click('MiningPauseWindow/homeBtn');
}

test('the miner can dig a hole, walk in it and jump out of it', () => {
  breakSoil();
  runFor(500);
  // One attack position covers two blocks, the one below and the one in front. Both give soil, and
  // the miner drops by one block.
  expect({ minedSoil: countInBag(Ore, SOIL), depth: depthInBlocks() }).toEqual({ minedSoil: 2, depth: 1 });

  // The hole is two blocks wide.
  const startX = miner().x;
  holdKeys(500, RIGHT);
  // Moving more than half a block sideways is possible only if the block in front is gone too.
  expect(miner().x).toBeGreaterThan(startX + BLOCK_SIZE_PX / 2);

  holdKeys(800, LEFT, JUMP);
  expect(depthInBlocks()).toBe(0);
});

test('the hints tell a new player to sell soil and to buy a better pickaxe with the coins', () => {
  // Parts of the Chinese hints: "stone pickaxe", "sell" and "shop".
  const [saveForStonePickaxe, sellSoil, goToShop] = ['石镐', '卖', '商店'];
  // Smallest amount of soil that pays for the pickaxe. With a price of 50 and 3 coins per soil,
  // this would be 17, which brings 51 coins.
  const soilForPickaxe = Math.ceil(stonePickaxe.Price / soil.Price);
  expect(currentHint()).toContain(saveForStonePickaxe);

  breakSoil();
  // Tops the bag up to exactly the needed amount. The soil from the hole is already in it and has
  // to be subtracted, or the coin check below would fail.
  GameData.inst.addMiningBag(Ore, SOIL, soilForPickaxe - countInBag(Ore, SOIL));
  expect(currentHint()).toContain(sellSoil);

  // From the hole, the lift takes the miner back to the surface.
  takeLiftTo(1);
  offerOreForSale();
  click('MiningSellRewardWindow/okBtn');
  expect({ coins: GameData.inst.MiningCoin, soil: countInBag(Ore, SOIL) }).toEqual({
    coins: soilForPickaxe * soil.Price,
    soil: 0,
  });
  expect(currentHint()).toContain(goToShop);
});

test('a pickaxe from the shop goes into the bag, where the player can equip it', () => {
  // One coin more than needed, so the single coin that remains proves that exactly the price was
  // taken.
  GameData.inst.MiningCoin = stonePickaxe.Price + 1;

  openShop();
  click('MiningShopWindow/shopList/石镐');
  click('MiningToolBuyWindow/buyBtn');
  click('MiningShopWindow/shop/closeBtn');
  expect(GameData.inst.MiningCoin).toBe(1);
  expect(countInBag(Tools, STONE_PICKAXE)).toBe(1);
  // Buying alone does not change the tool in hand. The player equips it with a click in the bag
  // list.
  expect(GameData.inst.MiningTool).toBe(WOODEN_PICKAXE);

  click('MiningGameWnd/bagList/石镐');
  expect(GameData.inst.MiningTool).toBe(STONE_PICKAXE);
});

test('the player can open and close the bag', () => {
  click('MiningGameWnd/bagBtn');
  click('MiningShopWindow/shop/closeBtn');

  expect(driver.windows()).toEqual(['MiningGameWnd']);
});

test('ore is not sold when the player closes the offer, but can be sold later', () => {
  const soilAndCoins = () => ({ soil: countInBag(Ore, SOIL), coins: GameData.inst.MiningCoin });
  GameData.inst.addMiningBag(Ore, SOIL, 10);

  offerOreForSale();
  // The first window has already been confirmed, but the sale takes place only in this second one.
  // Closing it must leave soil and coins untouched.
  runUntilPressable('MiningSellRewardWindow/closeBtn');
  click('MiningSellRewardWindow/closeBtn');
  expect(soilAndCoins()).toEqual({ soil: 10, coins: 0 });

  // The miner is still at the counter.
  click('MiningGameWnd/jhBtn');
  click('MiningSellConfirmWindow/yesBtn');
  click('MiningSellRewardWindow/okBtn');
  expect(soilAndCoins()).toEqual({ soil: 0, coins: 10 * soil.Price });
});

test('a better pickaxe breaks the blocks below and in front of the miner with one hit', () => {
  // Number of the column in which the miner stands. With blocks 74 px wide, an x of 400 gives
  // column 5.
  const minerColumn = Math.floor(miner().x / BLOCK_SIZE_PX);
  GameData.inst.MiningTool = STONE_PICKAXE;
  // Hit points equal to the pickaxe's attack, so that one hit is just enough.
  setBlockHp(stonePickaxe.Atk!);

  // Shorter than one attack interval of 250 ms, so there is no second hit.
  holdKeys(200, DIG);

  const brokenBlocks = blocks().filter((block) => block.m_empty.selectedPage === 'broken');
  const brokenColumns = brokenBlocks.map(({ x }) => x / BLOCK_SIZE_PX);
  expect(brokenColumns).toEqual([minerColumn, minerColumn + 1]);
});

test('the player can enter the second mine only with a pass, for which they watch a whole video', () => {
  // The controller counts mines from 0, the tests from 1.
  const currentMine = () => gameView().m_mapCtrl.selectedIndex + 1;
  takeLiftTo(2);
  expect(currentMine(), 'without a pass').toBe(1);

  openShop();
  click('MiningShopWindow/shopList/二号矿场通行证');
  endVideosAtOnce(CLOSED_EARLY);
  // The purchase window stays open after the interrupted video, so the same button is pressed
  // again below.
  click('MiningToolBuyWindow/videoBtn');
  expect(countInBag(Tools, VIDEO_PASS)).toBe(0);

  endVideosAtOnce(WATCHED);
  click('MiningToolBuyWindow/videoBtn');
  expect(countInBag(Tools, VIDEO_PASS)).toBe(1);

  click('MiningShopWindow/shop/closeBtn');
  takeLiftTo(2);
  expect(currentMine()).toBe(2);
});

test('the player is advised to save for better tools and passes to deeper mines, one by one', () => {
  equip(NETHERITE_PICKAXE);
  const recommendedUpgrades = [
    OBSIDIAN_PICKAXE,
    WAR_BLADE,
    ZENITH_SWORD,
    COIN_PASS,
    ELECTRIC_DRILL,
    BOW,
    COIN_PASS_TO_MINE_3,
  ];

  for (const upgrade of recommendedUpgrades) {
    // Reads only the save, so the order of the list matters: each recommendation depends on the
    // items handed out in the earlier rounds.
    expect(nextUpgradeStep()).toMatchObject({ action: 'dig', tool: { ID: upgrade } });
    const isPass = [COIN_PASS, COIN_PASS_TO_MINE_3].includes(upgrade);
    // A pass only has to be in the bag, while a tool is also taken in hand.
    if (isPass) GameData.inst.addMiningBag(Tools, upgrade, 1);
    else equip(upgrade);
  }
});

test('the guide does not advise a player with the pass to the third mine to buy the pass to the second', () => {
  // After this sword, the list in the test above continues with the coin pass to the second mine.
  // The pass to the third one makes the guide skip it.
  equip(ZENITH_SWORD);
  GameData.inst.addMiningBag(Tools, VIDEO_PASS_TO_MINE_3, 1);

  expect(nextUpgradeStep()).toMatchObject({ action: 'dig', tool: { ID: ELECTRIC_DRILL } });
});

test('the hints tell a player with a strong pickaxe how to get to a richer mine', () => {
  const [watchVideoForPass, takeLift, saveForNetheritePickaxe] = ['看视频', '坐电梯', '下界合金镐'];
  /** The bar shows how much the player has saved for the next pickaxe. */
  const isSavingsBarVisible = () => gameView().m_gameUI.m_goal.m_saving.selectedPage === 'yes';
  equip(RUBY_PICKAXE);
  expect(currentHint()).toContain(watchVideoForPass);
  expect(isSavingsBarVisible()).toBe(false);

  // The hint suggested the video pass, but the one for coins opens the same mine and moves the
  // guide on as well.
  GameData.inst.addMiningBag(Tools, COIN_PASS, 1);
  expect(currentHint()).toContain(takeLift);

  // In the richer mine, the next goal is a better pickaxe.
  takeLiftTo(2);
  expect(currentHint()).toContain(saveForNetheritePickaxe);
  expect(isSavingsBarVisible()).toBe(true);
});

test('the hint recommends other blocks when the next one needs more than 25 further hits', () => {
  const saveForStonePickaxe = '石镐';
  const takeLiftToOtherBlocks = '挖不动了？坐电梯';
  const hitCount = 6;
  /** Hits slowly, as the hint waits for ten seconds without progress. Then, blocks need `remainingHits` more. */
  const hitBlocksSlowly = ({ remainingHits }: { remainingHits: number }) => {
    // Adds the hits that the loop is about to make. For 25 remaining hits, blocks start with 31
    // times the attack, and six hits leave 25 times the attack.
    setBlockHp((remainingHits + hitCount) * woodenPickaxe.Atk!);
    for (let hit = 0; hit < hitCount; hit++) {
      // Each round takes two seconds and makes one hit, so six rounds last twelve seconds and
      // exceed the ten that the hint waits.
      holdKeys(100, DIG);
      runFor(1900);
    }
  };
  breakSoil();

  hitBlocksSlowly({ remainingHits: 25 });
  expect(currentHint()).toContain(saveForStonePickaxe);

  hitBlocksSlowly({ remainingHits: 26 });
  expect(currentHint()).toContain(takeLiftToOtherBlocks);
});

test('the hint sends a player with the first pickaxe from the second mine back to the first one', () => {
  GameData.inst.addMiningBag(Tools, VIDEO_PASS, 1);

  takeLiftTo(2);

  expect(currentHint()).toContain('先去一号矿场');
});

test('the player can dig down to the floor of a mine', () => {
  const MINE_DEPTH_IN_BLOCKS = 61;
  const MAX_ATTACKS = 400;
  const ATTACKS_PER_DIRECTION = 12;
  equip(BOW);

  // The miner digs in a zigzag.
  for (let attack = 0; attack < MAX_ATTACKS && depthInBlocks() < MINE_DEPTH_IN_BLOCKS; attack++) {
    // Attacks 0 to 11 go right, 12 to 23 go left, and so on.
    const isGoingRight = Math.floor(attack / ATTACKS_PER_DIRECTION) % 2 === 0;
    holdKeys(ATTACK_MS + 10, DIG, isGoingRight ? RIGHT : LEFT);
  }
  // The floor itself can't be broken.
  holdKeys(1000, DIG);

  expect(depthInBlocks()).toBe(MINE_DEPTH_IN_BLOCKS);
});

test('an attack that breaks many blocks adds all ore of the same kind to the bag at once', () => {
  equip(BOW);
  setBlockHp(1);
  // Must come after `equip`, which calls the same method for the bow. The spy still runs the real
  // method.
  const addMiningBag = vi.spyOn(GameData.inst, 'addMiningBag');

  holdKeys(200, DIG);

  const addedOreIds = addMiningBag.mock.calls.map(([, id]) => id);
  expect(addedOreIds.length).toBeGreaterThan(1);
  // A set drops repeated ids, so the lists differ if one kind of ore was added in two calls.
  expect(addedOreIds).toEqual([...new Set(addedOreIds)]);
});

test('a video doubles the damage for half an hour', () => {
  const damageOfOneHit = () => {
    const hpBefore = 1000;
    setBlockHp(hpBefore);
    holdKeys(ATTACK_MS, DIG);
    // Only the blocks that were hit have lost anything, so the lowest value among them shows the
    // damage.
    return hpBefore - Math.min(...blocks().map(({ m_hpBar }) => m_hpBar.value));
  };
  endVideosAtOnce(WATCHED);
  expect(damageOfOneHit()).toBe(woodenPickaxe.Atk);

  click('MiningGameWnd/dbBtn');
  expect(damageOfOneHit()).toBe(2 * woodenPickaxe.Atk!);

  runFor(60_000);
  const remainingTime = gameView().m_gameUI.m_dbBtn.text;
  // The hit measured before this minute has used up a fraction of a second, so the display may
  // already have moved on to the next second.
  expect(remainingTime).toMatch(/^(29:00|28:59)$/);
});

test('the damage boost continues when the player reopens the game', () => {
  endVideosAtOnce();
  click('MiningGameWnd/dbBtn');

  goHome();
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(MiningGameWnd)).toBeUndefined();
  // Meanwhile, the memory of the closed game is released.
  runFor(4500);

  launch('Mining');
  runUntilPressable('MiningGameWnd/dbBtn');
  // About five seconds have passed since the boost began, and opening the game takes some more.
  expect(gameView().m_gameUI.m_dbBtn.text).toMatch(/^(30:00|29:5\d)$/);
});

test('a sold tool stays in the bag until the player takes the coins', () => {
  // However many tools there are, they bring half the price of one. A video doubles this.
  const coinsAfterVideo = 2 * (stonePickaxe.Price / 2);
  const ownedCoinsAndTools = () => ({
    coins: GameData.inst.MiningCoin,
    tools: countInBag(Tools, STONE_PICKAXE),
  });
  GameData.inst.addMiningBag(Tools, STONE_PICKAXE, 2);

  openShop();
  click('MiningShopWindow/bag/石镐');
  click('MiningToolInfoWindow/cellBtn');
  runUntilPressable('MiningSellRewardWindow/videoBtn');
  // The window with the offer is open, but neither the coins nor the tools have changed yet.
  expect(ownedCoinsAndTools()).toEqual({ coins: 0, tools: 2 });

  click('MiningSellRewardWindow/videoBtn');
  expect(ownedCoinsAndTools()).toEqual({ coins: coinsAfterVideo, tools: 0 });
});

test('the first pickaxe cannot be sold', () => {
  openShop();
  click('MiningShopWindow/bag/木镐');
  // The info window must be open first. Otherwise the missing sell button would prove nothing.
  runUntilPressable('MiningToolInfoWindow/closeBtn');

  expect(driver.find('MiningToolInfoWindow/cellBtn')).toBeNull();
});

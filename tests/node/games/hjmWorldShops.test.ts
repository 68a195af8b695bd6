/*
 * Checks how crafting, buying, selling and watching videos change what a player owns, first
 * through direct calls and then through clicks in the running game. The first group works on the
 * save data without opening a window, while the other two start the game before each test, and the
 * last one then switches to the world for two. A typical test sets coins, diamonds or ore on a
 * belongings object, acts, and compares the belongings with what the views show. Those objects
 * outlive a single test, so each group relies on its `beforeEach` for a fresh start.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { driver, gameClock, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import type { Component, List } from '#toolkit';
import { duoBelongings, soloBelongings } from '../../../src/games/hjmWorld/Belongings.ts';
import content from '../../../src/games/hjmWorld/content/hjmWorld.ts';
import { buyWeapon, craftingStatusOf, craftWeapon, sellAllOf } from '../../../src/games/hjmWorld/crafting.ts';
import { GameDbWnd } from '../../../src/games/hjmWorld/duo/GameDbWnd.ts';
import { itemById } from '../../../src/games/hjmWorld/items.ts';
import '../../../src/games/hjmWorld/launch.ts';
import { HjmWorldSoloWnd } from '../../../src/games/hjmWorld/solo/HjmWorldSoloWnd.ts';
import { HjmwBagWindow } from '../../../src/games/hjmWorld/windows/HjmwBagWindow.ts';
import { HjmwCraftWindow } from '../../../src/games/hjmWorld/windows/HjmwCraftWindow.ts';
import { HjmwItemInfoWindow } from '../../../src/games/hjmWorld/windows/HjmwItemInfoWindow.ts';
import { HjmwShopWindow } from '../../../src/games/hjmWorld/windows/HjmwShopWindow.ts';
import { VideoWnd } from '../../../src/games/hjmWorld/windows/VideoWnd.ts';
import { openWorldForTwo } from './hjmWorldHero.ts';

const [EARTH, COPPER, IRON] = [1001, 1004, 1005];
const [STONE_SWORD, COPPER_SWORD, MURAMASA] = [10002, 10003, 20001];
/**
 * The `!` only silences the type checker, so an id without an item would fail later, where a
 * property of the item is read.
 */
const item = (id: number) => itemById(id)!;
/** Coins for crafting a weapon, or diamonds for buying it. */
const priceOf = (id: number) => item(id).MaterialCoin!;

describe('crafting and trading', () => {
  beforeEach(() => GameData.inst.clearData());

  // The cases also fix the order of the checks. Coins come first: a player who lacks both coins
  // and materials gets the page 'coins'. Among the materials, earth comes before copper: with
  // neither in the bag, the missing material is earth. Two cases sit just below a limit, with one
  // coin too few and with 9 of the 10 pieces of copper.
  test.each([
    { situation: 'no coins and no materials', materials: [], coins: 0, status: { page: 'coins' } },
    {
      situation: 'too few coins',
      materials: [
        { id: COPPER, num: 10 },
        { id: EARTH, num: 10 },
      ],
      coins: priceOf(STONE_SWORD) - 1,
      status: { page: 'coins' },
    },
    {
      situation: 'too little copper',
      materials: [
        { id: COPPER, num: 9 },
        { id: EARTH, num: 10 },
      ],
      coins: priceOf(STONE_SWORD),
      status: { page: 'material', missingMaterial: item(COPPER) },
    },
    {
      situation: 'no materials',
      materials: [],
      coins: priceOf(STONE_SWORD),
      status: { page: 'material', missingMaterial: item(EARTH) },
    },
  ])('a player with $situation cannot craft a stone sword', ({ materials, coins, status }) => {
    for (const { id, num } of materials) soloBelongings.addToBag(id, num);
    soloBelongings.coins = coins;
    // A copy is needed because the bag could be changed in place. Without it, the comparison at
    // the end could compare the bag with itself and pass even if materials had been taken.
    const bagBefore = structuredClone(soloBelongings.bag);

    expect(craftingStatusOf(item(STONE_SWORD), soloBelongings)).toEqual(status);
    // A refused attempt must return false and leave coins and bag as they were, so nothing may be
    // deducted before the checks have passed.
    expect(craftWeapon(item(STONE_SWORD), soloBelongings)).toBe(false);

    expect(soloBelongings.coins).toBe(coins);
    expect(soloBelongings.bag).toEqual(bagBefore);
  });

  test('crafting a weapon costs coins and materials', () => {
    // The player owns exactly what the sword takes, so every amount must end at zero. This also
    // shows that the limits are inclusive: 10 of 10 pieces and a balance equal to the price are
    // enough.
    for (const ore of [COPPER, EARTH]) soloBelongings.addToBag(ore, 10);
    soloBelongings.coins = priceOf(STONE_SWORD);

    expect(craftingStatusOf(item(STONE_SWORD), soloBelongings)).toEqual({ page: 'ready' });
    expect(craftWeapon(item(STONE_SWORD), soloBelongings)).toBe(true);

    expect(soloBelongings.coins).toBe(0);
    expect(soloBelongings.countInBag(COPPER)).toBe(0);
    expect(soloBelongings.countInBag(EARTH)).toBe(0);
    expect(soloBelongings.countInBag(STONE_SWORD)).toBe(1);
  });

  test('the player can buy a weapon only with enough diamonds', () => {
    soloBelongings.diamonds = priceOf(MURAMASA);

    expect(buyWeapon(item(MURAMASA), soloBelongings)).toBe(true);
    expect(soloBelongings.diamonds).toBe(0);

    // The second attempt fails for lack of diamonds, not because the weapon is already owned. The
    // shop test below buys the same weapon twice.
    expect(buyWeapon(item(MURAMASA), soloBelongings)).toBe(false);
  });

  test('the player gets diamonds for selling a weapon from the shop, and twice as many after a video', () => {
    const factorAfterVideo = 2;
    soloBelongings.addToBag(MURAMASA, 1);

    sellAllOf(item(MURAMASA), soloBelongings, factorAfterVideo);

    const { diamonds, coins } = soloBelongings;
    // One piece is sold, so the expected sum is 2 * 1 * Price. Coins are compared too, because a
    // sale credited to the wrong currency would otherwise go unnoticed.
    expect({ diamonds, coins }).toEqual({ diamonds: factorAfterVideo * item(MURAMASA).Price, coins: 0 });
  });
});

describe('single player', () => {
  beforeEach(() => startGame('HjmWorld', content));

  /** Selects a row like a tap on it. */
  function tapRow(list: List, i: number): void {
    // The selection is set before the handler is called, so a handler that reads `selectedIndex`
    // finds the new row. A list without a handler just changes its selection.
    list.selectedIndex = i;
    list.onClickRow?.(list.rowAt(i)!, i);
  }

  const CRAFT_BUTTON = 'HjmwCraftWindow/hcBtn';

  function openWorkbench() {
    click('HjmWorldSoloWnd/gameUI/btnGzt');
    // Throws if the click has not opened the workbench, so a test cannot go on with a missing
    // view.
    return WindowMgr.Instance.getOpenWindow(HjmwCraftWindow)!.view;
  }

  test('the player can buy a weapon again that the shop marks as owned', () => {
    // Pays for exactly two purchases, so the balance must be zero at the end.
    soloBelongings.diamonds = 2 * priceOf(MURAMASA);
    click('HjmWorldSoloWnd/gameUI/btnShop');
    const { m_list, m_info: selectedWeapon } = WindowMgr.Instance.getOpenWindow(HjmwShopWindow)!.view;
    const [muramasaRow, otherRow] = m_list.rows;
    // A missing row or controller gives undefined, which matches neither 'yes' nor 'no' and makes
    // the comparison fail.
    const ownedMark = (part?: Component) => part?.getController('owned')?.selectedPage;
    const ownedMarks = () => ({
      selected: ownedMark(selectedWeapon),
      muramasa: ownedMark(muramasaRow),
      other: ownedMark(otherRow),
    });
    expect(ownedMarks()).toEqual({ selected: 'no', muramasa: 'no', other: 'no' });

    // No row is tapped before, so this relies on the shop opening with this weapon selected. Both
    // the details and the row in the list must then change their mark, while the other row keeps
    // its own.
    click('HjmwShopWindow/buyBtn');
    expect(ownedMarks()).toEqual({ selected: 'yes', muramasa: 'yes', other: 'no' });

    // The button ignores double clicks.
    runFor(500);
    click('HjmwShopWindow/buyBtn');
    expect(soloBelongings.countInBag(MURAMASA)).toBe(2);
    expect(soloBelongings.diamonds).toBe(0);
  });

  test("the tutorial's hand leads the player to craft the recommended weapon", () => {
    soloBelongings.addToBag(STONE_SWORD, 1);
    for (const ore of [COPPER, EARTH]) soloBelongings.addToBag(ore, 20);
    // The extra 100 coins are what must remain after the copper sword has been paid.
    soloBelongings.coins = priceOf(COPPER_SWORD) + 100;
    soloBelongings.exp = 1;
    soloBelongings.heldItemId = STONE_SWORD;
    openWorkbench();

    let tapCount = 0;
    runFor(500);
    // Each round taps the place the hand points at, then gives the hand time to move on. The loop
    // ends when there is nothing left to tap, so a hand that never disappeared would keep it
    // running.
    while (tapWhereHandPoints()) {
      tapCount++;
      runFor(500);
    }

    // One tap selects the weapon, the other one crafts it. Then the hand disappears.
    expect(tapCount).toBe(2);
    expect(soloBelongings.countInBag(COPPER_SWORD)).toBe(1);
    expect(soloBelongings.coins).toBe(100);
  });

  test('the player can watch videos to get missing coins and ore for crafting', () => {
    const COINS_FROM_VIDEO = 500;
    const { m_hcBtn: craftButton } = openWorkbench();
    // The craft button itself offers the video while something is missing. What the video gives
    // depends on the status at that moment, so the same two clicks bring coins the first time and
    // copper the second time.
    const watchOfferedVideo = () => {
      click(CRAFT_BUTTON);
      click('VideoWnd/videoBtn');
    };
    // The stone sword also takes ten pieces of copper.
    soloBelongings.addToBag(EARTH, 10);

    watchOfferedVideo();
    expect(soloBelongings.coins).toBe(COINS_FROM_VIDEO);

    // The coins now cover the price and the earth is complete, so copper is the only thing left to
    // ask for.
    watchOfferedVideo();
    expect(soloBelongings.countInBag(COPPER)).toBe(10);
    expect(craftButton.m_cl.selectedPage).toBe('ready');

    click(CRAFT_BUTTON);
    expect(soloBelongings.countInBag(STONE_SWORD)).toBe(1);
    // Since coins are checked before materials, the page 'material' expected below also requires
    // that the remaining coins pay for another sword. The test therefore holds only while the
    // price is at most half of the 500 coins.
    expect(soloBelongings.coins).toBe(COINS_FROM_VIDEO - priceOf(STONE_SWORD));
    // All the copper has been used.
    expect(craftButton.m_cl.selectedPage).toBe('material');
  });

  test('a weapon that is missing for crafting a better one cannot be replaced by watching a video', () => {
    // The player has everything for the copper sword except the stone sword.
    soloBelongings.coins = priceOf(COPPER_SWORD);
    for (const ore of [COPPER, EARTH]) soloBelongings.addToBag(ore, 20);
    const { m_rightList: craftableWeapons } = openWorkbench();
    const copperSwordRow = 1;
    // Selects the second row, so that the craft button acts on the copper sword.
    tapRow(craftableWeapons, copperSwordRow);

    click(CRAFT_BUTTON);

    expect(WindowMgr.Instance.getOpenWindow(VideoWnd)).toBeUndefined();
    expect(soloBelongings.countInBag(COPPER_SWORD)).toBe(0);
  });

  test('an empty slot of the workbench does not open a window', () => {
    const emptySlot = 5;

    tapRow(openWorkbench().m_leftList, emptySlot);

    expect(WindowMgr.Instance.getOpenWindow(HjmwItemInfoWindow)).toBeUndefined();
  });

  test.each([
    { offer: 'for their price', button: 'okBtn', priceFactor: 1 },
    { offer: 'for double their price after a video', button: 'videoBtn', priceFactor: 2 },
  ])('the player can sell all items of a kind $offer', ({ button, priceFactor }) => {
    // The label belongs to the world behind the bag. It is read again after the sale, to check
    // that it follows the balance while other windows are open.
    const { m_coin } = WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.view.m_gameUI;
    soloBelongings.addToBag(IRON, 7);
    click('HjmWorldSoloWnd/gameUI/bagBtn');
    const { m_list, m_info } = WindowMgr.Instance.getOpenWindow(HjmwBagWindow)!.view;
    // The first item is the wooden sword, which can't be sold.
    expect(m_info.m_cellBtn.visible).toBe(false);
    expect(m_list.count).toBe(2);

    // Row 0 holds the wooden sword, so the iron added above is in row 1.
    tapRow(m_list, 1);
    click('HjmwBagWindow/info/cellBtn');
    click(`HjmwSellWindow/${button}`);

    // The whole stack is sold at once: 7 times the price, or 14 times after a video. Its row must
    // disappear as well, which leaves one item in the list.
    const coins = priceFactor * 7 * item(IRON).Price;
    expect(soloBelongings.coins).toBe(coins);
    expect(m_coin.text).toBe(`${coins}`);
    expect(soloBelongings.countInBag(IRON)).toBe(0);
    expect(m_list.count).toBe(1);
  });

  test('the player can close the bag', () => {
    click('HjmWorldSoloWnd/gameUI/bagBtn');
    expect(WindowMgr.Instance.getOpenWindow(HjmwBagWindow)).toBeDefined();

    click('HjmwBagWindow/closeBtn');

    expect(WindowMgr.Instance.getOpenWindow(HjmwBagWindow)).toBeUndefined();
  });

  test('the game is paused until a dead player is revived', () => {
    const { m_hpBar } = WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.view.m_gameUI;
    // Read before the first attack, because it serves both as the damage and as the value expected
    // after a revival.
    const fullHp = m_hpBar.value;

    // Both buttons must revive the player. The second round starts from the state the first one
    // leaves, so it needs full health and a running clock again.
    for (const reviveButton of ['videoBtn', 'homeBtn']) {
      // The damage equals the full health, so a single hit brings it to exactly 0.
      EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [fullHp]);
      runFor(500);
      expect({ hp: m_hpBar.value, isPaused: gameClock.paused }).toEqual({ hp: 0, isPaused: true });

      click(`HjmwResultWindow/${reviveButton}`);
      expect({ hp: m_hpBar.value, isPaused: gameClock.paused }).toEqual({ hp: fullHp, isPaused: false });
    }
  });
});

describe('two players', () => {
  beforeEach(() => {
    // The order matters: the world for two is opened by closing the running game and launching it
    // again in the other mode.
    startGame('HjmWorld', content);
    openWorldForTwo();
  });

  test('the split-screen shop scrolls to the recommended weapon, which the player can buy', () => {
    const firstPlayer = duoBelongings(0);
    // A player without experience would be told to fell a tree.
    firstPlayer.exp = 1;
    const enoughForBestWeapon = 1_000_000;
    firstPlayer.diamonds = enoughForBestWeapon;

    click('GameDbWnd/gameUI1/btnShop');
    runFor(100);

    // The hand is visible only if its target is.
    expect(driver.find('GameDbWnd/gameUI1/shopWnd/hand')).not.toBeNull();

    // Takes the length as a number now, so it stays the same even if the purchase adds to this
    // very array.
    const { length: itemCount } = firstPlayer.bag;
    // The first tap selects the weapon.
    for (let i = 0; i < 2; i++) {
      tapWhereHandPoints();
      runFor(500);
    }
    expect(firstPlayer.bag).toHaveLength(itemCount + 1);
  });

  test('two players share their coins, but not their materials', () => {
    const [first, second] = [duoBelongings(0), duoBelongings(1)];
    const { m_gameUI1, m_gameUI2 } = WindowMgr.Instance.getOpenWindow(GameDbWnd)!.view;
    /** What is missing for the stone sword according to the craft buttons, or "ready". */
    const craftingStatuses = () => ({
      first: m_gameUI1.m_workWnd.m_hcBtn.m_cl.selectedPage,
      second: m_gameUI2.m_workWnd.m_hcBtn.m_cl.selectedPage,
    });
    // The first player earns the coins, the second one collects the ore.
    first.coins = priceOf(STONE_SWORD) + 50;
    for (const ore of [COPPER, EARTH]) second.addToBag(ore, 10);
    for (const half of ['gameUI1', 'gameUI2']) click(`GameDbWnd/${half}/btnGzt`);
    // The coins were given to the first player, yet the second one is ready, which shows that they
    // are shared. The first player passes the check for coins but has no ore.
    expect(craftingStatuses()).toEqual({ first: 'material', second: 'ready' });

    const craftButtonOfSecondPlayer = 'GameDbWnd/gameUI2/workWnd/hcBtn';
    click(craftButtonOfSecondPlayer);
    expect(first.countInBag(STONE_SWORD)).toBe(0);
    expect(second.countInBag(STONE_SWORD)).toBe(1);

    // The second player has paid with the shared coins. The rest is too little for another sword.
    expect(first.coins).toBe(50);
    // The button of the first player must change too, although only the second one was clicked.
    // With 50 coins left, the check for coins fails before the materials matter, so both show
    // 'coins'.
    expect(craftingStatuses()).toEqual({ first: 'coins', second: 'coins' });
  });

  test('only the player who watches a video gets the ore', () => {
    const [first, second] = [duoBelongings(0), duoBelongings(1)];
    // With enough coins, only ore is missing for the stone sword.
    first.coins = priceOf(STONE_SWORD);
    click('GameDbWnd/gameUI1/btnGzt');

    click('GameDbWnd/gameUI1/workWnd/hcBtn');
    click('VideoWnd/videoBtn');

    // Earth and copper are both missing, and earth is asked for first. One video gives the full 10
    // pieces that the sword takes.
    expect(first.countInBag(EARTH)).toBe(10);
    expect(second.countInBag(EARTH)).toBe(0);
  });
});

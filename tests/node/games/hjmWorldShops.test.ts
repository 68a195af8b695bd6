import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { driver, gameClock, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { launch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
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

const [EARTH, COPPER, IRON] = [1001, 1004, 1005];
const [STONE_SWORD, COPPER_SWORD, MURAMASA] = [10002, 10003, 20001];
const item = (id: number) => itemById(id)!;
/** Coins for crafting a weapon, or diamonds for buying it. */
const priceOf = (id: number) => item(id).MaterialCoin!;
const isOpen = (window: Parameters<typeof WindowMgr.Instance.getOpenWindow>[0]) =>
  WindowMgr.Instance.getOpenWindow(window) !== undefined;

beforeEach(() => startGame('HjmWorld', content));

test.each([
  { situation: 'no coins and no materials', has: {}, coins: 0, page: 'coins' },
  {
    situation: 'too little copper',
    has: { [COPPER]: 9, [EARTH]: 10 },
    coins: priceOf(STONE_SWORD),
    page: 'material',
    missingMaterial: COPPER,
  },
  {
    situation: 'no materials',
    has: {},
    coins: priceOf(STONE_SWORD),
    page: 'material',
    missingMaterial: EARTH,
  },
  {
    situation: 'too few coins',
    has: { [COPPER]: 10, [EARTH]: 10 },
    coins: priceOf(STONE_SWORD) - 1,
    page: 'coins',
  },
  {
    situation: 'enough coins and materials',
    has: { [COPPER]: 10, [EARTH]: 10 },
    coins: priceOf(STONE_SWORD),
    page: 'ready',
  },
])(
  'when the player has $situation, the craft button shows "$page"',
  ({ has, coins, page, missingMaterial }) => {
    for (const [id, num] of Object.entries(has)) soloBelongings.addToBag(Number(id), num);
    soloBelongings.coins = coins;
    const expected = missingMaterial ? { page, missingMaterial: item(missingMaterial) } : { page };
    expect(craftingStatusOf(item(STONE_SWORD), soloBelongings)).toEqual(expected);
    expect(craftWeapon(item(STONE_SWORD), soloBelongings)).toBe(page === 'ready');
    expect([
      soloBelongings.coins,
      soloBelongings.countInBag(STONE_SWORD),
      soloBelongings.countInBag(COPPER),
    ]).toEqual(page === 'ready' ? [0, 1, 0] : [coins, 0, has[COPPER] ?? 0]);
  },
);

test('the player gets diamonds for selling a weapon that was bought with diamonds', () => {
  soloBelongings.diamonds = priceOf(MURAMASA);
  expect([
    buyWeapon(item(MURAMASA), soloBelongings),
    soloBelongings.diamonds,
    buyWeapon(item(MURAMASA), soloBelongings),
  ]).toEqual([true, 0, false]);
  sellAllOf(item(MURAMASA), soloBelongings, 2);
  expect([soloBelongings.diamonds, soloBelongings.coins]).toEqual([2 * item(MURAMASA).Price, 0]);
});

test('the shop marks weapons that the player already owns', () => {
  soloBelongings.diamonds = 2 * priceOf(MURAMASA);
  click('HjmWorldSoloWnd/gameUI/btnShop');
  const { m_list, m_info } = WindowMgr.Instance.getOpenWindow(HjmwShopWindow)!.view;
  const ownedPages = () =>
    [m_info, ...m_list.rows.slice(0, 2)].map((part) => part.getController('owned')?.selectedPage);
  expect(ownedPages()).toEqual(['no', 'no', 'no']);
  click('HjmwShopWindow/buyBtn');
  expect(ownedPages()).toEqual(['yes', 'yes', 'no']);
  runFor(500);
  click('HjmwShopWindow/buyBtn');
  expect([soloBelongings.countInBag(MURAMASA), soloBelongings.diamonds]).toEqual([2, 0]);
});

test("the tutorial's hand leads the player to craft the recommended weapon", () => {
  for (const [id, num] of [
    [STONE_SWORD, 1],
    [COPPER, 20],
    [EARTH, 20],
  ] as const)
    soloBelongings.addToBag(id, num);
  soloBelongings.coins = priceOf(COPPER_SWORD) + 100;
  soloBelongings.exp = 1;
  soloBelongings.heldItemId = STONE_SWORD;
  click('HjmWorldSoloWnd/gameUI/btnGzt');
  let pressCount = -1;
  do {
    runFor(500);
    pressCount++;
  } while (tapWhereHandPoints());
  // Then the hand disappears, because the player has to select the weapon in the bag.
  expect([pressCount, soloBelongings.countInBag(COPPER_SWORD), soloBelongings.coins]).toEqual([2, 1, 100]);
});

test('the player can watch videos to get missing coins and ore for crafting', () => {
  soloBelongings.addToBag(EARTH, 20);
  click('HjmWorldSoloWnd/gameUI/btnGzt');
  const { m_hcBtn, m_leftList, m_rightList } = WindowMgr.Instance.getOpenWindow(HjmwCraftWindow)!.view;
  m_leftList.onClickRow?.(m_leftList.rowAt(5)!, 5);
  expect(isOpen(HjmwItemInfoWindow)).toBe(false);
  // The first video gives coins, the second one copper.
  for (let video = 0; video < 2; video++) {
    click('HjmwCraftWindow/hcBtn');
    click('VideoWnd/videoBtn');
  }
  expect([soloBelongings.countInBag(COPPER), m_hcBtn.m_cl.selectedPage]).toEqual([10, 'ready']);
  click('HjmwCraftWindow/hcBtn');
  expect([soloBelongings.countInBag(STONE_SWORD), soloBelongings.coins, m_hcBtn.m_cl.selectedPage]).toEqual([
    1,
    500 - priceOf(STONE_SWORD),
    'material',
  ]);

  soloBelongings.coins = priceOf(COPPER_SWORD);
  soloBelongings.removeFromBag(STONE_SWORD, 1);
  soloBelongings.addToBag(COPPER, 20);
  soloBelongings.addToBag(EARTH, 20);
  m_rightList.selectedIndex = 1;
  m_rightList.onClickRow?.(m_rightList.rowAt(1)!, 1);
  click('HjmwCraftWindow/hcBtn');
  expect([isOpen(VideoWnd), soloBelongings.countInBag(COPPER_SWORD)]).toEqual([false, 0]);
});

test('the player can sell all items of a kind from the bag at once', () => {
  const { m_gameUI } = WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.view;
  const salePrice = 7 * item(IRON).Price;
  for (const [button, coins] of [
    ['okBtn', salePrice],
    // The video doubles the price of the second sale.
    ['videoBtn', salePrice + 2 * salePrice],
  ] as const) {
    soloBelongings.addToBag(IRON, 7);
    click('HjmWorldSoloWnd/gameUI/bagBtn');
    const { m_list, m_info } = WindowMgr.Instance.getOpenWindow(HjmwBagWindow)!.view;
    // The first item is the wooden sword, which can't be sold.
    expect([m_list.count, m_info.m_cellBtn.visible]).toEqual([2, false]);
    m_list.selectedIndex = 1;
    m_list.onClickRow?.(m_list.rowAt(1)!, 1);
    click('HjmwBagWindow/info/cellBtn');
    click(`HjmwSellWindow/${button}`);
    expect([soloBelongings.coins, soloBelongings.countInBag(IRON), m_list.count]).toEqual([coins, 0, 1]);
    click('HjmwBagWindow/closeBtn');
  }
  expect(m_gameUI.m_coin.text).toBe(`${3 * salePrice}`);
});

test('the game is paused until a dead player is revived', () => {
  const { m_hpBar } = WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.view.m_gameUI;
  for (const button of ['videoBtn', 'homeBtn']) {
    EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [50]);
    runFor(500);
    expect([m_hpBar.value, gameClock.paused]).toEqual([0, true]);
    click(`HjmwResultWindow/${button}`);
    expect([m_hpBar.value, gameClock.paused]).toEqual([50, false]);
  }
});

test('the split-screen shop scrolls to the recommended weapon', () => {
  WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.close();
  launch('HjmWorld', 0);
  runFor(3100);
  GameData.inst.setHjmDbRoleExp(0, 1);
  GameData.inst.HjmwDbDiamond = 1_000_000;
  click('GameDbWnd/gameUI1/btnShop');
  runFor(100);
  expect(driver.find('GameDbWnd/gameUI1/shopWnd/hand')).not.toBeNull();
});

test('two players in split-screen mode share their coins', () => {
  WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.close();
  launch('HjmWorld', 0);
  runFor(3100);
  const [first, second] = [duoBelongings(0), duoBelongings(1)];
  first.coins = priceOf(STONE_SWORD) + 50;
  for (const ore of [COPPER, EARTH]) second.addToBag(ore, 10);
  for (const half of ['gameUI1', 'gameUI2']) click(`GameDbWnd/${half}/btnGzt`);
  const { m_gameUI1, m_gameUI2 } = WindowMgr.Instance.getOpenWindow(GameDbWnd)!.view;
  const pages = () => [m_gameUI1, m_gameUI2].map(({ m_workWnd }) => m_workWnd.m_hcBtn.m_cl.selectedPage);
  expect(pages()).toEqual(['material', 'ready']);
  click('GameDbWnd/gameUI2/workWnd/hcBtn');
  expect([second.countInBag(STONE_SWORD), first.countInBag(STONE_SWORD), first.coins]).toEqual([1, 0, 50]);
  // The shared coins are updated in both halves.
  expect(pages()).toEqual(['coins', 'coins']);
  GameData.inst.HjmwDbCoin = priceOf(STONE_SWORD);
  click('GameDbWnd/gameUI1/workWnd/hcBtn');
  click('VideoWnd/videoBtn');
  expect([first, second].map((own) => own.countInBag(EARTH))).toEqual([10, 0]);
});

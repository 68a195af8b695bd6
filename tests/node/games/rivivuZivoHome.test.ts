/*
 * Plays the home screen through taps on its windows and then reads cash, bag, warehouse and skins
 * from the saved player. One set of tests runs twice, with a table that supplies the window and
 * button names of the single-player and the two-player mode. A typical test fills the saved player
 * first, opens a window from the home screen, taps a row, and checks what was saved. The saved
 * players are shared objects, so each test relies on startGame to begin with a fresh state. The
 * tests at the end cover the danger rating of maps, the special skins and the badge.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { driver, runFor, stage } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, tapAt } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { List } from '#toolkit';
import {
  ROLE_UPGRADE_COST_BASE,
  VIDEO_CASH_REWARD,
  WAREHOUSE_SLOT_COUNT,
} from '../../../src/games/rivivuZivo/constants.ts';
import content from '../../../src/games/rivivuZivo/content/rivivuZivo.ts';
import { dangerLevelOf } from '../../../src/games/rivivuZivo/home/danger.ts';
import { RivivuZivoSkinExchangeWnd } from '../../../src/games/rivivuZivo/home/ExchangeWnd.ts';
import { RivivuZivoItemType } from '../../../src/games/rivivuZivo/kinds.ts';
import type { SavedPlayer } from '../../../src/games/rivivuZivo/SavedPlayer.ts';
import { duoPlayer, singlePlayer } from '../../../src/games/rivivuZivo/SavedPlayer.ts';
import '../../../src/games/rivivuZivo/launch.ts';

/**
 * A stack of three, so that a test can tell moving or selling the whole stack from handling a
 * single piece.
 */
const EXERCISE_BOOKS = { id: 2048, num: 3, type: RivivuZivoItemType.Sell };
/**
 * A melee weapon, and also the first row in the shop.
 */
const BROOM = { id: 3001, num: 1, type: RivivuZivoItemType.JZ };
const BEST_SWORD = 3019;
/**
 * The number of rows serves as the highest level, which works while the table has one row per
 * level, starting at 1.
 */
const HIGHEST_DEGREE = TableMgr.inst.sys_RivivuZivoRoleLevel.length;
/**
 * The first two skins are paid for with cash and diamonds, the third with goods from the bag.
 */
const [CASH_SKIN, DIAMOND_SKIN, RATTLE_DRUM_SKIN] = [3, 7, 1004];
const { sys_RivivuZivoEq, sys_RivivuZivoGoods, sys_RivivuZivoRoleSkin } = TableMgr.inst;
/** As many as the skin costs. */
const RATTLE_DRUMS = { id: 10004, num: sys_RivivuZivoRoleSkin.getData(RATTLE_DRUM_SKIN)!.Price, type: 6 };
/**
 * The price in the table is for one piece, so three exercise books bring 3 × Price. An id that
 * isn't in the table throws here.
 */
const salePriceOf = ({ id, num }: { id: number; num: number }) =>
  num * sys_RivivuZivoGoods.getData(id)!.Price;

/**
 * The cost grows with the square of the current degree: 1, 4 and 9 times the base for the first
 * three upgrades.
 */
const priceOfDegreeAfter = (degree: number) => ROLE_UPGRADE_COST_BASE * degree ** 2;

/** Finds a list in the window that was opened last. */
function listNamed(name: string): List {
  // Only the front window is searched, so the window with the list must be the last one opened. A
  // missing window, a missing child and a child of another type all end in the error below.
  const found = WindowMgr.Instance.topFullWindow?.view.getChild(name);
  if (!(found instanceof List)) throw new Error(`${name} is not open`);
  return found;
}

/**
 * Scrolls first, because a tap at the position of a row outside the visible part would miss it.
 * The tap itself goes to stage coordinates, like that of a real finger.
 */
function tapRow(list: List, index: number): void {
  list.scrollTo(index);
  tapAt(list.rowAt(index)!.middleIn(stage));
}

/**
 * Rows follow the order in which the stacks were added, so row 0 is the stack that the test added
 * first.
 */
const selectInBag = (row: number) => tapRow(listNamed('bagList'), row);

/** Puts the selected stack into an empty slot, or takes the stack out of a filled one. */
const tapWarehouseSlot = (slot: number) => tapRow(listNamed('ckList'), slot);

/** Taps goods in the list of all goods, which sells them. */
const tapGoods = ({ id }: { readonly id: number }) =>
  tapRow(
    listNamed('list'),
    sys_RivivuZivoGoods.getArr().findIndex(({ ID }) => ID === id),
  );

/** Selects a skin in the list of all skins. */
const tapSkin = (skinId: number) =>
  tapRow(
    listNamed('list'),
    sys_RivivuZivoRoleSkin.getArr().findIndex(({ ID }) => ID === skinId),
  );

// The player objects in this table are taken once, before any test starts the game. The tests
// therefore need startGame to reset these objects rather than replace them. Index 1 is the second
// player.
describe.each([
  {
    modeName: 'single-player',
    mode: 'one',
    homeWindow: 'RivivuZivoHomeWnd',
    player: singlePlayer,
    degreeButton: 'upLevelBtn',
    moneyWindow: 'AddDiamondWnd',
    upgradeWindow: 'RivivuZivoLevelUpWnd',
    exchangeWindow: 'RivivuZivoSkinExchangeWnd',
    skinWindow: 'RivivuZivoSkinWnd',
    mapWindow: 'RivivuZivoMapSelectWnd',
  },
  {
    modeName: 'two-player',
    mode: 'two',
    homeWindow: 'RivivuZivoDuoHomeWnd',
    player: duoPlayer(1),
    degreeButton: 'levelBtn',
    moneyWindow: 'CashRewardWnd',
    upgradeWindow: 'RivivuZivoDuoUpgradeWnd',
    exchangeWindow: 'RivivuZivoDuoSpecialSkinWnd',
    skinWindow: 'RivivuZivoDuoSkinWnd',
    mapWindow: 'RivivuZivoDuoMapSelectWnd',
  },
])(
  'home screen in the $modeName mode',
  ({
    mode,
    homeWindow,
    player,
    degreeButton,
    moneyWindow,
    upgradeWindow,
    exchangeWindow,
    skinWindow,
    mapWindow,
  }) => {
    // The two-player home screen starts with the first player. Pressing roleBtn selects the second
    // one, so that the screen changes the same player that the tests inspect.
    beforeEach(() => {
      startGame('RivivuZivo', content);
      click(`RivivuZivoModeSelectWnd/${mode}Btn`);
      if (mode === 'two') click(`${homeWindow}/roleBtn`);
    });

    // No time passes between the two taps, and the list shows all goods, so the second tap hits
    // the same row again.
    test('a double press sells only one stack of goods', () => {
      player.addToBag(EXERCISE_BOOKS);
      player.addToBag(BROOM);
      click(`${homeWindow}/bagBtn`);

      tapGoods(EXERCISE_BOOKS);
      tapGoods(EXERCISE_BOOKS);

      // One sale takes the whole stack: the cash is the price of three books, and it is not added
      // twice.
      expect(player.cash).toBe(salePriceOf(EXERCISE_BOOKS));
      expect(player.bag).toEqual([BROOM]);
    });

    test('the list for selling goods does not scroll to goods that can be exchanged for a skin', () => {
      // The list scrolls to the first goods that the player can only sell. Here, there are none.
      player.addToBag(RATTLE_DRUMS);

      click(`${homeWindow}/bagBtn`);

      const list = listNamed('list');
      // The top edge of row 0 is at 0 only while the list is not scrolled. After scrolling it
      // would be negative, or the row would be missing and the result undefined, which fails as
      // well.
      const topOfFirstRow = list.rowAt(0)?.convertPointTo(list, { x: 0, y: 0 }).y;
      expect(topOfFirstRow).toBe(0);
    });

    // The number of drums equals the price of the skin, so selling them would cost the player a
    // possible exchange. The first press must therefore change neither the bag nor the cash.
    test('the player must press twice to sell goods that can be exchanged for a new skin', () => {
      player.addToBag(RATTLE_DRUMS);
      click(`${homeWindow}/bagBtn`);

      tapGoods(RATTLE_DRUMS);
      expect(player.countInBag(RATTLE_DRUMS.id)).toBe(RATTLE_DRUMS.num);
      expect(player.cash).toBe(0);

      // The pause turns the two taps into separate presses instead of a double press.
      runFor(500);
      tapGoods(RATTLE_DRUMS);
      expect(player.countInBag(RATTLE_DRUMS.id)).toBe(0);
      expect(player.cash).toBe(salePriceOf(RATTLE_DRUMS));
    });

    // The skin is added before the window opens. The drums have no further use then, so the first
    // press already sells them.
    test('when the player already owns a skin, one press sells the goods that pay for the skin', () => {
      player.addToBag(RATTLE_DRUMS);
      player.addSkin(RATTLE_DRUM_SKIN);
      click(`${homeWindow}/bagBtn`);

      tapGoods(RATTLE_DRUMS);

      expect(player.countInBag(RATTLE_DRUMS.id)).toBe(0);
      expect(player.cash).toBe(salePriceOf(RATTLE_DRUMS));
    });

    test('the player can watch a video to get money when a weapon is too expensive', () => {
      // Exactly the price of one broom, so the first purchase succeeds and leaves nothing for a
      // second one.
      player.cash = sys_RivivuZivoEq.getData(BROOM.id)!.Price;
      click(`${homeWindow}/shopBtn`);
      const buyBroom = () => tapRow(listNamed('list'), 0);

      buyBroom();
      expect({ cash: player.cash, bag: player.bag }).toEqual({ cash: 0, bag: [BROOM] });

      // Without money, the second purchase opens the window with the video instead.
      runFor(500);
      buyBroom();
      // The failed purchase must neither make the cash negative nor add a second broom.
      expect({ cash: player.cash, bag: player.bag }).toEqual({ cash: 0, bag: [BROOM] });

      click(`${moneyWindow}/videoBtn`);
      // The reward is paid after the video, so the video needs time to end.
      runFor(1000);
      // The cash was 0 before, so it now consists of the reward alone.
      expect(player.cash).toBe(VIDEO_CASH_REWARD);
    });

    test('the shop marks owned weapons, even those in the warehouse', () => {
      // The pan goes to the warehouse and the pistol to the bag. The third weapon is nowhere, so
      // its row must stay without a mark.
      const [pan, pistol, cheapestMissingWeapon] = [3002, 3003, 3004];
      player.addToBag(BROOM);
      player.heldWeaponId = BROOM.id;
      // The copy keeps the number and the type of the broom, because the pan is a melee weapon
      // too.
      player.storeInWarehouse({ ...BROOM, id: pan }, 0);
      player.addToBag({ id: pistol, num: 1, type: RivivuZivoItemType.YC });

      click(`${homeWindow}/shopBtn`);

      // The shop lists weapons in table order, so the table index is also the row. If the row or
      // its controller is missing, the result is undefined and the comparison fails.
      const markOf = (weaponId: number) => {
        const row = sys_RivivuZivoEq.getArr().findIndex(({ ID }) => ID === weaponId);
        return listNamed('list').rowAt(row)?.getController('own')?.selectedPage;
      };
      expect(markOf(BROOM.id)).toBe('held');
      expect(markOf(pan)).toBe('owned');
      expect(markOf(pistol)).toBe('owned');
      expect(markOf(cheapestMissingWeapon)).toBe('none');
    });

    test('moving a stack to the warehouse and back neither splits nor duplicates it', () => {
      // Slots count from 0, so this is the last valid one.
      const lastSlot = WAREHOUSE_SLOT_COUNT - 1;
      player.addToBag(EXERCISE_BOOKS);
      player.addToBag(BROOM);
      click(`${homeWindow}/ckBtn`);

      // The books were added first, so they are in row 0.
      selectInBag(0);
      tapWarehouseSlot(lastSlot);
      expect(player.warehouseStackAt(lastSlot)).toEqual(EXERCISE_BOOKS);
      expect(player.bag).toEqual([BROOM]);

      // Now the tap takes the stack out.
      tapWarehouseSlot(lastSlot);
      expect(player.warehouseStackAt(lastSlot)).toBeNull();
      // The stack returns to the end of the bag, not to its old row. That is why the order is now
      // broom, books, although it was books, broom at the start.
      expect(player.bag).toEqual([BROOM, EXERCISE_BOOKS]);
    });

    test('the warehouse stays empty when the selected stack is no longer in the bag', () => {
      player.addToBag(BROOM);
      player.addToBag(EXERCISE_BOOKS);
      click(`${homeWindow}/ckBtn`);

      selectInBag(1);
      // Changes the saved player behind the open window. The window still has row 1 selected, but
      // the bag now has only row 0.
      player.removeStackFromBag(EXERCISE_BOOKS.id);
      tapWarehouseSlot(0);

      expect(player.warehouseStackAt(0)).toBeNull();
      // The broom must not be moved in place of the missing stack.
      expect(player.bag).toEqual([BROOM]);
    });

    test('the player no longer holds a weapon that was moved to the warehouse', () => {
      player.addToBag(BROOM);
      player.heldWeaponId = BROOM.id;
      click(`${homeWindow}/ckBtn`);

      selectInBag(0);
      tapWarehouseSlot(0);

      expect(player.warehouseStackAt(0)).toEqual(BROOM);
      // The id 0 stands for empty hands.
      expect(player.heldWeaponId).toBe(0);
    });

    test('the player can buy academic degrees for cash', () => {
      // Together 1 + 4 + 9 = 14 times the base cost, which pays for exactly three upgrades from
      // degree 1 to 4.
      player.cash = priceOfDegreeAfter(1) + priceOfDegreeAfter(2) + priceOfDegreeAfter(3);
      click(`${homeWindow}/${degreeButton}`);

      click(`${upgradeWindow}/upBtn`);
      click(`${upgradeWindow}/upBtn`);

      // The window can be closed and opened again.
      click(`${upgradeWindow}/closeBtn`);
      click(`${homeWindow}/${degreeButton}`);
      click(`${upgradeWindow}/upBtn`);

      expect({ degree: player.level, cash: player.cash }).toEqual({ degree: 4, cash: 0 });
    });

    test('the window for buying degrees closes at the highest degree and does not open again', () => {
      // Leaves a single upgrade to buy.
      player.level = HIGHEST_DEGREE - 1;
      // Enough for one degree more than there is.
      player.cash = priceOfDegreeAfter(HIGHEST_DEGREE - 1) + priceOfDegreeAfter(HIGHEST_DEGREE);
      click(`${homeWindow}/${degreeButton}`);

      click(`${upgradeWindow}/upBtn`);
      // Gives the window time to close before the list of windows is read.
      runFor(500);
      expect(player.level).toBe(HIGHEST_DEGREE);
      expect(driver.windows()).not.toContain(upgradeWindow);

      click(`${homeWindow}/${degreeButton}`);
      runFor(500);
      // The player still has the cash for another upgrade, so only the limit can have stopped it.
      expect(player.level).toBe(HIGHEST_DEGREE);
      expect(driver.windows()).not.toContain(upgradeWindow);
    });

    test('the player can buy skins for cash or diamonds', () => {
      // Remembered because a purchase must not put the new skin on.
      const { wornSkinId } = player;
      player.cash = sys_RivivuZivoRoleSkin.getData(CASH_SKIN)!.Price;
      player.diamonds = sys_RivivuZivoRoleSkin.getData(DIAMOND_SKIN)!.Price;
      click(`${homeWindow}/skinBtn`);

      for (const skinId of [CASH_SKIN, DIAMOND_SKIN]) {
        tapSkin(skinId);
        click(`${skinWindow}/unLockSkinBtn`);
        expect(player.ownsSkin(skinId)).toBe(true);
      }

      // Both balances end at 0, which shows that each skin took its full price from its own
      // currency.
      expect({ cash: player.cash, diamonds: player.diamonds }).toEqual({ cash: 0, diamonds: 0 });
      expect(player.wornSkinId).toBe(wornSkinId);
    });

    test('the player can exchange goods for a skin only when the goods are in the bag', () => {
      // The warehouse holds enough drums for the skin, but the exchange counts only those in the
      // bag.
      player.storeInWarehouse(RATTLE_DRUMS, 0);
      click(`${homeWindow}/skinBtn`);
      tapSkin(RATTLE_DRUM_SKIN);
      click(`${skinWindow}/unLockSkinBtn`);

      click(`${exchangeWindow}/exchangeBtn`);
      // The Chinese word means warehouse. The message tells the player where the goods are.
      expect(Tips.tipsList.at(-1)?.text, 'message about the warehouse').toContain('仓库');

      player.addToBag(RATTLE_DRUMS);
      click(`${exchangeWindow}/exchangeBtn`);
      expect(player.ownsSkin(RATTLE_DRUM_SKIN)).toBe(true);
      // The bag held exactly the price of the skin, so nothing is left over.
      expect(player.bag).toEqual([]);

      // Getting a skin and wearing it are separate steps, so the skin must be put on explicitly.
      click(`${skinWindow}/useSkinBtn`);
      expect(player.wornSkinId).toBe(RATTLE_DRUM_SKIN);
    });

    test('a run starts with the map and difficulty that the player has selected', () => {
      // A function, because the front window changes with each click. It returns the data that the
      // window was opened with.
      const dataOfFrontWindow = () => WindowMgr.Instance.topFullWindow!.uiOpenData;
      // The value that the button named hard must pass on to the run.
      const hard = 2;

      click(`${homeWindow}/startBtn`);
      // Both players take part in a run, so the selected player isn't passed on.
      expect(dataOfFrontWindow()).toBeNull();

      click(`${mapWindow}/hard`);
      click(`${mapWindow}/btnMap8`);
      expect(dataOfFrontWindow()).toEqual({ mapId: 8, difficulty: hard });
    });

    test('the player comes home after a run and can leave the game there', () => {
      click(`${homeWindow}/startBtn`);
      click(`${mapWindow}/btnMap1`);

      const hasReachedExit = true;
      // Sends the event for the end of a run directly, so the test need not play the run.
      EventBus.Send(EventNames.MVC_RivivuZivo_HOME, [hasReachedExit]);
      runFor(500);
      // An exact comparison: the windows of the map selection and the run must be gone, and the
      // home window must not be open twice.
      expect(driver.windows()).toEqual([homeWindow]);

      click(`${homeWindow}/pauseBtn`);
      click('RivivuZivoPauseWnd/homeBtn');
      runFor(500);
      expect(driver.windows()).toEqual([]);
    });
  },
);

/** Difficulties of a run. With the second one, map 1 has a boss whose attack power is 200. */
const [WITHOUT_BOSS, WITH_BOSS] = [1, 2];

// The player has 100 hit points per level, and the best sword.
test.each([
  { reason: 'one hit kills an ordinary enemy', level: 1, difficulty: WITHOUT_BOSS, danger: 'easy' },
  { reason: 'a boss can kill the player with one hit', level: 2, difficulty: WITH_BOSS, danger: 'deadly' },
  { reason: 'the player survives the fight with the boss', level: 12, difficulty: WITH_BOSS, danger: 'easy' },
])('a map is rated as $danger when $reason', ({ level, difficulty, danger }) => {
  startGame('RivivuZivo', content);
  // A copy, so that the changes don't reach the shared saved player. At level 2 the 200 hit points
  // equal the attack power of the boss, so one hit leaves 0. At level 12 there are 1200.
  const player = { ...singlePlayer, level, heldWeaponId: BEST_SWORD, bag: [] };

  expect(dangerLevelOf({ mapId: 1, difficulty }, [player])).toBe(danger);
});

test('the danger rating of a map assumes that the player uses the recommended weapon', () => {
  startGame('RivivuZivo', content);
  const sword = 3011;
  const rifle = { id: 3012, num: 1, type: RivivuZivoItemType.YC };
  const trident = { id: 3013, num: 1, type: RivivuZivoItemType.JZ };
  // Only the bag differs between the calls. Weapon, level and map stay the same, so a different
  // rating can only come from a weapon in the bag.
  const dangerWithBag = (bag: SavedPlayer['bag']) => {
    const player = { ...singlePlayer, level: 3, heldWeaponId: sword, bag };
    return dangerLevelOf({ mapId: 6, difficulty: WITHOUT_BOSS }, [player]);
  };
  expect(dangerWithBag([]), 'with only the sword in hand').toBe('fair');

  // The rifle is a little stronger than the sword. That is not enough to recommend a gun instead of a melee weapon.
  expect(dangerWithBag([rifle])).toBe('fair');

  // The trident is a melee weapon, like the sword, and more than twice as strong.
  expect(dangerWithBag([trident])).toBe('easy');
});

test('the player can look at both special skins that the home screen offers', () => {
  startGame('RivivuZivo', content);
  click('RivivuZivoModeSelectWnd/oneBtn');
  click('RivivuZivoHomeWnd/skinBtn1');
  // Reads the icon anew on each call, since the arrow buttons change it in the open window.
  const shownSkin = () => WindowMgr.Instance.getOpenWindow(RivivuZivoSkinExchangeWnd)!.view.m_icon2.icon;
  const firstSkin = shownSkin();

  click('RivivuZivoSkinExchangeWnd/rightBtn');
  expect(shownSkin()).not.toBe(firstSkin);

  click('RivivuZivoSkinExchangeWnd/leftBtn');
  // Going right and then left must return to the skin that was shown first.
  expect(shownSkin()).toBe(firstSkin);
});

test('the button for the other player shows a badge when that player can sell something', () => {
  startGame('RivivuZivo', content);
  click('RivivuZivoModeSelectWnd/twoBtn');
  // Searches anew on each call, because the badge appears and disappears while the window stays
  // open.
  const hasBadge = () => driver.find('RivivuZivoDuoHomeWnd/roleBtn/news') !== null;
  expect(hasBadge()).toBe(false);

  // The home screen shows the first player at the start, so the button stands for the second one,
  // who gets the goods here.
  duoPlayer(1).addToBag(EXERCISE_BOOKS);
  expect(hasBadge()).toBe(true);

  // Now the button selects the first player, who has nothing to sell.
  click('RivivuZivoDuoHomeWnd/roleBtn');
  expect(hasBadge()).toBe(false);
});

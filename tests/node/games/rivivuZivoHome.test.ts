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
import content from '../../../src/games/rivivuZivo/content/rivivuZivo.ts';
import { dangerLevelOf } from '../../../src/games/rivivuZivo/home/danger.ts';
import { duoPlayer, singlePlayer } from '../../../src/games/rivivuZivo/SavedPlayer.ts';
import '../../../src/games/rivivuZivo/launch.ts';

const EXERCISE_BOOKS = { id: 2048, num: 3, type: 5 };
const BROOM = { id: 3001, num: 1, type: 2 };
const BEST_SWORD = 3019;
const [CASH_SKIN, DIAMOND_SKIN, RATTLE_DRUM_SKIN] = [3, 7, 1004];
const { sys_RivivuZivoEq, sys_RivivuZivoGoods, sys_RivivuZivoRoleSkin } = TableMgr.inst;
/** As many as the skin costs. */
const RATTLE_DRUMS = { id: 10004, num: sys_RivivuZivoRoleSkin.getData(RATTLE_DRUM_SKIN)!.Price, type: 6 };
const salePriceOf = ({ id, num }: { id: number; num: number }) =>
  num * sys_RivivuZivoGoods.getData(id)!.Price;

/** Finds a list in the window that was opened last. */
function listNamed(name: string): List {
  const found = WindowMgr.Instance.topFullWindow?.view.getChild(name);
  if (!(found instanceof List)) throw new Error(`${name} is not open`);
  return found;
}

function tapRow(list: List, index: number): void {
  list.scrollTo(index);
  tapAt(list.rowAt(index)!.middleIn(stage));
}

describe.each([
  {
    mode: 'one',
    home: 'RivivuZivoHomeWnd',
    player: singlePlayer,
    level: 'upLevelBtn',
    money: 'AddDiamondWnd',
    upgrade: 'RivivuZivoLevelUpWnd',
    exchange: 'RivivuZivoSkinExchangeWnd',
    skins: 'RivivuZivoSkinWnd',
    maps: 'RivivuZivoMapSelectWnd',
  },
  {
    mode: 'two',
    home: 'RivivuZivoDuoHomeWnd',
    player: duoPlayer(1),
    level: 'levelBtn',
    money: 'CashRewardWnd',
    upgrade: 'RivivuZivoDuoUpgradeWnd',
    exchange: 'RivivuZivoDuoSpecialSkinWnd',
    skins: 'RivivuZivoDuoSkinWnd',
    maps: 'RivivuZivoDuoMapSelectWnd',
  },
])(
  'the home screen of the $mode-player mode',
  ({ mode, home, player, level, money, upgrade, exchange, skins, maps }) => {
    beforeEach(() => {
      startGame('RivivuZivo', content);
      click(`RivivuZivoModeSelectWnd/${mode}Btn`);
      if (mode === 'two') click(`${home}/roleBtn`);
    });

    test('a double press sells only one stack of goods', () => {
      player.addToBag(EXERCISE_BOOKS);
      player.addToBag(BROOM);
      click(`${home}/bagBtn`);
      const goods = listNamed('list');
      tapRow(goods, 47);
      tapRow(goods, 47);
      expect([player.cash, player.bag]).toEqual([salePriceOf(EXERCISE_BOOKS), [BROOM]]);
    });

    test('the player must press twice to sell goods that can be exchanged for a new skin', () => {
      player.addToBag(RATTLE_DRUMS);
      click(`${home}/bagBtn`);
      const list = listNamed('list');
      expect(list.rowAt(0)?.convertPointTo(list, { x: 0, y: 0 }).y).toBe(0);
      const sellPress = () => {
        tapRow(list, 57);
        runFor(500);
        return [player.countInBag(RATTLE_DRUMS.id), player.cash];
      };
      expect([sellPress(), sellPress()]).toEqual([
        [RATTLE_DRUMS.num, 0],
        [0, salePriceOf(RATTLE_DRUMS)],
      ]);
    });

    test('one press sells goods that can only be exchanged for an owned skin', () => {
      player.addToBag(RATTLE_DRUMS);
      player.addSkin(RATTLE_DRUM_SKIN);
      click(`${home}/bagBtn`);
      tapRow(listNamed('list'), 57);
      expect([player.countInBag(RATTLE_DRUMS.id), player.cash]).toEqual([0, salePriceOf(RATTLE_DRUMS)]);
    });

    test('the player can watch a video to get money when a weapon is too expensive', () => {
      player.cash = sys_RivivuZivoEq.getData(BROOM.id)!.Price;
      click(`${home}/shopBtn`);
      const weapons = listNamed('list');
      tapRow(weapons, 0);
      expect([player.cash, player.bag]).toEqual([0, [BROOM]]);
      runFor(500);
      tapRow(weapons, 0);
      expect([player.cash, player.bag]).toEqual([0, [BROOM]]);
      click(`${money}/videoBtn`);
      runFor(1000);
      expect(player.cash).toBe(500_000);
    });

    test('the shop marks owned weapons, even those in the warehouse', () => {
      const [pan, pistol] = [3002, 3003];
      player.addToBag(BROOM);
      player.heldWeaponId = BROOM.id;
      player.storeInWarehouse({ id: pan, num: 1, type: 2 }, 0);
      player.addToBag({ id: pistol, num: 1, type: 3 });
      click(`${home}/shopBtn`);
      const marks = listNamed('list').rows.map((row) => row.getController('own')?.selectedPage);
      expect(marks.slice(0, 4)).toEqual(['held', 'owned', 'owned', 'none']);
    });

    test('moving a stack to the warehouse and back neither splits nor duplicates it', () => {
      player.addToBag(EXERCISE_BOOKS);
      player.addToBag(BROOM);
      player.heldWeaponId = BROOM.id;
      click(`${home}/ckBtn`);
      const [bag, warehouse] = [listNamed('bagList'), listNamed('ckList')];
      tapRow(bag, 0);
      tapRow(warehouse, 39);
      expect([player.warehouseStackAt(39), player.bag]).toEqual([EXERCISE_BOOKS, [BROOM]]);
      tapRow(warehouse, 39);
      expect([player.warehouseStackAt(39), player.bag]).toEqual([null, [BROOM, EXERCISE_BOOKS]]);

      tapRow(bag, 1);
      player.removeStackFromBag(EXERCISE_BOOKS.id);
      tapRow(warehouse, 0);
      expect([player.warehouseStackAt(0), player.bag]).toEqual([null, [BROOM]]);

      tapRow(bag, 0);
      tapRow(warehouse, 0);
      expect([player.warehouseStackAt(0), player.heldWeaponId]).toEqual([BROOM, 0]);
    });

    test('the player can buy academic degrees up to the highest one', () => {
      player.cash = 50_000_000;
      click(`${home}/${level}`);
      click(`${upgrade}/upBtn`);
      click(`${upgrade}/upBtn`);
      expect([player.level, player.cash]).toEqual([3, 0]);
      player.level = 11;
      player.cash = 2_000_000_000;
      click(`${upgrade}/closeBtn`);
      click(`${home}/${level}`);
      click(`${upgrade}/upBtn`);
      runFor(500);
      expect(driver.windows()).not.toContain(upgrade);
      click(`${home}/${level}`);
      expect(player.level).toBe(12);
    });

    test('the player can get skins for money, diamonds or goods', () => {
      player.cash = sys_RivivuZivoRoleSkin.getData(CASH_SKIN)!.Price;
      player.storeInWarehouse(RATTLE_DRUMS, 0);
      const worn = player.wornSkinId;
      click(`${home}/skinBtn`);
      const list = listNamed('list');
      tapRow(list, 12);
      click(`${skins}/unLockSkinBtn`);
      expect([player.cash, player.ownsSkin(CASH_SKIN), player.wornSkinId]).toEqual([0, true, worn]);
      player.diamonds = sys_RivivuZivoRoleSkin.getData(DIAMOND_SKIN)!.Price;
      tapRow(list, 16);
      click(`${skins}/unLockSkinBtn`);
      expect([player.diamonds, player.ownsSkin(DIAMOND_SKIN)]).toEqual([0, true]);
      tapRow(list, 3);
      click(`${skins}/unLockSkinBtn`);
      click(`${exchange}/exchangeBtn`);
      expect(Tips.tipsList.at(-1)?.text).toContain('仓库');
      player.addToBag(RATTLE_DRUMS);
      click(`${exchange}/exchangeBtn`);
      expect([player.bag, player.ownsSkin(RATTLE_DRUM_SKIN)]).toEqual([[], true]);
      click(`${skins}/useSkinBtn`);
      expect(player.wornSkinId).toBe(RATTLE_DRUM_SKIN);
    });

    test('a run starts with the map and difficulty that the player has selected', () => {
      click(`${home}/startBtn`);
      expect(WindowMgr.Instance.topFullWindow!.uiOpenData).toBeNull();
      click(`${maps}/hard`);
      click(`${maps}/btnMap8`);
      expect(WindowMgr.Instance.topFullWindow!.uiOpenData).toEqual({ mapId: 8, difficulty: 2 });
      EventBus.Send(EventNames.MVC_RivivuZivo_HOME, [true]);
      runFor(500);
      expect(driver.windows()).toEqual([home]);
      click(`${home}/pauseBtn`);
      click('RivivuZivoPauseWnd/homeBtn');
      runFor(500);
      expect(driver.windows()).toEqual([]);
    });
  },
);

test.each([
  { reason: 'one hit kills an ordinary enemy', level: 1, difficulty: 1, danger: 'easy' },
  { reason: 'a boss can kill the player with one hit', level: 2, difficulty: 2, danger: 'deadly' },
  { reason: 'the player survives the fight with the boss', level: 12, difficulty: 2, danger: 'easy' },
])('a map is rated as $danger when $reason', ({ level, difficulty, danger }) => {
  startGame('RivivuZivo', content);
  const player = { ...singlePlayer, level, heldWeaponId: BEST_SWORD, bag: [] };
  expect(dangerLevelOf({ mapId: 1, difficulty }, [player])).toBe(danger);
});

test('the danger rating of a map assumes that the player uses the recommended weapon', () => {
  startGame('RivivuZivo', content);
  const [sword, rifle, trident] = [3011, 3012, 3013];
  const dangerWith = (id: number) =>
    dangerLevelOf({ mapId: 6, difficulty: 1 }, [
      { ...singlePlayer, level: 3, heldWeaponId: sword, bag: [{ ...BROOM, id }] },
    ]);
  expect([dangerWith(rifle), dangerWith(trident)]).toEqual(['fair', 'easy']);
});

test('the button for the other player shows a badge when that player can sell something', () => {
  startGame('RivivuZivo', content);
  click('RivivuZivoModeSelectWnd/twoBtn');
  const hasBadge = () => driver.find('RivivuZivoDuoHomeWnd/roleBtn/news') !== null;
  expect(hasBadge()).toBe(false);
  duoPlayer(1).addToBag(EXERCISE_BOOKS);
  expect(hasBadge()).toBe(true);
  click('RivivuZivoDuoHomeWnd/roleBtn');
  expect(hasBadge()).toBe(false);
});

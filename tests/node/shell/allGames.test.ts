import { expect, test, vi } from 'vitest';
import { Skeleton } from '#animation';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { driver, gameClock, input, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { ZavIrovEquipment, ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { launchNames } from '#shell/launch/launch';
import type { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { allContent } from '#tests/harness/allContent';
import { click, tapAt } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { reloadGame, startGame } from '#tests/harness/startGame';
import '../../../src/games.ts';
import { UwReviveWnd } from '../../../src/games/darevoriReziv/windows/UwReviveWnd.ts';
import { DouLuoReliveWindow } from '../../../src/games/douLuo/windows/DouLuoReliveWindow.ts';
import { ReLifeWnd } from '../../../src/games/duVu/windows/ReLifeWnd.ts';
import { ofOne } from '../../../src/games/hjmWorld/Belongings.ts';
import { wares } from '../../../src/games/hjmWorld/crafting.ts';
import { Fallen, HjmwResultWindow } from '../../../src/games/hjmWorld/windows/HjmwResultWindow.ts';
import { MaoRelifeWindow } from '../../../src/games/mao/raid/windows/MaoRelifeWindow.ts';
import { MaoResultWindow } from '../../../src/games/mao/raid/windows/MaoResultWindow.ts';
import { AnnoyingRelifeWnd } from '../../../src/games/razorora/windows/AnnoyingRelifeWnd.ts';
import { AddDiamondWnd } from '../../../src/games/rivivuZivo/home/one/AddDiamondWnd.ts';
import { RivivuZivoSellWindow } from '../../../src/games/rivivuZivo/home/SellScreen.ts';
import { RivivuZivoReviveWnd } from '../../../src/games/rivivuZivo/run/windows/RivivuZivoReviveWnd.ts';
import { SchoolReLifeWindow } from '../../../src/games/school/windows/SchoolReLifeWindow.ts';
import { SupermanResultWnd } from '../../../src/games/zadurivUduduzuv/SupermanResultWnd.ts';
import { DiscardWnd } from '../../../src/games/zovaraZuz/zovaraZuz/DiscardWnd.ts';
import { ZovaraZuzData } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzData.ts';
import { ZuriDevoResultWnd } from '../../../src/games/zuriDevo/ZuriDevoResultWnd.ts';

/** All games at once: what must hold for each of them. */
const content = await allContent();

const OPENING_MS = 6000;
const [A, D, J, K, W] = [65, 68, 74, 75, 87];

const EARTH = 1001;

/** No version has so many levels, and no table such an id. */
const UNKNOWN = 999;

/** As a later version might store it: each number is unknown here, and each list has such an entry more. */
function fromLater(value: unknown): unknown {
  if (typeof value === 'number') return UNKNOWN;
  if (Array.isArray(value)) return value.length ? [...value, fromLater(value[0])] : value;
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([field, inner]) => [field, fromLater(inner)]));
}

/** What stands in lists that a new save has empty. */
const entries: readonly [entry: unknown, lists: string][] = [
  [UNKNOWN, 'knifeLevel rodLevel hookLevel duvuAttrLv skinMaoList zaRUDPetIds zaRUDEqPetIds'],
  [UNKNOWN, 'unLockEquipment unLockTemplate unLockChemicals'],
  [[UNKNOWN], 'fishList fishMeat fishCollection openBox'],
  [{ id: UNKNOWN, num: 1, type: 1, level: UNKNOWN }, 'warehouse DLBagList schoolBag rirUzavSkill'],
  [{ id: UNKNOWN, num: 1, type: 1 }, 'rivivuZivoBag rivivuZivoWarehouse hjmwDbWarehouse'],
  [new ZavIrovEquipment(UNKNOWN, ZavIrovPlace.SKILL1), 'xBag xStorehouse'],
];
const lists = entries.flatMap(([entry, names]) => names.split(' ').map((name) => [name, [entry, entry]]));

test.each(launchNames())('%s opens and plays with levels and ids that there are not', (name) => {
  startGame(name, ...content);
  const windows = driver.windows();
  driver.goHome();
  const errors = vi.spyOn(console, 'error');
  driver.load({ ...Object(fromLater(GameData.inst.newSave())), ...Object.fromEntries(lists) });
  driver.launch(name);
  runFor(OPENING_MS);
  expect(driver.windows()).toEqual(windows);
  for (const key of [D, J, K, W, J, A]) holdKeys(800, key);
  expect(errors.mock.calls).toEqual([]);
  // Whoever goes back to the later version still has it all.
  const kept = { knifeLevel: [UNKNOWN, UNKNOWN], cardRoleLevel: UNKNOWN, rirUzavRodId: UNKNOWN };
  expect(GameData.inst.gameData).toMatchObject(kept);
});

/** A game that stands still while one of its windows is open. */
interface Waiting {
  readonly game: string;
  readonly window: string;
  /** What leads into the middle of the game: buttons, and milliseconds to the right. */
  readonly way?: readonly (string | number)[];
  /** Opens the window in which somebody who has fallen may get up. Without it the game waits in its pause. */
  readonly fall?: () => BaseWindow;
}

const open =
  <W extends BaseWindow>(type: new () => W, data: W['uiOpenData'] = null) =>
  () =>
    WindowMgr.Instance.openWindow<BaseWindow>(type, data);

const mao = {
  game: 'Mao',
  window: 'MaoBattleWindow',
  way: ['MaoHomeWnd/startGameBtn', 'MaoStartWindow/startBtn'],
};
const razorora = { game: 'Annoying', window: 'AnnoyingGameWnd', way: ['AnnoyingRoleSelectWnd/list/okBtn'] };
const rivivuZivo = {
  game: 'RivivuZivo',
  window: 'RivivuZivoBattleWnd',
  way: ['RivivuZivoModeSelectWnd/oneBtn', 'RivivuZivoHomeWnd/startBtn', 'RivivuZivoMapSelectWnd/btnMap1'],
};
const chineseFishing = {
  game: 'ChineseFishing',
  window: 'ChineseFishingGameWnd',
  way: ['ChineseFishingHomeWnd/levelBtn', 'FishingLevelWnd/okBtn'],
};

const darevoriReziv = {
  game: 'DarevoriReziv',
  window: 'DarevoriRezivGameWnd',
  way: [3200, 'DarevoriRezivGameWnd/handBtn', 'LevelWnd/list/城外荒野'],
};
const duVu = {
  game: 'DuVu',
  window: 'DuVuGameWnd',
  way: [2200, 'DuVuGameWnd/handBtn', 'DuVuMapSelectWnd/btnLevel0'],
};
const school = {
  game: 'School',
  window: 'SchoolGameWnd',
  way: [2100, 'SchoolGameWnd/handBtn', 'SchoolModeWindow/mode1Btn', 'SchoolRoomListWindow/goOnBtn'],
};

const waiting: readonly Waiting[] = [
  { game: 'ZuriDevo', window: 'ZuriDevoGameWnd' },
  { game: 'ZovaraZuz', window: 'ZovaraZuzGame' },
  { game: 'VadidUzira', window: 'VadidUziraGameWnd' },
  { game: 'Superman', window: 'SupermanGameWnd' },
  { game: 'Zorerav', window: 'ZoreravGameWnd' },
  { game: 'ZoreravMeat', window: 'ZoreravMeatGameWnd' },
  { game: 'CardBattle', window: 'CardBattleWnd' },
  { game: 'VillagerDuel', window: 'VillagerGameWnd', way: ['VillagerSelectRoleWnd/list'] },
  { game: 'HjmWorld', window: 'HjmWorldSoloWnd' },
  { game: 'RirUzav', window: 'RirUzavGameWnd', way: [5000, 'RirUzavGameWnd/paoBtn'] },
  chineseFishing,
  { ...rivivuZivo, fall: open(RivivuZivoReviveWnd) },
  mao,
  { ...mao, fall: open(MaoRelifeWindow) },
  razorora,
  { ...razorora, fall: open(AnnoyingRelifeWnd) },
  school,
  { ...school, fall: open(SchoolReLifeWindow) },
  darevoriReziv,
  { ...darevoriReziv, fall: open(UwReviveWnd) },
  { game: 'DouLuo', window: 'DouLuoGameWnd' },
  { game: 'DouLuo', window: 'DouLuoGameWnd', fall: open(DouLuoReliveWindow) },
  { ...duVu, fall: open(ReLifeWnd) },
];

/** Where each part of a screen stands, how it looks, and how far a figure is in its action. */
function* shown(object: DisplayObject, path = ''): Generator<string> {
  if (!object.visible) return;
  const { x, y, rotation, alpha, width, height, scaleX, text } = object;
  const isNumber = (value: unknown) => typeof value === 'number';
  const moved = object instanceof Skeleton ? Object.values(object).filter(isNumber) : [];
  yield [path, x, y, rotation, alpha, width, height, scaleX, text, ...moved].join(' ');
  for (const [i, child] of object.children.entries()) yield* shown(child, `${path}/${child.name || i}`);
}

test.each(waiting.map((row) => ({ ...row, pause: row.fall ? 'while somebody may get up' : 'in its pause' })))(
  '$game stands still $pause',
  ({ game, window, way = [], fall }) => {
    // What counts down on a button must wait, too.
    Object.assign(GameData.inst, { dbAtkTime: 600, dbCoinTime: 600, hjmDbAtkTime: 600, hjmDbHpTime: 600 });
    startGame(game, ...content);
    for (const step of way) {
      if (typeof step === 'number') holdKeys(step, D);
      else click(step);
    }
    runFor(5000);
    holdKeys(700, D, J);
    const { view } = WindowMgr.Instance.stack.find((open) => open.constructor.name === window)!;
    if (fall) fall();
    else click(`${window}/pauseBtn`);
    // While a pause comes up, the game still moves.
    runFor(1000);
    const before = [...shown(view)];
    runFor(20_000);
    expect([...shown(view)]).toEqual(before);
  },
);

/** Something that was paid for or earned, and isn't settled yet when the page goes. */
interface Unsettled {
  readonly what: string;
  readonly game: string;
  /** What leads a new player into that state. */
  readonly way: () => void;
  /** What he has of it at the next visit. Whatever has to be pressed for that, this presses. */
  readonly owned: () => unknown;
  readonly expected: unknown;
}

const unsettled: readonly Unsettled[] = [
  {
    what: 'the ticket of a trip',
    game: 'ChineseFishing',
    way() {
      GameData.inst.CFishCoin = 7000;
      click('ChineseFishingHomeWnd/levelBtn');
      click('FishingLevelWnd/list');
      click('FishingLevelWnd/okBtn');
      expect(GameData.inst.CFishCoin).toBe(0);
    },
    owned: () => GameData.inst.CFishCoin,
    expected: 7000,
  },
  {
    what: 'what was dug',
    game: 'HjmWorld',
    way() {
      click('HjmWorldSoloWnd/gameUI/btnOre');
      GameData.inst.addHjmMiningBag(1, EARTH, 12);
    },
    // Five of a kind are kept, all else is paid for.
    owned: () => [GameData.inst.getHjmwBagItemNum(EARTH), GameData.inst.HjmwCoin],
    expected: [5, 7],
  },
  {
    what: 'a box that nobody has opened',
    game: 'Mao',
    way() {
      GameData.inst.CoinMao = 2_000_000;
      click('MaoHomeWnd/ktBtn');
      click('MaoBoxWindow/ktBtn');
      // The best box holds nothing but pieces.
      while (driver.find('MaoBoxWindow/upBoxBtn')) click('MaoBoxWindow/upBoxBtn');
    },
    owned() {
      click('MaoHomeWnd/ktBtn');
      if (driver.find('MaoBoxWindow/openBtn')) click('MaoBoxWindow/openBtn');
      return GameData.inst.pieceNum;
    },
    expected: 5,
  },
];

test.each(unsettled)('$game: $what is there after the page has gone, and only once', (row) => {
  startGame(row.game, ...content);
  row.way();
  for (let visit = 0; visit < 2; visit++) {
    reloadGame();
    expect(row.owned()).toEqual(row.expected);
  }
});

/** A round that ends while a window over it is only coming in. */
interface Ending {
  readonly game: string;
  readonly way?: readonly string[];
  /** Opens that window. */
  readonly opens: () => void;
  readonly ends: () => void;
  /** The button that leaves the result, and what is open then. */
  readonly leave: string;
  readonly left: readonly string[];
}

const press = (path: string) => () => click(path);

const checkpoint = {
  opens: () => EventBus.Send(EventNames.MVC_Save_Window),
  ends: () => EventBus.Send(EventNames.MVC_Show_Result, [false]),
};

const endings: readonly Ending[] = [
  {
    game: 'HjmWorld',
    way: ['HjmWorldSoloWnd/gameUI/btnFb', 'HjmwTrialPauseWindow/closeBtn'],
    opens: press('HjmwTrialWindow/pauseBtn'),
    ends: open(HjmwResultWindow, { type: Fallen.InTrial }),
    leave: 'HjmwResultWindow/homeBtn',
    left: ['HjmWorldSoloWnd'],
  },
  { ...checkpoint, game: 'Zorerav', leave: 'ZoreravResultWnd/closeBtn', left: ['ZoreravGameWnd'] },
  { ...checkpoint, game: 'ZoreravMeat', leave: 'MeatResultWnd/closeBtn', left: ['ZoreravMeatGameWnd'] },
  {
    game: 'ZuriDevo',
    opens: press('ZuriDevoGameWnd/pauseBtn'),
    ends: open(ZuriDevoResultWnd, { result: 1, hasFlag: false }),
    leave: 'ZuriDevoResultWnd/exitBtn',
    left: [],
  },
  {
    game: 'Superman',
    opens: press('SupermanGameWnd/pauseBtn'),
    ends: open(SupermanResultWnd, { result: 1, isHurt: false }),
    leave: 'SupermanResultWnd/homeBtn',
    left: [],
  },
  {
    ...mao,
    opens: press('MaoBattleWindow/pauseBtn'),
    ends: open(MaoResultWindow, { win: false, isBoss: false }),
    leave: 'MaoResultWindow/homeBtn',
    left: ['MaoHomeWnd'],
  },
];

test.each(endings)('$game: what only opens as a round ends is gone with it', (row) => {
  startGame(row.game, ...content);
  for (const step of row.way ?? []) click(step);
  runFor(5000);
  row.opens();
  row.ends();
  click(row.leave);
  runFor(1000);
  expect([driver.windows(), gameClock.paused]).toEqual([row.left, false]);
});

/** Something that a hasty thumb would do twice, or do to what lies beneath. */
interface Tapped {
  readonly game: string;
  readonly what: string;
  /** Leads there, and tells what to tap. */
  readonly reach: () => string;
  /** What the player owns: after a double tap, and after one more in the same place. */
  readonly owned: () => number;
  readonly counts: readonly [number, number];
}

const { inst } = GameData;

const tapped: readonly Tapped[] = [
  {
    game: 'RivivuZivo',
    what: 'the way out of an offer over the shop',
    reach() {
      for (const step of ['RivivuZivoModeSelectWnd/oneBtn', 'RivivuZivoHomeWnd/shopBtn']) click(step);
      open(AddDiamondWnd, { type: 1 })();
      inst.RivivuZivoCoin = 1_000_000_000;
      return 'AddDiamondWnd/noBtn';
    },
    owned: () => inst.getRivivuZivoBag().length,
    counts: [0, 1],
  },
  {
    game: 'RivivuZivo',
    what: 'a weapon',
    reach() {
      for (const step of ['RivivuZivoModeSelectWnd/oneBtn', 'RivivuZivoHomeWnd/shopBtn']) click(step);
      inst.RivivuZivoCoin = 1_000_000_000;
      return 'RivivuZivoShopWnd/list/ShopItem';
    },
    owned: () => inst.getRivivuZivoBag()[0]!.num,
    counts: [1, 2],
  },
  {
    game: 'RivivuZivo',
    what: 'what is collected for skins',
    reach() {
      for (const step of ['RivivuZivoModeSelectWnd/oneBtn', 'RivivuZivoHomeWnd/bagBtn']) click(step);
      const { ID, Type } = TableMgr.inst.sys_RivivuZivoGoods.getArr().at(-1)!;
      inst.addRivivuZivoBag(ID, 5, Type);
      const { m_list } = WindowMgr.Instance.getOpenWindow(RivivuZivoSellWindow)!.view;
      m_list.scrollTo(m_list.count - 1);
      m_list.rowAt(m_list.count - 1)!.name = 'last';
      return 'RivivuZivoSellWindow/list/last';
    },
    owned: () => inst.getRivivuZivoBag().length,
    counts: [1, 0],
  },
  {
    game: 'ZovaraZuz',
    what: 'a sword that is thrown away',
    reach() {
      open(DiscardWnd, { Data: ZovaraZuzData.inst.equipment[0]! })();
      return 'DiscardWnd/btn';
    },
    owned: () => ZovaraZuzData.inst.equipment.length,
    counts: [1, 0],
  },
  {
    game: 'DarevoriReziv',
    what: 'a weapon',
    reach() {
      inst.UIWordCoin = 1_000_000;
      holdKeys(1000, D);
      for (const step of ['DarevoriRezivGameWnd/gameUI/handBtn', 'UwShopWnd/jzBtn']) click(step);
      return 'UwShopWnd/list/铁剑/dhBtn';
    },
    owned: () => inst.bagHasNum(2),
    counts: [1, 2],
  },
  {
    game: 'HjmWorld',
    what: 'a weapon',
    reach() {
      inst.HjmwDiamond = 1_000_000;
      click('HjmWorldSoloWnd/gameUI/btnShop');
      return 'HjmwShopWindow/buyBtn';
    },
    owned: () => ofOne.countOf(wares()[0]!.ID),
    counts: [1, 2],
  },
];

test.each(tapped)('$game: a double tap counts once on $what', ({ game, reach, owned, counts }) => {
  startGame(game, ...content);
  click(reach());
  const place = input.pointer.clone();
  const tapAgain = () => {
    tapAt(place);
    return owned();
  };
  runFor(150);
  const afterDouble = tapAgain();
  runFor(450);
  expect([afterDouble, tapAgain()]).toEqual(counts);
});

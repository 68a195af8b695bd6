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
import { LauncherWnd } from '#shell/launcher/LauncherWnd';
import type { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { allContent } from '#tests/harness/allContent';
import { click, clickFirstAvailable, tapAt } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { loadPackages } from '#tests/harness/loadPackages';
import { reloadGame, startGame } from '#tests/harness/startGame';
import { visibleInFrontWindow } from '#tests/harness/visibleInFrontWindow';
import { List, UiPackage } from '#toolkit';
import '../../../src/games.ts';
import { UwReviveWnd } from '../../../src/games/darevoriReziv/windows/UwReviveWnd.ts';
import { DouLuoReliveWindow } from '../../../src/games/douLuo/windows/DouLuoReliveWindow.ts';
import { ReLifeWnd } from '../../../src/games/duVu/windows/ReLifeWnd.ts';
import { soloBelongings } from '../../../src/games/hjmWorld/Belongings.ts';
import { shopWeapons } from '../../../src/games/hjmWorld/crafting.ts';
import { DeathPlace, HjmwResultWindow } from '../../../src/games/hjmWorld/windows/HjmwResultWindow.ts';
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

const contentOfAllGames = await allContent();
const { inst } = GameData;

const OPENING_MS = 6000;
const [A, D, J, K, W] = [65, 68, 74, 75, 87];

const EARTH = 1001;

/** A level and an id that don't exist in any version. */
const UNKNOWN = 999;

/** Replaces all numbers by unknown ones and adds an entry to each list, as a later version of the game might do. */
function asFromLaterVersion(value: unknown): unknown {
  if (typeof value === 'number') return UNKNOWN;
  if (Array.isArray(value)) return value.length ? [...value, asFromLaterVersion(value[0])] : value;
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([field, inner]) => [field, asFromLaterVersion(inner)]),
  );
}

/** Entries for lists that are empty in a new save. */
const unknownEntries: readonly [entry: unknown, lists: string][] = [
  [UNKNOWN, 'knifeLevel rodLevel hookLevel duvuAttrLv skinMaoList zaRUDPetIds zaRUDEqPetIds'],
  [UNKNOWN, 'unLockEquipment unLockTemplate unLockChemicals'],
  [[UNKNOWN], 'fishList fishMeat fishCollection openBox'],
  [{ id: UNKNOWN, num: 1, type: 1, level: UNKNOWN }, 'warehouse DLBagList schoolBag rirUzavSkill'],
  [{ id: UNKNOWN, num: 1, type: 1 }, 'rivivuZivoBag rivivuZivoWarehouse hjmwDbWarehouse'],
  [new ZavIrovEquipment(UNKNOWN, ZavIrovPlace.SKILL1), 'xBag xStorehouse'],
];
/** Some values of `saveFromLaterVersion`. */
const someUnknownValues = { knifeLevel: [UNKNOWN, UNKNOWN], cardRoleLevel: UNKNOWN, rirUzavRodId: UNKNOWN };
const listsWithUnknownIds = Object.fromEntries(
  unknownEntries.flatMap(([entry, names]) => names.split(' ').map((name) => [name, [entry, entry]])),
);

const saveFromLaterVersion = (): object => ({
  ...Object(asFromLaterVersion(GameData.inst.newSave())),
  ...listsWithUnknownIds,
});

/** Unknown items have no pictures, which is reported. */
const isAboutMissingPicture = ([message]: unknown[]) => String(message).startsWith('there is no ');

/** Walks, jumps and attacks, in the games that have these keys. */
function playWithKeys(): void {
  for (const key of [D, J, K, W, J, A]) holdKeys(800, key);
}

test.each(launchNames())('%s works with a save that has unknown levels and ids', (name) => {
  startGame(name, ...contentOfAllGames);
  const windowsOfNewPlayer = driver.windows();
  driver.goHome();
  const errorLog = vi.spyOn(console, 'error');

  driver.load(saveFromLaterVersion());
  driver.launch(name);
  runFor(OPENING_MS);
  expect(driver.windows()).toEqual(windowsOfNewPlayer);

  playWithKeys();
  expect(errorLog.mock.calls.filter((call) => !isAboutMissingPicture(call))).toEqual([]);
  // Values that this version doesn't know stay in the save, for the later version that wrote them.
  expect(GameData.inst.gameData).toMatchObject(someUnknownValues);
});

/** A game that must not change while one of its windows is open. */
interface PauseCase {
  readonly game: string;
  readonly window: string;
  /** Steps from the first screen into the game: buttons to click, or milliseconds to walk to the right. */
  readonly steps?: readonly (string | number)[];
}

/** A game that must not change while a dead player can revive in one of its windows. */
interface ReviveCase extends PauseCase {
  readonly openReviveWindow: () => BaseWindow;
}

const open =
  <W extends BaseWindow>(type: new () => W, data: W['uiOpenData'] = null) =>
  () =>
    WindowMgr.Instance.openWindow<BaseWindow>(type, data);

const mao = {
  game: 'Mao',
  window: 'MaoBattleWindow',
  steps: ['MaoHomeWnd/startGameBtn', 'MaoStartWindow/startBtn'],
};
const razorora = { game: 'Annoying', window: 'AnnoyingGameWnd', steps: ['AnnoyingRoleSelectWnd/list/okBtn'] };
const rivivuZivo = {
  game: 'RivivuZivo',
  window: 'RivivuZivoBattleWnd',
  steps: ['RivivuZivoModeSelectWnd/oneBtn', 'RivivuZivoHomeWnd/startBtn', 'RivivuZivoMapSelectWnd/btnMap1'],
};
const chineseFishing = {
  game: 'ChineseFishing',
  window: 'ChineseFishingGameWnd',
  steps: ['ChineseFishingHomeWnd/levelBtn', 'FishingLevelWnd/okBtn'],
};

const darevoriReziv = {
  game: 'DarevoriReziv',
  window: 'DarevoriRezivGameWnd',
  steps: [3200, 'DarevoriRezivGameWnd/handBtn', 'LevelWnd/list/城外荒野'],
};
const duVu = {
  game: 'DuVu',
  window: 'DuVuGameWnd',
  steps: [2200, 'DuVuGameWnd/handBtn', 'DuVuMapSelectWnd/btnLevel0'],
};
const school = {
  game: 'School',
  window: 'SchoolGameWnd',
  steps: [2100, 'SchoolGameWnd/handBtn', 'SchoolModeWindow/mode1Btn', 'SchoolRoomListWindow/goOnBtn'],
};

const douLuo = { game: 'DouLuo', window: 'DouLuoGameWnd' };

const pauseCases: readonly PauseCase[] = [
  { game: 'ZuriDevo', window: 'ZuriDevoGameWnd' },
  { game: 'ZovaraZuz', window: 'ZovaraZuzGame' },
  { game: 'VadidUzira', window: 'VadidUziraGameWnd' },
  { game: 'Superman', window: 'SupermanGameWnd' },
  { game: 'Zorerav', window: 'ZoreravGameWnd' },
  { game: 'ZoreravMeat', window: 'ZoreravMeatGameWnd' },
  { game: 'CardBattle', window: 'CardBattleWnd' },
  { game: 'VillagerDuel', window: 'VillagerGameWnd', steps: ['VillagerSelectRoleWnd/list'] },
  { game: 'HjmWorld', window: 'HjmWorldSoloWnd' },
  { game: 'RirUzav', window: 'RirUzavGameWnd', steps: [5000, 'RirUzavGameWnd/paoBtn'] },
  chineseFishing,
  mao,
  razorora,
  school,
  darevoriReziv,
  douLuo,
];

const reviveCases: readonly ReviveCase[] = [
  { ...rivivuZivo, openReviveWindow: open(RivivuZivoReviveWnd) },
  { ...mao, openReviveWindow: open(MaoRelifeWindow) },
  { ...razorora, openReviveWindow: open(AnnoyingRelifeWnd) },
  { ...school, openReviveWindow: open(SchoolReLifeWindow) },
  { ...darevoriReziv, openReviveWindow: open(UwReviveWnd) },
  { ...douLuo, openReviveWindow: open(DouLuoReliveWindow) },
  { ...duVu, openReviveWindow: open(ReLifeWnd) },
];

/** Describes each visible part of a screen: its position, its appearance, and the progress of a figure's action. */
function* visibleState(object: DisplayObject, path = ''): Generator<string> {
  if (!object.visible) return;
  const { x, y, rotation, alpha, width, height, scaleX, text } = object;
  const isNumber = (value: unknown) => typeof value === 'number';
  const moved = object instanceof Skeleton ? Object.values(object).filter(isNumber) : [];
  yield [path, x, y, rotation, alpha, width, height, scaleX, text, ...moved].join(' ');
  for (const [i, child] of object.children.entries())
    yield* visibleState(child, `${path}/${child.name || i}`);
}

/** Boosts whose remaining time is shown on buttons. */
const RUNNING_BOOSTS = { dbAtkTime: 600, dbCoinTime: 600, hjmDbAtkTime: 600, hjmDbHpTime: 600 };

/** Clicks buttons or walks to the right. */
function follow(steps: PauseCase['steps'] = []): void {
  for (const step of steps) {
    if (typeof step === 'number') holdKeys(step, D);
    else click(step);
  }
}

/** Starts a game, with a few boosts, and plays it for a few seconds. */
function playBriefly({ game, steps }: PauseCase): void {
  Object.assign(GameData.inst, RUNNING_BOOSTS);
  startGame(game, ...contentOfAllGames);
  follow(steps);
  runFor(5000);
  holdKeys(700, D, J);
}

/** Checks that nothing on the screen of the game changes, behind the window that has just opened. */
function expectGameToStandStill({ window }: PauseCase): void {
  const { view } = WindowMgr.Instance.stack.find((open) => open.constructor.name === window)!;
  // The game only stops at the end of the opening effect.
  runFor(1000);
  const stateAtPause = [...visibleState(view)];
  runFor(20_000);
  expect([...visibleState(view)]).toEqual(stateAtPause);
}

test.each(pauseCases)('the game $game stands still while its pause window is open', (row) => {
  playBriefly(row);

  click(`${row.window}/pauseBtn`);

  expectGameToStandStill(row);
});

test.each(reviveCases)('the game $game stands still while a dead player can choose to revive', (row) => {
  playBriefly(row);

  row.openReviveWindow();

  expectGameToStandStill(row);
});

/** Buttons that close a pause window. */
const RESUME_BUTTONS = [
  'continueBtn',
  'continue',
  'goOnBtn',
  'goOnbtn',
  'resumeBtn',
  'reBtn',
  'yesBtn',
  'closeBtn',
];
/** Buttons that lead towards the launcher, the most direct ones first. Only games have a pause button. */
const LEAVE_BUTTONS = ['pauseBtn', 'homeBtn', 'noBtn', 'backBtn', 'outBtn', 'BtnOut', 'close', 'closeBtn'];
/** The player may have to leave some windows one by one. */
const MAX_CLICKS_TO_LEAVE = 4;

function clickAndWait(buttons: readonly string[]): boolean {
  const hasClicked = clickFirstAvailable(...buttons);
  runFor(1000);
  return hasClicked;
}

test.each(launchNames())('%s: the player can continue after a pause, and go back to the launcher', (name) => {
  startGame(name, ...contentOfAllGames);
  driver.goHome();
  open(LauncherWnd)();
  driver.launch(name);
  runFor(OPENING_MS);
  follow(pauseCases.find(({ game }) => name === `launch${game}`)?.steps);
  runFor(OPENING_MS);

  const windowsOfGame = driver.windows();
  if (clickAndWait(['pauseBtn'])) clickAndWait(RESUME_BUTTONS);
  expect(driver.windows()).toEqual(windowsOfGame);

  for (let i = 0; i < MAX_CLICKS_TO_LEAVE && driver.windows().at(-1) !== 'LauncherWnd'; i++)
    clickAndWait(LEAVE_BUTTONS);
  expect(driver.windows()).toEqual(['LauncherWnd']);
  expect(gameClock.paused).toBe(false);
});

const rivivuZivoHome = ['RivivuZivoModeSelectWnd/oneBtn'];

/** Values in the save that the player can see in a game, and the buttons that lead to the screen with them. */
const coinCounters = [
  { game: 'Annoying', coins: 'cmCoin' },
  { game: 'CardBattle', coins: 'cardCoin' },
  { game: 'ChineseFishing', coins: 'CFishCoin', steps: ['ChineseFishingHomeWnd/levelBtn'] },
  { game: 'DarevoriReziv', coins: 'UIWordCoin' },
  { game: 'DouLuo', coins: 'DlCoin' },
  { game: 'DuVu', coins: 'DuvuCoin' },
  { game: 'HjmWorld', coins: 'HjmwCoin' },
  { game: 'HjmWorld', coins: 'HjmwDiamond' },
  { game: 'Mao', coins: 'CoinMao' },
  { game: 'Mining', coins: 'MiningCoin' },
  { game: 'RirUzav', coins: 'RirUzavCoin' },
  { game: 'RivivuZivo', coins: 'RivivuZivoCoin', steps: rivivuZivoHome },
  { game: 'RivivuZivo', coins: 'RivivuZivoDiamond', steps: rivivuZivoHome },
  { game: 'School', coins: 'SchoolCoin' },
  { game: 'ZaRUD', coins: 'zaRUDGold' },
  { game: 'ZavIrov', coins: 'xCoin' },
] as const;

test.each(coinCounters)('$game shows the current value of $coins', (row) => {
  const coins = 321;
  startGame(row.game, ...contentOfAllGames);
  if ('steps' in row) follow(row.steps);

  inst[row.coins] = coins;

  const visibleTexts = Array.from(visibleInFrontWindow(), ({ text }) => text);
  expect(visibleTexts.join()).toContain(`${coins}`);
});

/** Something that the player has paid for or earned, but not received when the page closes. */
interface UnsettledItem {
  readonly what: string;
  readonly game: string;
  /** Leads a new player into this situation. */
  readonly prepare: () => void;
  /** Returns what the player owns at the next visit, after the necessary clicks. */
  readonly ownedAfterwards: () => unknown;
  readonly expected: unknown;
}

const TICKET_PRICE = 7000;
const DUG_EARTH = 12;
/** The bag keeps this many of a kind. The others are sold for one coin each. */
const MAX_KEPT_EARTH = 5;

const unsettledItems: readonly UnsettledItem[] = [
  {
    what: 'the ticket of a trip',
    game: 'ChineseFishing',
    prepare() {
      GameData.inst.CFishCoin = TICKET_PRICE;
      click('ChineseFishingHomeWnd/levelBtn');
      click('FishingLevelWnd/list');
      click('FishingLevelWnd/okBtn');
      expect(GameData.inst.CFishCoin).toBe(0);
    },
    ownedAfterwards: () => GameData.inst.CFishCoin,
    expected: TICKET_PRICE,
  },
  {
    what: 'the dug earth',
    game: 'HjmWorld',
    prepare() {
      click('HjmWorldSoloWnd/gameUI/btnOre');
      GameData.inst.addHjmMiningBag(1, EARTH, DUG_EARTH);
    },
    ownedAfterwards: () => ({
      earth: GameData.inst.getHjmwBagItemNum(EARTH),
      coins: GameData.inst.HjmwCoin,
    }),
    expected: { earth: MAX_KEPT_EARTH, coins: DUG_EARTH - MAX_KEPT_EARTH },
  },
  {
    what: 'an unopened box',
    game: 'Mao',
    prepare() {
      GameData.inst.CoinMao = 2_000_000;
      click('MaoHomeWnd/ktBtn');
      click('MaoBoxWindow/ktBtn');
      // The best box contains only pieces.
      while (driver.find('MaoBoxWindow/upBoxBtn')) click('MaoBoxWindow/upBoxBtn');
    },
    ownedAfterwards() {
      click('MaoHomeWnd/ktBtn');
      if (driver.find('MaoBoxWindow/openBtn')) click('MaoBoxWindow/openBtn');
      return GameData.inst.pieceNum;
    },
    expected: 5,
  },
];

test.each(unsettledItems)(
  '$game: after the page closes, the player gets $what back, but only once',
  (row) => {
    startGame(row.game, ...contentOfAllGames);
    row.prepare();

    reloadGame();
    expect(row.ownedAfterwards()).toEqual(row.expected);

    reloadGame();
    expect(row.ownedAfterwards()).toEqual(row.expected);
  },
);

/** A round that ends while a pop-up is still opening. */
interface EndingCase {
  readonly game: string;
  readonly steps?: readonly string[];
  /** Opens the pop-up. */
  readonly openPopUp: () => void;
  readonly endRound: () => void;
  /** The button that closes the result, and the windows that are open afterwards. */
  readonly leaveButton: string;
  readonly remainingWindows: readonly string[];
}

const clickOn = (path: string) => () => click(path);

const checkpointCase = {
  openPopUp: () => EventBus.Send(EventNames.MVC_Save_Window),
  endRound: () => EventBus.Send(EventNames.MVC_Show_Result, [false]),
};

const endingCases: readonly EndingCase[] = [
  {
    game: 'HjmWorld',
    steps: ['HjmWorldSoloWnd/gameUI/btnFb', 'HjmwTrialPauseWindow/closeBtn'],
    openPopUp: clickOn('HjmwTrialWindow/pauseBtn'),
    endRound: open(HjmwResultWindow, { type: DeathPlace.InTrial }),
    leaveButton: 'HjmwResultWindow/homeBtn',
    remainingWindows: ['HjmWorldSoloWnd'],
  },
  {
    ...checkpointCase,
    game: 'Zorerav',
    leaveButton: 'ZoreravResultWnd/closeBtn',
    remainingWindows: ['ZoreravGameWnd'],
  },
  {
    ...checkpointCase,
    game: 'ZoreravMeat',
    leaveButton: 'MeatResultWnd/homeBtn',
    remainingWindows: [],
  },
  {
    game: 'ZuriDevo',
    openPopUp: clickOn('ZuriDevoGameWnd/pauseBtn'),
    endRound: open(ZuriDevoResultWnd, { result: 1, hasRevivePoint: false }),
    leaveButton: 'ZuriDevoResultWnd/exitBtn',
    remainingWindows: [],
  },
  {
    game: 'Superman',
    openPopUp: clickOn('SupermanGameWnd/pauseBtn'),
    endRound: open(SupermanResultWnd, { result: 1, wasRammed: false }),
    leaveButton: 'SupermanResultWnd/homeBtn',
    remainingWindows: [],
  },
  {
    ...mao,
    openPopUp: clickOn('MaoBattleWindow/pauseBtn'),
    endRound: open(MaoResultWindow, { win: false, isBoss: false }),
    leaveButton: 'MaoResultWindow/homeBtn',
    remainingWindows: ['MaoHomeWnd'],
  },
];

test.each(endingCases)('$game: a pop-up that is still opening closes when the round ends', (row) => {
  startGame(row.game, ...contentOfAllGames);
  for (const step of row.steps ?? []) click(step);
  runFor(5000);

  row.openPopUp();
  // No time passes, so the pop-up is still opening.
  row.endRound();
  click(row.leaveButton);
  runFor(1000);

  expect(driver.windows()).toEqual(row.remainingWindows);
  // An open pop-up would pause the game.
  expect(gameClock.paused).toBe(false);
});

/** An action that an accidental double tap must not do twice, nor to the window below. */
interface DoubleTapCase {
  readonly game: string;
  readonly what: string;
  /** Goes to the right window and returns the path of the object to tap. */
  readonly goToTarget: () => string;
  /** Returns how many items the player owns. */
  readonly ownedAmount: () => number;
  readonly amountAfterDoubleTap: number;
  /** After one more tap in the same position. */
  readonly amountAfterNextTap: number;
}

const doubleTapCases: readonly DoubleTapCase[] = [
  {
    game: 'RivivuZivo',
    what: 'closing an offer in the shop',
    goToTarget() {
      for (const step of ['RivivuZivoModeSelectWnd/oneBtn', 'RivivuZivoHomeWnd/shopBtn']) click(step);
      open(AddDiamondWnd, { type: 1 })();
      inst.RivivuZivoCoin = 1_000_000_000;
      return 'AddDiamondWnd/noBtn';
    },
    ownedAmount: () => inst.getRivivuZivoBag().length,
    amountAfterDoubleTap: 0,
    amountAfterNextTap: 1,
  },
  {
    game: 'RivivuZivo',
    what: 'buying a weapon',
    goToTarget() {
      for (const step of ['RivivuZivoModeSelectWnd/oneBtn', 'RivivuZivoHomeWnd/shopBtn']) click(step);
      inst.RivivuZivoCoin = 1_000_000_000;
      return 'RivivuZivoShopWnd/list/ShopItem';
    },
    ownedAmount: () => inst.getRivivuZivoBag()[0]!.num,
    amountAfterDoubleTap: 1,
    amountAfterNextTap: 2,
  },
  {
    game: 'RivivuZivo',
    what: 'selling a collected item',
    goToTarget() {
      for (const step of ['RivivuZivoModeSelectWnd/oneBtn', 'RivivuZivoHomeWnd/bagBtn']) click(step);
      const { ID, Type } = TableMgr.inst.sys_RivivuZivoGoods.getArr().at(-1)!;
      inst.addRivivuZivoBag(ID, 5, Type);
      const { m_list } = WindowMgr.Instance.getOpenWindow(RivivuZivoSellWindow)!.view;
      m_list.scrollTo(m_list.count - 1);
      m_list.rowAt(m_list.count - 1)!.name = 'last';
      return 'RivivuZivoSellWindow/list/last';
    },
    ownedAmount: () => inst.getRivivuZivoBag().length,
    amountAfterDoubleTap: 1,
    amountAfterNextTap: 0,
  },
  {
    game: 'ZovaraZuz',
    what: 'throwing away a sword',
    goToTarget() {
      open(DiscardWnd, { Data: ZovaraZuzData.inst.equipment[0]! })();
      return 'DiscardWnd/btn';
    },
    ownedAmount: () => ZovaraZuzData.inst.equipment.length,
    amountAfterDoubleTap: 1,
    amountAfterNextTap: 0,
  },
  {
    game: 'DarevoriReziv',
    what: 'buying a weapon',
    goToTarget() {
      inst.UIWordCoin = 1_000_000;
      holdKeys(1000, D);
      for (const step of ['DarevoriRezivGameWnd/gameUI/handBtn', 'UwShopWnd/jzBtn']) click(step);
      return 'UwShopWnd/list/铁剑/dhBtn';
    },
    ownedAmount: () => inst.bagHasNum(2),
    amountAfterDoubleTap: 1,
    amountAfterNextTap: 2,
  },
  {
    game: 'HjmWorld',
    what: 'buying a weapon',
    goToTarget() {
      inst.HjmwDiamond = 1_000_000;
      click('HjmWorldSoloWnd/gameUI/btnShop');
      return 'HjmwShopWindow/buyBtn';
    },
    ownedAmount: () => soloBelongings.countInBag(shopWeapons()[0]!.ID),
    amountAfterDoubleTap: 1,
    amountAfterNextTap: 2,
  },
];

/** Time between the two taps of an accidental double tap. */
const DOUBLE_TAP_MS = 150;
/** After this time, a tap is intended. */
const NEXT_TAP_MS = 450;

test.each(doubleTapCases)('$game: a double tap counts once when $what', (row) => {
  startGame(row.game, ...contentOfAllGames);
  const button = row.goToTarget();

  click(button);
  runFor(DOUBLE_TAP_MS);
  // The first tap may have removed the button, so the second one may hit what is behind it.
  const position = input.pointer.clone();
  tapAt(position);
  expect(row.ownedAmount()).toBe(row.amountAfterDoubleTap);

  // A later tap at the same position counts again.
  runFor(NEXT_TAP_MS);
  tapAt(position);
  expect(row.ownedAmount()).toBe(row.amountAfterNextTap);
});

/** Lists that can have more entries than fit, such as bags and large shops. */
const scrollableLists = [
  'DovaVev/GoodsPanel/list',
  'DovaVev/MaoReadyWnd/list',
  'Game/CardGameUI/cardList',
  'GameChemistry/MenuComp/ypList',
  'GameChineseFishing/FishResultWnd/list',
  'GameDarevoriReziv/BattleUI/bagList',
  'GameDouLuo/DlShopWnd/list',
  'GameDouLuo/GameUI/bagList',
  'GameDuVu/InfoList/list',
  'GameHjmWorld/BagWnd/list',
  'GameHjmWorld/GameDbUI1/bagList',
  'GameHjmWorld/GameUI/bagList',
  'GameHjmWorld/OreGameUI/bagList',
  'GameMining/Bag/bagList',
  'GameMining/GameUI/bagList',
  'GameRirUzav/SkinWnd/list',
  'GameRivivuZivo/GameUI/bagList',
  'GameRivivuZivo/WarehouseWnd/bagList',
  'GameZaRUD/PetBagWnd/bagList',
  'GameZaRUD/PetBagWnd/xdList',
  'VaviVivo/SkillPanelComp/skList',
  'ZezOzovud/BagList/bagList',
  'ZezOzovud/BagWnd/list',
  'ZezOzovud/WeaponListWnd/list',
  'ZovaraZuz/ClickBanner/list',
  'ZovaraZuz/EatingShopWnd/list',
];

/** Whether the view ends within an entry. If it ends between two entries, players think that the list is complete. */
function showsCutOffEntry(list: List): boolean {
  const minVisiblePx = 15;
  const isCutOff = (start: number, length: number, viewLength: number) =>
    start + minVisiblePx <= viewLength && start + length > viewLength;
  const moreEntriesThanFit = 50;
  list.count = moreEntriesThanFit;
  return list.rows.some(
    ({ x, y, width, height }) => isCutOff(x, width, list.width) || isCutOff(y, height, list.height),
  );
}

test('lists that can be scrolled show a part of the next entry', () => {
  const packages = contentOfAllGames.flat().filter((source) => source.content === 'package');
  loadPackages(packages);

  const listsThatLookComplete = scrollableLists.filter((path) => {
    const [packageName = '', componentName = '', listName = ''] = path.split('/');
    const list = UiPackage.createObject(packageName, componentName)?.getChild(listName);
    return !(list instanceof List) || !showsCutOffEntry(list);
  });

  expect(listsThatLookComplete).toEqual([]);
});

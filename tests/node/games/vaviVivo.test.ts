/*
 * Plays the fishing game through its own buttons and keys, then checks the saved data, the state
 * of the fight and the open windows. Before each test, a new game is started, the saved data is
 * initialised and a pond is entered. The helpers build on one another: castUntilBite ends at a
 * bite, hookHeavyFish makes the fight last, and openComboPanel or pullFishOut continue towards a
 * combo or a catch. The rod button acts according to the current state, so the order of the clicks
 * and the game time between them decide what a click does.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { input, runFor, stage } from '#engine';
import { GameData } from '#savedata/GameData';
import { UIHelper } from '#shell/UIHelper';
import type { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, runUntilPressable, tapAt } from '#tests/harness/fingers';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import type { List } from '#toolkit';
import figures from '../../../src/games/vaviVivo/content/figures.ts';
import content from '../../../src/games/vaviVivo/content/vaviVivo.ts';
import { FishingGameWnd } from '../../../src/games/vaviVivo/FishingGameWnd.ts';
import { FishLevelWnd } from '../../../src/games/vaviVivo/FishLevelWnd.ts';
import { FightState, RodAction } from '../../../src/games/vaviVivo/pond/states.ts';
import { BuyRodWnd } from '../../../src/games/vaviVivo/windows/BuyWnd.ts';
import { ChangeRodWnd, ChangeRoleWnd } from '../../../src/games/vaviVivo/windows/ChangeWnd.ts';
import { FishShopWnd } from '../../../src/games/vaviVivo/windows/FishShopWnd.ts';
import '../../../src/games/vaviVivo/launch.ts';

/**
 * Key codes of the two letters. J is also the key that closes the result of a catch.
 */
const [J, K] = [74, 75];
const ROD_BUTTON = 'FishingGameWnd/ganBtn';
const FIRST_SKILL_BUTTON = 'FishingGameWnd/methodList/MethodItem';
/** A new player can't defeat a fish with so many hit points. */
const HEAVY_FISH_HP = 1000;
/** Damage of one pull by a new player. */
const PULL_DAMAGE = 2;
/**
 * The rows below are read while the module loads, before beforeEach has run, so the tables must
 * already be filled by then.
 */
const { sys_FishMap, sys_FishMethods, sys_FishRod, sys_FishRole } = TableMgr.inst;
const secondRod = sys_FishRod.getData(2)!;
const firstSkill = sys_FishMethods.getData(1)!;
/** At level 1, a fishing skill does 10 % more damage. */
const FIRST_SKILL_HIT_DAMAGE = PULL_DAMAGE * firstSkill.Attribute * 1.1;
/** One hit every 200 ms. */
const FIRST_SKILL_HIT_COUNT = Math.ceil(firstSkill.AtkTime / 200);
/**
 * The count is rounded up, so a started interval still brings a hit: an AtkTime of 900 would give
 * ceil(900 / 200) = 5 hits.
 */
const FIRST_SKILL_DAMAGE = FIRST_SKILL_HIT_COUNT * FIRST_SKILL_HIT_DAMAGE;
/** Hooking a fish is also the first pull. */
const HOOKED_FISH_HP = HEAVY_FISH_HP - PULL_DAMAGE;
const PULLS_PER_COMBO = 10;
/**
 * Ten pulls, with the hooking one included, leave 1000 - 10 * 2 = 980 hit points.
 */
const HP_BEFORE_COMBO = HEAVY_FISH_HP - PULLS_PER_COMBO * PULL_DAMAGE;
/** A fish that nobody pulls has escaped after this time. */
const ESCAPE_MS = 15_000;
const secondRole = sys_FishRole.getData(2)!;

const gameData = () => GameData.inst;
const openWindowNames = () =>
  WindowMgr.Instance.openList.map((window: BaseWindow) => window.constructor.name);
/**
 * The last entry of openList counts as the window in front.
 */
const frontWindowName = () => openWindowNames().at(-1);
const pondView = () => WindowMgr.Instance.getOpenWindow(FishingGameWnd)!.view;
const gameUI = () => pondView().m_gameUI;
/**
 * The page index of the button is used directly as a RodAction, so the enum values must match the
 * order of the button's pages.
 */
const nextRodAction = (): RodAction => gameUI().m_ganBtn.m_type.selectedIndex;
/**
 * Here too, the page index is the enum value, so FightState has to follow the order of the pages.
 */
const fightState = (): FightState => gameUI().m_type.selectedIndex;
const fishHp = () => gameUI().m_fishBar.value;
/**
 * This value gets smaller as the fish is pulled nearer.
 */
const fishX = () => pondView().m_player.m_yuer.x;

beforeEach(() => {
  startGame('VaviVivo', content, ...figures);
  // Tests that compare coins with the weight of one fish depend on a save without coins at this
  // point.
  gameData().init();
  click('FishLevelWnd/okBtn');
  runFor(200);
});

/**
 * Two seconds of game time have to be enough for a bite. The check stops a test here if none came,
 * because the next click on the rod button would then reel in the line instead of hooking a fish.
 */
function castUntilBite(): void {
  click(ROD_BUTTON);
  runFor(2000);
  expect(nextRodAction()).toBe(RodAction.Hook);
}

/** Hooks a fish that a new player can't defeat. This takes the first pull. */
function hookHeavyFish(): void {
  castUntilBite();
  // Set after the bite but before the hook, so that the hooking pull is already taken from 1000
  // and leaves 998.
  gameUI().m_fishBar.max = gameUI().m_fishBar.value = HEAVY_FISH_HP;
  click(ROD_BUTTON);
}

/**
 * Makes at most this many pulls. It stops as soon as there is no fight, because the rod button
 * would then cast the line again. A large number such as 100 therefore means "until the fight is
 * over".
 */
function pullFish(times: number): void {
  for (; times > 0 && fightState() !== FightState.None; times--) {
    click(ROD_BUTTON);
    runFor(100);
  }
}

/** Hooks a fish and pulls until the player can enter a combo. Opens the panel for it. */
function openComboPanel(): void {
  hookHeavyFish();
  pullFish(PULLS_PER_COMBO - 1);
  // Works only now that the energy is full, and switches the fight to the combo state.
  click('FishingGameWnd/czBtn');
}

/** Catches a fish, but doesn't wait for the window with the result. Returns the weight. */
function pullFishOut(): number {
  castUntilBite();
  // The full hit points of a fish equal its weight. Tests compare this number with the coins and
  // the record.
  const weight = gameUI().m_fishBar.max;
  click(ROD_BUTTON);
  pullFish(100);
  return weight;
}

/** Catches a fish, until the window with the result opens. Returns the weight. */
function catchFish(): number {
  const weight = pullFishOut();
  // The result opens a moment after the last pull. Tests that have to act within that moment call
  // pullFishOut instead.
  runFor(800);
  return weight;
}

/** Taps the second row of a list after the window has finished opening. */
function tapSecondRow(list: List): void {
  runFor(500);
  // Rows count from zero, so this is the second one. The tap goes to a position on the stage, so
  // the list must have stopped moving.
  tapAt(list.rowAt(1)!.middleIn(stage));
}

/** Buys the second rod or character in the shop. */
function buySecond(kind: 'Rod' | 'Role'): void {
  click('FishingGameWnd/shopBtn');
  const { m_rodList, m_roleList } = WindowMgr.Instance.getOpenWindow(FishShopWnd)!.view;
  tapSecondRow(kind === 'Rod' ? m_rodList : m_roleList);
  // With 'Rod', the paths become BuyRodWnd/buyBtn and BuyRodWnd/okBtn. The caller must provide
  // enough coins first, since too few lead to the offer of a video instead.
  click(`Buy${kind}Wnd/buyBtn`);
  click(`Buy${kind}Wnd/okBtn`);
  click('FishShopWnd/closeBtn');
}

function tapKey(key: number): void {
  input.keyDown(key);
  input.keyUp(key);
}

function goHome(): void {
  click('FishingGameWnd/pauseBtn');
  click('FishPauseWnd/homeBtn');
}

test("the tutorial's hand disappears after the first catch", () => {
  // Without this check, the test would also pass if the hand never appeared.
  expect(gameUI().m_hand.visible).toBe(true);

  catchFish();

  expect(gameUI().m_hand.visible).toBe(false);
});

test('the player keeps the coins, the record and the power from a catch when the page is reloaded', () => {
  // A fish with a weight of 500 would add 500 / 2000 = 0.25 to the power.
  const WEIGHT_PER_POWER = 2000;
  const powerBefore = gameData().ATK;
  const weight = catchFish();

  // Initialising the data again takes the place of a page reload. The result window is still open
  // at this moment, so the catch has to be stored before the player closes it.
  const readStoredData = () => gameData().init();
  readStoredData();

  const { fishCoin: coins, maxWeight: record, ATK: power } = gameData();
  expect({ coins, record, power }).toEqual({
    coins: weight,
    record: weight,
    power: powerBefore + weight / WEIGHT_PER_POWER,
  });
});

test('closing the result of a catch announces a new record, but does not pay again', () => {
  const weight = catchFish();

  click('FishCatchResultWnd/okBtn');
  runFor(300);

  expect(openWindowNames()).toContain('FishRecordWnd');
  const { fishCoin: coins, maxWeight: record } = gameData();
  // The coins were paid at the catch. A second payment on closing would make them twice the
  // weight.
  expect({ coins, record }).toEqual({ coins: weight, record: weight });
  expect(gameUI().m_info.m_coin.text).toBe(`${weight}`);
  // The player can cast the line again.
  expect(nextRodAction()).toBe(RodAction.Cast);
});

test('the keys do not cast the line while the result of a catch is open', () => {
  catchFish();

  tapKey(J);
  tapKey(K);
  // castUntilBite gets its bite within two seconds, so a line cast by one of the keys would have
  // changed the next action by now.
  runFor(3000);

  expect(frontWindowName()).toBe('FishCatchResultWnd');
  // The line hasn't been cast, so this is still the next action.
  expect(nextRodAction()).toBe(RodAction.Cast);
  expect(fightState()).toBe(FightState.None);
});

test('the player can watch a video to get fifty times the coins for a catch', () => {
  const weight = catchFish();

  click('FishCatchResultWnd/videoBtn');
  runFor(300);

  // The payment made at the catch is part of the fifty: a fish with a weight of 300 ends at 15,000
  // coins, not at 15,300.
  expect(gameData().fishCoin).toBe(50 * weight);
  expect(openWindowNames()).not.toContain('FishCatchResultWnd');
});

test('no fish bites after the player has reeled in the line', () => {
  const { m_showYx: lineVisibility } = pondView().m_player;
  // Both actions are clicks on the same button, so only their order tells them apart.
  const castLine = () => click(ROD_BUTTON);
  const reelIn = () => click(ROD_BUTTON);
  castLine();
  // The line must be out, but no fish may have bitten yet, or the next click would hook it instead
  // of reeling in.
  runFor(900);

  reelIn();
  // By then, 3.9 seconds have passed since the cast, well beyond the two seconds in which
  // castUntilBite expects a bite.
  runFor(3000);

  // After a bite, the next action would be to hook the fish.
  expect(nextRodAction()).toBe(RodAction.Cast);
  expect(lineVisibility.selectedPage).toBe('hidden');
});

test('a fishing skill hits the fish several times', () => {
  hookHeavyFish();

  click(FIRST_SKILL_BUTTON);
  // The extra 100 ms leave time for the last hit.
  runFor(firstSkill.AtkTime + 100);

  // The factor 1.1 has no exact binary form, so the hit points are compared with a tolerance. They
  // start at 998, because the hook took two.
  expect(fishHp()).toBeCloseTo(HOOKED_FISH_HP - FIRST_SKILL_HIT_COUNT * FIRST_SKILL_HIT_DAMAGE);
});

test('a hooked fish escapes if the player does not pull the line', () => {
  const isFloatDipping = () => pondView().m_player.m_yuer.m_dips.playing;
  hookHeavyFish();
  // The animation has to be seen running first, or its end after the escape would prove nothing.
  expect(isFloatDipping()).toBe(true);

  runFor(ESCAPE_MS);

  expect(nextRodAction()).toBe(RodAction.Cast);
  expect(fightState()).toBe(FightState.None);
  expect(gameData().fishCoin).toBe(0);
  expect(isFloatDipping()).toBe(false);
});

test('the player can use a fishing skill again after a fish has escaped', () => {
  // The list of skills is fully opaque only while the skills can be used.
  const areSkillsAvailable = () => gameUI().m_methodList.alpha === 1;
  hookHeavyFish();
  click(FIRST_SKILL_BUTTON);
  runFor(firstSkill.AtkTime + 100);
  expect(areSkillsAvailable()).toBe(false);

  // The first fish has to be gone before the next cast, because the rod button would otherwise
  // pull it.
  runFor(ESCAPE_MS);
  hookHeavyFish();
  expect(areSkillsAvailable()).toBe(true);

  click(FIRST_SKILL_BUTTON);
  // Long enough for one hit but too short for a second, as the check below allows the damage of a
  // single hit.
  const untilFirstHitMs = 300;
  runFor(untilFirstHitMs);
  expect(fishHp()).toBeCloseTo(HOOKED_FISH_HP - FIRST_SKILL_HIT_DAMAGE);
});

test('after ten pulls, the fish is nearer and the player can enter a button combo', () => {
  // Hooking the fish is the first of the ten pulls.
  hookHeavyFish();
  // Taken after the hook, so only the nine pulls that follow can bring the fish nearer.
  const startX = fishX();

  pullFish(PULLS_PER_COMBO - 1);

  expect(fishX()).toBeLessThan(startX);
  const isEnergyFullForCombo = fightState() === FightState.Full;
  expect(isEnergyFullForCombo).toBe(true);
});

test('the fish waits until the player has entered the correct button combo, which starts a skill', () => {
  openComboPanel();
  const startX = fishX();

  // Five seconds stay within the eleven that the player has for the combo, so the panel is still
  // open afterwards.
  runFor(5000);
  expect(fishX()).toBe(startX);
  expect(fightState()).toBe(FightState.Combo);

  // The skill is found by the sequence of symbols alone; a 5 in the order is entered with btn5.
  for (const symbol of firstSkill.order) click(`FishingGameWnd/skillPanel/btn${symbol}`);
  click('FishingGameWnd/skillPanel/useBtn');
  runFor(firstSkill.AtkTime + 100);
  expect(fightState()).toBe(FightState.Fight);
  // The ten pulls left 980 hit points, and every hit of the skill is taken from those.
  expect(fishHp()).toBeCloseTo(HP_BEFORE_COMBO - FIRST_SKILL_DAMAGE);
});

test('the fight continues without a fishing skill if the player does not finish the combo in time', () => {
  openComboPanel();

  // One symbol begins the combo but doesn't complete it.
  click('FishingGameWnd/skillPanel/btn5');
  // The player has eleven seconds. A skill would hit the fish in the second after that.
  runFor(11_100);
  runFor(1000);

  expect(fightState()).toBe(FightState.Fight);
  // Still the 980 from before the panel opened, so neither a skill nor a pull has hit the fish.
  expect(fishHp()).toBeCloseTo(HP_BEFORE_COMBO);

  // The player can pull for the next combo.
  pullFish(PULLS_PER_COMBO);
  // All ten pulls were made by hand this time, as no hook came first. They fill the energy again,
  // so the panel can open a second time.
  click('FishingGameWnd/czBtn');
  expect(fightState()).toBe(FightState.Combo);
});

test('the player keeps a catch when going home before the result is shown', () => {
  const weight = pullFishOut();

  goHome();
  // The result normally opens within 800 ms. Waiting longer shows that it doesn't appear in front
  // of the list of ponds after the player has left.
  runFor(2000);

  expect(frontWindowName()).toBe('FishLevelWnd');
  const { fishCoin: coins, maxWeight: record } = gameData();
  expect({ coins, record }).toEqual({ coins: weight, record: weight });
});

/** Opens the window that sells a rod. Returns which of its buttons are visible. */
function visibleBuyButtons({ ID }: { readonly ID: number }): { coins: boolean; video: boolean } {
  // The row of the rod is passed as the window's data, so the shop isn't needed, and the saved
  // data decides which buttons appear.
  const { view } = WindowMgr.Instance.openWindow(BuyRodWnd, sys_FishRod.getData(ID)!)!;
  return { coins: view.m_buyBtn.renderable, video: view.m_videoBtn.renderable };
}

test('the player cannot buy the same fishing rod twice', () => {
  // Exactly the price, the smallest amount that still buys the rod.
  gameData().fishCoin = secondRod.Coin;
  expect(visibleBuyButtons(secondRod)).toEqual({ coins: true, video: false });

  click('BuyRodWnd/buyBtn');

  expect(visibleBuyButtons(secondRod)).toEqual({ coins: false, video: false });
});

test('a fishing rod without a price is available for a video', () => {
  // The first rod is left out, because the player holds it without having bought it.
  const videoRod = sys_FishRod.getArr().find(({ ID, Coin }) => ID > 1 && Coin === 0)!;

  expect(visibleBuyButtons(videoRod)).toEqual({ coins: false, video: true });

  // Has to be set before the click, so that the rod can be checked right after it without waiting
  // for a video.
  endVideosAtOnce();
  click('BuyRodWnd/videoBtn');
  expect(gameData().hasRod(videoRod.ID)).toBe(true);
});

test('a player with too few coins for a fishing rod can get 50,000 for a video', () => {
  // One coin short is the closest case that must still be refused.
  const coinsBefore = secondRod.Coin - 1;
  gameData().fishCoin = coinsBefore;
  // The rod itself isn't available for a video.
  expect(visibleBuyButtons(secondRod)).toEqual({ coins: true, video: false });

  click('BuyRodWnd/buyBtn');
  expect(gameData().hasRod(secondRod.ID)).toBe(false);
  expect(gameData().fishCoin).toBe(coinsBefore);

  makeNextVideoLast(3000);
  click('FishVideoCoinWnd/videoBtn');
  click('FishVideoCoinWnd/okBtn');
  click('BuyRodWnd/buyBtn');
  expect(gameData().hasRod(secondRod.ID)).toBe(true);
  // The price cancels out: (Coin - 1) + 50,000 - Coin leaves 49,999, whatever the rod costs.
  expect(gameData().fishCoin).toBe(coinsBefore + 50_000 - secondRod.Coin);
});

test('the player does more damage with a better fishing rod', () => {
  gameData().fishCoin = secondRod.Coin;
  buySecond('Rod');

  click('FishingGameWnd/changeBtn');
  // Buying and holding are separate steps: the rod is chosen here from those that the player owns.
  tapSecondRow(WindowMgr.Instance.getOpenWindow(ChangeRodWnd)!.view.m_list);
  click('ChangeRodWnd/backBtn');
  runFor(300);

  hookHeavyFish();
  // Hooking was the only pull, so this is the damage of one pull. A rod with a Power of 0.5 would
  // give 2 * 1.5 = 3.
  const damage = HEAVY_FISH_HP - fishHp();
  expect(damage).toBeCloseTo(PULL_DAMAGE * (1 + secondRod.Power));
});

test('the player can pay coins to improve a fishing skill', () => {
  // The five extra coins must remain, which shows that the price was taken exactly once.
  gameData().fishCoin = firstSkill.Coin + 5;

  click('FishingGameWnd/methodsBtn');
  click('FishMethodsWnd/studyBtn');
  click('FishMethodsWnd/closeBtn');
  runFor(300);

  expect(gameData().getMethodsLevel(firstSkill.ID)).toBe(2);
  expect(gameData().fishCoin).toBe(5);
  expect(frontWindowName()).toBe('FishingGameWnd');
});

test('the player can pay coins to learn the special fishing skill', () => {
  // The last row of the table is expected to be the first entry in the list of special skills,
  // which is clicked below.
  const specialSkill = sys_FishMethods.getArr().at(-1)!;
  gameData().fishCoin = specialSkill.Coin;

  click('FishingGameWnd/methodsBtn');
  const showSpecialSkills = 'FishMethodsWnd/specialBtn';
  click(showSpecialSkills);
  const firstSkillInList = 'FishMethodsWnd/list/MethodNumber';
  click(firstSkillInList);
  click('FishMethodsWnd/studyBtn');

  // Level 1 means learned; a further payment would raise it to 2, as with the first skill.
  expect(gameData().getMethodsLevel(specialSkill.ID)).toBe(1);
  expect(gameData().fishCoin).toBe(0);
  // The skill that was selected before hasn't been improved.
  expect(gameData().getMethodsLevel(firstSkill.ID)).toBe(1);
});

// The player can pay for the second rod in each case. Only the better rod that is already owned
// sends the hand to the window for changing rods instead of the shop.
test.each([
  { situation: 'can pay for the second rod', heldRod: 1, boughtRods: [], openedWindow: 'FishShopWnd' },
  { situation: 'owns a better rod', heldRod: 1, boughtRods: [4], openedWindow: 'ChangeRodWnd' },
  {
    situation: 'holds the second rod, but owns a better one',
    heldRod: 2,
    boughtRods: [2, 4],
    openedWindow: 'ChangeRodWnd',
  },
])(
  "the tutorial's hand leads to $openedWindow when the player $situation",
  ({ heldRod, boughtRods, openedWindow }) => {
    const savedData = gameData();
    // After the first catch, the tutorial recommends better rods.
    savedData.maxWeight = 1;
    savedData.fishCoin = secondRod.Coin;
    for (const id of boughtRods) savedData.addRod(id);
    // Set after the purchases, so that the second rod is already owned when the player holds it.
    savedData.nowRod = heldRod;
    runFor(500);

    tapWhereHandPoints();

    expect(frontWindowName()).toBe(openedWindow);
  },
);

test('the player gets stronger by selecting a character from the shop', () => {
  const { m_who: portrait } = gameUI().m_tug;
  const shownPower = () => Number(gameUI().m_info.m_power.text);
  // The icon and the power are copied as values, whereas portrait remains the live object that
  // shows the new icon later.
  const [portraitBefore, powerBefore] = [portrait.icon, shownPower()];
  gameData().fishCoin = secondRole.Coin;
  buySecond('Role');
  expect(gameData().fishCoin).toBe(0);

  click('FishingGameWnd/roleBtn');
  tapSecondRow(WindowMgr.Instance.getOpenWindow(ChangeRoleWnd)!.view.m_list);

  expect(portrait.icon).not.toBe(portraitBefore);
  expect(shownPower()).toBeGreaterThan(powerBefore);
});

/** Makes sure that the window for new records doesn't open after the next catch. */
function preventNewRecord(): void {
  const heavierThanAnyFishInFirstPonds = 5000;
  // Otherwise, the record window would open after the result and get in the way of the window that
  // the test is about.
  gameData().maxWeight = heavierThanAnyFishInFirstPonds;
}

function enterPond(id: number): void {
  goHome();
  // An okBtn that can be pressed shows that the list is ready. The path doesn't say which row it
  // means, so the button of the wanted pond is then looked up: pond 2 is rowAt(1).
  runUntilPressable('FishLevelWnd/okBtn');
  const { m_list: ponds } = WindowMgr.Instance.getOpenWindow(FishLevelWnd)!.view;
  const okButton = ponds.rowAt(id - 1)!.getChild('okBtn')!;
  tapAt(okButton.middleIn(stage));
  runFor(200);
}

test('the player can go to a new pond as soon as it is announced', () => {
  const newPond = sys_FishMap.getData(2)!;
  // Just above the power that the new pond asks for, so the next catch announces it.
  gameData().ATK = newPond.Power + 0.01;
  preventNewRecord();
  // The game reads the player's new power when the player enters a pond.
  enterPond(1);

  catchFish();
  click('FishCatchResultWnd/okBtn');
  click('FishNewMapWnd/okBtn');
  runFor(500);

  expect(WindowMgr.Instance.getOpenWindow(FishingGameWnd)!.uiOpenData?.ID).toBe(newPond.ID);
  // The background is chosen by MapId, which is a separate column from the ID of the pond.
  expect(pondView().m_bg.m_mapIndex.selectedIndex).toBe(newPond.MapId);
  // The list of ponds stays open behind the pond.
  expect(WindowMgr.Instance.getOpenWindow(FishLevelWnd)).toBeDefined();
});

test('a new player has the recommended power for the first pond', () => {
  // Power has a fractional part, and only the whole number has to match: 1.7 would count as 1.
  expect(Math.floor(gameData().ATK)).toBe(sys_FishMap.getData(1)!.Power);
});

test.each([1, 2])('pond %i is not announced as a new pond when the player is already there', (id) => {
  // A catch announces the pond that matches the player's power.
  gameData().ATK = sys_FishMap.getData(id)!.Power;
  preventNewRecord();
  enterPond(id);

  catchFish();
  click('FishCatchResultWnd/okBtn');
  runFor(300);

  // An announcement would have put FishNewMapWnd in front of the pond.
  expect(frontWindowName()).toBe('FishingGameWnd');
});

test('the key for pulling closes the result of a catch only after a delay', () => {
  catchFish();

  // The player may still be tapping for the last pull at this moment, so the press must not skip
  // the result.
  tapKey(J);
  expect(frontWindowName()).toBe('FishCatchResultWnd');

  runFor(1000);
  // The key stays down from here on. If holding it were enough to close a window, the record
  // window would be gone after the 300 ms as well.
  input.keyDown(J);
  runFor(300);
  expect(openWindowNames()).not.toContain('FishCatchResultWnd');
  // The same press doesn't close the next window.
  expect(frontWindowName()).toBe('FishRecordWnd');

  click('FishRecordWnd/okBtn');
  expect(frontWindowName()).toBe('FishingGameWnd');
});

test.each([
  { power: 2001.5, text: '2001' },
  { power: 2.5, text: '2.5' },
])('a power of $power is shown as $text, because only five characters fit', ({ power, text }) => {
  gameData().ATK = power;

  // A new rod can change the power, so the game shows it again.
  EventBus.Send(EventNames.MVC_GET_ROD);

  // 2001.5 needs six characters, so its fraction is cut off, not rounded up to 2002. 2.5 needs
  // three and stays as it is.
  expect(gameUI().m_info.m_power.text).toBe(text);
});

test('every fish, rod, character, pond and fishing skill has a picture', () => {
  // The names combine a prefix with a column of the table: the rod with ID 2 needs yg2. Characters
  // are the exception, since their icon is already the full name.
  const pictureNames = [
    ...TableMgr.inst.sys_Fish.getArr().map(({ icon }) => `yu${icon}`),
    ...sys_FishRod.getArr().map(({ ID }) => `yg${ID}`),
    ...sys_FishRole.getArr().map(({ icon }) => icon),
    ...sys_FishMap.getArr().map(({ MapId }) => `lv${MapId}`),
    ...sys_FishMethods.getArr().map(({ ID }) => `ff${ID}`),
  ];

  // Keeping the names rather than a count lets a failure show which pictures are absent.
  const missingPictures = pictureNames.filter((name) => !UIHelper.getItemURL('VaviVivo', name));

  expect(missingPictures).toEqual([]);
});

test('every character has an animated figure', () => {
  const figurePaths = figures.map(({ path }) => path);

  // The comparison includes the order, so the figures must be listed like the rows of the table,
  // with none left over.
  expect(sys_FishRole.getArr().map(({ SkName }) => `Fish/${SkName}`)).toEqual(figurePaths);
});

test('every pond contains only fish that exist', () => {
  // The column holds a list in one string: '3,5' gives the ids '3' and '5', which are looked up as
  // strings.
  const fishIds = sys_FishMap.getArr().flatMap(({ Fish }) => Fish.split(','));

  expect(fishIds.filter((id) => !TableMgr.inst.sys_Fish.getData(id))).toEqual([]);
});

test('each fishing skill has a button combo of its own', () => {
  // Arrays are compared by identity in a Set, so each combo is turned into a string first: [1, 2]
  // becomes '1,2'.
  const combos = sys_FishMethods.getArr().map(({ order }) => order.join());

  // A Set drops repeated entries but keeps the order, so both lists are equal only without
  // duplicates.
  expect(combos).toEqual([...new Set(combos)]);
});

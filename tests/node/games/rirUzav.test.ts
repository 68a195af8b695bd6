import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { input, runFor, stage } from '#engine';
import { GameData } from '#savedata/GameData';
import { Figure } from '#shell/Figure';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, runUntilPressable } from '#tests/harness/fingers';
import { reloadGame, startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import type { Controller } from '#toolkit';
import figures from '../../../src/games/rirUzav/content/figures.ts';
import content from '../../../src/games/rirUzav/content/rirUzav.ts';
import { attackPower } from '../../../src/games/rirUzav/formulas.ts';
import '../../../src/games/rirUzav/launch.ts';
import { FishingState, GRASS_CARP_ID, SERPENT_ISLAND_ID } from '../../../src/games/rirUzav/constants.ts';
import { nextStep } from '../../../src/games/rirUzav/nextStep.ts';
import { RirUzavGameWnd } from '../../../src/games/rirUzav/RirUzavGameWnd.ts';
import { tryToPay } from '../../../src/games/rirUzav/requirements.ts';
import {
  BagWnd,
  Fish,
  Player,
  QualityItem,
  RewardWnd,
  SellWnd,
} from '../../../src/games/rirUzav/ui/GameRirUzav.gen.ts';
import { RirUzavRodWindow } from '../../../src/games/rirUzav/windows/RirUzavRodWindow.ts';
import { RirUzavSkinWindow } from '../../../src/games/rirUzav/windows/RirUzavSkinWindow.ts';

const [KEY_D, KEY_J] = [68, 74];
const TAP_INTERVAL_MS = 220;
const [GAME_UI, BAG] = ['RirUzavGameWnd/gameUI', 'RirUzavRodWindow'] as const;
const { sys_RirUzav, sys_RirUzavRod, sys_RirUzavSkill, sys_RirUzavSkin, sys_RirUzavMap } = TableMgr.inst;
const bambooRod = sys_RirUzavRod.getData(1)!;
const meteorSkill = sys_RirUzavSkill.getData(1)!;
const meteorPrice = meteorSkill.Unlock[1]!;
/** At level 1, players do 1 % more damage. */
const pullDamage = (rodAttack: number, skinBonus = 0) => Math.floor(rodAttack * (1 + skinBonus + 0.01));

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  startGame('RirUzav', content, figures);
});

const gameView = () => WindowMgr.Instance.getOpenWindow(RirUzavGameWnd)!.view;
const gameUI = () => gameView().m_gameUI;
const fishingState = (): FishingState => gameUI().m_btnType.selectedIndex;
const player = () =>
  gameView()
    .m_game.childrenOf(Player)
    .find(({ zIndex }) => zIndex === 1)!;
const hookedFish = () => gameView().m_game.childrenOf(Fish)[0];
const fishCountInBag = () => GameData.inst.RirUzavBag.reduce((sum, { count }) => sum + count, 0);
/** The camera follows a swimming fish with a delay of one step, so this check is not exact. */
const expectCentered = (object: DisplayObject) =>
  expect(object.middleIn(stage).x).toBeCloseTo(stage.width / 2, -1);

function runUntilState(wantedState: FishingState): void {
  for (let ms = 0; fishingState() !== wantedState; ms += 50) {
    if (ms > 20_000) throw new Error(`it stays ${FishingState[fishingState()]}`);
    runFor(50);
  }
}

function walkToWater(): void {
  input.keyDown(KEY_D);
  runUntilState(FishingState.Ready);
  runFor(500);
  input.keyUp(KEY_D);
}

function hookFish(): void {
  click(`${GAME_UI}/paoBtn`);
  runUntilState(FishingState.Bite);
  click(`${GAME_UI}/shangBtn`);
}

function catchFish(): void {
  hookFish();
  while (fishingState() === FishingState.Fight) click(`${GAME_UI}/xianBtn`);
  runUntilPressable('RirUzavCatchWindow/okBtn');
  click('RirUzavCatchWindow/okBtn');
  runUntilState(FishingState.Ready);
}

test('a new player can catch two fish, one after the other', () => {
  walkToWater();
  for (const catches of [1, 2]) {
    hookFish();
    const { x } = player();
    expect([hookedFish()!.x, gameUI().m_fishHpBar.value < gameUI().m_fishHpBar.max]).toEqual([
      expect.closeTo(x + 560, -1),
      true,
    ]);
    expectCentered(player());
    input.keyDown(KEY_D);
    runFor(200);
    input.keyUp(KEY_D);
    expect(player().x).toBe(x);
    click(`${GAME_UI}/xianBtn`);
    runFor(1000);
    expectCentered(hookedFish()!);
    while (fishingState() === FishingState.Fight) click(`${GAME_UI}/xianBtn`);
    runUntilPressable('RirUzavCatchWindow/okBtn');
    expect([fishCountInBag(), GameData.inst.RirUzavExp]).toEqual([10 + catches, catches]);
    click('RirUzavCatchWindow/okBtn');
    runUntilState(FishingState.Ready);
    expect(hookedFish()).toBeUndefined();
  }
});

test('a player who follows the pointing hand reaches level 3 within four minutes', () => {
  walkToWater();
  for (let ms = 0; GameData.inst.RirUzavLevel < 3; ms += TAP_INTERVAL_MS) {
    if (ms > 4 * 60_000) throw new Error(`level ${GameData.inst.RirUzavLevel} after four minutes`);
    const { view } = WindowMgr.Instance.stack.at(-1)!;
    if (view instanceof RewardWnd) click('RirUzavCatchWindow/okBtn');
    else if (view instanceof SellWnd) {
      view.m_bar.value = view.m_bar.max;
      click('RirUzavSellWindow/sellBtn');
    } else if (!tapWhereHandPoints() && view instanceof BagWnd) click(`${BAG}/closeBtn`);
    runFor(TAP_INTERVAL_MS);
  }
  expect(GameData.inst.nowFishRodLevel()).toBeGreaterThan(2);
});

test('other anglers keep their distance from the player and from each other', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.6);
  EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [1]);
  input.keyDown(KEY_D);
  runFor(15_000);
  input.keyUp(KEY_D);
  const heights = gameView()
    .m_game.childrenOf(Player)
    .map(({ y, drawOffsetY }) => y + drawOffsetY)
    .sort((a, b) => a - b);
  expect(heights.length).toBeGreaterThan(2);
  for (const [i, y] of heights.slice(1).entries()) expect(y - heights[i]!).toBeGreaterThanOrEqual(140);
});

test('a hooked fish cannot escape while the player has the bag open', () => {
  walkToWater();
  hookFish();
  click(`${GAME_UI}/bagBtn`);
  runFor(20_000);
  click(`${BAG}/closeBtn`);
  expect(fishingState()).toBe(FishingState.Fight);
  runUntilState(FishingState.Ready);
  // The player changes the map while the line is still being pulled in.
  EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [1]);
  expect([hookedFish(), GameData.inst.RirUzavExp]).toEqual([undefined, 0]);
  walkToWater();
  click(`${GAME_UI}/paoBtn`);
  expect(fishingState()).toBe(FishingState.Waiting);
});

test('the guide tells a player who holds the reel button to tap it instead', () => {
  const { m_hint } = gameUI();
  walkToWater();
  hookFish();
  input.keyDown(KEY_J);
  runFor(1500);
  expect([m_hint.text, fishingState()]).toEqual(['要连点收线，不是按住', FishingState.Fight]);
  input.keyUp(KEY_J);
  runFor(500);
  expect(m_hint.text).toBe('连点收线，把鱼拉到岸边');
  EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [4]);
  walkToWater();
  hookFish();
  runFor(500);
  expect([m_hint.text, gameUI().m_pointer.visible]).toEqual(['这条鱼太强了，松手，换片水域', false]);
});

test('a defeated fish is kept when the page reloads before the player lands it', () => {
  endVideosAtOnce();
  walkToWater();
  click(`${GAME_UI}/autoBtn`);
  hookFish();
  runUntilState(FishingState.Landing);
  expectCentered(player());
  reloadGame();
  expect([fishCountInBag(), GameData.inst.RirUzavExp]).toEqual([11, 1]);
});

test('after ten catches on the same map, only rare fish bite', () => {
  GameData.inst.addRirUzavRod(7);
  GameData.inst.RirUzavRodId = 7;
  EventBus.Send(EventNames.MVC_CHANGE_ROD);
  walkToWater();
  for (let i = 0; i < 10; i++) catchFish();
  const entriesBefore = GameData.inst.RirUzavBag.map((entry) => ({ ...entry }));
  for (let i = 0; i < 4; i++) catchFish();
  const increasedEntries = GameData.inst.RirUzavBag.filter(
    ({ id, count }) => count > (entriesBefore.find((entry) => entry.id === id)?.count ?? 0),
  );
  const { Fish2 } = sys_RirUzavMap.getData(1)!;
  expect(increasedEntries.every(({ id }) => Fish2.includes(id))).toBe(true);
  // Level 2 needs six catches, level 3 another eight.
  expect(GameData.inst.RirUzavLevel).toBe(3);
});

test('on every map, the player can walk from the car to the water', () => {
  for (const { ID } of sys_RirUzavMap.getArr()) {
    EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [ID]);
    runFor(100);
    expect(gameUI().m_hand.data).toBe('Car');
    walkToWater();
    click(`${GAME_UI}/paoBtn`);
    runFor(4000);
  }
  EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [1]);
  runFor(3000);
  expect([fishingState(), hookedFish()]).toEqual([FishingState.AwayFromWater, undefined]);
  click(`${GAME_UI}/hand`);
  click('RirUzavMapWindow/list/荷塘');
  expect(gameView().m_game.children[0]?.name).toBe('Map2');
});

test.each([
  { seconds: 0.6, hits: 3 },
  { seconds: 1, hits: 5 },
  { seconds: 2, hits: 11 },
])('a skill that lasts $seconds seconds hits $hits times', ({ seconds, hits }) => {
  const skill = { ...meteorSkill, Duration: seconds };
  GameData.inst.addRirUzavSkill(skill.ID, skill.type);
  const onHit = vi.fn();
  EventBus.On(EventNames.MVC_FISH_BEATK, onHit, onHit);
  const item = gameUI().m_skillList1.rowAt(0)!;
  // The second use has no effect, because the first one is still running.
  for (const ms of [100, 4000, 4000]) {
    EventBus.Send(EventNames.MVC_RIRUZAV_USE_SKILL, [skill, item]);
    runFor(ms);
  }
  const damage = (skill.Atk1 + skill.Atk2) * attackPower();
  expect(onHit.mock.calls).toEqual(Array(2 * hits).fill([damage]));
  EventBus.offAllCaller(onHit);
});

test('the player stops reeling when a skill has defeated the fish', () => {
  GameData.inst.addRirUzavSkill(2, 1);
  walkToWater();
  hookFish();
  gameUI().m_fishHpBar.value = 10_000;
  click(`${GAME_UI}/xianBtn`);
  click(`${GAME_UI}/skillList1/星陨`);
  click(`${GAME_UI}/skillList2/星陨`);
  runFor(1000);
  expectCentered(player());
  gameUI().m_fishHpBar.value = 1;
  runUntilState(FishingState.Landing);
  const playAction = vi.spyOn(Figure.prototype, 'play');
  runFor(700);
  expect(playAction).not.toHaveBeenCalledWith('reel');
  vi.restoreAllMocks();
  // The skill has to cool down before it can hit the next fish.
  runUntilPressable('RirUzavCatchWindow/okBtn');
  click('RirUzavCatchWindow/okBtn');
  runUntilState(FishingState.Ready);
  hookFish();
  const { value } = gameUI().m_fishHpBar;
  click(`${GAME_UI}/skillList2/星陨`);
  expect(gameUI().m_fishHpBar.value).toBe(value);
});

test('a skill that the player learns during a fight can be used in the same fight', () => {
  GameData.inst.RirUzavCoin = meteorPrice;
  walkToWater();
  hookFish();
  click(`${GAME_UI}/skillList1/星陨`);
  click(`${GAME_UI}/bagBtn`);
  click(`${BAG}/skillsTab`);
  click(`${BAG}/list/流星`);
  click(`${BAG}/skillComp/unlockBtn`);
  click(`${BAG}/closeBtn`);
  click(`${GAME_UI}/skillList1/星陨`);
  const { value } = gameUI().m_fishHpBar;
  click(`${GAME_UI}/skillList2/流星`);
  expect(gameUI().m_fishHpBar.value).toBeLessThan(value);
});

test('the player can sell fish and upgrade rods and skills in the bag', () => {
  click(`${GAME_UI}/bagBtn`);
  const { view } = WindowMgr.Instance.getOpenWindow(RirUzavRodWindow)!;
  click(`${BAG}/list/草鱼`);
  click(`${BAG}/fishComp/sellBtn`);
  for (let i = 0; i < 9; i++) click('RirUzavSellWindow/jiaBtn');
  click('RirUzavSellWindow/sellBtn');
  runFor(500);
  expect([GameData.inst.RirUzavCoin, view.m_list.count]).toEqual([
    50_000 + 10 * sys_RirUzav.getData(GRASS_CARP_ID)!.Price,
    0,
  ]);

  click(`${BAG}/rodsTab`);
  click(`${BAG}/list/青竹竿`);
  GameData.inst.RirUzavCoin = Math.floor(bambooRod.Coin * 1.2) + 4000;
  const { Atk, Line1, Line2 } = bambooRod;
  expect([attackPower(), gameUI().m_lineBar.max]).toEqual([pullDamage(Atk), Line1 + Line2]);
  click(`${BAG}/rodComp/upBtn`);
  expect([attackPower(), gameUI().m_lineBar.max, GameData.inst.RirUzavCoin]).toEqual([
    pullDamage(2 * Atk),
    Line1 + 2 * Line2,
    4000,
  ]);

  // The player can't pay for the next level, and watches a video instead.
  endVideosAtOnce();
  click(`${BAG}/rodComp/upBtn`);
  click('RirUzavUnlockFishWindow/unlockBtn');
  expect([GameData.inst.nowFishRodLevel(), GameData.inst.RirUzavCoin]).toEqual([3, 4000]);

  GameData.inst.RirUzavCoin = meteorPrice + meteorSkill.Coin;
  click(`${BAG}/skillsTab`);
  click(`${BAG}/list/流星`);
  click(`${BAG}/skillComp/unlockBtn`);
  click(`${BAG}/skillComp/upBtn`);
  expect([GameData.inst.hasRirUzavSkill(1)?.level, GameData.inst.RirUzavCoin]).toEqual([2, 0]);
});

test('the selected item in the bag stays selected when the player changes the filter', () => {
  for (const id of [4, 5]) GameData.inst.addFishBag(id);
  click(`${GAME_UI}/bagBtn`);
  const { m_list, m_nameTF, m_clComp, m_dfComp } = WindowMgr.Instance.getOpenWindow(RirUzavRodWindow)!.view;
  const selectedNamesOnPage = (filter: Controller, page: number) => {
    filter.selectedIndex = page;
    return [m_nameTF.text, m_list.rowAt(m_list.selectedIndex)?.text];
  };
  click(`${BAG}/list/听笛鳜`);
  expect(selectedNamesOnPage(m_clComp.m_cl, 1)).toEqual(['听笛鳜', '听笛鳜']);
  expect(selectedNamesOnPage(m_clComp.m_cl, 0)).toEqual(['听笛鳜', undefined]);
  click(`${BAG}/skillsTab`);
  click(`${BAG}/list/流星`);
  expect(selectedNamesOnPage(m_dfComp.m_df, 1)).toEqual(['流星', undefined]);
  expect(selectedNamesOnPage(m_dfComp.m_df, 0)).toEqual(['流星', '流星']);
});

test('switching to a better rod during a fight increases the damage at once', () => {
  const peachRod = sys_RirUzavRod.getData(3)!;
  GameData.inst.addRirUzavRod(peachRod.ID);
  walkToWater();
  hookFish();
  const hpBefore = gameUI().m_fishHpBar.value;
  click(`${GAME_UI}/bagBtn`);
  click(`${BAG}/rodsTab`);
  click(`${BAG}/list/桃木灵竿`);
  click(`${BAG}/rodComp/useBtn`);
  click(`${BAG}/closeBtn`);
  click(`${GAME_UI}/xianBtn`);
  expect([GameData.inst.RirUzavRodId, gameUI().m_lineBar.max]).toEqual([
    peachRod.ID,
    peachRod.Line1 + peachRod.Line2,
  ]);
  expect(hpBefore - gameUI().m_fishHpBar.value).toBe(pullDamage(peachRod.Atk));
});

test('the player can watch a video to unlock a rod that they cannot pay for', () => {
  endVideosAtOnce();
  click(`${GAME_UI}/bagBtn`);
  click(`${BAG}/rodsTab`);
  click(`${BAG}/list/碧玉竿`);
  click(`${BAG}/rodComp/unlockBtn`);
  click('RirUzavUnlockFishWindow/unlockBtn');
  expect([GameData.inst.getRirUzavRod(2), GameData.inst.hasFishBagCount(GRASS_CARP_ID)]).toEqual([
    { id: 2, level: 1 },
    10,
  ]);
  click(`${BAG}/closeBtn`);
  click(`${GAME_UI}/flBtn`);
  expect(GameData.inst.RirUzavCoin).toBe(10_050_000);
});

test('the player pays only the coins when a price includes both coins and fish', () => {
  const ownedAmounts = () => [GameData.inst.RirUzavCoin, GameData.inst.hasFishBagCount(GRASS_CARP_ID)];
  expect([tryToPay([GRASS_CARP_ID, 3, 1, 1]), tryToPay([0, 50_001]), ownedAmounts()]).toEqual([
    false,
    false,
    [50_000, 10],
  ]);
  expect([tryToPay([GRASS_CARP_ID, 3, 0, 500]), ownedAmounts()]).toEqual([true, [49_500, 10]]);
  GameData.inst.addFishBag(1);
  expect([tryToPay([GRASS_CARP_ID, 3, 1, 1]), ownedAmounts()]).toEqual([true, [49_500, 7]]);
});

test('the guide does not suggest selling grass carps', () => {
  // The price of the grass carps would be enough to upgrade the rod.
  GameData.inst.RirUzavExp = 1;
  expect(nextStep().kind).toBe('fish');
});

test('the player can trade grass carps for other fish', () => {
  input.keyDown(KEY_D);
  while (gameUI().m_hand.data !== 'Exchange') runFor(50);
  input.keyUp(KEY_D);
  click(`${GAME_UI}/hand`);
  click('ExchangeWnd/list/溪石斑/tradeBtn');
  expect([GameData.inst.hasFishBagCount(1), GameData.inst.hasFishBagCount(GRASS_CARP_ID)]).toEqual([1, 6]);
  click('ExchangeWnd/closeBtn');
  runFor(500);
  expect(WindowMgr.Instance.stack.map(({ view }) => view.name)).not.toContain('ExchangeWnd');
});

test('the guide suggests trading when the player has enough grass carps for all missing fish', () => {
  const hintOnFirstMap = () => {
    EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [1]);
    runFor(500);
    return gameUI().m_hint.text;
  };
  for (const id of [1, 1, 2, 2, 4, 4, 4, 5]) GameData.inst.addFishBag(id);
  expect(hintOnFirstMap()).not.toContain('老人');
  GameData.inst.addFishBag(5);
  expect(hintOnFirstMap()).toContain('听笛鳜');
  input.keyDown(KEY_D);
  while (gameUI().m_hand.data !== 'Exchange') runFor(50);
  input.keyUp(KEY_D);
  runFor(500);
  tapWhereHandPoints();
  click('ExchangeWnd/list/听笛鳜/tradeBtn');
  click('ExchangeWnd/closeBtn');
  expect(nextStep().kind).toBe('unlock');
});

/** The best map for the last rod at level 1. */
const BEST_MAP_FOR_LAST_ROD = 7;

test.each([
  [18, '再升2级就是“烟波钓叟”'],
  [95, '四海闻名'],
])('with all rods and skills, the hint at level %i contains "%s"', (level, expectedText) => {
  const { inst } = GameData;
  for (const { ID } of sys_RirUzavRod.getArr()) inst.addRirUzavRod(ID);
  for (const { ID, type } of sys_RirUzavSkill.getArr()) inst.addRirUzavSkill(ID, type);
  inst.RirUzavRodId = 7;
  inst.RirUzavCoin = 0;
  inst.RirUzavLevel = level;
  EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [BEST_MAP_FOR_LAST_ROD]);
  walkToWater();
  expect(gameUI().m_hint.text).toContain(expectedText);
});

test('a new skin makes the player stronger even while they wear another skin', () => {
  endVideosAtOnce();
  input.keyDown(KEY_D);
  while (gameUI().m_hand.data !== 'Skin') runFor(50);
  input.keyUp(KEY_D);
  click(`${GAME_UI}/hand`);
  const list = WindowMgr.Instance.getOpenWindow(RirUzavSkinWindow)!.view.m_list;
  const ownershipPages = () =>
    [0, 1, 2].map((i) => {
      const row = list.rowAt(i);
      return row instanceof QualityItem && row.m_state.selectedPage;
    });
  expect([attackPower(), ...ownershipPages()]).toEqual([
    pullDamage(bambooRod.Atk),
    'worn',
    'locked',
    'locked',
  ]);
  const strongerDamage = pullDamage(bambooRod.Atk, sys_RirUzavSkin.getData(2)!.atk);
  click('RirUzavSkinWindow/list/蓑衣渔翁');
  click('RirUzavSkinWindow/skinComp/unlockBtn');
  expect([attackPower(), ...ownershipPages()]).toEqual([strongerDamage, 'worn', 'owned', 'locked']);
  click('RirUzavSkinWindow/skinComp/useBtn');
  expect(ownershipPages()).toEqual(['owned', 'worn', 'locked']);
  click('RirUzavSkinWindow/closeBtn');
  walkToWater();
  hookFish();
  const { max, value } = gameUI().m_fishHpBar;
  expect(max - value).toBe(strongerDamage);
});

test('no fish bites while the game is paused', () => {
  walkToWater();
  click(`${GAME_UI}/paoBtn`);
  click(`${GAME_UI}/pauseBtn`);
  runFor(9000);
  expect(fishingState()).toBe(FishingState.Waiting);
  click('RirUzavPauseWindow/homeBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(RirUzavGameWnd)).toBeUndefined();
});

test('all pictures, maps and figures that the tables name exist', () => {
  const pictureNames = [
    ...sys_RirUzav.getArr().map(({ ID }) => `wp${ID}`),
    ...sys_RirUzavRod.getArr().map(({ Icon }) => Icon),
    ...sys_RirUzavSkill.getArr().flatMap(({ Icon, type }) => [Icon, `jn${type}`]),
    ...sys_RirUzavSkin.getArr().map(({ ID }) => `skin${ID}`),
    ...sys_RirUzavMap.getArr().map(({ ID }) => `Map${ID}`),
    ...sys_RirUzavMap.getArr().flatMap(({ ID }) => (ID === SERPENT_ISLAND_ID ? [] : [`dt${ID}`])),
  ];
  expect(pictureNames.filter((name) => !UIHelper.getItemURL('GameRirUzav', name))).toEqual([]);
  const figurePaths = figures.map(({ path }) => path);
  expect(sys_RirUzavSkill.getArr().filter(({ sk }) => !figurePaths.includes(`RirUzav/${sk}`))).toEqual([]);
  const fishIds = new Set(sys_RirUzav.getArr().map(({ ID }) => ID));
  for (const { Fish1, Fish2 } of sys_RirUzavMap.getArr())
    expect([...Fish1, ...Fish2].every((id) => fishIds.has(id))).toBe(true);
});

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
import { holdKeys } from '#tests/harness/keys';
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
import type { QualityItem } from '../../../src/games/rirUzav/ui/GameRirUzav.gen.ts';
import { BagWnd, Fish, Player, RewardWnd, SellWnd } from '../../../src/games/rirUzav/ui/GameRirUzav.gen.ts';
import { RirUzavRodWindow } from '../../../src/games/rirUzav/windows/RirUzavRodWindow.ts';
import { RirUzavSkinWindow } from '../../../src/games/rirUzav/windows/RirUzavSkinWindow.ts';

const [KEY_D, KEY_J] = [68, 74];
const [GAME_UI, BAG] = ['RirUzavGameWnd/gameUI', 'RirUzavRodWindow'] as const;
const NEW_PLAYER = { coins: 50_000, grassCarps: 10 } as const;
const COINS_ID = 0;
const HINT_UPDATE_MS = 500;

const { sys_RirUzav, sys_RirUzavRod, sys_RirUzavSkill, sys_RirUzavSkin, sys_RirUzavMap } = TableMgr.inst;
const bambooRod = sys_RirUzavRod.getData(1)!;
const peachRod = sys_RirUzavRod.getData(3)!;
const lastRod = sys_RirUzavRod.getArr().at(-1)!;
const meteorSkill = sys_RirUzavSkill.getData(1)!;
const meteorPrice = meteorSkill.Unlock[1]!;
/** At level 1, players do 1 % more damage. */
const pullDamage = (rodAttack: number, skinBonus = 0) => Math.floor(rodAttack * (1 + skinBonus + 0.01));

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  startGame('RirUzav', content, figures);
});

const save = () => GameData.inst;
const gameView = () => WindowMgr.Instance.getOpenWindow(RirUzavGameWnd)!.view;
const gameUI = () => gameView().m_gameUI;
const hintText = () => gameUI().m_hint.text;
const fishHpBar = () => gameUI().m_fishHpBar;
const fishingState = (): FishingState => gameUI().m_btnType.selectedIndex;
const player = () =>
  gameView()
    .m_game.childrenOf(Player)
    .find(({ zIndex }) => zIndex === 1)!;
const hookedFish = () => gameView().m_game.childrenOf(Fish)[0];
const grassCarpCount = () => save().hasFishBagCount(GRASS_CARP_ID);
const fishCountInBag = () => save().RirUzavBag.reduce((sum, { count }) => sum + count, 0);
const changeMap = (mapId: number) => EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [mapId]);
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

/** Walks to a place on the way to the water, and uses it. */
function walkToAndUseZone(zone: 'Exchange' | 'Skin'): void {
  input.keyDown(KEY_D);
  while (gameUI().m_hand.data !== zone) runFor(50);
  input.keyUp(KEY_D);
  click(`${GAME_UI}/hand`);
}

function hookFish(): void {
  click(`${GAME_UI}/paoBtn`);
  runUntilState(FishingState.Bite);
  click(`${GAME_UI}/shangBtn`);
}

const pullFish = () => click(`${GAME_UI}/xianBtn`);

function waitForNextThrow(): void {
  runUntilPressable('RirUzavCatchWindow/okBtn');
  click('RirUzavCatchWindow/okBtn');
  runUntilState(FishingState.Ready);
}

function catchFish(): void {
  hookFish();
  while (fishingState() === FishingState.Fight) pullFish();
  waitForNextThrow();
}

function openBagTab(tab: 'fishTab' | 'rodsTab' | 'skillsTab') {
  click(`${GAME_UI}/bagBtn`);
  click(`${BAG}/${tab}`);
  return WindowMgr.Instance.getOpenWindow(RirUzavRodWindow)!.view;
}

// ---- Catching fish

test('a new player can catch two fish, one after the other', () => {
  walkToWater();

  for (const catchCount of [1, 2]) {
    catchFish();

    expect(fishCountInBag()).toBe(NEW_PLAYER.grassCarps + catchCount);
    expect(save().RirUzavExp).toBe(catchCount);
    expect(hookedFish()).toBeUndefined();
    // The camera has followed the fish and returns to the player.
    runFor(1000);
    expectCentered(player());
  }
});

test('hooking a fish already hurts it, and stops the player from walking away', () => {
  walkToWater();
  hookFish();
  const playerX = player().x;
  const distanceToFish = hookedFish()!.x - playerX;

  holdKeys(200, KEY_D);

  expect(distanceToFish).toBeCloseTo(560, -1);
  expect(fishHpBar().value).toBeLessThan(fishHpBar().max);
  expect(player().x).toBe(playerX);
});

test('the camera moves to the fish when the player pulls it, and back when they use a skill', () => {
  save().addRirUzavSkill(2, 1);
  walkToWater();
  hookFish();
  expectCentered(player());

  fishHpBar().value = 10_000;
  pullFish();
  runFor(1000);
  expectCentered(hookedFish()!);

  click(`${GAME_UI}/skillList1/星陨`);
  click(`${GAME_UI}/skillList2/星陨`);
  runFor(1000);
  expectCentered(player());
});

/** Presses the button that continues the game: the one at the hand, or the one that closes the front window. */
function followHand(): void {
  const { view } = WindowMgr.Instance.stack.at(-1)!;
  if (view instanceof RewardWnd) click('RirUzavCatchWindow/okBtn');
  else if (view instanceof SellWnd) {
    view.m_bar.value = view.m_bar.max;
    click('RirUzavSellWindow/sellBtn');
  } else if (!tapWhereHandPoints() && view instanceof BagWnd) click(`${BAG}/closeBtn`);
}

test('a player who follows the pointing hand reaches level 3 within four minutes', () => {
  const tapIntervalMs = 220;
  walkToWater();

  for (let ms = 0; save().RirUzavLevel < 3; ms += tapIntervalMs) {
    if (ms > 4 * 60_000) throw new Error(`level ${save().RirUzavLevel} after four minutes`);
    followHand();
    runFor(tapIntervalMs);
  }

  expect(save().nowFishRodLevel()).toBeGreaterThan(2);
});

test('a hooked fish cannot escape while the player has the bag open', () => {
  walkToWater();
  hookFish();

  click(`${GAME_UI}/bagBtn`);
  runFor(20_000);
  click(`${BAG}/closeBtn`);

  expect(fishingState()).toBe(FishingState.Fight);
});

test('the player can throw the line on a new map even if the old line was still being pulled in', () => {
  walkToWater();
  hookFish();
  const fishHasEscaped = FishingState.Ready;
  runUntilState(fishHasEscaped);

  changeMap(1);
  expect(hookedFish()).toBeUndefined();
  expect(save().RirUzavExp).toBe(0);

  walkToWater();
  click(`${GAME_UI}/paoBtn`);
  expect(fishingState()).toBe(FishingState.Waiting);
});

test('the guide tells a player who holds the reel button to tap it instead', () => {
  walkToWater();
  hookFish();

  input.keyDown(KEY_J);
  runFor(1500);
  expect(hintText()).toBe('要连点收线，不是按住');
  expect(fishingState()).toBe(FishingState.Fight);

  input.keyUp(KEY_J);
  runFor(HINT_UPDATE_MS);
  expect(hintText()).toBe('连点收线，把鱼拉到岸边');
});

test('the guide tells the player to give up when a fish is too strong', () => {
  const mapWithStrongFish = 4;
  changeMap(mapWithStrongFish);
  walkToWater();

  hookFish();
  runFor(HINT_UPDATE_MS);

  expect(hintText()).toBe('这条鱼太强了，松手，换片水域');
  expect(gameUI().m_pointer.visible).toBe(false);
});

test('a defeated fish is kept when the page reloads before the player lands it', () => {
  endVideosAtOnce();
  walkToWater();
  click(`${GAME_UI}/autoBtn`);
  hookFish();
  runUntilState(FishingState.Landing);
  // Automatic reeling doesn't move the camera to the fish.
  expectCentered(player());

  reloadGame();

  expect(fishCountInBag()).toBe(NEW_PLAYER.grassCarps + 1);
  expect(save().RirUzavExp).toBe(1);
});

test('after ten catches on the same map, only rare fish bite', () => {
  save().addRirUzavRod(lastRod.ID);
  save().RirUzavRodId = lastRod.ID;
  EventBus.Send(EventNames.MVC_CHANGE_ROD);
  walkToWater();
  for (let i = 0; i < 10; i++) catchFish();
  const countsBefore = new Map(save().RirUzavBag.map(({ id, count }) => [id, count]));

  for (let i = 0; i < 4; i++) catchFish();

  const newlyCaught = save().RirUzavBag.filter(({ id, count }) => count > (countsBefore.get(id) ?? 0));
  const { Fish2: rareFish } = sys_RirUzavMap.getData(1)!;
  expect(rareFish).toEqual(expect.arrayContaining(newlyCaught.map(({ id }) => id)));
});

test('the player reaches level 3 with the eighth catch at level 2', () => {
  save().RirUzavLevel = 2;
  save().RirUzavExp = 7;
  walkToWater();

  catchFish();

  expect({ level: save().RirUzavLevel, catches: save().RirUzavExp }).toEqual({ level: 3, catches: 0 });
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

// ---- Maps

test('on every map, the player can walk from the car to the water and throw the line', () => {
  for (const { ID } of sys_RirUzavMap.getArr()) {
    changeMap(ID);
    runFor(100);
    expect(gameUI().m_hand.data).toBe('Car');

    walkToWater();
    click(`${GAME_UI}/paoBtn`);
    runFor(4000);
    expect(fishingState()).toBe(FishingState.Waiting);
  }
});

test('no fish bites after the player has left the map', () => {
  walkToWater();
  click(`${GAME_UI}/paoBtn`);
  runFor(4000);

  changeMap(1);
  runFor(3000);

  expect(fishingState()).toBe(FishingState.AwayFromWater);
  expect(hookedFish()).toBeUndefined();
});

test('the player can drive to another map', () => {
  click(`${GAME_UI}/hand`);
  click('RirUzavMapWindow/list/荷塘');

  expect(gameView().m_game.children[0]?.name).toBe('Map2');
});

test('other anglers keep their distance from the player and from each other', () => {
  // With these random numbers, some of the anglers are too close to each other at first.
  vi.spyOn(Math, 'random').mockReturnValue(0.6);
  changeMap(1);

  holdKeys(15_000, KEY_D);

  const anglers = gameView().m_game.childrenOf(Player);
  const drawnPositions = anglers.map(({ y, drawOffsetY }) => y + drawOffsetY).sort((a, b) => a - b);
  const distances = drawnPositions.slice(1).map((y, i) => y - drawnPositions[i]!);
  expect(anglers.length).toBeGreaterThan(2);
  expect(Math.min(...distances)).toBeGreaterThanOrEqual(140);
});

// ---- Skills

/** Uses a skill that lasts this long, as if the player had pressed its button. */
function useSkill(seconds: number): void {
  const item = gameUI().m_skillList1.rowAt(0)!;
  EventBus.Send(EventNames.MVC_RIRUZAV_USE_SKILL, [{ ...meteorSkill, Duration: seconds }, item]);
}

/** Gives the player a skill. Returns a function that receives the damage of each hit. */
function recordSkillHits() {
  save().addRirUzavSkill(meteorSkill.ID, meteorSkill.type);
  const onHit = vi.fn();
  EventBus.On(EventNames.MVC_FISH_BEATK, gameView(), onHit);
  return onHit;
}

test.each([
  { seconds: 0.6, hits: 3 },
  { seconds: 1, hits: 5 },
  { seconds: 2, hits: 11 },
])('a skill that lasts $seconds seconds hits $hits times', ({ seconds, hits }) => {
  const onHit = recordSkillHits();

  useSkill(seconds);
  runFor(4000);

  const damagePerHit = (meteorSkill.Atk1 + meteorSkill.Atk2) * attackPower();
  expect(onHit.mock.calls).toEqual(Array(hits).fill([damagePerHit]));
});

test('a skill cannot be used again before it has ended', () => {
  const onHit = recordSkillHits();

  useSkill(1);
  runFor(100);
  useSkill(1);
  runFor(4000);
  expect(onHit).toHaveBeenCalledTimes(5);

  useSkill(1);
  runFor(4000);
  expect(onHit).toHaveBeenCalledTimes(2 * 5);
});

/** Hooks a fish, defeats it with a skill, and stops while the skill is still running. */
function defeatFishWithSkill(): void {
  save().addRirUzavSkill(2, 1);
  walkToWater();
  hookFish();
  fishHpBar().value = 10_000;
  click(`${GAME_UI}/skillList1/星陨`);
  click(`${GAME_UI}/skillList2/星陨`);
  runFor(1000);
  fishHpBar().value = 1;
  runUntilState(FishingState.Landing);
}

test('the player stops reeling when a skill has defeated the fish', () => {
  defeatFishWithSkill();
  const playAnimation = vi.spyOn(Figure.prototype, 'play');

  runFor(700);

  expect(playAnimation).not.toHaveBeenCalledWith('reel');
});

test('a skill must cool down before the player can use it on the next fish', () => {
  defeatFishWithSkill();
  waitForNextThrow();
  hookFish();
  const hpBefore = fishHpBar().value;

  click(`${GAME_UI}/skillList2/星陨`);

  expect(fishHpBar().value).toBe(hpBefore);
});

test('a skill that the player learns during a fight can be used in the same fight', () => {
  save().RirUzavCoin = meteorPrice;
  const showMeteorSkills = () => click(`${GAME_UI}/skillList1/星陨`);
  walkToWater();
  hookFish();
  // The player knows no skill of this type yet, so the list is empty.
  showMeteorSkills();

  openBagTab('skillsTab');
  click(`${BAG}/list/流星`);
  click(`${BAG}/skillComp/unlockBtn`);
  click(`${BAG}/closeBtn`);
  showMeteorSkills();
  const hpBefore = fishHpBar().value;
  click(`${GAME_UI}/skillList2/流星`);

  expect(fishHpBar().value).toBeLessThan(hpBefore);
});

// ---- The bag

test('the player can sell all fish of a kind', () => {
  const { m_list } = openBagTab('fishTab');
  click(`${BAG}/list/草鱼`);
  click(`${BAG}/fishComp/sellBtn`);

  for (let count = 1; count < NEW_PLAYER.grassCarps; count++) click('RirUzavSellWindow/jiaBtn');
  click('RirUzavSellWindow/sellBtn');
  runFor(500);

  const { Price: carpPrice } = sys_RirUzav.getData(GRASS_CARP_ID)!;
  expect(save().RirUzavCoin).toBe(NEW_PLAYER.coins + NEW_PLAYER.grassCarps * carpPrice);
  expect(m_list.count).toBe(0);
});

test('an upgraded rod does more damage and has a stronger line', () => {
  const upgradePrice = Math.floor(bambooRod.Coin * 1.2);
  save().RirUzavCoin = upgradePrice + 4000;
  const strength = () => ({ damage: attackPower(), line: gameUI().m_lineBar.max });
  const { Atk, Line1, Line2 } = bambooRod;
  expect(strength()).toEqual({ damage: pullDamage(Atk), line: Line1 + Line2 });

  openBagTab('rodsTab');
  click(`${BAG}/list/青竹竿`);
  click(`${BAG}/rodComp/upBtn`);

  expect(strength()).toEqual({ damage: pullDamage(2 * Atk), line: Line1 + 2 * Line2 });
  expect(save().RirUzavCoin).toBe(4000);
});

test('the player can watch a video to upgrade a rod without paying', () => {
  endVideosAtOnce();
  save().RirUzavCoin = 4000;
  openBagTab('rodsTab');
  click(`${BAG}/list/青竹竿`);

  click(`${BAG}/rodComp/upBtn`);
  click('RirUzavUnlockFishWindow/unlockBtn');

  expect(save().nowFishRodLevel()).toBe(2);
  expect(save().RirUzavCoin).toBe(4000);
});

test('the player can watch a video to unlock a rod without paying', () => {
  endVideosAtOnce();
  openBagTab('rodsTab');
  click(`${BAG}/list/碧玉竿`);

  click(`${BAG}/rodComp/unlockBtn`);
  click('RirUzavUnlockFishWindow/unlockBtn');

  expect(save().getRirUzavRod(2)).toEqual({ id: 2, level: 1 });
  expect(grassCarpCount()).toBe(NEW_PLAYER.grassCarps);
});

test('the player can learn a skill and upgrade it', () => {
  save().RirUzavCoin = meteorPrice + meteorSkill.Coin;
  openBagTab('skillsTab');
  click(`${BAG}/list/流星`);

  click(`${BAG}/skillComp/unlockBtn`);
  click(`${BAG}/skillComp/upBtn`);

  expect(save().hasRirUzavSkill(meteorSkill.ID)?.level).toBe(2);
  expect(save().RirUzavCoin).toBe(0);
});

test('switching to a better rod during a fight increases the damage at once', () => {
  save().addRirUzavRod(peachRod.ID);
  walkToWater();
  hookFish();
  const hpBefore = fishHpBar().value;

  openBagTab('rodsTab');
  click(`${BAG}/list/桃木灵竿`);
  click(`${BAG}/rodComp/useBtn`);
  click(`${BAG}/closeBtn`);
  pullFish();

  expect(save().RirUzavRodId).toBe(peachRod.ID);
  expect(gameUI().m_lineBar.max).toBe(peachRod.Line1 + peachRod.Line2);
  expect(hpBefore - fishHpBar().value).toBe(pullDamage(peachRod.Atk));
});

test('the selected item in the bag stays selected when the player changes the filter', () => {
  const perch = '听笛鳜';
  const meteor = '流星';
  for (const id of [4, 5]) save().addFishBag(id);
  const { m_list, m_nameTF, m_clComp: qualityFilter, m_dfComp: skillTypeFilter } = openBagTab('fishTab');
  /** The item that the panel shows, and the one with the selection frame in the list. */
  const selectionOnPage = (filter: Controller, page: number) => {
    filter.selectedIndex = page;
    return { inPanel: m_nameTF.text, inList: m_list.rowAt(m_list.selectedIndex)?.text };
  };

  click(`${BAG}/list/${perch}`);
  expect(selectionOnPage(qualityFilter.m_cl, 1)).toEqual({ inPanel: perch, inList: perch });
  expect(selectionOnPage(qualityFilter.m_cl, 0)).toEqual({ inPanel: perch, inList: undefined });

  click(`${BAG}/skillsTab`);
  click(`${BAG}/list/${meteor}`);
  expect(selectionOnPage(skillTypeFilter.m_df, 1)).toEqual({ inPanel: meteor, inList: undefined });
  expect(selectionOnPage(skillTypeFilter.m_df, 0)).toEqual({ inPanel: meteor, inList: meteor });
});

// ---- Prices and trades

test('the player gets ten million coins for a video', () => {
  endVideosAtOnce();

  click(`${GAME_UI}/flBtn`);

  expect(save().RirUzavCoin).toBe(NEW_PLAYER.coins + 10_000_000);
});

const OTHER_FISH_ID = 1;

test.each([
  [
    'nothing if a fish is missing',
    { price: [GRASS_CARP_ID, 3, OTHER_FISH_ID, 2], expected: { isPaid: false, coins: 0, grassCarps: 0 } },
  ],
  [
    'nothing if coins are missing',
    { price: [COINS_ID, NEW_PLAYER.coins + 1], expected: { isPaid: false, coins: 0, grassCarps: 0 } },
  ],
  [
    'only the coins if the price includes both coins and fish',
    { price: [GRASS_CARP_ID, 3, COINS_ID, 500], expected: { isPaid: true, coins: 500, grassCarps: 0 } },
  ],
  [
    'all fish if the price includes no coins',
    { price: [GRASS_CARP_ID, 3, OTHER_FISH_ID, 1], expected: { isPaid: true, coins: 0, grassCarps: 3 } },
  ],
])('the player pays %s', (_payment, { price, expected }) => {
  save().addFishBag(OTHER_FISH_ID);

  const isPaid = tryToPay(price);

  const coins = NEW_PLAYER.coins - save().RirUzavCoin;
  const grassCarps = NEW_PLAYER.grassCarps - grassCarpCount();
  expect({ isPaid, coins, grassCarps }).toEqual(expected);
});

test('the guide does not suggest selling grass carps', () => {
  // This player has already caught a fish, and could upgrade the rod after selling the grass carps.
  save().RirUzavExp = 1;

  expect(nextStep().kind).toBe('fish');
});

test('the player can trade grass carps for other fish', () => {
  walkToAndUseZone('Exchange');

  click('ExchangeWnd/list/溪石斑/tradeBtn');
  expect(save().hasFishBagCount(1)).toBe(1);
  expect(grassCarpCount()).toBe(NEW_PLAYER.grassCarps - 4);

  click('ExchangeWnd/closeBtn');
  runFor(500);
  expect(WindowMgr.Instance.stack.map(({ view }) => view.name)).not.toContain('ExchangeWnd');
});

test('the guide suggests trading when the player has enough grass carps for all missing fish', () => {
  const hintOnFirstMap = () => {
    changeMap(1);
    runFor(HINT_UPDATE_MS);
    return hintText();
  };
  // The next rod costs 2, 2, 3 and 3 of these fish.
  for (const id of [1, 1, 2, 2, 4, 4, 4, 5]) save().addFishBag(id);
  expect(hintOnFirstMap()).not.toContain('老人');

  save().addFishBag(5);
  expect(hintOnFirstMap()).toContain('听笛鳜');

  walkToAndUseZone('Exchange');
  click('ExchangeWnd/list/听笛鳜/tradeBtn');
  click('ExchangeWnd/closeBtn');
  expect(nextStep().kind).toBe('unlock');
});

test.each([
  { level: 18, topic: 'the next title', expectedText: '再升2级就是“烟波钓叟”' },
  { level: 95, topic: 'fame', expectedText: '四海闻名' },
])('with all rods and skills, the hint at level $level is about $topic', ({ level, expectedText }) => {
  for (const { ID } of sys_RirUzavRod.getArr()) save().addRirUzavRod(ID);
  for (const { ID, type } of sys_RirUzavSkill.getArr()) save().addRirUzavSkill(ID, type);
  save().RirUzavRodId = lastRod.ID;
  save().RirUzavCoin = 0;
  save().RirUzavLevel = level;
  const bestMapForLastRod = 7;
  changeMap(bestMapForLastRod);

  walkToWater();

  expect(hintText()).toContain(expectedText);
});

// ---- Skins

/** Opens the window with all skins. Returns a function that tells which of the first three the player owns. */
function openSkinWindow() {
  endVideosAtOnce();
  walkToAndUseZone('Skin');
  const { m_list } = WindowMgr.Instance.getOpenWindow(RirUzavSkinWindow)!.view;
  return () => [0, 1, 2].map((index) => (m_list.rowAt(index) as QualityItem).m_state.selectedPage);
}

function unlockSecondSkin(): void {
  click('RirUzavSkinWindow/list/蓑衣渔翁');
  click('RirUzavSkinWindow/skinComp/unlockBtn');
}

test('the player can unlock a skin with a video and put it on', () => {
  const skinStates = openSkinWindow();
  expect(skinStates()).toEqual(['worn', 'locked', 'locked']);

  unlockSecondSkin();
  expect(skinStates()).toEqual(['worn', 'owned', 'locked']);

  click('RirUzavSkinWindow/skinComp/useBtn');
  expect(skinStates()).toEqual(['owned', 'worn', 'locked']);
});

test('a new skin makes the player stronger even while they wear another skin', () => {
  openSkinWindow();
  const damageBefore = attackPower();

  unlockSecondSkin();
  click('RirUzavSkinWindow/closeBtn');
  walkToWater();
  hookFish();

  const strongerDamage = pullDamage(bambooRod.Atk, sys_RirUzavSkin.getData(2)!.atk);
  expect(damageBefore).toBe(pullDamage(bambooRod.Atk));
  expect(attackPower()).toBe(strongerDamage);
  expect(fishHpBar().max - fishHpBar().value).toBe(strongerDamage);
});

// ---- Tables

test('all pictures, maps and figures that the tables name exist', () => {
  const pictureNames = [
    ...sys_RirUzav.getArr().map(({ ID }) => `wp${ID}`),
    ...sys_RirUzavRod.getArr().map(({ Icon }) => Icon),
    ...sys_RirUzavSkill.getArr().flatMap(({ Icon, type }) => [Icon, `jn${type}`]),
    ...sys_RirUzavSkin.getArr().map(({ ID }) => `skin${ID}`),
    ...sys_RirUzavMap.getArr().map(({ ID }) => `Map${ID}`),
    ...sys_RirUzavMap.getArr().flatMap(({ ID }) => (ID === SERPENT_ISLAND_ID ? [] : [`dt${ID}`])),
  ];
  const figurePaths = sys_RirUzavSkill.getArr().map(({ sk }) => `RirUzav/${sk}`);

  const missingPictures = pictureNames.filter((name) => !UIHelper.getItemURL('GameRirUzav', name));
  const missingFigures = figurePaths.filter((path) => !figures.some((figure) => figure.path === path));

  expect(missingPictures).toEqual([]);
  expect(missingFigures).toEqual([]);
});

test('maps have only fish that are in the table of fish', () => {
  const fishIds = sys_RirUzav.getArr().map(({ ID }) => ID);
  const fishOnMaps = sys_RirUzavMap.getArr().flatMap(({ Fish1, Fish2 }) => [...Fish1, ...Fish2]);

  expect(fishOnMaps.filter((id) => !fishIds.includes(id))).toEqual([]);
});

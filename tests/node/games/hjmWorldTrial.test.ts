/*
 * Checks the arena trial of HjmWorld by playing it: buttons are pressed by name, attacks are sent
 * as events on the shared `EventBus`, and `runFor` lets game time pass. Every test begins with a
 * new save, prepares `GameData.inst` (level, boosts, bag, hand) where needed, and only then enters
 * the arena. Entering leaves the trial paused, so a test that needs it running also closes the
 * pause window or watches the video there. Results are read from the view of the open window or
 * from the saved data.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { driver, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { closeGames, launch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import content from '../../../src/games/hjmWorld/content/hjmWorld.ts';
import { itemById } from '../../../src/games/hjmWorld/items.ts';
import '../../../src/games/hjmWorld/launch.ts';
import { HjmwTrialWindow } from '../../../src/games/hjmWorld/trial/HjmwTrialWindow.ts';
import { Monster, Player } from '../../../src/games/hjmWorld/ui/GameHjmWorld.gen.ts';
import { HjmwResultWindow } from '../../../src/games/hjmWorld/windows/HjmwResultWindow.ts';

const [TREE, SWORD, STONE_SWORD] = [4, 10001, 10002];
/** Hit points of a new player. */
const FIRST_HP = 50;
/**
 * Looks the window up at each call, so the result belongs to the trial that is open now. It fails
 * if the arena hasn't been entered.
 */
const trialView = () => WindowMgr.Instance.getOpenWindow(HjmwTrialWindow)!.view;
const arena = () => trialView().m_game.childAt(0, Component);
/**
 * Uses the upper limit of each bar, not its current value, so a wounded monster still shows the
 * strength of its wave.
 */
const monsterHps = () =>
  arena()
    .childrenOf(Monster)
    .map(({ m_hpBar }) => m_hpBar.max);
const waveOf = ({ count, hp }: { count: number; hp: number }) => Array(count).fill(hp);

/** The trial is paused until `startTrial`. */
const enterArena = () => click('HjmWorldSoloWnd/gameUI/btnFb');
const startTrial = () => click('HjmwTrialPauseWindow/closeBtn');

/** Worlds with an entrance to the arena. */
const worlds = [
  { players: 'one player', mode: 1, world: 'HjmWorldSoloWnd' },
  { players: 'two players', mode: 0, world: 'GameDbWnd' },
];
type WorldRow = (typeof worlds)[number];

/**
 * `beforeEach` has already started the game, so it is closed first and launched again in the mode
 * that belongs to the world. The trial is still paused afterwards.
 */
function enterArenaFrom({ mode, world }: WorldRow): void {
  closeGames();
  launch('HjmWorld', mode);
  click(`${world}/gameUI/btnFb`);
}

/**
 * The damage equals the full hit points of a new player. It isn't meant for a player with the
 * health boost, who has 100, or for an invincible one.
 */
const killPlayer = () => EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [FIRST_HP]);

/** At this level, the player survives everything, and is far from the next level. */
function makePlayerInvincible(): void {
  GameData.inst.HjmRoleLevel = 1000;
}

function hitWholeArena(damage: number): void {
  const everywhere = { x: 0, y: 0, width: 3000, height: 3000 };
  EventBus.Send(EventNames.MVC_Hjmw_PLAYER_ATTACK, [everywhere, damage]);
}

beforeEach(() => {
  // Boosts aren't saved, so starting a new save doesn't end them.
  GameData.inst.hjmDbAtkTime = 0;
  GameData.inst.hjmDbHpTime = 0;
  startGame('HjmWorld', content);
});

test('a larger wave of stronger monsters starts as soon as all monsters are dead', () => {
  makePlayerInvincible();
  enterArena();
  startTrial();
  expect(monsterHps()).toEqual(waveOf({ count: 5, hp: 10 }));

  hitWholeArena(10);
  expect(monsterHps()).toEqual(waveOf({ count: 7, hp: 20 }));

  // Monsters of the second wave have 20 hit points, so the first hit leaves 10 and the second
  // kills all seven.
  hitWholeArena(10);
  hitWholeArena(10);
  expect(monsterHps()).toEqual(waveOf({ count: 9, hp: 30 }));
  // The player gets one point for each monster.
  expect(GameData.inst.HjmRoleExp).toBe(5 + 7);
});

test('the second wave of monsters does not come before the player has started the trial', () => {
  const firstWave = waveOf({ count: 5, hp: 10 });
  enterArena();
  expect(monsterHps()).toEqual(firstWave);

  // While a trial is running, a new wave comes after 30 seconds at the latest, so this wait would
  // show one.
  runFor(30_000);

  expect(monsterHps()).toEqual(firstWave);
});

test('a boss and more waves come even if the player does not kill any monsters', () => {
  const bossHp = 500;
  makePlayerInvincible();
  enterArena();
  startTrial();

  runFor(90_000);

  // Waves grow by 10 hit points, so an ordinary monster would have 500 only in wave 50. The number
  // identifies the boss here.
  expect(monsterHps().filter((hp) => hp === bossHp)).toHaveLength(1);
  // There is a new wave at least every 30 seconds. Its monsters have 10 hit points more.
  const strongestMonsterHp = Math.max(...monsterHps().filter((hp) => hp !== bossHp));
  // In 90 seconds, at least three waves follow the first: 10, 20, 30, 40 hit points. More may have
  // come, so there is no upper limit.
  expect(strongestMonsterHp).toBeGreaterThanOrEqual(10 + 3 * 10);
});

test('a monster at the position of the player is drawn beside the player', () => {
  makePlayerInvincible();
  enterArena();
  startTrial();
  const [player] = arena().childrenOf(Player);
  const [monster, ...otherMonsters] = arena().childrenOf(Monster);
  for (const other of otherMonsters) other.dispose();

  monster!.moveTo(player!.x, player!.y);
  runFor(2000);

  const distance = Math.abs(monster!.drawOffsetX);
  // At this distance between their centres, the two just touch. Widths of 80 and 60, for example,
  // give 70, and offsets between 35 and 105 pass.
  const distanceWithoutOverlap = (monster!.width + player!.width) / 2;
  // They may overlap a little, but don't stand far apart.
  expect(distance).toBeGreaterThan(0.5 * distanceWithoutOverlap);
  expect(distance).toBeLessThan(1.5 * distanceWithoutOverlap);
});

test('a player who enters the arena keeps the weapon in hand, even if the bag has a better one', () => {
  GameData.inst.HjmwHandItemId = SWORD;
  GameData.inst.addHjmwBagItem(STONE_SWORD, 1);

  enterArena();

  expect(GameData.inst.HjmwHandItemId).toBe(SWORD);
});

test('a player who enters the arena with a block in hand gets a weapon from the bag instead', () => {
  // Every new player has a sword in the bag.
  expect(GameData.inst.getHjmwBagItemNum(SWORD)).toBe(1);
  GameData.inst.addHjmwBagItem(TREE, 1);
  GameData.inst.HjmwHandItemId = TREE;

  enterArena();

  expect(GameData.inst.HjmwHandItemId).toBe(SWORD);
});

test('the player cannot place a tree in the arena', () => {
  GameData.inst.addHjmwBagItem(TREE, 1);
  const placedBefore = GameData.inst.HjmwMapItem.length;
  enterArena();
  startTrial();

  const takeInHand = () => EventBus.Send(EventNames.MVC_Hjmw_TOUCH_TOOL, [itemById(TREE)!]);
  const useHeldItem = () => EventBus.Send(EventNames.MVC_Hjmw_ATTACK_BUTTON_CLICK);
  takeInHand();
  useHeldItem();

  expect(GameData.inst.getHjmwBagItemNum(TREE)).toBe(1);
  expect(GameData.inst.HjmwMapItem).toHaveLength(placedBefore);
});

test('the health boost doubles the hit points in the arena', () => {
  GameData.inst.hjmDbHpTime = 600;

  enterArena();
  startTrial();

  expect(trialView().m_gameUI.m_hpBar.value).toBe(2 * FIRST_HP);
});

test.each(worlds)(
  'weapons attack automatically after a player from the world for $players has watched a video',
  (row) => {
    const onAttack = vi.fn();
    enterArenaFrom(row);
    // Registered before the video is watched, and the test sends no attacks itself, so a call can
    // only come from the automatic weapons.
    EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, trialView(), onAttack);

    // The trial starts with a pause, in which the video is offered.
    click('HjmwTrialPauseWindow/videoBtn');
    runFor(1000);

    expect(onAttack).toHaveBeenCalled();
  },
);

test('after a defeat, the player sees the number of the last wave', () => {
  enterArena();
  startTrial();
  const killFirstWave = () => hitWholeArena(10);
  // The second wave starts at once, so the defeat below falls into wave 2, the number in the
  // expected text.
  killFirstWave();

  killPlayer();

  const { m_wave } = WindowMgr.Instance.getOpenWindow(HjmwResultWindow)!.view;
  expect(m_wave.shownText).toBe('撑到了第2波！');
});

test.each(worlds)('after a defeat in the arena, the player returns to the world for $players', (row) => {
  const { world } = row;
  enterArenaFrom(row);
  expect(driver.find(world)).toBeNull();

  startTrial();
  killPlayer();
  click('HjmwResultWindow/homeBtn');
  runFor(500);

  expect(driver.find(world)).not.toBeNull();
  expect(driver.find('HjmwTrialWindow')).toBeNull();
});

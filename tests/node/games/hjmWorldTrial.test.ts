import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { driver, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { launch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import content from '../../../src/games/hjmWorld/content/hjmWorld.ts';
import { itemById } from '../../../src/games/hjmWorld/items.ts';
import '../../../src/games/hjmWorld/launch.ts';
import { HjmWorldSoloWnd } from '../../../src/games/hjmWorld/solo/HjmWorldSoloWnd.ts';
import { HjmwTrialWindow } from '../../../src/games/hjmWorld/trial/HjmwTrialWindow.ts';
import { Monster, Player } from '../../../src/games/hjmWorld/ui/GameHjmWorld.gen.ts';
import { HjmwResultWindow } from '../../../src/games/hjmWorld/windows/HjmwResultWindow.ts';

const [TREE, SWORD, STONE_SWORD] = [4, 10001, 10002];
const trialView = () => WindowMgr.Instance.getOpenWindow(HjmwTrialWindow)!.view;
const monsters = () => trialView().m_game.childAt(0, Component).childrenOf(Monster);
const monsterHps = () => monsters().map(({ m_hpBar }) => m_hpBar.max);
/** Hits everything in the arena. */
const hitWholeArena = (damage: number) =>
  EventBus.Send(EventNames.MVC_Hjmw_PLAYER_ATTACK, [{ x: 0, y: 0, width: 3000, height: 3000 }, damage]);

beforeEach(() => {
  // Boosts aren't saved, so starting a new save doesn't end them.
  GameData.inst.hjmDbAtkTime = 0;
  GameData.inst.hjmDbHpTime = 0;
  startGame('HjmWorld', content);
});

test('a larger wave of monsters starts as soon as all monsters are dead', () => {
  // A player who survives everything.
  GameData.inst.HjmRoleLevel = 1000;
  click('HjmWorldSoloWnd/gameUI/btnFb');
  runFor(30_000);
  // More monsters come only after the player has started the trial.
  expect(monsterHps()).toEqual(Array(5).fill(10));
  click('HjmwTrialPauseWindow/closeBtn');
  hitWholeArena(10);
  expect(monsterHps()).toEqual(Array(7).fill(20));
  hitWholeArena(10);
  hitWholeArena(10);
  expect([GameData.inst.HjmRoleExp, monsterHps()]).toEqual([12, Array(9).fill(30)]);
  runFor(90_000);
  expect(monsterHps().filter((hp) => hp === 500)).toHaveLength(1);
  // New waves come every 10 to 30 seconds.
  expect(Math.max(...monsterHps().filter((life) => life !== 500))).toBeGreaterThanOrEqual(60);
});

test('a monster is drawn beside the player when both are at the same position', () => {
  GameData.inst.HjmRoleLevel = 1000;
  click('HjmWorldSoloWnd/gameUI/btnFb');
  click('HjmwTrialPauseWindow/closeBtn');
  const [monster, ...others] = monsters();
  for (const other of others) other.dispose();
  const [player] = trialView().m_game.childAt(0, Component).childrenOf(Player);
  monster!.moveTo(player!.x, player!.y);
  runFor(2000);
  const relativeDistance = Math.abs(monster!.drawOffsetX) / ((monster!.width + player!.width) / 2);
  expect([relativeDistance > 0.5, relativeDistance < 1.5]).toEqual([true, true]);
});

test('the player keeps the weapon in their hand when the arena fight starts', () => {
  GameData.inst.addHjmwBagItem(STONE_SWORD, 1);
  click('HjmWorldSoloWnd/gameUI/btnFb');
  expect(GameData.inst.HjmwHandItemId).toBe(SWORD);
});

test('a player holding a block gets a weapon in hand when the arena fight starts', () => {
  GameData.inst.hjmDbHpTime = 600;
  GameData.inst.addHjmwBagItem(TREE, 1);
  GameData.inst.HjmwHandItemId = TREE;
  click('HjmWorldSoloWnd/gameUI/btnFb');
  click('HjmwTrialPauseWindow/closeBtn');
  expect([trialView().m_gameUI.m_hpBar.value, GameData.inst.HjmwHandItemId]).toEqual([100, SWORD]);
  EventBus.Send(EventNames.MVC_Hjmw_TOUCH_TOOL, [itemById(TREE)!]);
  EventBus.Send(EventNames.MVC_Hjmw_ATTACK_BUTTON_CLICK);
  expect([GameData.inst.getHjmwBagItemNum(TREE), GameData.inst.HjmwMapItem.length]).toEqual([1, 13]);
});

test.each([
  { players: 'one player', mode: 1, world: 'HjmWorldSoloWnd' },
  { players: 'two players', mode: 0, world: 'GameDbWnd' },
])('after an arena fight, the player returns to the world for $players', ({ mode, world }) => {
  WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.close();
  launch('HjmWorld', mode);
  runFor(3100);
  click(`${world}/gameUI/btnFb`);
  expect(driver.find(world)).toBeNull();
  click('HjmwTrialPauseWindow/videoBtn');
  // Weapons now attack automatically.
  const onAttack = vi.fn();
  EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, onAttack, onAttack);
  runFor(1000);
  expect(onAttack).toHaveBeenCalled();
  hitWholeArena(10);
  EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [50]);
  const { m_wave } = WindowMgr.Instance.getOpenWindow(HjmwResultWindow)!.view;
  expect(m_wave.shownText).toBe('撑到了第2波！');
  click('HjmwResultWindow/homeBtn');
  runFor(500);
  expect([driver.find(world), driver.find('HjmwTrialWindow')]).toEqual([expect.anything(), null]);
});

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
import { itemOf } from '../../../src/games/hjmWorld/items.ts';
import '../../../src/games/hjmWorld/launch.ts';
import { HjmWorldSoloWnd } from '../../../src/games/hjmWorld/solo/HjmWorldSoloWnd.ts';
import { HjmwTrialWindow } from '../../../src/games/hjmWorld/trial/HjmwTrialWindow.ts';
import { Monster, Player } from '../../../src/games/hjmWorld/ui/GameHjmWorld.gen.ts';
import { HjmwResultWindow } from '../../../src/games/hjmWorld/windows/HjmwResultWindow.ts';

const [TREE, SWORD, STONE_SWORD] = [4, 10001, 10002];
const view = () => WindowMgr.Instance.getOpenWindow(HjmwTrialWindow)!.view;
const monsters = () => view().m_game.childAt(0, Component).childrenOf(Monster);
const lives = () => monsters().map(({ m_hpBar }) => m_hpBar.max);
/** Over the whole arena. */
const strike = (damage: number) =>
  EventBus.Send(EventNames.MVC_Hjmw_PLAYER_ATTACK, [{ x: 0, y: 0, width: 3000, height: 3000 }, damage]);

beforeEach(() => {
  // No save keeps them.
  GameData.inst.hjmDbAtkTime = 0;
  GameData.inst.hjmDbHpTime = 0;
  startGame('HjmWorld', content);
});

test('waves grow and do not wait for who is quick; each ninety seconds a boss comes', () => {
  // Somebody who stands it all.
  GameData.inst.HjmRoleLevel = 1000;
  click('HjmWorldSoloWnd/gameUI/btnFb');
  runFor(30_000);
  // Nobody comes until the player is ready.
  expect(lives()).toEqual(Array(5).fill(10));
  click('HjmwTrialPauseWindow/closeBtn');
  strike(10);
  expect(lives()).toEqual(Array(7).fill(20));
  strike(10);
  strike(10);
  expect([GameData.inst.HjmRoleExp, lives()]).toEqual([12, Array(9).fill(30)]);
  runFor(90_000);
  expect(lives().filter((life) => life === 500)).toHaveLength(1);
  // Every ten to thirty seconds there are more.
  expect(Math.max(...lives().filter((life) => life !== 500))).toBeGreaterThanOrEqual(60);
});

test('a monster that comes up to the player is seen close beside him', () => {
  GameData.inst.HjmRoleLevel = 1000;
  click('HjmWorldSoloWnd/gameUI/btnFb');
  click('HjmwTrialPauseWindow/closeBtn');
  const [monster, ...others] = monsters();
  for (const other of others) other.dispose();
  const [player] = view().m_game.childAt(0, Component).childrenOf(Player);
  monster!.moveTo(player!.x, player!.y);
  runFor(2000);
  const apart = Math.abs(monster!.drawOffsetX) / ((monster!.width + player!.width) / 2);
  expect([apart > 0.5, apart < 1.5]).toEqual([true, true]);
});

test('a weapon stays in the hand, also where the bag holds a better one', () => {
  GameData.inst.addHjmwBagItem(STONE_SWORD, 1);
  click('HjmWorldSoloWnd/gameUI/btnFb');
  expect(GameData.inst.HjmwHandItemId).toBe(SWORD);
});

test('whoever holds a log takes his weapon; nothing can be put up there, and doubled life counts from the start', () => {
  GameData.inst.hjmDbHpTime = 600;
  GameData.inst.addHjmwBagItem(TREE, 1);
  GameData.inst.HjmwHandItemId = TREE;
  click('HjmWorldSoloWnd/gameUI/btnFb');
  click('HjmwTrialPauseWindow/closeBtn');
  expect([view().m_gameUI.m_hpBar.value, GameData.inst.HjmwHandItemId]).toEqual([100, SWORD]);
  EventBus.Send(EventNames.MVC_Hjmw_TOUCH_TOOL, [itemOf(TREE)!]);
  EventBus.Send(EventNames.MVC_Hjmw_ATTACK_BUTTON_CLICK);
  expect([GameData.inst.getHjmwBagItemNum(TREE), GameData.inst.HjmwMapItem.length]).toEqual([1, 13]);
});

test.each([
  { mode: 1, world: 'HjmWorldSoloWnd' },
  { mode: 0, world: 'GameDbWnd' },
])('whoever leaves comes back to the world he came from: $world', ({ mode, world }) => {
  WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.close();
  launch('HjmWorld', mode);
  runFor(3100);
  click(`${world}/gameUI/btnFb`);
  expect(driver.find(world)).toBeNull();
  click('HjmwTrialPauseWindow/videoBtn');
  // His weapon strikes by itself now.
  const onBlow = vi.fn();
  EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, onBlow, onBlow);
  runFor(1000);
  expect(onBlow).toHaveBeenCalled();
  strike(10);
  EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [50]);
  const { m_wave } = WindowMgr.Instance.getOpenWindow(HjmwResultWindow)!.view;
  expect(m_wave.shownText).toBe('撑到了第2波！');
  click('HjmwResultWindow/homeBtn');
  runFor(500);
  expect([driver.find(world), driver.find('HjmwTrialWindow')]).toEqual([expect.anything(), null]);
});

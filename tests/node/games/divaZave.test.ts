import { beforeEach, expect, test } from 'vitest';
import { input, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/divaZave/content/divaZave.ts';
import { DivaZaveGameWnd } from '../../../src/games/divaZave/sea/DivaZaveGameWnd.ts';
import '../../../src/games/divaZave/launch.ts';

const KEY_LEFT = 65;

beforeEach(() => startGame('DivaZave', content));

const game = () => WindowMgr.Instance.getOpenWindow(DivaZaveGameWnd)!.view;

function walk(key: number, ms: number): void {
  input.keyDown(key);
  runFor(ms);
  input.keyUp(key);
}

function dive(): void {
  walk(KEY_LEFT, 1500);
  click('DivaZaveGameWnd/gameUI/dyBtn');
  click('DivaZaveLevelListWindow/btnClose');
  runFor(200);
}

test('a dive costs a bait, lasts as long as the line and ends on deck', () => {
  dive();
  const { m_game, m_gameUI } = game();
  expect([m_game.m_hook.visible, GameData.inst.getBaitNum(0)]).toEqual([true, 9]);
  runFor(13_000);
  expect(m_gameUI.m_fishing.selectedPage).toBe('depths');
});

import { beforeEach, expect, test } from 'vitest';
import { runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/duVu/content/duVu.ts';
import figures from '../../../src/games/duVu/content/figures.ts';
import '../../../src/games/duVu/launch.ts';
import { DuVuGameWnd } from '../../../src/games/duVu/DuVuGameWnd.ts';

beforeEach(() => startGame('DuVu', content, ...figures));

const game = () => WindowMgr.Instance.getOpenWindow(DuVuGameWnd)!.view;

test('through the gate one comes onto the mountain', () => {
  game().m_game.m_gameR.children[0]!.moveTo(1380, 480);
  click('DuVuGameWnd/handBtn');
  click('DuVuMapSelectWnd/btnLevel0');
  runFor(500);
  expect([game().m_game.m_gameE.children.length, GameData.inst.gameCoin]).toEqual([21, 0]);
});

import { beforeEach, expect, test } from 'vitest';
import { driver, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/rivivuZivo/content/rivivuZivo.ts';
import '../../../src/games/rivivuZivo/launch.ts';
import { RivivuZivoBattleWnd } from '../../../src/games/rivivuZivo/run/one/RivivuZivoBattleWnd.ts';

beforeEach(() => startGame('RivivuZivo', content));

test('opens', () => {
  const { view } = WindowMgr.Instance.openWindow(RivivuZivoBattleWnd, { mapId: 1, difficulty: 1 });
  runFor(3000);
  console.info(driver.windows(), view.m_gameUI.m_hpBar.value);
  expect(view.m_game.children).toHaveLength(1);
});

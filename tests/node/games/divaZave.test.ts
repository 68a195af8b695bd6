import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { driver, input, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/divaZave/content/divaZave.ts';
import figures from '../../../src/games/divaZave/content/figures.ts';
import { DivaZaveCatchListWindow } from '../../../src/games/divaZave/sea/DivaZaveCatchListWindow.ts';
import { DivaZaveGameWnd } from '../../../src/games/divaZave/sea/DivaZaveGameWnd.ts';
import '../../../src/games/divaZave/launch.ts';

const log = (...all: unknown[]) => process.stderr.write(`${JSON.stringify(all)}\n`);
const [A, D] = [65, 68];

beforeEach(() => startGame('DivaZave', content, ...figures));

const game = () => WindowMgr.Instance.getOpenWindow(DivaZaveGameWnd)!.view;

function walk(key: number, ms: number): void {
  input.keyDown(key);
  runFor(ms);
  input.keyUp(key);
}

function dive(): void {
  walk(A, 1500);
  click('DivaZaveGameWnd/gameUI/dyBtn');
  click('DivaZaveLevelListWindow/btnClose');
  runFor(200);
}

test('a dive', () => {
  dive();
  expect(game().m_game.m_hook.visible).toBe(true);
  const t = performance.now();
  runFor(16_000);
  log((performance.now() - t) / 960, game().m_game.m_hook.y, driver.windows());
  runFor(10_000);
  log(driver.windows(), GameData.inst.getBaitNum(0), GameData.inst.getFishListNum(0));
});
void [EventBus, EventNames, D, DivaZaveCatchListWindow, expect];

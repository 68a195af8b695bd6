import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { driver, interfaceClock, runFor } from '#engine';
import { click, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/zuriDevo/content/figures.ts';
import content from '../../../src/games/zuriDevo/content/zuriDevo.ts';
import '../../../src/games/zuriDevo/launch.ts';
import { ZuriDevoData } from '../../../src/games/zuriDevo/ZuriDevoData.ts';
import { ZuriDevoEvents } from '../../../src/games/zuriDevo/ZuriDevoEvents.ts';
import type { PlayStyle } from './zuriDevoHero.ts';
import { blue, Hero, steady, xOf } from './zuriDevoHero.ts';

const [D, LEFT, RIGHT] = [68, 37, 39];
/** Maximum game time for a level. A steady player needs one or two minutes. */
const LEVEL_TIMEOUT_MS = 10 * 60_000;

beforeEach(() => {
  ZuriDevoData.inst.currentLevel = 1;
  startGame('ZuriDevo', content, figures);
});

/** Plays until the current level is won. After a defeat, the players try again. */
function winLevel(style: PlayStyle): void {
  const hero = new Hero(style);
  const level = ZuriDevoData.inst.currentLevel;
  const startMs = interfaceClock.now;
  while (ZuriDevoData.inst.currentLevel === level) {
    if (interfaceClock.now - startMs > LEVEL_TIMEOUT_MS) throw new Error(`Nobody can win level ${level}.`);
    hero.actOnce();
  }
}

/** The levels take a few seconds, but more than a minute on a very busy machine. */
const LEVELS_TIMEOUT_MS = 300_000;

test('the players can win all levels, by keyboard and by touch', { timeout: LEVELS_TIMEOUT_MS }, () => {
  winLevel(steady);
  click('ZuriDevoResultWnd/nextBtn');

  winLevel({ ...steady, usesTouch: true });
  click('ZuriDevoResultWnd/nextBtn');

  winLevel(steady);
  click('ZuriDevoResultWnd/exitBtn');

  runFor(500);
  expect(driver.windows()).not.toContain('ZuriDevoGameWnd');
});

/** Both players land at a revive point of the first level, and then walk into the gap beside it. */
function loseBesideRevivePoint(revivePointX: number): void {
  EventBus.Send(ZuriDevoEvents.MVC_REVIVE_POINT, [revivePointX]);
  EventBus.Send(ZuriDevoEvents.MVC_REVIVE);
  runFor(1000);
  holdKeys(300, D, RIGHT);
  runUntilPressable('ZuriDevoResultWnd/reviveBtn');
}

test('the players can continue at the revive point after watching a video', () => {
  const revivePointX = 3000;
  const videoMs = 2000;
  loseBesideRevivePoint(revivePointX);

  makeNextVideoLast(videoMs);
  click('ZuriDevoResultWnd/reviveBtn');
  expect(driver.windows()).toContain('ZuriDevoResultWnd');

  runFor(videoMs + 1000);
  expect(driver.windows()).not.toContain('ZuriDevoResultWnd');
  holdKeys(200, LEFT);
  const revivedX = xOf(blue);
  expect(revivedX).toBeLessThan(revivePointX);
  expect(revivedX).toBeGreaterThan(revivePointX - 100);
});

test('the player can leave the game from the pause window', () => {
  click('ZuriDevoGameWnd/pauseBtn');
  click('ZuriDevoPauseWnd/homeBtn');
  runFor(500);

  expect(driver.windows()).not.toContain('ZuriDevoGameWnd');
});

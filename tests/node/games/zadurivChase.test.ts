import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { Utils } from '#core/Utils';
import { driver, input, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/zadurivUduduzuv/content/figures.ts';
import content from '../../../src/games/zadurivUduduzuv/content/ZadurivUduduzuv.ts';
import '../../../src/games/zadurivUduduzuv/launch.ts';
import { SupermanEvents } from '../../../src/games/zadurivUduduzuv/SupermanEvents.ts';
import { SupermanGameWnd } from '../../../src/games/zadurivUduduzuv/SupermanGameWnd.ts';
import { SupermanResultWnd } from '../../../src/games/zadurivUduduzuv/SupermanResultWnd.ts';

interface Player {
  /** So often it looks where to fly. */
  readonly lookMs: number;
  /** By so many pixels its finger misses the place. */
  readonly misses: number;
  /** What a hit costs it: below nothing it flies into all that comes. */
  readonly hit: number;
}

const steady: Player = { lookMs: 150, misses: 0, hit: 1000 };
const clumsy: Player = { lookMs: 600, misses: 160, hit: 1000 };
const reckless: Player = { lookMs: 150, misses: 0, hit: -1000 };

const LONGEST_CHASE_MS = 120_000;
const LONGEST_WAIT_MS = 60_000;
const FINGER = 1;
const HEIGHTS = Array.from({ length: 21 }, (_, i) => i * 20);
/** A body and what comes meet within so many pixels, from middle to middle. */
const REACH = 116;

beforeEach(() => startGame('Superman', content, ...figures));

const scene = () => WindowMgr.Instance.getOpenWindow(SupermanGameWnd)!.view.m_Scene;
const middle = ({ y, height }: { readonly y: number; readonly height: number }) => y + height / 2;
const ending = () => WindowMgr.Instance.getOpenWindow(SupermanResultWnd);

function dragBy(way: number): void {
  input.down(FINGER, 640, 360);
  input.move(FINGER, 640, 360 + Math.min(Math.max(way, -350), 350));
  input.up(FINGER, 640, 360);
}

/** Drags the hero as near to the enemy's height as what comes allows. */
function chase({ lookMs, misses, hit }: Player): void {
  const { m_superhuman1: hero, m_superhuman2: enemy, m_explosivesScene } = scene();
  for (let ms = 0; ms < LONGEST_CHASE_MS && !ending(); ms += lookMs) {
    const coming = m_explosivesScene.children.filter(({ x }) => x < hero.x + 700 && x > hero.x - 100);
    const cost = (at: number) =>
      Math.abs(at - enemy.y) * 0.6 +
      Math.abs(at - hero.y) * 0.3 +
      hit * coming.filter((thing) => Math.abs(middle(thing) - at - hero.height / 2) < REACH).length;
    const best = HEIGHTS.reduce((a, b) => (cost(b) < cost(a) ? b : a), hero.y);
    dragBy(best - hero.y + Utils.MakeRandomInt(misses + 1, -misses));
    runFor(lookMs);
  }
}

/** To an edge, and hands off. */
function waitAt(edge: -1 | 1): void {
  for (let i = 0; i < 2; i++) dragBy(edge * 350);
  for (let ms = 0; ms < LONGEST_WAIT_MS && !ending(); ms += 1000) runFor(1000);
}

/** How many of some chases are won. */
function countWins(chases: number, play: () => void): number {
  let wins = 0;
  for (let seed = 1; seed <= chases; seed++) {
    driver.seed(seed);
    EventBus.Send(SupermanEvents.MVC_RETRY);
    play();
    if (ending()?.uiOpenData?.result === 0) wins++;
    ending()?.close();
    runFor(500);
  }
  return wins;
}

test('lost by flying into everything, tried again and won, and home', () => {
  click('SupermanGameWnd/pauseBtn');
  click('SupermanPauseWnd/continue');
  driver.seed(3);
  chase(reckless);
  expect(ending()?.uiOpenData?.result).toBe(1);
  click('SupermanResultWnd/retryBtn');
  runFor(300);
  chase(steady);
  expect(ending()?.uiOpenData?.result).toBe(0);
  click('SupermanResultWnd/homeBtn');
  runFor(500);
  expect(driver.windows()).not.toContain('SupermanGameWnd');
});

test('whoever dodges wins, whoever is slow and misses does every second time, and nobody who waits at an edge', () => {
  expect(countWins(4, () => chase(steady))).toBe(4);
  expect([3, 4, 5]).toContain(countWins(8, () => chase(clumsy)));
  expect(countWins(3, () => waitAt(-1)) + countWins(3, () => waitAt(1))).toBe(0);
});

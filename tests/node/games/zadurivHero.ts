import { Utils } from '#core/Utils';
import { input, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/zadurivUduduzuv/content/figures.ts';
import content from '../../../src/games/zadurivUduduzuv/content/ZadurivUduduzuv.ts';
import '../../../src/games/zadurivUduduzuv/launch.ts';
import { SupermanGameWnd } from '../../../src/games/zadurivUduduzuv/SupermanGameWnd.ts';
import { SupermanResultWnd } from '../../../src/games/zadurivUduduzuv/SupermanResultWnd.ts';

export interface Player {
  /** So often it looks where to fly. */
  readonly lookMs: number;
  /** By so many pixels its finger misses the place. */
  readonly misses: number;
  /** What a hit costs it: below nothing it flies into all that comes. */
  readonly hit: number;
}

export const steady: Player = { lookMs: 150, misses: 0, hit: 1000 };
export const clumsy: Player = { lookMs: 600, misses: 160, hit: 1000 };

const LONGEST_CHASE_MS = 120_000;
const LONGEST_WAIT_MS = 60_000;
const FINGER = 1;
/** Two bodies that are no farther apart in height than this will meet. */
const NEAR = 100;
const HEIGHTS = Array.from({ length: 22 }, (_, i) => i * 20);
/** A body and what comes meet within so many pixels, from middle to middle. */
const REACH = 163;

export const startChase = () => startGame('Superman', content, ...figures);

const scene = () => WindowMgr.Instance.getOpenWindow(SupermanGameWnd)!.view.m_Scene;
const middle = ({ y, height }: { readonly y: number; readonly height: number }) => y + height / 2;
export const ending = () => WindowMgr.Instance.getOpenWindow(SupermanResultWnd);

function dragBy(way: number): void {
  input.down(FINGER, 640, 360);
  input.move(FINGER, 640, 360 + Math.min(Math.max(way, -350), 350));
  input.up(FINGER, 640, 360);
}

/** Drags the hero as near to the enemy's height as what comes allows. */
export function chase({ lookMs, misses, hit }: Player): void {
  const { m_superhuman1: hero, m_superhuman2: enemy, m_explosivesScene } = scene();
  for (let ms = 0; ms < LONGEST_CHASE_MS && !ending(); ms += lookMs) {
    const coming = m_explosivesScene.children.filter(({ x }) => x < hero.x + 700 && x > hero.x - 100);
    const cost = (at: number) =>
      Math.max(0, Math.abs(at - enemy.y) - NEAR) * 0.6 +
      Math.abs(at - hero.y) * 0.3 +
      hit * coming.filter((thing) => Math.abs(middle(thing) - at - hero.height / 2) < REACH).length;
    const best = HEIGHTS.reduce((a, b) => (cost(b) < cost(a) ? b : a), hero.y);
    if (best !== hero.y) dragBy(best - hero.y + Utils.MakeRandomInt(misses + 1, -misses));
    runFor(lookMs);
  }
}

/** To a place between the upper edge, 0, and the lower one, 1, and hands off. */
export function waitAt(place: number): void {
  const { m_superhuman1: hero, height } = scene();
  for (let i = 0; i < 2; i++) dragBy(place * (height - hero.height) - hero.y);
  for (let ms = 0; ms < LONGEST_WAIT_MS && !ending(); ms += 1000) runFor(1000);
}

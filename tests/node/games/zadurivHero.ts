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
  readonly decisionIntervalMs: number;
  /** By so many pixels its finger misses the place. */
  readonly aimErrorPx: number;
  /** What a hit costs it: below nothing it flies into all that comes. */
  readonly hitCost: number;
}

export const steady: Player = { decisionIntervalMs: 150, aimErrorPx: 0, hitCost: 1000 };
export const clumsy: Player = { decisionIntervalMs: 600, aimErrorPx: 160, hitCost: 1000 };

const CHASE_TIMEOUT_MS = 120_000;
const WAIT_TIMEOUT_MS = 60_000;
const FINGER_ID = 1;
/** Two bodies that are no farther apart in height than this will meet. */
const RAM_HEIGHT_TOLERANCE_PX = 100;
const POSSIBLE_HERO_Y = Array.from({ length: 22 }, (_, i) => i * 20);
/** A body and what comes meet within so many pixels, from middle to middle. */
const COLLISION_DISTANCE_PX = 163;

export const startChase = () => startGame('Superman', content, ...figures);

const scene = () => WindowMgr.Instance.getOpenWindow(SupermanGameWnd)!.view.m_Scene;
const centerYOf = ({ y, height }: { readonly y: number; readonly height: number }) => y + height / 2;
export const resultWindow = () => WindowMgr.Instance.getOpenWindow(SupermanResultWnd);

function dragBy(distance: number): void {
  input.down(FINGER_ID, 640, 360);
  input.move(FINGER_ID, 640, 360 + Math.min(Math.max(distance, -350), 350));
  input.up(FINGER_ID, 640, 360);
}

/** Drags the hero as near to the enemy's height as what comes allows. */
export function playChase({ decisionIntervalMs, aimErrorPx, hitCost }: Player): void {
  const { m_superhuman1: hero, m_superhuman2: enemy, m_explosivesScene } = scene();
  for (let ms = 0; ms < CHASE_TIMEOUT_MS && !resultWindow(); ms += decisionIntervalMs) {
    const nearbyObstacles = m_explosivesScene.children.filter(
      ({ x }) => x < hero.x + 700 && x > hero.x - 100,
    );
    const cost = (heroY: number) =>
      Math.max(0, Math.abs(heroY - enemy.y) - RAM_HEIGHT_TOLERANCE_PX) * 0.6 +
      Math.abs(heroY - hero.y) * 0.3 +
      hitCost *
        nearbyObstacles.filter(
          (obstacle) => Math.abs(centerYOf(obstacle) - heroY - hero.height / 2) < COLLISION_DISTANCE_PX,
        ).length;
    const bestY = POSSIBLE_HERO_Y.reduce((a, b) => (cost(b) < cost(a) ? b : a), hero.y);
    if (bestY !== hero.y) dragBy(bestY - hero.y + Utils.MakeRandomInt(aimErrorPx + 1, -aimErrorPx));
    runFor(decisionIntervalMs);
  }
}

/** To a place between the upper edge, 0, and the lower one, 1, and hands off. */
export function waitAt(heightShare: number): void {
  const { m_superhuman1: hero, height } = scene();
  for (let i = 0; i < 2; i++) dragBy(heightShare * (height - hero.height) - hero.y);
  for (let ms = 0; ms < WAIT_TIMEOUT_MS && !resultWindow(); ms += 1000) runFor(1000);
}

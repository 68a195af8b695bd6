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
  readonly decisionIntervalMs: number;
  /** Maximum distance by which a drag misses the intended position. */
  readonly aimErrorPx: number;
  /**
   * How much the player wants to avoid an obstacle. With a negative value, the player flies into obstacles on purpose.
   */
  readonly hitCost: number;
}

export const steadyPlayer: Player = { decisionIntervalMs: 150, aimErrorPx: 0, hitCost: 1000 };
export const clumsyPlayer: Player = { decisionIntervalMs: 600, aimErrorPx: 160, hitCost: 1000 };

const CHASE_TIMEOUT_MS = 120_000;
const WAIT_TIMEOUT_MS = 60_000;
const FINGER_ID = 1;
/** Maximum difference in height at which the hero still rams the enemy. */
const RAM_HEIGHT_TOLERANCE_PX = 100;
const POSSIBLE_HERO_Y = Array.from({ length: 22 }, (_, i) => i * 20);
/** The hero and an obstacle collide if the difference between the heights of their centres is smaller than this. */
const COLLISION_DISTANCE_PX = 163;

export const startChase = () => startGame('Superman', content, ...figures);

export const scene = () => WindowMgr.Instance.getOpenWindow(SupermanGameWnd)!.view.m_Scene;
const centerYOf = ({ y, height }: { readonly y: number; readonly height: number }) => y + height / 2;
export const resultWindow = () => WindowMgr.Instance.getOpenWindow(SupermanResultWnd);

function dragBy(distance: number): void {
  input.down(FINGER_ID, 640, 360);
  input.move(FINGER_ID, 640, 360 + Math.min(Math.max(distance, -350), 350));
  input.up(FINGER_ID, 640, 360);
}

/** Plays until the chase ends: drags the hero towards the enemy's height, but around obstacles. */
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

/**
 * Drags the hero to a height, from 0 for the upper edge to 1 for the lower one, then does nothing until the chase ends.
 */
export function waitAt(heightShare: number): void {
  const { m_superhuman1: hero, height } = scene();
  for (let i = 0; i < 2; i++) dragBy(heightShare * (height - hero.height) - hero.y);
  for (let ms = 0; ms < WAIT_TIMEOUT_MS && !resultWindow(); ms += 1000) runFor(1000);
}

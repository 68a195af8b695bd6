import type { PointData } from 'pixi.js';
import { expect } from 'vitest';
import { driver, input } from '#engine';
import { GameData } from '#savedata/GameData';
import { SaveStore } from '#savedata/SaveStore';

/** Any number but the mouse's: tests play with fingers. */
const FIRST_FINGER = 1;
const TAP_MS = 50;

/** Where each finger is that is down. */
const fingers = new Map<number, { readonly x: number; readonly y: number }>();

/** The player looks for something that nobody can press now. */
export class OutOfReachError extends Error {}

/**
 * Presses and lifts a finger on an object as soon as it is in reach: `click('ZuriDevoGameWnd/pauseBtn')`. Whatever that
 * does, the save must be stored then.
 */
export function click(path: string): void {
  runUntilPressable(path);
  press(path);
  driver.advance(TAP_MS);
  liftFinger();
  const { gameData } = GameData.inst;
  const stored = SaveStore.inst.getData() ?? '{}';
  if (gameData) expect(earned(stored), `stored after ${path}`).toEqual(earned(JSON.stringify(gameData)));
}

/**
 * What a save holds but for what changes by itself: the time, the rivals, and with a mere look into a bag its empty places
 * and the order of the pets.
 */
function earned(save: string): unknown {
  const isThere = (entry: unknown) => entry !== null && !(Array.isArray(entry) && entry.length === 0);
  const whole = JSON.parse(save, (_field, value) => (Array.isArray(value) ? value.filter(isThere) : value));
  const zaRUDPetIds = [...(whole.zaRUDPetIds ?? [])].sort();
  return { ...whole, aliveTime: 0, topData: [], zaRUDPetIds };
}

/** Clicks the first of these buttons that the window in front has in reach. False if it has none of them. */
export function clickFirstAvailable(...names: readonly string[]): boolean {
  const window = driver.windows().at(-1);
  const path = names.map((name) => `${window}/${name}`).find((path) => driver.find(path)?.touchable);
  if (path) click(path);
  return path !== undefined;
}

/** Puts a finger down on a place of the stage, and lifts it after so long. */
export function tapAt({ x, y }: PointData, forMs = 0): void {
  input.down(FIRST_FINGER, x, y);
  driver.advance(forMs);
  input.up(FIRST_FINGER, x, y);
}

/** Puts a finger on the middle of an object and leaves it there. Several hold several things. */
export function press(path: string, finger = FIRST_FINGER): void {
  const place = middleOf(path);
  fingers.set(finger, place);
  input.down(finger, place.x, place.y);
}

/** Moves a finger that is down, in stage units. */
export function drag(byX: number, byY: number, finger = FIRST_FINGER): void {
  const { x, y } = fingers.get(finger) ?? input.pointer;
  fingers.set(finger, { x: x + byX, y: y + byY });
  input.move(finger, x + byX, y + byY);
}

export function liftFinger(finger = FIRST_FINGER): void {
  const { x, y } = fingers.get(finger) ?? input.pointer;
  fingers.delete(finger);
  input.up(finger, x, y);
}

/** Winds the time on until an object can be pressed. */
export function runUntilPressable(path: string, withinMs = 20_000): void {
  for (let ms = 0; ms < withinMs && !driver.find(path)?.touchable; ms += 100) driver.advance(100);
  middleOf(path);
}

function middleOf(path: string): { x: number; y: number } {
  const found = driver.find(path);
  if (!found?.touchable) {
    throw new OutOfReachError(
      `${path} ${found ? 'is covered' : 'is not there'}; open are ${driver.windows()}`,
    );
  }
  return { x: found.x + found.width / 2, y: found.y + found.height / 2 };
}

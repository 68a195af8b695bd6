import type { PointData } from 'pixi.js';
import { expect } from 'vitest';
import { driver, input } from '#engine';
import { GameData } from '#savedata/GameData';
import { SaveStore } from '#savedata/SaveStore';
import { findDeadButton } from './findDeadButton.ts';

/** Id of the finger that tests use by default. Any id works, except that of the mouse. */
const FIRST_FINGER = 1;
const TAP_DURATION_MS = 50;

/** Stage positions of the fingers that are down, by finger id. */
const fingerPositions = new Map<number, { readonly x: number; readonly y: number }>();

/** Thrown when a test wants to press an object that is missing or covered. */
export class OutOfReachError extends Error {}

/**
 * Waits until an object can be pressed, then taps it: `click('ZuriDevoGameWnd/pauseBtn')`. Also checks that the game has
 * stored every change of its save by then, and that no visible button is without a function.
 */
export function click(path: string): void {
  runUntilPressable(path);
  expectAllButtonsToWork();
  press(path);
  driver.advance(TAP_DURATION_MS);
  liftFinger();
  expectAllButtonsToWork();
  const { gameData } = GameData.inst;
  const storedText = SaveStore.inst.getData() ?? '{}';
  if (gameData)
    expect(playerProgress(storedText), `stored after ${path}`).toEqual(
      playerProgress(JSON.stringify(gameData)),
    );
}

const expectAllButtonsToWork = () =>
  expect(findDeadButton()?.name, 'button without a function').toBeUndefined();

/**
 * Returns a save without the parts that change even if the player does nothing: the time, the rivals' scores, and the empty
 * slots and order of pets, which change when a bag is opened.
 */
function playerProgress(saveText: string): unknown {
  const isFilled = (entry: unknown) => entry !== null && !(Array.isArray(entry) && entry.length === 0);
  const save = JSON.parse(saveText, (_field, value) =>
    Array.isArray(value) ? value.filter(isFilled) : value,
  );
  const zaRUDPetIds = [...(save.zaRUDPetIds ?? [])].sort();
  return { ...save, aliveTime: 0, topData: [], zaRUDPetIds };
}

/** Clicks the first of these buttons that can be pressed in the front window. Returns false if there is none. */
export function clickFirstAvailable(...names: readonly string[]): boolean {
  const window = driver.windows().at(-1);
  const path = names.map((name) => `${window}/${name}`).find((path) => driver.find(path)?.canBePressedSoon);
  if (path) click(path);
  return path !== undefined;
}

/** Presses a point of the stage with a finger for `durationMs`. */
export function tapAt({ x, y }: PointData, durationMs = 0): void {
  input.down(FIRST_FINGER, x, y);
  driver.advance(durationMs);
  input.up(FIRST_FINGER, x, y);
}

/** Puts a finger down on the centre of an object and keeps it there. Use several finger ids to hold several objects. */
export function press(path: string, finger = FIRST_FINGER): void {
  const center = centerOf(path);
  fingerPositions.set(finger, center);
  input.down(finger, center.x, center.y);
}

/** Moves a finger that is down by this distance, in stage units. */
export function drag(dx: number, dy: number, finger = FIRST_FINGER): void {
  const { x, y } = fingerPositions.get(finger) ?? input.pointer;
  fingerPositions.set(finger, { x: x + dx, y: y + dy });
  input.move(finger, x + dx, y + dy);
}

export function liftFinger(finger = FIRST_FINGER): void {
  const { x, y } = fingerPositions.get(finger) ?? input.pointer;
  fingerPositions.delete(finger);
  input.up(finger, x, y);
}

/** Runs the game until an object can be pressed. Throws an `OutOfReachError` if that takes too long. */
export function runUntilPressable(path: string, timeoutMs = 20_000): void {
  for (let ms = 0; ms < timeoutMs && !driver.find(path)?.canBePressed; ms += 100) driver.advance(100);
  centerOf(path);
}

/** Returns the centre of an object. Throws an `OutOfReachError` if it can't be pressed. */
function centerOf(path: string): { x: number; y: number } {
  const found = driver.find(path);
  if (!found?.canBePressed) throw new OutOfReachError(driver.explainUnpressable(path));
  return { x: found.x + found.width / 2, y: found.y + found.height / 2 };
}

import { readFileSync } from 'node:fs';
import { runInThisContext } from 'node:vm';
import { driver, input, MemoryStorage, stage, useStorage } from '#engine';
import { tableFiles } from '../../src/table/order.ts';

/** Any number but the mouse's: tests play with fingers. */
const FIRST_FINGER = 1;
const TAP_MS = 50;

/** Where each finger is that is down. */
const fingers = new Map<number, { readonly x: number; readonly y: number }>();

/** An empty stage, no finger on it and nothing stored: for the beginning of each test of a part. */
export function clearStage(): void {
  input.releaseAll();
  for (const child of [...stage.children]) child.dispose();
  useStorage(new MemoryStorage());
}

/**
 * Starts the built package as a page does, but for the drawing. Once for each test file: its windows and its
 * save data live as long as the file.
 */
export async function startPackage(): Promise<void> {
  useStorage(new MemoryStorage());
  for (const table of tableFiles) runInThisContext(readFileSync(`dist/table/${table}.js`, 'utf8'));
  await import('../../src/main.ts');
}

export function advance(ms: number): void {
  driver.advance(ms);
}

/** Presses and lifts a finger on an object, which must be in reach: `click('LauncherWnd/gamesBtn')`. */
export function click(path: string): void {
  press(path);
  driver.advance(TAP_MS);
  lift();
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

export function lift(finger = FIRST_FINGER): void {
  const { x, y } = fingers.get(finger) ?? input.pointer;
  fingers.delete(finger);
  input.up(finger, x, y);
}

/** Winds the time on until an object can be pressed. */
export function reach(path: string, withinMs = 20_000): void {
  for (let ms = 0; ms < withinMs && !driver.find(path)?.touchable; ms += 100) driver.advance(100);
  middleOf(path);
}

function middleOf(path: string): { x: number; y: number } {
  const found = driver.find(path);
  if (!found?.touchable) {
    throw new Error(`${path} ${found ? 'is covered' : 'is not there'}; open are ${driver.windows()}`);
  }
  return { x: found.x + found.width / 2, y: found.y + found.height / 2 };
}

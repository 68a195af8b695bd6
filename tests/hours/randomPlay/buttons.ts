import type { DisplayObject } from '#engine';
import { input, stage } from '#engine';
import { tapAt } from '#tests/harness/fingers';
import { visibleInFrontWindow } from '#tests/harness/visibleInFrontWindow';

const TAP_DURATION_MS = 50;

export const isButton = ({ minTouchSize, onClick }: DisplayObject) => minTouchSize > 0 || onClick !== null;

/** Returns all objects in the front window that can be pressed now and that react to it. */
export function buttonsInReach(): DisplayObject[] {
  return [...visibleInFrontWindow()].filter((object) => isButton(object) && input.canTap(object));
}

export const tap = (button: DisplayObject) => tapAt(button.middleIn(stage), TAP_DURATION_MS);

export const pickRandom = <T>(items: readonly T[]): T | undefined =>
  items[Math.floor(Math.random() * items.length)];

/** Returns true with this probability, from 0 to 1. */
export const chance = (probability: number) => Math.random() < probability;

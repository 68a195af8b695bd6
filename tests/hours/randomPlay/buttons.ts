import type { DisplayObject } from '#engine';
import { input, stage } from '#engine';
import { tapAt } from '#tests/harness/fingers';
import { visibleInFrontWindow } from '#tests/harness/visibleInFrontWindow';

const TAP_MS = 50;

/** All that a finger reaches in the window in front, and that answers it. */
export function buttonsInReach(): DisplayObject[] {
  return [...visibleInFrontWindow()].filter(
    (object) => (object.minTouchSize > 0 || object.onClick) && input.canPress(object),
  );
}

export const tap = (button: DisplayObject) => tapAt(button.middleIn(stage), TAP_MS);

export const pickRandom = <T>(things: readonly T[]): T | undefined =>
  things[Math.floor(Math.random() * things.length)];

export const chance = (share: number) => Math.random() < share;

import type { DisplayObject } from '#engine';
import { input, stage } from '#engine';
import { tapAt } from '#tests/harness/fingers';
import { seenInFront } from '#tests/harness/seenInFront';

const TAP_MS = 50;

/** All that a finger reaches in the window in front, and that answers it. */
export function buttonsInReach(): DisplayObject[] {
  return [...seenInFront()].filter(
    (object) => (object.fingerRoom > 0 || object.onClick) && input.canPress(object),
  );
}

export const tap = (button: DisplayObject) => tapAt(button.middleIn(stage), TAP_MS);

export const oneOf = <T>(things: readonly T[]): T | undefined =>
  things[Math.floor(Math.random() * things.length)];

export const chance = (share: number) => Math.random() < share;

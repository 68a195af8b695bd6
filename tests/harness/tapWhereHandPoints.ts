import type { PointData } from 'pixi.js';
import { driver, input, STEP_MS, stage } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import { tapAt } from './fingers.ts';
import { visibleInFrontWindow } from './visibleInFrontWindow.ts';

const TAP_DURATION_MS = 50;

/** Returns the stage position that the pointing hand in the front window points at. */
function handTarget(): PointData | null {
  for (const object of visibleInFrontWindow())
    if (object.getScript(PointingHand))
      return object.convertPointTo(stage, { x: object.width / 2, y: object.height });
  return null;
}

/** Taps where the pointing hand of the game's tutorial points. Returns false if there is no hand. */
export function tapWhereHandPoints(durationMs = TAP_DURATION_MS): boolean {
  const target = handTarget();
  if (!target) return false;
  // Right after a window has opened, players need a moment to see it.
  while (input.isBlocked(target)) driver.advance(STEP_MS);
  tapAt(target, durationMs);
  return true;
}

import type { PointData } from 'pixi.js';
import { stage } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import { tapAt } from './fingers.ts';
import { visibleInFrontWindow } from './visibleInFrontWindow.ts';

const TAP_MS = 50;

/** Where the hand of the game or of the window over it points now. */
function fingertip(): PointData | null {
  for (const object of visibleInFrontWindow())
    if (object.getScript(PointingHand))
      return object.convertPointTo(stage, { x: object.width / 2, y: object.height });
  return null;
}

/** Presses what the game's hand points at, as a player does who was told nothing else. False if it points nowhere. */
export function tapWhereHandPoints(forMs = TAP_MS): boolean {
  const tip = fingertip();
  if (!tip) return false;
  tapAt(tip, forMs);
  return true;
}

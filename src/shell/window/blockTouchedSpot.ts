import type { PointData } from 'pixi.js';
import { input } from '#engine';
import { uiSettings } from '#toolkit';
import { DOUBLE_PRESS_MS } from '../controls/isDoublePress.ts';

/** Because of an effect or its files, a window may open this long after the press that has caused it. */
const MAX_OPENING_DELAY_MS = 1000;

/**
 * Ignores presses for a moment where a finger has just closed a window, or moved other buttons to this spot. Otherwise
 * the second half of an accidental double press would hit what is there now. The rest of the screen reacts at once.
 */
export function blockTouchedSpot(): void {
  if (input.event) blockSpot(input.event);
}

/** Does the same for a window that has just opened, even if its button was pressed a moment ago. */
export function blockRecentlyTouchedSpots(): void {
  for (const position of input.recentlyPressedPositions(MAX_OPENING_DELAY_MS)) blockSpot(position);
}

const blockSpot = (position: PointData) =>
  input.blockPressesAt(position, uiSettings.minTouchSize, DOUBLE_PRESS_MS);

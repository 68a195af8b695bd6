import type { PointData } from 'pixi.js';
import { input, interfaceClock } from '#engine';
import { uiSettings } from '#toolkit';
import { DOUBLE_PRESS_MS } from '../controls/isDoublePress.ts';

/** Nobody recognises a new button and presses it within this time. */
const MIN_REACTION_MS = 300;

/**
 * Ignores presses for a moment where a finger has just closed a window, or moved other buttons to this spot. Otherwise
 * the second half of an accidental double press would hit what is there now. The rest of the screen reacts at once.
 */
export function blockTouchedSpot(): void {
  if (input.event) blockSpot(input.event, DOUBLE_PRESS_MS);
}

/**
 * Ignores the second half of an accidental double press whose first half has opened a window, even if the window has
 * opened a moment after it.
 */
export function blockRecentlyTouchedSpots(): void {
  for (const { position, startMs } of input.recentPresses()) {
    const remainingMs = startMs + DOUBLE_PRESS_MS - interfaceClock.now;
    blockSpot(position, Math.max(remainingMs, MIN_REACTION_MS));
  }
}

const blockSpot = (position: PointData, durationMs: number) =>
  input.blockPressesAt(position, uiSettings.minTouchSize, durationMs);

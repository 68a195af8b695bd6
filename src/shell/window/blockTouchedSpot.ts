import type { PointData } from 'pixi.js';
import { DisplayObject, input, interfaceClock, stage } from '#engine';
import { uiSettings } from '#toolkit';
import { DOUBLE_PRESS_MS } from '../controls/isDoublePress.ts';

/**
 * Blocks touches for a moment where a finger has just closed a window, or moved other buttons to this spot. Otherwise
 * the second half of an accidental double press would hit what is there now. The rest of the screen reacts at once.
 */
export function blockTouchedSpot(): void {
  const { event } = input;
  if (!event) return;
  const cover = coverSpot(event);
  interfaceClock.once(DOUBLE_PRESS_MS, cover, () => {
    cover.dispose();
    // Fingers that are still down now press what was behind the cover, for example a joystick.
    input.repeatHeldPressesOn(stage);
  });
}

/** Adds an invisible object that keeps touches around a point from everything behind it. */
function coverSpot({ x, y }: PointData): DisplayObject {
  const size = uiSettings.minTouchSize;
  const cover = stage.addChild(new DisplayObject());
  cover.setSize(size, size);
  cover.moveTo(x - size / 2, y - size / 2);
  // Touches here press nothing, neither the cover nor what is behind it.
  cover.touchable = false;
  cover.blocksTouches = true;
  return cover;
}

import { DisplayObject, input, interfaceClock, stage } from '#engine';
import { uiSettings } from '#toolkit';
import { DOUBLE_PRESS_MS } from '../controls/isDoublePress.ts';

/**
 * Blocks touches for a moment where a finger has just closed a window. Otherwise the second half of an accidental
 * double press would hit the window below. The rest of the screen reacts at once.
 */
export function blockTouchedSpot(): void {
  const { event } = input;
  if (!event) return;
  const { minTouchSize } = uiSettings;
  const blocker = stage.addChild(new DisplayObject());
  blocker.setSize(minTouchSize, minTouchSize);
  blocker.moveTo(event.x - minTouchSize / 2, event.y - minTouchSize / 2);
  // Never receives events itself, but keeps them from everything behind it.
  blocker.touchable = false;
  blocker.blocksTouches = true;
  interfaceClock.once(DOUBLE_PRESS_MS, blocker, () => {
    blocker.dispose();
    // A finger may have pressed the joystick here meanwhile. If it is still there, the joystick now receives the press.
    input.pressAgain(stage);
  });
}

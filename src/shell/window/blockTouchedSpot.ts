import { DisplayObject, input, interfaceClock, stage } from '#engine';
import { uiSettings } from '#toolkit';
import { DOUBLE_PRESS_MS } from '../controls/isDoublePress.ts';

/**
 * The place where a finger is just closing a window takes no press for a moment: the second half of a hasty double press
 * is not meant for what lies beneath. All else answers at once.
 */
export function blockTouchedSpot(): void {
  const { event } = input;
  if (!event) return;
  const { minTouchSize } = uiSettings;
  const blocker = stage.addChild(new DisplayObject());
  blocker.setSize(minTouchSize, minTouchSize);
  blocker.moveTo(event.x - minTouchSize / 2, event.y - minTouchSize / 2);
  blocker.touchable = false;
  blocker.blocksTouches = true;
  interfaceClock.once(DOUBLE_PRESS_MS, blocker, () => {
    blocker.dispose();
    // A thumb that still lies there steers.
    input.pressAgain(stage);
  });
}

import type { DisplayObject } from '#engine';
import { interfaceClock } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';

const PULL_KEY_DELAY_MS = 800;

/**
 * Connects the button to the key for pulling. The delay prevents players who are still pulling from closing the window
 * too early.
 */
export function addPullKeyAfterDelay(button: DisplayObject): void {
  interfaceClock.once(PULL_KEY_DELAY_MS, button, () => button.addScript(new ButtonKey('J')));
}

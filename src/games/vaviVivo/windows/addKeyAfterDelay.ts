import type { DisplayObject } from '#engine';
import { interfaceClock } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';

const KEY_ACTIVATION_DELAY_MS = 800;

/**
 * Connects the button to the key for pulling. The delay prevents players who are still pulling from closing the window
 * too early.
 */
export function addKeyAfterDelay(button: DisplayObject): void {
  interfaceClock.once(KEY_ACTIVATION_DELAY_MS, button, () => button.addScript(new ButtonKey('J')));
}

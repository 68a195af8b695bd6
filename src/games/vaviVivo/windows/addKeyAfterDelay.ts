import type { DisplayObject } from '#engine';
import { interfaceClock } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';

const KEY_DELAY_MS = 800;

/** The key that pulls also goes on from here, once whoever still hammers on it has seen what he has caught. */
export function addKeyAfterDelay(button: DisplayObject): void {
  interfaceClock.once(KEY_DELAY_MS, button, () => button.addScript(new ButtonKey('J')));
}

import type { DisplayObject } from '#engine';
import { interfaceClock } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';

const SEEN_MS = 800;

/** The key that pulls also goes on from here, once whoever still hammers on it has seen what he has caught. */
export function keyWhenSeen(button: DisplayObject): void {
  interfaceClock.once(SEEN_MS, button, () => button.addScript(new ButtonKey('J')));
}

import type { DisplayObject } from '#engine';
import { trackSingleButton } from './trackHeldButton.ts';

/**
 * Calls `attack` when a button or its key is pressed, and again in every step while it is held:
 *
 *     attackWhileHeld(m_atkBtn, 'J', () => this.hero.attack());
 *
 * `attack` has to check the weapon's cooldown itself. `isPress` is true only in the first call, for example to show a
 * message once.
 */
export function attackWhileHeld(
  button: DisplayObject,
  key: string,
  attack: (isPress: boolean) => void,
): void {
  trackSingleButton(button, { key, onPress: () => attack(true), onHold: () => attack(false) });
}

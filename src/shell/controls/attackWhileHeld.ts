import type { DisplayObject } from '#engine';
import { trackHeldButton } from './trackHeldButton.ts';

/**
 * Strikes when a button or its key is pressed, and goes on while it is held:
 *
 *     attackWhileHeld(m_atkBtn, 'J', () => this.hero.attack());
 *
 * `strike` is asked in every step and keeps the pace of its weapon itself: it does nothing until the last blow is over.
 * `isPress` in the first one, for what should be said only once.
 */
export function attackWhileHeld(
  button: DisplayObject,
  key: string,
  attack: (isPress: boolean) => void,
): void {
  trackHeldButton([[button, key]], (held, heldBefore) => {
    if (held) attack(held !== heldBefore);
  });
}

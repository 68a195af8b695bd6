import type { DisplayObject } from '#engine';
import { trackHeldButton } from './trackHeldButton.ts';

/**
 * Acts when a button or its key goes down, not when the thumb lifts: `onPress(m_jumpBtn, 'K', () => this.hero.jump())`.
 * `release` runs when it is let go.
 */
export function onPress(
  button: DisplayObject,
  key: string,
  press: () => void,
  release: () => void = () => {},
): void {
  trackHeldButton([[button, key]], (held, heldBefore) => {
    if (held === heldBefore) return;
    if (held) press();
    else release();
  });
}

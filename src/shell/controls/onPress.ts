import type { DisplayObject } from '#engine';
import { trackSingleButton } from './trackHeldButton.ts';

/**
 * Calls `press` when a button or its key goes down, without waiting for the finger to be lifted: `onPress(m_jumpBtn,
 * 'K', () => this.hero.jump())`. Calls `release` when it is lifted.
 */
export function onPress(
  button: DisplayObject,
  key: string,
  press: () => void,
  release: () => void = () => {},
): void {
  trackSingleButton(button, { key, onPress: press, onRelease: release });
}

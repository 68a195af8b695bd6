import type { DisplayObject } from '#engine';
import { trackSingleButton } from './trackHeldButton.ts';

/**
 * Calls `press` when a button or its key goes down, without waiting for the finger to be lifted: `onPress(m_jumpBtn,
 * 'K', () => this.hero.jump())`. Calls `release` when it is lifted. A finger or key that is already down when a window
 * closes or the button appears doesn't count. For attacks that continue then, use `trackSingleButton`.
 */
export function onPress(
  button: DisplayObject,
  key: string,
  press: () => void,
  release: () => void = () => {},
): void {
  trackSingleButton(button, { key, onNewPress: press, onRelease: release });
}

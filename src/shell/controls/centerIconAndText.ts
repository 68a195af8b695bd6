import type { DisplayObject } from '#engine';
import type { TextField } from '#toolkit';

/**
 * Moves an icon and the left-aligned text beside it, so that both together are centered at `centerX`. Call it after the
 * text has changed.
 */
export function centerIconAndText(icon: DisplayObject, text: TextField, centerX: number): void {
  const right = text.x + text.textWidth;
  const offset = centerX - (icon.x + right) / 2;
  icon.x += offset;
  text.x += offset;
}

import type { DisplayObject } from '#engine';
import { clamp, stage } from '#engine';

/** Widths at the sides of the screen that are covered by the joystick and the attack button. */
const CONTROLS_WIDTH_PX = { left: 430, right: 330 } as const;
/** Maximum distance that an info panel moves aside. Farther away, it would overlap the panel of the next ore. */
const MAX_PANEL_OFFSET_PX = 30;
/** If the panel would have to move farther, it fades out over this distance. */
const PANEL_FADE_DISTANCE_PX = 12;

/**
 * Moves the info panel of an ore aside so that it isn't under the controls, or hides it if there is not enough space.
 */
export function keepClearOfControls(infoPanel: DisplayObject, ore: DisplayObject): void {
  const { x } = ore.middleIn(stage);
  const neededOffset = clamp(x, CONTROLS_WIDTH_PX.left, stage.width - CONTROLS_WIDTH_PX.right) - x;
  infoPanel.x = clamp(neededOffset, -MAX_PANEL_OFFSET_PX, MAX_PANEL_OFFSET_PX);
  const coveredPx = Math.abs(neededOffset) - MAX_PANEL_OFFSET_PX;
  infoPanel.alpha = clamp(1 - coveredPx / PANEL_FADE_DISTANCE_PX, 0, 1);
}

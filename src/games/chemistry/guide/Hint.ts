import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';

/** The next step for the player: an object to press, or to drag to a destination. */
export interface Hint {
  readonly text: string;
  readonly target: DisplayObject;
  /** Stage position where the drag starts, if it isn't the middle of the target. */
  readonly start?: PointData;
  /** Stage position where a drag ends. */
  readonly destination?: PointData;
  /** Picture of the dragged item. */
  readonly pictureUrl?: string;
}

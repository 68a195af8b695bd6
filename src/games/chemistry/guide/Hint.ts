import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';

/** What to press next, and where to take it. */
export interface Hint {
  readonly text: string;
  readonly target: DisplayObject;
  /** Where the hand begins instead, if that can't be seen: a place on the stage. */
  readonly start?: PointData;
  /** A place on the stage. */
  readonly destination?: PointData;
  /** The picture of what is taken there, by its address. */
  readonly pictureUrl?: string;
}

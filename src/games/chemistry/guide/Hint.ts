import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';

/** What to press next, and where to take it. */
export interface Hint {
  readonly words: string;
  readonly at: DisplayObject;
  /** Where the hand begins instead, if that can't be seen: a place on the stage. */
  readonly from?: PointData;
  /** A place on the stage. */
  readonly to?: PointData;
  /** The picture of what is taken there, by its address. */
  readonly thing?: string;
}

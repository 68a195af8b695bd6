import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';

/** What to press next, and where to take it. */
export interface Hint {
  readonly words: string;
  readonly at: DisplayObject;
  /** A place on the stage. */
  readonly to?: PointData;
  /** The picture of what is taken there, by its address. */
  readonly thing?: string;
}

import type { DisplayObject } from '#engine';
import { Script } from '#engine';

/** A character on a map, with the position and size that others need to aim at it. */
export abstract class Actor<View extends DisplayObject> extends Script<View> {
  get X(): number {
    return this.owner.x;
  }
  get Y(): number {
    return this.owner.y;
  }
  get Width(): number {
    return this.owner.width;
  }
  get Height(): number {
    return this.owner.height;
  }
}

import type { DisplayObject } from '#engine';
import { Script } from '#engine';

/** Somebody on a map, as those who aim at him know him: where he stands, and how large he is. */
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

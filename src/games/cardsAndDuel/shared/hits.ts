import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';

/** Somebody by the point between his feet. */
interface Body {
  readonly X: number;
  readonly Y: number;
  readonly Width: number;
  readonly Height: number;
}

/** Whether a blow, which lies around its middle, meets somebody. */
export function hits({ x, y, width: w, height: h }: DisplayObject, { X, Y, Width, Height }: Body): boolean {
  return Utils.isCollision(
    { x: x - w / 2, y: y - h / 2, w, h },
    { x: X - Width / 2, y: Y - Height, w: Width, h: Height },
  );
}

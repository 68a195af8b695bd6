import { Utils } from '#core/Utils';

/** Somebody by the point between his feet. */
interface Body {
  readonly X: number;
  readonly Y: number;
  readonly Width: number;
  readonly Height: number;
}

/** Where a blow lands: around its middle. */
export interface BlowArea {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Whether a blow meets somebody. */
export function hits({ x, y, width: w, height: h }: BlowArea, { X, Y, Width, Height }: Body): boolean {
  return Utils.isCollision(
    { x: x - w / 2, y: y - h / 2, w, h },
    { x: X - Width / 2, y: Y - Height, w: Width, h: Height },
  );
}

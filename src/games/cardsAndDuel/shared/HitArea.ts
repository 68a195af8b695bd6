import { Utils } from '#core/Utils';

/** Somebody by the point between his feet. */
interface BodyBox {
  readonly X: number;
  readonly Y: number;
  readonly Width: number;
  readonly Height: number;
}

/** Where a blow lands: around its middle. */
export interface HitArea {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Whether a blow meets somebody. */
export function isInHitArea(
  { x, y, width: w, height: h }: HitArea,
  { X, Y, Width, Height }: BodyBox,
): boolean {
  return Utils.isCollision(
    { x: x - w / 2, y: y - h / 2, w, h },
    { x: X - Width / 2, y: Y - Height, w: Width, h: Height },
  );
}

import { Utils } from '#core/Utils';

/** The body of a fighter. X and Y are the point between the feet. */
interface BodyBox {
  readonly X: number;
  readonly Y: number;
  readonly Width: number;
  readonly Height: number;
}

/** The area that an attack hits. x and y are its centre. */
export interface HitArea {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Whether an attack hits a fighter. */
export function isInHitArea(
  { x, y, width: w, height: h }: HitArea,
  { X, Y, Width, Height }: BodyBox,
): boolean {
  return Utils.isCollision(
    { x: x - w / 2, y: y - h / 2, w, h },
    { x: X - Width / 2, y: Y - Height, w: Width, h: Height },
  );
}

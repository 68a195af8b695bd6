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
export function isInHitArea({ x, y, width, height }: HitArea, body: BodyBox): boolean {
  const hitRectangle = { x: x - width / 2, y: y - height / 2, w: width, h: height };
  const bodyRectangle = {
    x: body.X - body.Width / 2,
    y: body.Y - body.Height,
    w: body.Width,
    h: body.Height,
  };
  return Utils.isCollision(hitRectangle, bodyRectangle);
}

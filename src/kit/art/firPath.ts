import { polygonPath } from './shapes.ts';

interface FirSize {
  readonly height: number;
  /** Firs with the same value are equally wide, whatever their height. By default, taller firs are wider. */
  readonly heightForWidth?: number;
  /** How far the lowest branches reach below the ground line. */
  readonly depthInGround: number;
}

/** Returns the path of a fir that stands at (x, groundY): three triangles, one above the other. */
export function firPath(x: number, groundY: number, size: FirSize): string {
  const { height, heightForWidth = height, depthInGround } = size;
  const triangles = [
    { bottom: groundY + depthInGround, top: groundY - height * 0.55, halfWidth: heightForWidth * 0.36 },
    { bottom: groundY - height * 0.34, top: groundY - height * 0.82, halfWidth: heightForWidth * 0.28 },
    { bottom: groundY - height * 0.62, top: groundY - height, halfWidth: heightForWidth * 0.19 },
  ];
  return triangles
    .map(({ bottom, top, halfWidth }) =>
      polygonPath([x - halfWidth, bottom], [x, top], [x + halfWidth, bottom]),
    )
    .join('');
}

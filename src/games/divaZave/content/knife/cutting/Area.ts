import { PointInPoly } from '#core/utils/geometry';

export interface Point {
  readonly x: number;
  readonly y: number;
}

/** Number of corners that approximate one curve. */
const CORNERS_PER_CURVE = 6;

/** The area inside an SVG path, as a polygon. The path may contain only the commands `M`, `L` and `Q`. */
export class Area {
  readonly corners: readonly Point[];
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;

  constructor(path: string) {
    const corners: Point[] = [];
    for (const [, command, numbers] of path.matchAll(/([MLQ])([^MLQZz]*)/g)) {
      const values = numbers!.match(/-?[\d.]+/g)!.map(Number);
      const valuesPerPoint = command === 'Q' ? 4 : 2;
      for (let i = 0; i < values.length; i += valuesPerPoint) {
        const [x, y, toX, toY] = values.slice(i, i + valuesPerPoint);
        if (toX === undefined || toY === undefined) corners.push({ x: x!, y: y! });
        else corners.push(...curvePoints(corners.at(-1)!, { x: x!, y: y! }, { x: toX, y: toY }));
      }
    }
    this.corners = corners;
    const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
    this.left = Math.min(...xs);
    this.top = Math.min(...ys);
    this.width = Math.max(...xs) - this.left;
    this.height = Math.max(...ys) - this.top;
  }

  /** Returns the path around the part of the area between two x positions. */
  pathBetween(from: number, to: number): string {
    const rightOfStart = keepPositiveSide(this.corners, ({ x }) => x - from);
    return pathThrough(keepPositiveSide(rightOfStart, ({ x }) => to - x));
  }

  /** Returns the path around the part of the area below a y position. */
  pathBelow(y: number): string {
    return pathThrough(keepPositiveSide(this.corners, (point) => point.y - y));
  }

  /** Whether a point is inside the area, at least `margin` away from its edge. */
  contains(point: Point, margin = 0): boolean {
    return PointInPoly(point, this.corners) && (margin === 0 || this.distanceToEdge(point) >= margin);
  }

  /** Returns the height of the area at an x position. */
  thicknessAt(x: number): number {
    const steps = 40;
    const step = this.height / steps;
    const points = Array.from({ length: steps }, (_, i) => ({ x, y: this.top + (i + 0.5) * step }));
    return points.filter((point) => this.contains(point)).length * step;
  }

  private distanceToEdge({ x, y }: Point): number {
    return Math.min(
      ...this.corners.map((from, i) => {
        const to = this.corners[(i + 1) % this.corners.length]!;
        const [dx, dy] = [to.x - from.x, to.y - from.y];
        const share = ((x - from.x) * dx + (y - from.y) * dy) / (dx * dx + dy * dy || 1);
        const shareOfSide = Math.min(1, Math.max(0, share));
        return Math.hypot(x - from.x - dx * shareOfSide, y - from.y - dy * shareOfSide);
      }),
    );
  }
}

const roundToTenth = (value: number): number => Math.round(value * 10) / 10;
const pathThrough = (corners: readonly Point[]): string =>
  `M${corners.map(({ x, y }) => `${roundToTenth(x)} ${roundToTenth(y)}`).join(' L')} Z`;

/** Returns the part of a polygon on one side of a straight line: where `signedDistance` is at least 0. */
function keepPositiveSide(corners: readonly Point[], signedDistance: (point: Point) => number): Point[] {
  return corners.flatMap((to, i) => {
    const from = corners.at(i - 1)!;
    const [fromDistance, toDistance] = [signedDistance(from), signedDistance(to)];
    const kept = toDistance >= 0 ? [to] : [];
    if (fromDistance < 0 === toDistance < 0) return kept;
    const t = fromDistance / (fromDistance - toDistance);
    return [{ x: from.x + (to.x - from.x) * t, y: from.y + (to.y - from.y) * t }, ...kept];
  });
}

function curvePoints(from: Point, controlPoint: Point, to: Point): Point[] {
  return Array.from({ length: CORNERS_PER_CURVE }, (_, i) => {
    const t = (i + 1) / CORNERS_PER_CURVE;
    const at = (key: 'x' | 'y') =>
      from[key] * (1 - t) ** 2 + 2 * controlPoint[key] * t * (1 - t) + to[key] * t * t;
    return { x: at('x'), y: at('y') };
  });
}

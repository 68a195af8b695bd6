import type { Point } from '#kit';

export type Road = readonly Point[];

/** A point on a road, and a vector of length 1 to the right of the walking direction. */
export interface RoadPoint {
  readonly x: number;
  readonly y: number;
  readonly sideDirection: readonly [x: number, y: number];
}

const STEPS_PER_SECTION = 24;

/** Returns evenly spaced points on a road. The road is curved as `smooth` draws it. */
export function pointsAlong(road: Road, spacing: number): RoadPoint[] {
  const points: RoadPoint[] = [];
  let distance = spacing / 2;
  let [lastX, lastY] = road[0]!;
  for (let i = 0; i < (road.length - 1) * STEPS_PER_SECTION; i++) {
    const [x, y] = positionOnRoad(road, (i + 1) / STEPS_PER_SECTION);
    const [dx, dy] = [x - lastX, y - lastY];
    const length = Math.hypot(dx, dy);
    distance += length;
    if (distance >= spacing) {
      distance -= spacing;
      points.push({ x, y, sideDirection: [-dy / length, dx / length] });
    }
    [lastX, lastY] = [x, y];
  }
  return points;
}

/** Returns the position at a progress of, for example, 1.5: halfway between the second and the third point. */
function positionOnRoad(road: Road, progress: number): [x: number, y: number] {
  const i = Math.min(Math.floor(progress), road.length - 2);
  const t = progress - i;
  const [previous, from, to, next] = [
    road[i - 1] ?? road[i]!,
    road[i]!,
    road[i + 1]!,
    road[i + 2] ?? road[i + 1]!,
  ];
  const coordinateOn = (axis: 0 | 1) => {
    const [startSlope, endSlope] = [(to[axis] - previous[axis]) / 2, (next[axis] - from[axis]) / 2];
    const difference = to[axis] - from[axis];
    return (
      from[axis] +
      t *
        (startSlope +
          t * (3 * difference - 2 * startSlope - endSlope + t * (startSlope + endSlope - 2 * difference)))
    );
  };
  return [coordinateOn(0), coordinateOn(1)];
}

import type { PointData } from 'pixi.js';
import { clamp } from '../../engine/clamp.ts';
import { RADIANS_PER_DEGREE } from './angles.ts';
import type { Limb } from './Body.ts';

/** The distance and direction from one point to another. The angle is in degrees. */
export interface Vector {
  readonly length: number;
  readonly angle: number;
}

export function vectorBetween(start: PointData, end: PointData): Vector {
  const [x, y] = [end.x - start.x, end.y - start.y];
  return { length: Math.hypot(x, y), angle: Math.atan2(y, x) / RADIANS_PER_DEGREE };
}

interface LimbGoal {
  readonly upperLength: number;
  readonly lowerLength: number;
  /** From the beginning of the limb to its goal. */
  readonly toGoal: Vector;
  readonly bendDirection: Limb['bendDirection'];
}

/**
 * Returns the directions in which the two bones of a limb get to a goal, or as close as possible. The bones form a
 * triangle with the line to the goal, so the limb is never quite folded or straight.
 */
export function limbDirections({ upperLength, lowerLength, toGoal, bendDirection }: LimbGoal): {
  readonly upper: number;
  readonly lower: number;
} {
  const almostFolded = Math.abs(upperLength - lowerLength) + 0.1;
  const almostStraight = upperLength + lowerLength - 0.05;
  const reach = clamp(toGoal.length, almostFolded, almostStraight);

  const hipAngle = triangleAngle({ between: [upperLength, reach], opposite: lowerLength });
  const kneeAngle = triangleAngle({ between: [upperLength, lowerLength], opposite: reach });
  const turnAtKnee = 180 - kneeAngle;
  const upper = toGoal.angle - bendDirection * hipAngle;
  return { upper, lower: upper + bendDirection * turnAtKnee };
}

interface TriangleSides {
  readonly between: readonly [number, number];
  readonly opposite: number;
}

/** Returns the angle between two sides of a triangle, in degrees. */
function triangleAngle({ between: [a, b], opposite }: TriangleSides): number {
  const cosine = (a * a + b * b - opposite * opposite) / (2 * a * b);
  return Math.acos(clamp(cosine, -1, 1)) / RADIANS_PER_DEGREE;
}

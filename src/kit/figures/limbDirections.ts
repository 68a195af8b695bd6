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
 * Returns the directions in which the two bones of a limb get to a goal, or as close as possible. The bones and the line
 * to the goal are the three sides of a triangle.
 */
export function limbDirections({ upperLength, lowerLength, toGoal, bendDirection }: LimbGoal): {
  readonly upper: number;
  readonly lower: number;
} {
  // A limb that is completely folded or straight would not form a triangle.
  const minReach = Math.abs(upperLength - lowerLength) + 0.1;
  const maxReach = upperLength + lowerLength - 0.05;
  const reach = clamp(toGoal.length, minReach, maxReach);

  const hipAngle = triangleAngle(upperLength, reach, lowerLength);
  const kneeAngle = triangleAngle(upperLength, lowerLength, reach);
  const upper = toGoal.angle - bendDirection * hipAngle;
  return { upper, lower: upper + bendDirection * (180 - kneeAngle) };
}

/** Returns the angle between the sides `a` and `b` of a triangle, in degrees. */
function triangleAngle(a: number, b: number, opposite: number): number {
  const cosine = (a * a + b * b - opposite * opposite) / (2 * a * b);
  return Math.acos(clamp(cosine, -1, 1)) / RADIANS_PER_DEGREE;
}

import type { PointData } from 'pixi.js';
import { clamp } from '../../engine/clamp.ts';
import { RADIANS_PER_DEGREE } from './angles.ts';
import type { Limb } from './FigureBody.ts';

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
  readonly upperBoneLength: number;
  readonly lowerBoneLength: number;
  /** From the beginning of the limb to its goal. */
  readonly toGoal: Vector;
  readonly bendDirection: Limb['bendDirection'];
}

/** Limbs are never quite folded or quite straight, so that they always form a triangle with the line to the goal. */
const FOLDED_LIMB_MARGIN_PX = 0.1;
const STRAIGHT_LIMB_MARGIN_PX = 0.05;

/**
 * Returns the directions in which the two bones of a limb get to a goal, or as close as possible:
 *
 *     hip
 *      |  \ upper
 *      |    knee
 *      |  / lower
 *     goal
 */
export function limbDirections({ upperBoneLength, lowerBoneLength, toGoal, bendDirection }: LimbGoal): {
  readonly upper: number;
  readonly lower: number;
} {
  const minReach = Math.abs(upperBoneLength - lowerBoneLength) + FOLDED_LIMB_MARGIN_PX;
  const maxReach = upperBoneLength + lowerBoneLength - STRAIGHT_LIMB_MARGIN_PX;
  const reach = clamp(toGoal.length, minReach, maxReach);
  const hipAngle = triangleAngle({ between: [upperBoneLength, reach], opposite: lowerBoneLength });
  const kneeAngle = triangleAngle({ between: [upperBoneLength, lowerBoneLength], opposite: reach });

  // The upper bone turns away from the line to the goal, and the lower bone turns back to it.
  const upper = toGoal.angle - bendDirection * hipAngle;
  const lower = upper + bendDirection * (180 - kneeAngle);
  return { upper, lower };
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

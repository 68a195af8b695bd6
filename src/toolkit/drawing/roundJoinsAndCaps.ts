/** Largest change of direction, in radians, that looks smooth without a round corner. */
const MAX_SMOOTH_TURN_ANGLE = 0.7;
/** At sharper corners, the drawing library cuts off the tip. */
export const MITER_LIMIT = 1 / Math.cos(MAX_SMOOTH_TURN_ANGLE / 2);

const HALF_TURN = Math.PI;
const RIGHT_ANGLE = Math.PI / 2;

/** Largest distance between a circle and the straight edges that approximate it. */
const MAX_ARC_ERROR_PX = 0.15;

/** A point where a line changes its direction. Angles are in radians. */
interface LineCorner {
  readonly x: number;
  readonly y: number;
  /** Direction in which the line arrives. */
  readonly arrivalDirection: number;
  readonly turnAngle: number;
}

/**
 * Returns polygons that make the sharp corners and the ends of a thick line round. `radius` is half the line's width.
 */
export function roundJoinsAndCaps(points: readonly number[], closed: boolean, radius: number): number[][] {
  return cornersOf(points, closed)
    .filter(({ turnAngle }) => Math.abs(turnAngle) > MAX_SMOOTH_TURN_ANGLE)
    .map((corner) => arcAroundCorner(corner, radius))
    .filter((polygon) => polygon !== null);
}

/** Returns a corner for each point. At both ends of an open line, the line turns back, which gives it round ends. */
function cornersOf(points: readonly number[], closed: boolean): LineCorner[] {
  const count = countPoints(points, closed);
  const corners = Array.from({ length: count }, (_, i) => cornerAt(points, i, count));
  if (closed) return corners;
  const innerCorners = corners.slice(1, -1);
  return [startCornerOf(points), ...innerCorners, endCornerOf(points, count - 1)];
}

/** Returns a corner of a closed line, in which the first point follows the last one. */
function cornerAt(points: readonly number[], index: number, count: number): LineCorner {
  const previous = (index + count - 1) % count;
  const next = (index + 1) % count;
  const arrivalDirection = directionBetween(points, previous, index);
  const departureDirection = directionBetween(points, index, next);
  const turnAngle = turnAngleBetween(arrivalDirection, departureDirection);
  return { x: points[index * 2]!, y: points[index * 2 + 1]!, arrivalDirection, turnAngle };
}

/** Returns the start of an open line as a corner with a half turn, so that it gets a round end. */
function startCornerOf(points: readonly number[]): LineCorner {
  const departureDirection = directionBetween(points, 0, 1);
  return {
    x: points[0]!,
    y: points[1]!,
    arrivalDirection: departureDirection + HALF_TURN,
    turnAngle: HALF_TURN,
  };
}

/** Returns the end of an open line as a corner with a half turn, so that it becomes round. */
function endCornerOf(points: readonly number[], last: number): LineCorner {
  const arrivalDirection = directionBetween(points, last - 1, last);
  return { x: points[last * 2]!, y: points[last * 2 + 1]!, arrivalDirection, turnAngle: HALF_TURN };
}

/** Returns the number of different points. The last point of a closed line may repeat the first one. */
function countPoints(points: readonly number[], closed: boolean): number {
  const repeatsStart = closed && points[0] === points.at(-2) && points[1] === points.at(-1);
  return points.length / 2 - (repeatsStart ? 1 : 0);
}

/** Returns the direction from one point to another, given by their indices, in radians. */
function directionBetween(points: readonly number[], from: number, to: number): number {
  const dx = points[to * 2]! - points[from * 2]!;
  const dy = points[to * 2 + 1]! - points[from * 2 + 1]!;
  return Math.atan2(dy, dx);
}

/** Returns an arc on the outer side of a corner. Returns null if it is so short that a straight edge is enough. */
function arcAroundCorner({ x, y, arrivalDirection, turnAngle }: LineCorner, radius: number): number[] | null {
  const edgeCount = Math.ceil(Math.abs(turnAngle) / maxArcAnglePerEdge(radius));
  if (edgeCount < 2) return null;
  const outerSide = turnAngle > 0 ? arrivalDirection - RIGHT_ANGLE : arrivalDirection + RIGHT_ANGLE;
  const angles = Array.from({ length: edgeCount + 1 }, (_, i) => outerSide + (turnAngle * i) / edgeCount);
  return angles.flatMap((angle) => [x + radius * Math.cos(angle), y + radius * Math.sin(angle)]);
}

/** Returns the largest part of a circle, in radians, that a straight edge approximates well enough. */
function maxArcAnglePerEdge(radius: number): number {
  return 2 * Math.acos(Math.max(0, 1 - MAX_ARC_ERROR_PX / radius));
}

/** Returns the smaller angle between two directions, from -π to π. */
function turnAngleBetween(from: number, to: number): number {
  const angle = to - from;
  return angle - 2 * Math.PI * Math.round(angle / (2 * Math.PI));
}

/** Largest change of direction, in radians, that looks smooth without a round corner. */
const MAX_SMOOTH_TURN = 0.7;
/** At sharper corners, the drawing library cuts off the tip. */
export const MITER_LIMIT = 1 / Math.cos(MAX_SMOOTH_TURN / 2);

const HALF_TURN = Math.PI;
const RIGHT_ANGLE = Math.PI / 2;

/** Largest distance between a circle and the straight edges that approximate it. */
const MAX_ARC_ERROR_PX = 0.15;

/** A point where a line changes its direction. Angles are in radians. */
interface Corner {
  readonly x: number;
  readonly y: number;
  /** Direction in which the line arrives. */
  readonly direction: number;
  readonly turn: number;
}

/**
 * Returns polygons that make the sharp corners and the ends of a thick line round. `radius` is half the line's width.
 */
export function roundJoinsAndCaps(points: readonly number[], closed: boolean, radius: number): number[][] {
  return cornersOf(points, closed)
    .filter(({ turn }) => Math.abs(turn) > MAX_SMOOTH_TURN)
    .map((corner) => arcOutside(corner, radius))
    .filter((polygon) => polygon !== null);
}

/** Returns a corner for each point. At both ends of an open line, the line turns back, which gives it round ends. */
function cornersOf(points: readonly number[], closed: boolean): Corner[] {
  const count = countPoints(points, closed);
  return Array.from({ length: count }, (_, i) => {
    const [x, y] = [points[i * 2]!, points[i * 2 + 1]!];
    const isStart = !closed && i === 0;
    if (isStart) return { x, y, direction: directionBetween(points, 0, 1) + HALF_TURN, turn: HALF_TURN };
    // In a closed line, the last point comes before the first.
    const previous = i === 0 ? count - 1 : i - 1;
    const direction = directionBetween(points, previous, i);
    const isEnd = !closed && i === count - 1;
    if (isEnd) return { x, y, direction, turn: HALF_TURN };
    const nextDirection = directionBetween(points, i, (i + 1) % count);
    return { x, y, direction, turn: turnBetween(direction, nextDirection) };
  });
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
function arcOutside({ x, y, direction, turn }: Corner, radius: number): number[] | null {
  const edges = Math.ceil(Math.abs(turn) / maxEdgeAngle(radius));
  const isStraightEnough = edges < 2;
  if (isStraightEnough) return null;
  const outerSide = turn > 0 ? direction - RIGHT_ANGLE : direction + RIGHT_ANGLE;
  const angles = Array.from({ length: edges + 1 }, (_, i) => outerSide + (turn * i) / edges);
  return angles.flatMap((angle) => [x + radius * Math.cos(angle), y + radius * Math.sin(angle)]);
}

/** Returns the largest part of a circle, in radians, that a straight edge approximates well enough. */
function maxEdgeAngle(radius: number): number {
  return 2 * Math.acos(Math.max(0, 1 - MAX_ARC_ERROR_PX / radius));
}

/** Returns the smaller angle between two directions, from -π to π. */
function turnBetween(from: number, to: number): number {
  const turn = to - from;
  return turn - 2 * Math.PI * Math.round(turn / (2 * Math.PI));
}

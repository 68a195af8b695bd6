/** Largest change of direction, in radians, that looks smooth without a round corner. */
const MAX_SMOOTH_TURN = 0.7;
/** At sharper corners, the drawing library cuts off the tip. */
export const MITER_LIMIT = 1 / Math.cos(MAX_SMOOTH_TURN / 2);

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
    const isEnd = !closed && i === count - 1;
    // In a closed line, the first point follows the last one.
    const previous = i === 0 ? count - 1 : i - 1;
    const next = (i + 1) % count;
    const arrival = directionBetween(points, previous, i);
    const departure = directionBetween(points, i, next);
    if (isStart) return { x, y, direction: departure + Math.PI, turn: Math.PI };
    if (isEnd) return { x, y, direction: arrival, turn: Math.PI };
    return { x, y, direction: arrival, turn: turnBetween(arrival, departure) };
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
  // Largest angle whose straight edge is close enough to the arc.
  const maxStep = 2 * Math.acos(Math.max(0, 1 - MAX_ARC_ERROR_PX / radius));
  const steps = Math.ceil(Math.abs(turn) / maxStep);
  const isStraightEnough = steps < 2;
  if (isStraightEnough) return null;
  // The arc begins at a right angle to the line: on the right side before a left turn, and the other way round.
  const startAngle = direction - (Math.sign(turn) * Math.PI) / 2;
  const angles = Array.from({ length: steps + 1 }, (_, i) => startAngle + (turn * i) / steps);
  return angles.flatMap((angle) => [x + radius * Math.cos(angle), y + radius * Math.sin(angle)]);
}

/** Returns the smaller angle between two directions, from -π to π. */
function turnBetween(from: number, to: number): number {
  const turn = to - from;
  return turn - 2 * Math.PI * Math.round(turn / (2 * Math.PI));
}

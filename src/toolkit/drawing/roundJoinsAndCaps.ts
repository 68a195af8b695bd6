/** Largest change of direction, in radians, that looks smooth without a round corner. */
const MAX_SMOOTH_TURN = 0.7;
/** At sharper corners, the drawing library cuts off the tip. */
export const MITER_LIMIT = 1 / Math.cos(MAX_SMOOTH_TURN / 2);

/** Largest distance between a circle and the straight edges that approximate it. */
const MAX_ARC_ERROR_PX = 0.15;

/**
 * Returns polygons that make the sharp corners and the ends of a thick line round. `radius` is half the line's width.
 */
export function roundJoinsAndCaps(points: readonly number[], closed: boolean, radius: number): number[][] {
  const count = countPoints(points, closed);
  const lastIndex = count - 1;
  /** Direction of the line from a point to the next one. After the last point, the first one follows. */
  const directionFrom = (i: number) => directionBetween(points, i, (i + 1) % count);
  const arcAt = (i: number, arrivalDirection: number, turn: number) =>
    arcOutside(points[i * 2]!, points[i * 2 + 1]!, radius, arrivalDirection, turn);
  const joinAt = (i: number) => {
    const arrivalDirection = directionFrom(i === 0 ? lastIndex : i - 1);
    const turn = turnBetween(arrivalDirection, directionFrom(i));
    const looksSmooth = Math.abs(turn) <= MAX_SMOOTH_TURN;
    return looksSmooth ? null : arcAt(i, arrivalDirection, turn);
  };

  const indexes = Array.from({ length: count }, (_, i) => i);
  const polygons = closed
    ? indexes.map(joinAt)
    : [
        // An open line ends in half circles, as if it turned back there.
        arcAt(0, directionFrom(0) + Math.PI, Math.PI),
        ...indexes.slice(1, lastIndex).map(joinAt),
        arcAt(lastIndex, directionFrom(lastIndex - 1), Math.PI),
      ];
  return polygons.filter((polygon) => polygon !== null);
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

/** Returns an arc on the outer side of a corner. Returns null if the line is so thin that a straight edge is enough. */
function arcOutside(x: number, y: number, radius: number, direction: number, turn: number): number[] | null {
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

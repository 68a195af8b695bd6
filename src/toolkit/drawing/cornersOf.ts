/** A line that turns no further at a point, in radians, looks round there. */
const SMOOTH = 0.7;
/** Where it turns further, the library cuts the corner off. */
export const SHARPEST_MITER = 1 / Math.cos(SMOOTH / 2);

/** So far the straight edges of a rounding may be from its circle, px. */
const COARSE = 0.15;

/** What is missing of a line where it has sharp corners, and at its ends: the outlines of round pieces. */
export function cornersOf(points: readonly number[], closed: boolean, radius: number): number[][] {
  const corners: number[][] = [];
  // A closed line may end where it begins.
  const isDouble = closed && points[0] === points.at(-2) && points[1] === points.at(-1);
  const count = points.length / 2 - (isDouble ? 1 : 0);
  const directionFrom = (i: number) => {
    const [from, to] = [(i % count) * 2, ((i + 1) % count) * 2];
    return Math.atan2(points[to + 1]! - points[from + 1]!, points[to]! - points[from]!);
  };
  const step = 2 * Math.acos(Math.max(0, 1 - COARSE / radius));
  for (let i = 0; i < count; i++) {
    const isStart = !closed && i === 0;
    const isEnd = !closed && i === count - 1;
    // An end is where the line turns back.
    const before = isStart ? directionFrom(0) + Math.PI : directionFrom(i + count - 1);
    const turn = isStart || isEnd ? Math.PI : turned(before, directionFrom(i));
    const steps = Math.ceil(Math.abs(turn) / step);
    if (Math.abs(turn) <= SMOOTH || steps < 2) continue;
    const outside = before - (Math.sign(turn) * Math.PI) / 2;
    const arc = Array.from({ length: steps + 1 }, (_, k) => outside + (turn * k) / steps);
    corners.push(
      arc.flatMap((angle) => [
        points[i * 2]! + radius * Math.cos(angle),
        points[i * 2 + 1]! + radius * Math.sin(angle),
      ]),
    );
  }
  return corners;
}

/** From one direction to another the shorter way round, between -π and π. */
function turned(from: number, to: number): number {
  const turn = to - from;
  return turn - 2 * Math.PI * Math.round(turn / (2 * Math.PI));
}

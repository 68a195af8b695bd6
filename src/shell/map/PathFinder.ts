import type { PointData } from 'pixi.js';
import type { Box, Rectangle } from '#engine';
import { middleOf, overlap, pointBoxAt } from './boxes.ts';

/** The map is divided into squares of this size. */
const SQUARE_SIZE_PX = 40;
/** Number of squares of the path that are checked for a direct line. */
const MAX_SQUARES_AHEAD = 12;
/** Minimum distance from walls at corners, because players don't steer precisely. */
const WALL_CLEARANCE_PX = 8;

/** Finds the shortest path between the walls of a map. */
export class PathFinder {
  private readonly columns: number;
  private readonly isSquareFree: readonly boolean[];

  constructor(
    { width, height }: Pick<Box, 'width' | 'height'>,
    private readonly walls: readonly Rectangle[],
  ) {
    this.columns = Math.ceil(width / SQUARE_SIZE_PX);
    const count = this.columns * Math.ceil(height / SQUARE_SIZE_PX);
    this.isSquareFree = Array.from(
      { length: count },
      (_, square) => !this.isInWall(this.middleOfSquare(square)),
    );
  }

  /**
   * Returns the next point to walk to in a straight line, on the path to the nearest goal. Returns null if no goal can
   * be reached.
   */
  nextWaypoint(from: PointData, goals: readonly Rectangle[]): PointData | null {
    const [firstGoal] = goals;
    if (!firstGoal) return null;
    // If nothing is in the way, no search is needed.
    const target = middleOf(firstGoal);
    if (goals.length === 1 && this.isDirectPathFree(from, target, WALL_CLEARANCE_PX)) return target;
    const path = this.findPath(from, goals);
    return path && this.farthestDirectPoint(from, path);
  }

  /**
   * Returns the squares from the nearest goal back to the start, or null if no goal can be reached. The search spreads
   * from the start in all directions, one square at a time.
   */
  private findPath(from: PointData, goals: readonly Rectangle[]): number[] | null {
    // The square from which each visited square was reached, or null for start squares.
    const previousSquares = new Map<number, number | null>();
    for (const square of this.findStartSquares(from)) previousSquares.set(square, null);
    // The loop also visits squares that are added while it runs.
    for (const square of previousSquares.keys()) {
      const { x, y } = this.middleOfSquare(square);
      if (goals.some((goal) => goal.contains(x, y))) return pathTo(square, previousSquares);
      for (const next of this.freeNeighbours(square))
        if (!previousSquares.has(next)) previousSquares.set(next, square);
    }
    return null;
  }

  private freeNeighbours(square: number): number[] {
    const neighbours = [...this.neighboursInRow(square), square + this.columns, square - this.columns];
    return neighbours.filter((next) => this.isSquareFree[next]);
  }

  /**
   * Returns the squares where a path can start: the current one and its neighbours, if nothing is in the way. If there
   * are none, returns the current square.
   */
  private findStartSquares(from: PointData): number[] {
    const ownSquare = this.squareAt(from);
    // A path starts at the middle of a square. A wall may be in the way there, even within the current square.
    const canStartAt = (square: number) =>
      this.isSquareFree[square] && this.isDirectPathFree(from, this.middleOfSquare(square));
    const startSquares = this.squaresAround(ownSquare).filter(canStartAt);
    return startSquares.length ? startSquares : [ownSquare];
  }

  /** Returns a square and its eight neighbours. */
  private squaresAround(square: number): number[] {
    const column = [square, square - this.columns, square + this.columns];
    return column.flatMap((middle) => [middle, ...this.neighboursInRow(middle)]);
  }

  /** Returns the squares on the left and right, if they are in the same row. */
  private neighboursInRow(square: number): number[] {
    return [square - 1, square + 1].filter(
      (next) => Math.floor(next / this.columns) === Math.floor(square / this.columns),
    );
  }

  /** Returns the farthest point of a path that can be reached in a straight line. The path begins with the goal. */
  private farthestDirectPoint(from: PointData, path: readonly number[]): PointData {
    // From the farthest square that is checked to the start square.
    const points = path.slice(-1 - MAX_SQUARES_AHEAD).map((square) => this.middleOfSquare(square));
    const farthest = points.find((point) => this.isDirectPathFree(from, point, WALL_CLEARANCE_PX));
    // Too close to a wall, no point may be reachable. The middle of the start square is then the way out.
    return farthest ?? points.at(-1)!;
  }

  /**
   * Whether there is no wall on a straight line, nor closer to it than `clearance`. Ignores walls that contain the
   * starting point.
   */
  private isDirectPathFree(from: PointData, to: PointData, clearance = 0): boolean {
    const blocksPath = (wall: Rectangle) => {
      if (isInside(from, wall)) return false;
      const paddedWall = wall.clone().pad(clearance);
      // A player who is already too close to the wall only has to avoid the wall itself.
      const obstacle = isInside(from, paddedWall) ? wall : paddedWall;
      return lineCrosses(from, to, obstacle);
    };
    return !this.walls.some(blocksPath);
  }

  private isInWall({ x, y }: PointData): boolean {
    return this.walls.some((wall) => wall.contains(x, y));
  }

  private squareAt({ x, y }: PointData): number {
    return Math.floor(y / SQUARE_SIZE_PX) * this.columns + Math.floor(x / SQUARE_SIZE_PX);
  }

  private middleOfSquare(square: number): PointData {
    return {
      x: ((square % this.columns) + 0.5) * SQUARE_SIZE_PX,
      y: (Math.floor(square / this.columns) + 0.5) * SQUARE_SIZE_PX,
    };
  }
}

/** Returns the path from a square back to the start. */
function pathTo(goal: number, previousSquares: ReadonlyMap<number, number | null>): number[] {
  const path: number[] = [];
  let square: number | null = goal;
  while (square !== null) {
    path.push(square);
    square = previousSquares.get(square) ?? null;
  }
  return path;
}

const isInside = (point: PointData, box: Box): boolean => overlap(pointBoxAt(point), box);

/** Whether a straight line leads through a box. A line along its edge doesn't. */
function lineCrosses(from: PointData, to: PointData, { x, y, width, height }: Box): boolean {
  const horizontal = partInRange(from.x, to.x, x, x + width);
  const vertical = partInRange(from.y, to.y, y, y + height);
  // The line is in the box while it is in both ranges. 0 is the start of the line, 1 its end.
  const enters = Math.max(0, horizontal.enters, vertical.enters);
  const leaves = Math.min(1, horizontal.leaves, vertical.leaves);
  return enters < leaves;
}

const WHOLE_LINE = { enters: 0, leaves: 1 } as const;
const NO_PART = { enters: 1, leaves: 0 } as const;

/** Returns where a line enters and leaves the range between two values, as shares of its length. */
function partInRange(from: number, to: number, low: number, high: number) {
  if (from === to) return low < from && from < high ? WHOLE_LINE : NO_PART;
  const lowShare = (low - from) / (to - from);
  const highShare = (high - from) / (to - from);
  return { enters: Math.min(lowShare, highShare), leaves: Math.max(lowShare, highShare) };
}

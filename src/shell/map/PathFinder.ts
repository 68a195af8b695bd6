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

  /** Returns the next point on the way to the nearest goal, or null if no goal can be reached. */
  nextWaypoint(from: PointData, goals: readonly Rectangle[]): PointData | null {
    if (goals.length === 0) return null;
    // With a single goal, no search is needed if nothing is in the way.
    if (goals.length === 1) {
      const target = middleOf(goals[0]!);
      if (this.isDirectPathFree(from, target, WALL_CLEARANCE_PX)) return target;
    }
    const path = this.findPath(from, goals);
    return path && this.farthestDirectPoint(from, path);
  }

  /** Returns the squares of the shortest path to a goal, or null if no goal can be reached. */
  private findPath(from: PointData, goals: readonly Rectangle[]): number[] | null {
    const squaresToVisit = this.findStartSquares(from);
    // The square from which each one was reached. Start squares have none.
    const previousSquares = new Map<number, number | null>();
    for (const startSquare of squaresToVisit) previousSquares.set(startSquare, null);
    while (squaresToVisit.length > 0) {
      const square = squaresToVisit.shift()!;
      const { x, y } = this.middleOfSquare(square);
      if (goals.some((goal) => goal.contains(x, y))) return pathTo(square, previousSquares);
      for (const next of this.freeNeighbours(square)) {
        if (previousSquares.has(next)) continue;
        previousSquares.set(next, square);
        squaresToVisit.push(next);
      }
    }
    return null;
  }

  private freeNeighbours(square: number): number[] {
    const neighbours = [...this.neighboursInRow(square), square + this.columns, square - this.columns];
    return neighbours.filter((next) => this.isSquareFree[next]);
  }

  /** Returns the nearby squares whose middles can be reached directly, or the current square if there are none. */
  private findStartSquares(from: PointData): number[] {
    const ownSquare = this.squareAt(from);
    const startSquares = this.squareWithNeighbours(ownSquare).filter(
      (square) => this.isSquareFree[square] && this.isDirectPathFree(from, this.middleOfSquare(square)),
    );
    return startSquares.length ? startSquares : [ownSquare];
  }

  /** Returns a square and its eight neighbours. */
  private squareWithNeighbours(square: number): number[] {
    const column = [square, square - this.columns, square + this.columns];
    return column.flatMap((middle) => [middle, ...this.neighboursInRow(middle)]);
  }

  /** Returns the squares on the left and right, if they are in the same row. */
  private neighboursInRow(square: number): number[] {
    return [square - 1, square + 1].filter(
      (next) => Math.floor(next / this.columns) === Math.floor(square / this.columns),
    );
  }

  /** Returns the farthest point of a path that can be reached in a straight line. */
  private farthestDirectPoint(from: PointData, path: readonly number[]): PointData {
    const points = path.slice(0, 1 + MAX_SQUARES_AHEAD).map((square) => this.middleOfSquare(square));
    const farthest = points.findLast((point) => this.isDirectPathFree(from, point, WALL_CLEARANCE_PX));
    // Too close to a wall, no point may be reachable. The middle of the start square is then the way out.
    return farthest ?? points[0]!;
  }

  /** Whether a player can go in a straight line and stay at least `clearance` px away from all walls. */
  private isDirectPathFree(from: PointData, to: PointData, clearance = 0): boolean {
    for (const wall of this.walls) {
      const paddedWall = wall.clone().pad(clearance);
      // A player who is already too close to a wall must be able to walk away from it.
      const isTooClose = isInside(from, paddedWall);
      const obstacle = isTooClose ? wall : paddedWall;
      if (!isInside(from, obstacle) && lineCrosses(from, to, obstacle)) return false;
    }
    return true;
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

/** Returns the path from the start to a square. */
function pathTo(lastSquare: number, previousSquares: ReadonlyMap<number, number | null>): number[] {
  const path: number[] = [];
  let square: number | null = lastSquare;
  while (square !== null) {
    path.unshift(square);
    square = previousSquares.get(square) ?? null;
  }
  return path;
}

const isInside = (point: PointData, box: Box): boolean => overlap(pointBoxAt(point), box);

/** Whether a straight line leads through a box. A line along its edge doesn't. */
function lineCrosses(from: PointData, to: PointData, { x, y, width, height }: Box): boolean {
  // Positions on the line are numbers: 0 is its start, 1 its end.
  const betweenSides = partInRange(from.x, to.x, x, x + width);
  const betweenTopAndBottom = partInRange(from.y, to.y, y, y + height);
  const entersBoxAt = Math.max(0, betweenSides.start, betweenTopAndBottom.start);
  const leavesBoxAt = Math.min(1, betweenSides.end, betweenTopAndBottom.end);
  return entersBoxAt < leavesBoxAt;
}

const WHOLE_LINE = { start: 0, end: 1 } as const;
const NO_PART = { start: 1, end: 0 } as const;

/** Returns the part of a line that is between two values, as shares of its length. */
function partInRange(from: number, to: number, low: number, high: number) {
  if (from === to) return low < from && from < high ? WHOLE_LINE : NO_PART;
  const lowShare = (low - from) / (to - from);
  const highShare = (high - from) / (to - from);
  return { start: Math.min(lowShare, highShare), end: Math.max(lowShare, highShare) };
}

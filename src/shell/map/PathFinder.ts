import type { PointData } from 'pixi.js';
import type { Box, Rectangle } from '#engine';
import { middleOf, overlap, pointBoxAt } from './boxes.ts';

/** The map is looked at in squares of this size. */
const SQUARE_SIZE_PX = 40;
/** So many squares ahead on the way are looked at. */
const MAX_SQUARES_AHEAD = 12;
/** A way around a corner keeps so far from it: nobody steers to the pixel. */
const WALL_CLEARANCE_PX = 8;

/** Finds the shortest way on foot between the walls of a map. */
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

  /** Where to go now, straight on, to reach the nearest of some areas; null when none can be reached. */
  nextWaypoint(from: PointData, goals: readonly Rectangle[]): PointData | null {
    const [firstGoal] = goals;
    if (!firstGoal) return null;
    // Over open ground nothing has to be found.
    if (goals.length === 1 && this.isDirectPathFree(from, middleOf(firstGoal), WALL_CLEARANCE_PX))
      return middleOf(firstGoal);
    const previousSquares = new Map(this.findStartSquares(from).map((square) => [square, square]));
    // What is added while it runs is visited, too.
    for (const square of previousSquares.keys()) {
      const { x, y } = this.middleOfSquare(square);
      if (goals.some((goal) => goal.contains(x, y)))
        return this.farthestDirectPoint(from, square, previousSquares);
      for (const next of [...this.neighboursInRow(square), square + this.columns, square - this.columns])
        if (this.isSquareFree[next] && !previousSquares.has(next)) previousSquares.set(next, square);
    }
    return null;
  }

  /** Where a way can begin: who stands close to a wall may have the middle of his own square behind it. */
  private findStartSquares(from: PointData): number[] {
    const ownSquare =
      Math.floor(from.y / SQUARE_SIZE_PX) * this.columns + Math.floor(from.x / SQUARE_SIZE_PX);
    const rows = [ownSquare, ownSquare - this.columns, ownSquare + this.columns];
    const freeSquares = rows
      .flatMap((square) => [square, ...this.neighboursInRow(square)])
      .filter(
        (square) => this.isSquareFree[square] && this.isDirectPathFree(from, this.middleOfSquare(square)),
      );
    return freeSquares.length ? freeSquares : [ownSquare];
  }

  /** Left and right of a square. No row goes on in the next one. */
  private neighboursInRow(square: number): number[] {
    return [square - 1, square + 1].filter(
      (next) => Math.floor(next / this.columns) === Math.floor(square / this.columns),
    );
  }

  /** The farthest point on the way to the goal that can be walked to without a turn. */
  private farthestDirectPoint(
    from: PointData,
    goal: number,
    previousSquares: ReadonlyMap<number, number>,
  ): PointData {
    const path = [goal];
    for (let square = goal; previousSquares.get(square) !== square; path.push(square))
      square = previousSquares.get(square)!;
    const points = path.slice(-1 - MAX_SQUARES_AHEAD).map((square) => this.middleOfSquare(square));
    return points.find((point) => this.isDirectPathFree(from, point, WALL_CLEARANCE_PX)) ?? points.at(-1)!;
  }

  /** Whether no wall is in the way, nor nearer to it than `room`. Where somebody is already does not hold him. */
  private isDirectPathFree(from: PointData, to: PointData, clearance = 0): boolean {
    return !this.walls.some((wall) => {
      const obstacle = [wall.clone().pad(clearance), wall].find((box) => !isInside(from, box));
      return obstacle !== undefined && lineCrosses(from, to, obstacle);
    });
  }

  private isInWall({ x, y }: PointData): boolean {
    return this.walls.some((wall) => wall.contains(x, y));
  }

  private middleOfSquare(square: number): PointData {
    return {
      x: ((square % this.columns) + 0.5) * SQUARE_SIZE_PX,
      y: (Math.floor(square / this.columns) + 0.5) * SQUARE_SIZE_PX,
    };
  }
}

const isInside = (point: PointData, box: Box): boolean => overlap(pointBoxAt(point), box);

/** Whether a straight line leads through a box; along its edge is beside it. */
function lineCrosses(from: PointData, to: PointData, { x, y, width, height }: Box): boolean {
  const horizontal = sharesBetween(from.x, to.x, x, x + width);
  const vertical = sharesBetween(from.y, to.y, y, y + height);
  return Math.max(0, horizontal.enters, vertical.enters) < Math.min(1, horizontal.leaves, vertical.leaves);
}

/** At which shares of a line it is between two values. */
function sharesBetween(from: number, to: number, low: number, high: number) {
  if (from === to) {
    const isBetween = low < from && from < high;
    return { enters: isBetween ? 0 : 1, leaves: isBetween ? 1 : 0 };
  }
  const [lowShare, highShare] = [(low - from) / (to - from), (high - from) / (to - from)];
  return { enters: Math.min(lowShare, highShare), leaves: Math.max(lowShare, highShare) };
}

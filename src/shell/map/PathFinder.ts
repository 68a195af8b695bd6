import type { PointData } from 'pixi.js';
import type { Box, Rectangle } from '#engine';
import { middleOf, overlap, pointBoxAt } from './boxes.ts';

/** The map is looked at in squares of this size. */
const SQUARE = 40;
/** So many squares ahead on the way are looked at. */
const AHEAD = 12;
/** A way around a corner keeps so far from it: nobody steers to the pixel. */
const CLEARANCE = 8;

/** Finds the shortest way on foot between the walls of a map. */
export class PathFinder {
  private readonly columns: number;
  private readonly isFree: readonly boolean[];

  constructor(
    { width, height }: Pick<Box, 'width' | 'height'>,
    private readonly walls: readonly Rectangle[],
  ) {
    this.columns = Math.ceil(width / SQUARE);
    const count = this.columns * Math.ceil(height / SQUARE);
    this.isFree = Array.from({ length: count }, (_, square) => !this.isInWall(this.middleOf(square)));
  }

  /** Where to go now, straight on, to reach the nearest of some areas; null when none can be reached. */
  nextWaypoint(from: PointData, goals: readonly Rectangle[]): PointData | null {
    const [only] = goals;
    if (!only) return null;
    // Over open ground nothing has to be found.
    if (goals.length === 1 && this.isStraight(from, middleOf(only), CLEARANCE)) return middleOf(only);
    const before = new Map(this.squaresBeside(from).map((square) => [square, square]));
    // What is added while it runs is visited, too.
    for (const square of before.keys()) {
      const { x, y } = this.middleOf(square);
      if (goals.some((goal) => goal.contains(x, y))) return this.ahead(from, square, before);
      for (const next of [...this.besideInRow(square), square + this.columns, square - this.columns])
        if (this.isFree[next] && !before.has(next)) before.set(next, square);
    }
    return null;
  }

  /** Where a way can begin: who stands close to a wall may have the middle of his own square behind it. */
  private squaresBeside(from: PointData): number[] {
    const own = Math.floor(from.y / SQUARE) * this.columns + Math.floor(from.x / SQUARE);
    const rows = [own, own - this.columns, own + this.columns];
    const open = rows
      .flatMap((square) => [square, ...this.besideInRow(square)])
      .filter((square) => this.isFree[square] && this.isStraight(from, this.middleOf(square)));
    return open.length ? open : [own];
  }

  /** Left and right of a square. No row goes on in the next one. */
  private besideInRow(square: number): number[] {
    return [square - 1, square + 1].filter(
      (next) => Math.floor(next / this.columns) === Math.floor(square / this.columns),
    );
  }

  /** The farthest point on the way to the goal that can be walked to without a turn. */
  private ahead(from: PointData, goal: number, before: ReadonlyMap<number, number>): PointData {
    const way = [goal];
    for (let at = goal; before.get(at) !== at; way.push(at)) at = before.get(at)!;
    const points = way.slice(-1 - AHEAD).map((square) => this.middleOf(square));
    return points.find((point) => this.isStraight(from, point, CLEARANCE)) ?? points.at(-1)!;
  }

  /** Whether no wall is in the way, nor nearer to it than `room`. Where somebody is already does not hold him. */
  private isStraight(from: PointData, to: PointData, room = 0): boolean {
    return !this.walls.some((wall) => {
      const around = [wall.clone().pad(room), wall].find((box) => !isInside(from, box));
      return around !== undefined && crosses(from, to, around);
    });
  }

  private isInWall({ x, y }: PointData): boolean {
    return this.walls.some((wall) => wall.contains(x, y));
  }

  private middleOf(square: number): PointData {
    return {
      x: ((square % this.columns) + 0.5) * SQUARE,
      y: (Math.floor(square / this.columns) + 0.5) * SQUARE,
    };
  }
}

const isInside = (point: PointData, box: Box): boolean => overlap(pointBoxAt(point), box);

/** Whether a straight line leads through a box; along its edge is beside it. */
function crosses(from: PointData, to: PointData, { x, y, width, height }: Box): boolean {
  const across = between(from.x, to.x, x, x + width);
  const down = between(from.y, to.y, y, y + height);
  return Math.max(0, across.enters, down.enters) < Math.min(1, across.leaves, down.leaves);
}

/** At which shares of a line it is between two values. */
function between(from: number, to: number, low: number, high: number) {
  if (from === to) {
    const isBetween = low < from && from < high;
    return { enters: isBetween ? 0 : 1, leaves: isBetween ? 1 : 0 };
  }
  const [a, b] = [(low - from) / (to - from), (high - from) / (to - from)];
  return { enters: Math.min(a, b), leaves: Math.max(a, b) };
}

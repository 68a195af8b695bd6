import type { PointData } from 'pixi.js';
import type { Rectangle } from '#engine';
import type { Box } from './boxes.ts';

/** The map is looked at in squares of this size. */
const SQUARE = 40;
/** So many squares ahead on the way are looked at. */
const AHEAD = 12;
/** A straight line is tried at points so far apart: no wall is thinner. */
const STEP = 8;

/** Finds the shortest way on foot between the walls of a map. */
export class WayFinder {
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
  lead(from: PointData, goals: readonly Rectangle[]): PointData | null {
    if (!goals.length) return null;
    const start = Math.floor(from.y / SQUARE) * this.columns + Math.floor(from.x / SQUARE);
    const before = new Map([[start, start]]);
    // What is added while it runs is visited, too.
    for (const square of before.keys()) {
      const { x, y } = this.middleOf(square);
      if (goals.some((goal) => goal.contains(x, y))) return this.ahead(from, square, before);
      for (const next of [square + 1, square - 1, square + this.columns, square - this.columns])
        if (this.isFree[next] && !before.has(next)) before.set(next, square);
    }
    return null;
  }

  /** The farthest point on the way to the goal that can be walked to without a turn. */
  private ahead(from: PointData, goal: number, before: ReadonlyMap<number, number>): PointData {
    const way = [goal];
    for (let at = goal; before.get(at) !== at; way.push(at)) at = before.get(at)!;
    const points = way.slice(-1 - AHEAD).map((square) => this.middleOf(square));
    return points.find((point) => this.isStraight(from, point)) ?? points.at(-1)!;
  }

  private isStraight(from: PointData, to: PointData): boolean {
    const steps = Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / STEP);
    for (let i = 1; i < steps; i++) {
      const share = i / steps;
      const at = { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
      if (this.isInWall(at)) return false;
    }
    return true;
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

import type { PointData } from 'pixi.js';
import type { Rectangle } from '#engine';
import type { SchoolMap } from '../SchoolMap.ts';

/** The map is looked at in squares of this size. */
const SQUARE = 40;
/** So many squares ahead on the way is the point that is shown. */
const AHEAD = 5;

/** Finds the shortest way on foot. */
export class WayFinder {
  private readonly columns: number;
  private readonly isFree: readonly boolean[];

  constructor({ view, walls }: SchoolMap) {
    this.columns = Math.ceil(view.width / SQUARE);
    const count = this.columns * Math.ceil(view.height / SQUARE);
    this.isFree = Array.from({ length: count }, (_, square) => {
      const { x, y } = this.middleOf(square);
      return !walls.some((wall) => wall.contains(x, y));
    });
  }

  /** Where to go now to reach the nearest of some areas; null when none can be reached. */
  lead(from: PointData, goals: readonly Rectangle[]): PointData | null {
    const start = Math.floor(from.y / SQUARE) * this.columns + Math.floor(from.x / SQUARE);
    const before = new Map([[start, start]]);
    // What is added while it runs is visited, too.
    for (const square of before.keys()) {
      const { x, y } = this.middleOf(square);
      if (goals.some((goal) => goal.contains(x, y))) return this.middleOf(this.ahead(square, before));
      for (const next of [square + 1, square - 1, square + this.columns, square - this.columns])
        if (this.isFree[next] && !before.has(next)) before.set(next, square);
    }
    return null;
  }

  /** A square a little way from the start, on the way to the goal. */
  private ahead(goal: number, before: ReadonlyMap<number, number>): number {
    const way = [goal];
    for (let at = goal; before.get(at) !== at; way.push(at)) at = before.get(at)!;
    return way.at(-1 - AHEAD) ?? goal;
  }

  private middleOf(square: number): PointData {
    return {
      x: ((square % this.columns) + 0.5) * SQUARE,
      y: (Math.floor(square / this.columns) + 0.5) * SQUARE,
    };
  }
}

import type { PointData } from 'pixi.js';
import type { DisplayObject, Rectangle } from '#engine';

/**
 * Takes a step, each direction for itself and only where the new place lies in no wall: whoever walks against a
 * wall slides along it. People are points here; their size does not count.
 */
export function stepBetweenWalls(walker: DisplayObject, step: PointData, walls: readonly Rectangle[]): void {
  const { x, y } = walker;
  const isFree = (toX: number, toY: number) => !walls.some((wall) => wall.contains(toX, toY));
  walker.moveTo(isFree(x + step.x, y) ? x + step.x : x, isFree(x, y + step.y) ? y + step.y : y);
}

import { walk } from '#shell/map/walk';
import type { Component } from '#toolkit';
import type { Ground } from './Ground.ts';
import { showInRow } from './Ground.ts';

/** A step of somebody whom blocks stop: he slides along them, and out of one that was put up on him. */
export function stepOn({ blocks }: Ground, walker: Component, dx: number, dy: number): void {
  if (!dx && !dy) return;
  const { x, y, width, height } = walker.boundsInParent();
  const [reachX, reachY] = [Math.abs(dx), Math.abs(dy)];
  const reached = {
    x: x - reachX,
    y: y - reachY,
    width: width + 2 * reachX,
    height: height + 2 * reachY,
  };
  walk(walker, dx, dy, blocks.wallsIn(reached));
  showInRow(walker);
}

import { Utils } from '#core/Utils';
import { Point, Rectangle } from '#engine';
import type { Component } from '#toolkit';
import { Group } from '#toolkit';
import { edgesOf } from '../edgesOf.ts';

interface Rock {
  readonly corners: readonly Point[];
  readonly bounds: Rectangle;
}

/** After this many random positions in rocks, the last one is used anyway. */
const MAX_POSITION_ATTEMPTS = 200;

/** Obstacles for the hook and the fish. Each rock is a group of the map whose members mark its corners. */
export class Rocks {
  private readonly rocks: readonly Rock[];

  constructor(map: Component) {
    this.rocks = map.childrenOf(Group).map(({ members }) => {
      const corners = members.map(({ x, y }) => new Point(x, y));
      const { left, right, top, bottom } = edgesOf(corners);
      return { corners, bounds: new Rectangle(left, top, right - left, bottom - top) };
    });
  }

  isInsideRock(x: number, y: number): boolean {
    return this.rocks.some(
      ({ corners, bounds }) => bounds.contains(x, y) && Utils.PointInPoly({ x, y }, corners),
    );
  }

  /** Returns a random position between two depths, outside the rocks if possible. `maxX` is excluded. */
  randomFreePosition(maxX: number, [minY, maxY]: readonly [number, number]): Point {
    const position = new Point();
    for (let attempt = 0; attempt < MAX_POSITION_ATTEMPTS; attempt++) {
      position.set(Utils.MakeRandomInt(maxX), Utils.MakeRandomInt(maxY, minY));
      if (!this.isInsideRock(position.x, position.y)) break;
    }
    return position;
  }
}

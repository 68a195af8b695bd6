import { Utils } from '#core/Utils';
import { Point, Rectangle } from '#engine';
import type { Component } from '#toolkit';
import { Group } from '#toolkit';

interface Rock {
  readonly corners: readonly Point[];
  readonly box: Rectangle;
}

/** Draws of a place before a band counts as full of rock. */
const MOST_DRAWS = 200;

/** What hook and fish cannot pass. Each rock is a group of the map, and its members mark the corners. */
export class Rocks {
  private readonly rocks: readonly Rock[];

  constructor(map: Component) {
    this.rocks = map.childrenOf(Group).map(({ members }) => {
      const corners = members.map(({ x, y }) => new Point(x, y));
      const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
      const [left, top] = [Math.min(...xs), Math.min(...ys)];
      return { corners, box: new Rectangle(left, top, Math.max(...xs) - left, Math.max(...ys) - top) };
    });
  }

  has(x: number, y: number): boolean {
    return this.rocks.some(({ corners, box }) => box.contains(x, y) && Utils.PointInPoly({ x, y }, corners));
  }

  /** Free water somewhere between two depths; a place in the rock only where there is nothing else. */
  freePlace(width: number, [top, bottom]: readonly [number, number]): Point {
    const place = new Point();
    for (let draws = 0; draws < MOST_DRAWS; draws++) {
      place.set(Utils.MakeRandomInt(width), Utils.MakeRandomInt(bottom, top));
      if (!this.has(place.x, place.y)) break;
    }
    return place;
  }
}

import type { Box, Rectangle } from '#engine';
import type { Component } from '#toolkit';

/** Touching edges do not overlap. */
export const overlap = (a: Box, b: Box): boolean =>
  a.x < b.x + b.width && a.x + a.width > b.x && a.y < b.y + b.height && a.y + a.height > b.y;

export const middleOf = ({ x, y, width, height }: Box) => ({ x: x + width / 2, y: y + height / 2 });

/** Returns the areas of all parts of a map whose names contain a text: `areasNamedLike(map, 'wall')`. */
export const areasNamedLike = (map: Component, namePart: string): readonly Rectangle[] =>
  map.childrenNamedLike(namePart).map((part) => part.boundsInParent());

/** Returns a box without size, for characters whose size doesn't matter. */
export const pointBoxAt = ({ x, y }: Pick<Box, 'x' | 'y'>): Box => ({ x, y, width: 0, height: 0 });

/** More than any character moves in one step. */
const BORDER_THICKNESS_PX = 1000;

/**
 * Returns walls around a map, so that nobody can leave it: `[...walls, ...borderWallsOf(map)]`. At the sides, the walls
 * extend into the map by `sideOverlapPx`, for characters that are drawn wider than their bounds.
 */
export function borderWallsOf(
  { width, height }: Pick<Box, 'width' | 'height'>,
  sideOverlapPx = 0,
): readonly Box[] {
  const outerWidth = width + 2 * BORDER_THICKNESS_PX;
  const outerHeight = height + 2 * BORDER_THICKNESS_PX;
  const x = -BORDER_THICKNESS_PX;
  const y = -BORDER_THICKNESS_PX;
  return [
    { x, y, width: BORDER_THICKNESS_PX + sideOverlapPx, height: outerHeight },
    { x: width - sideOverlapPx, y, width: BORDER_THICKNESS_PX + sideOverlapPx, height: outerHeight },
    { x, y, width: outerWidth, height: BORDER_THICKNESS_PX },
    { x, y: height, width: outerWidth, height: BORDER_THICKNESS_PX },
  ];
}

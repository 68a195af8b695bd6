import type { Art, Color, PartSource } from '#kit';
import {
  art,
  box,
  darker,
  fineline,
  lighter,
  line,
  nineSlice,
  outlined,
  path,
  picture,
  shape,
  times,
} from '#kit';

/** A rectangle on the map, in pixels. */
export type Area = readonly [x: number, y: number, width: number, height: number];

// Walls are seen from above: a bright top, and a dark front below it.

const WALL_FRONT_HEIGHT_PX = 46;
const WALL_TILE_SIZE = 96;
function wallArt(top: Color, front: Color): Art {
  const roofHeight = WALL_TILE_SIZE - WALL_FRONT_HEIGHT_PX + 22;
  return nineSlice(
    WALL_TILE_SIZE,
    WALL_TILE_SIZE + 20,
    box(2, 40, WALL_TILE_SIZE - 4, WALL_TILE_SIZE - 22, 6, front, outlined) +
      box(5, WALL_TILE_SIZE + 4, WALL_TILE_SIZE - 10, 10, 3, darker(front, 0.2)) +
      box(2, roofHeight - 8, WALL_TILE_SIZE - 4, 14, 0, darker(front, 0.28)) +
      box(2, 2, WALL_TILE_SIZE - 4, roofHeight, 9, top, outlined) +
      box(7, roofHeight - 12, WALL_TILE_SIZE - 14, 9, 4, darker(top, 0.22)) +
      line(`M14 12 H${WALL_TILE_SIZE - 14}`, lighter(top, 0.4), 6),
    { left: 16, top: 24, right: 16, bottom: WALL_FRONT_HEIGHT_PX + 16 },
  );
}
const ROOF_COLOR = '#b5573f';
const GRASS_COLOR = '#98a257';
const tiledWallArt = wallArt(ROOF_COLOR, '#e9dcc3');
const grassWallArt = wallArt(GRASS_COLOR, '#b7a68c');

const roofTiles: Art = art(
  44,
  30,
  times(2, (i) =>
    line(
      `M${i * 22} 2 q11 16 22 0 M${i * 22 - 11} 17 q11 16 22 0 M${i * 22 + 11} 17 q11 16 22 0`,
      darker(ROOF_COLOR, 0.2),
      3,
    ),
  ),
);
const grassTufts: Art = art(
  120,
  80,
  [
    [20, 24],
    [76, 14],
    [50, 60],
    [100, 52],
  ]
    .map(([x, y]) => path(`M${x} ${y} l4 -11 l4 8 l4 -13 l5 16z`, darker(GRASS_COLOR, 0.16)))
    .join(''),
);

/** Repeats a pattern on the top of a wall. */
const topPattern = (tile: Art, [x, y, width, height]: Area): PartSource =>
  picture(tile, {
    x: x + 8,
    y: y + 20,
    width: width - 16,
    height: height - WALL_FRONT_HEIGHT_PX - 28,
    tiled: true,
  });

// ---- Posts at the ends of a wall

const POST_WIDTH_PX = 58;
const postArt: Art = nineSlice(
  POST_WIDTH_PX,
  130,
  box(2, 44, POST_WIDTH_PX - 4, 84, 5, '#b9a78d', outlined) +
    box(6, 110, POST_WIDTH_PX - 12, 12, 3, darker('#b9a78d', 0.18)) +
    box(2, 2, POST_WIDTH_PX - 4, 66, 8, '#d9cbb2', outlined) +
    box(12, 12, POST_WIDTH_PX - 24, 42, 6, lighter('#d9cbb2', 0.3), fineline),
  { left: 22, top: 26, right: 22, bottom: 74 },
);
/** How far a post sticks out above and beside the wall, in pixels. */
const POST_OVERHANG = { above: 12, beside: 7 } as const;

/** A post at each end, for horizontal and vertical walls. */
function endPosts([x, y, width, height]: Area): PartSource[] {
  const { above, beside } = POST_OVERHANG;
  const postAt = (px: number, py: number, w: number, h: number) =>
    picture(postArt, { x: px, y: py, width: w, height: h, anchor: [0, 0] });
  if (width > height)
    return [x - beside, x + width + beside - POST_WIDTH_PX].map((px) =>
      postAt(px, y - above, POST_WIDTH_PX, height + above + 4),
    );
  const [postWidth, postHeight] = [width + beside * 2, POST_WIDTH_PX + WALL_FRONT_HEIGHT_PX + above];
  return [y - above, y + height - postHeight + 4].map((py) => postAt(x - beside, py, postWidth, postHeight));
}

/** Returns a function that builds walls with this look. */
const wallBuilder =
  (art: Art, tile: Art) =>
  (area: Area, i: number): PartSource[] => {
    const [x, y, width, height] = area;
    return [picture(art, { name: `wall${i}`, x, y, width, height, anchor: [0, 0] }), topPattern(tile, area)];
  };
const tiledWall = wallBuilder(tiledWallArt, roofTiles);
/** A wall with a tiled roof and a post at each end. */
export const wall = (area: Area, i: number): PartSource[] => [...tiledWall(area, i), ...endPosts(area)];
/** A wall with grass on top, for the border of a map and for flower beds. */
export const grassWall = wallBuilder(grassWallArt, grassTufts);

/** An invisible part that marks an area for the game. `layoutOf` reads its purpose from its name. */
export const areaMarker = (name: string, [x, y, width, height]: Area): PartSource =>
  shape('none', { name, x, y, width, height });
export const positionMarker = (name: string, x: number, y: number): PartSource =>
  areaMarker(name, [x, y, 1, 1]);

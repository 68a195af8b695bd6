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

/** In pixels of the map. */
export type Area = readonly [x: number, y: number, width: number, height: number];

// A tiled roof in the light, a dark front below it.

const FRONT_PX = 46;
const SIDE = 96;
function face(top: Color, front: Color): Art {
  const roof = SIDE - FRONT_PX + 22;
  return nineSlice(
    SIDE,
    SIDE + 20,
    box(2, 40, SIDE - 4, SIDE - 22, 6, front, outlined) +
      box(5, SIDE + 4, SIDE - 10, 10, 3, darker(front, 0.2)) +
      box(2, roof - 8, SIDE - 4, 14, 0, darker(front, 0.28)) +
      box(2, 2, SIDE - 4, roof, 9, top, outlined) +
      box(7, roof - 12, SIDE - 14, 9, 4, darker(top, 0.22)) +
      line(`M14 12 H${SIDE - 14}`, lighter(top, 0.4), 6),
    { left: 16, top: 24, right: 16, bottom: FRONT_PX + 16 },
  );
}
const ROOF = '#b5573f';
const MOSS = '#98a257';
const wallFace = face(ROOF, '#e9dcc3');
const bankFace = face(MOSS, '#b7a68c');

/** Row upon row of round tiles. */
const tiles: Art = art(
  44,
  30,
  times(2, (i) =>
    line(
      `M${i * 22} 2 q11 16 22 0 M${i * 22 - 11} 17 q11 16 22 0 M${i * 22 + 11} 17 q11 16 22 0`,
      darker(ROOF, 0.2),
      3,
    ),
  ),
);
const grass: Art = art(
  120,
  80,
  [
    [20, 24],
    [76, 14],
    [50, 60],
    [100, 52],
  ]
    .map(([x, y]) => path(`M${x} ${y} l4 -11 l4 8 l4 -13 l5 16z`, darker(MOSS, 0.16)))
    .join(''),
);

/** The roof of a wall within its edges. */
const onTop = (tile: Art, [x, y, width, height]: Area): PartSource =>
  picture(tile, { x: x + 8, y: y + 20, width: width - 16, height: height - FRONT_PX - 28, tiled: true });

// ---- Posts: a wall that ends somewhere ends in one

const POST_PX = 58;
const post: Art = nineSlice(
  POST_PX,
  130,
  box(2, 44, POST_PX - 4, 84, 5, '#b9a78d', outlined) +
    box(6, 110, POST_PX - 12, 12, 3, darker('#b9a78d', 0.18)) +
    box(2, 2, POST_PX - 4, 66, 8, '#d9cbb2', outlined) +
    box(12, 12, POST_PX - 24, 42, 6, lighter('#d9cbb2', 0.3), fineline),
  { left: 22, top: 26, right: 22, bottom: 74 },
);
/** So much it stands out over the wall, and beside it. */
const STANDS_OUT = { above: 12, beside: 7 } as const;

/** At both ends of a wall, whichever way it runs. */
function posts([x, y, width, height]: Area): PartSource[] {
  const { above, beside } = STANDS_OUT;
  const at = (px: number, py: number, w: number, h: number) =>
    picture(post, { x: px, y: py, width: w, height: h, anchor: [0, 0] });
  if (width > height)
    return [x - beside, x + width + beside - POST_PX].map((px) =>
      at(px, y - above, POST_PX, height + above + 4),
    );
  const [wide, high] = [width + beside * 2, POST_PX + FRONT_PX + above];
  return [y - above, y + height - high + 4].map((py) => at(x - beside, py, wide, high));
}

const built =
  (art: Art, tile: Art) =>
  (area: Area, i: number): PartSource[] => {
    const [x, y, width, height] = area;
    return [picture(art, { name: `wall${i}`, x, y, width, height, anchor: [0, 0] }), onTop(tile, area)];
  };
const tiled = built(wallFace, tiles);
export const wall = (area: Area, i: number): PartSource[] => [...tiled(area, i), ...posts(area)];
/** Around a map, and as beds within it: here something can grow. */
export const bank = built(bankFace, grass);

export const marker = (name: string, [x, y, width, height]: Area): PartSource =>
  shape('none', { name, x, y, width, height });
export const point = (name: string, x: number, y: number): PartSource => marker(name, [x, y, 1, 1]);

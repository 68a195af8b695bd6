import type { Art, Color, PartSource } from '#kit';
import { art, box, darker, lighter, line, nine, outlined, path, picture, shape, times } from '#kit';

/** In pixels of the map. */
export type Area = readonly [x: number, y: number, width: number, height: number];

// A tiled roof in the light, a dark front below it.

const FRONT_PX = 46;
const SIDE = 96;
function face(top: Color, front: Color): Art {
  const roof = SIDE - FRONT_PX + 22;
  return nine(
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

const built =
  (art: Art, tile: Art) =>
  (area: Area, i: number): PartSource[] => {
    const [x, y, width, height] = area;
    return [picture(art, { name: `wall${i}`, x, y, width, height, anchor: [0, 0] }), onTop(tile, area)];
  };
export const wall = built(wallFace, tiles);
/** Around a map: here trees can grow. */
export const bank = built(bankFace, grass);

export const marker = (name: string, [x, y, width, height]: Area): PartSource =>
  shape('none', { name, x, y, width, height });
export const point = (name: string, x: number, y: number): PartSource => marker(name, [x, y, 1, 1]);

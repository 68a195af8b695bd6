import type { Art, Color, Palette } from '#kit';
import { art, box, darker, fineline, lighter, moved, oval, path } from '#kit';

export const ROAD_WIDTH = 150;
/** Then its stones begin anew. */
const ROAD_TILE_LENGTH = 320;

/** Along a rim: how far along, how far from it, and how wide each stone is. They lie in groups. */
const KERB_STONES = [
  [
    [26, 2, 15],
    [52, -3, 11],
    [74, 3, 13],
    [186, 0, 12],
    [212, 4, 16],
  ],
  [
    [88, 1, 13],
    [112, -3, 16],
    [236, 3, 11],
    [258, -1, 15],
    [284, 3, 12],
  ],
] as const;

/** Where many feet have trodden, and how wide that is. */
const WORN_SPOTS = [
  [60, 50, 16],
  [138, 104, 12],
  [262, 66, 14],
  [206, 92, 8],
  [24, 98, 9],
] as const;

/** Trodden ground, wider here and narrower there, so that it meets itself at the end of a piece. */
const roadSurface = (inset: number, color: Color) =>
  path(
    `M0 ${inset} q40 -9 80 0 t80 0 t80 0 t80 0 V${ROAD_WIDTH - inset} q-40 -9 -80 0 t-80 0 t-80 0 t-80 0z`,
    color,
  );

/** Stones lie along both rims. */
export const roadTile = ({ soil, stone }: Palette): Art =>
  art(
    ROAD_TILE_LENGTH,
    ROAD_WIDTH,
    roadSurface(8, darker(soil, 0.1)) +
      roadSurface(16, lighter(soil, 0.24)) +
      WORN_SPOTS.map(([x, y, width]) => oval(x, y, width, width * 0.36, lighter(soil, 0.1))).join('') +
      KERB_STONES.map((stones, rim) =>
        stones
          .map(([x, offset, width]) => {
            const y = rim ? ROAD_WIDTH - 14 + offset : 14 + offset;
            return (
              oval(x, y, width, width * 0.62, darker(stone, 0.04), fineline) +
              oval(x - 3, y - width * 0.24, width * 0.5, width * 0.18, lighter(stone, 0.45))
            );
          })
          .join(''),
      ).join(''),
  );

/** The same road, but leading down. */
export const laneTile = (palette: Palette): Art =>
  art(ROAD_WIDTH, ROAD_TILE_LENGTH, moved(ROAD_WIDTH, 0, roadTile(palette).svg, 90));

export const CROSSING_SIZE = { width: 228, height: 214 } as const;
/** As wide is the trodden ground of a road even where it is narrow. */
const OPENING_WIDTH = 114;

/** A round place where the lane meets a road: open to the lane, and to the road on both sides. */
export function crossing({ soil }: Palette, lane: 'up' | 'down'): Art {
  const { width, height } = CROSSING_SIZE;
  const [x, y] = [width / 2, height / 2];
  const surfaceColor = lighter(soil, 0.24);
  return art(
    width,
    height,
    oval(x, y, x, y, darker(soil, 0.1)) +
      oval(x, y, x - 8, y - 8, surfaceColor) +
      box(0, y - OPENING_WIDTH / 2, width, OPENING_WIDTH, 0, surfaceColor) +
      box(x - OPENING_WIDTH / 2, lane === 'down' ? y : 0, OPENING_WIDTH, y, 0, surfaceColor),
  );
}

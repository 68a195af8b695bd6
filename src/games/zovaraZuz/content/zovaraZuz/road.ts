import type { Art, Color, Palette } from '#kit';
import { art, box, darker, fineline, lighter, moved, oval, path } from '#kit';

export const ROAD_WIDTH = 150;
/** Length after which the pattern of the road repeats. */
const ROAD_TILE_LENGTH = 320;

/** Stones along both edges of the road: position along the edge, distance from it, and width. */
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

/** Worn spots on the surface: x, y and width. */
const WORN_SPOTS = [
  [60, 50, 16],
  [138, 104, 12],
  [262, 66, 14],
  [206, 92, 8],
  [24, 98, 9],
] as const;

/** Draws the surface of the road. Its width varies, but both ends of a tile match. */
const roadSurface = (inset: number, color: Color) =>
  path(
    `M0 ${inset} q40 -9 80 0 t80 0 t80 0 t80 0 V${ROAD_WIDTH - inset} q-40 -9 -80 0 t-80 0 t-80 0 t-80 0z`,
    color,
  );

/** A tile of the road, with stones along both edges. */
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

/** The same tile for a vertical road. */
export const laneTile = (palette: Palette): Art =>
  art(ROAD_WIDTH, ROAD_TILE_LENGTH, moved(ROAD_WIDTH, 0, roadTile(palette).svg, 90));

export const CROSSING_SIZE = { width: 228, height: 214 } as const;
/** Width of the openings of a crossing. As wide as the narrowest part of a road. */
const OPENING_WIDTH = 114;

/** A round crossing of a road and the lane. It is open to both sides of the road, and up or down to the lane. */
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

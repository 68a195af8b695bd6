import type { Art, Color, Palette } from '#kit';
import { art, box, darker, fineline, lighter, moved, oval, path } from '#kit';

export const ROAD_WIDTH = 150;
/** Then its stones begin anew. */
const ROAD_PIECE = 320;

/** Along a rim: how far along, how far from it, and how wide each stone is. They lie in groups. */
const KERB = [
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
const BARE = [
  [60, 50, 16],
  [138, 104, 12],
  [262, 66, 14],
  [206, 92, 8],
  [24, 98, 9],
] as const;

/** Trodden ground, wider here and narrower there, so that it meets itself at the end of a piece. */
const trodden = (inset: number, color: Color) =>
  path(
    `M0 ${inset} q40 -9 80 0 t80 0 t80 0 t80 0 V${ROAD_WIDTH - inset} q-40 -9 -80 0 t-80 0 t-80 0 t-80 0z`,
    color,
  );

/** Stones lie along both rims. */
export const roadTile = ({ soil, stone }: Palette): Art =>
  art(
    ROAD_PIECE,
    ROAD_WIDTH,
    trodden(8, darker(soil, 0.1)) +
      trodden(16, lighter(soil, 0.24)) +
      BARE.map(([x, y, width]) => oval(x, y, width, width * 0.36, lighter(soil, 0.1))).join('') +
      KERB.map((stones, rim) =>
        stones
          .map(([x, off, width]) => {
            const y = rim ? ROAD_WIDTH - 14 + off : 14 + off;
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
  art(ROAD_WIDTH, ROAD_PIECE, moved(ROAD_WIDTH, 0, roadTile(palette).svg, 90));

export const CROSSING = { width: 228, height: 214 } as const;
/** As wide is the trodden ground of a road even where it is narrow. */
const MOUTH = 114;

/** A round place where the lane meets a road: open to the lane, and to the road on both sides. */
export function crossing({ soil }: Palette, lane: 'up' | 'down'): Art {
  const { width, height } = CROSSING;
  const [x, y] = [width / 2, height / 2];
  const ground = lighter(soil, 0.24);
  return art(
    width,
    height,
    oval(x, y, x, y, darker(soil, 0.1)) +
      oval(x, y, x - 8, y - 8, ground) +
      box(0, y - MOUTH / 2, width, MOUTH, 0, ground) +
      box(x - MOUTH / 2, lane === 'down' ? y : 0, MOUTH, y, 0, ground),
  );
}

import type { Art, Color } from '#kit';
import { art, box, darker, lighter, line, times } from '#kit';

const TILE = 160;
const BOARD = 20;

/** Narrow boards, varnished: so quiet that lines and people stand out from them. */
export function parquet(color: Color): Art {
  const shades = [0.06, 0, 0.12, 0.03].map((by) => lighter(color, by));
  return art(
    TILE,
    TILE,
    box(0, 0, TILE, TILE, 0, darker(color, 0.07)) +
      times(TILE / BOARD, (row) => {
        const joint = (row * 60 + 30) % TILE;
        return (
          box(0, row * BOARD, joint - 1, BOARD - 1.5, 0, shades[row % 4]!) +
          box(joint + 1, row * BOARD, TILE - joint - 1, BOARD - 1.5, 0, shades[(row + 1) % 4]!)
        );
      }) +
      line('M20 28 h34 M96 108 h30', lighter(color, 0.35), 3),
  );
}

/** That of the sports hall. */
export const sportsFloor = parquet('#e8c084');

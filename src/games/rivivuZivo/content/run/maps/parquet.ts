import type { Color } from '#kit';
import { art, box, line, times } from '#kit';

const TILE = 160;
const BOARD = 20;
const SHADES = ['#ecc68c', '#e8c084', '#efcb93', '#e9c287'] as const satisfies readonly Color[];

/** Narrow boards, varnished: so quiet that lines and people stand out from them. */
export const parquet = art(
  TILE,
  TILE,
  box(0, 0, TILE, TILE, 0, '#dcb276') +
    times(TILE / BOARD, (row) => {
      const joint = (row * 60 + 30) % TILE;
      return (
        box(0, row * BOARD, joint - 1, BOARD - 1.5, 0, SHADES[row % 4]!) +
        box(joint + 1, row * BOARD, TILE - joint - 1, BOARD - 1.5, 0, SHADES[(row + 1) % 4]!)
      );
    }) +
    line('M20 28 h34 M96 108 h30', '#f7dcae', 3),
);

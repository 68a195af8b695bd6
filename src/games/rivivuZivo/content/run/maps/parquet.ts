/*
 * Draws one repeating square of wooden floor from rows of boards, each row cut once at a shifting
 * joint, and makes the gym's floor from it.
 */
import type { Art, Color } from '#kit';
import { art, box, darker, lighter, line, times } from '#kit';

const TILE_SIZE = 160;
const BOARD_WIDTH = 20;

/** Tile with narrow boards. The low contrast keeps lines and people visible. */
export function parquet(color: Color): Art {
  // Neighbouring boards in a row take neighbouring shades, so the two sides of a joint always
  // differ a little.
  const shades = [0.06, 0, 0.12, 0.03].map((amount) => lighter(color, amount));
  return art(
    TILE_SIZE,
    TILE_SIZE,
    box(0, 0, TILE_SIZE, TILE_SIZE, 0, darker(color, 0.07)) +
      times(TILE_SIZE / BOARD_WIDTH, (row) => {
        // Each row shifts the joint by 60 px and wraps at the tile's edge: 30, 90, 150, then 210
        // becomes 50.
        const jointX = (row * 60 + 30) % TILE_SIZE;
        return (
          box(0, row * BOARD_WIDTH, jointX - 1, BOARD_WIDTH - 1.5, 0, shades[row % 4]!) +
          box(
            jointX + 1,
            row * BOARD_WIDTH,
            TILE_SIZE - jointX - 1,
            BOARD_WIDTH - 1.5,
            0,
            shades[(row + 1) % 4]!,
          )
        );
      }) +
      line('M20 28 h34 M96 108 h30', lighter(color, 0.35), 3),
  );
}

/** Floor of the gym. */
export const sportsFloor = parquet('#e8c084');

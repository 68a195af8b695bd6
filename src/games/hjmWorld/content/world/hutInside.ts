/*
 * Draws a whole room from above as a single picture, with the upper left corner of the floor as
 * its origin. The number of columns sets the width, while the depth is fixed. The layers go from
 * the shadow outside over the floor and the rug to the walls and the furniture, and this order
 * decides what covers what. The walls are all made of the same log, turned or shortened.
 */
import type { Art, Color } from '#kit';
import {
  artAt,
  barrel,
  bed,
  box,
  Chance,
  chest,
  darker,
  disc,
  faded,
  fineline,
  lighter,
  line,
  mix,
  moved,
  outlined,
  scaledAt,
  table,
  times,
} from '#kit';
import { CELL_SIZE } from '../goods/blocks.ts';
import { wild } from '../palette.ts';

/** The height of the floor. The hut has trees around it, except at the door. */
const INNER_HEIGHT = 4 * CELL_SIZE;
/**
 * The floor depth has to be a multiple of this, so that whole boards fill it exactly.
 */
const BOARD_HEIGHT = 32;
/** Thin, because the tree trunks around the hut cover half of each log. */
const LOG_THICKNESS = 24;
/**
 * Room for what lies outside the floor. The walls stick out by 24, and the shadow of the hut
 * reaches 44 below the floor, so a much smaller margin would cut it off.
 */
const CANVAS_MARGIN = 60;
const { wood } = wild;
const RUG_COLOR: Color = '#c8503f';

const floorBoards = (width: number): string => {
  // The fixed seed gives the same floor each time. Every board takes its seam, colour and grain
  // length from it in this order, so another call in between would change all boards after it.
  const random = new Chance(4);
  return times(INNER_HEIGHT / BOARD_HEIGHT, (i) => {
    const y = i * BOARD_HEIGHT;
    // The seam stays between 20% and 80% of the width, which keeps it and the nails beside it away
    // from the side walls.
    const seam = random.between(0.2, 0.8) * width;
    const color = mix(lighter(wood, 0.22), darker(wood, 0.05), random.between(0, 1));
    return (
      box(0, y, width, BOARD_HEIGHT, 0, color) +
      line(`M0 ${y + BOARD_HEIGHT - 1} H${width} M${seam} ${y} v${BOARD_HEIGHT}`, darker(wood, 0.34), 2.5) +
      line(`M${seam + 14} ${y + 11} h${random.between(30, 70)}`, darker(color, 0.12), 3) +
      disc(seam - 9, y + 16, 2.2, darker(wood, 0.45)) +
      disc(seam + 9, y + 16, 2.2, darker(wood, 0.45))
    );
  });
};

/** A horizontal log. Vertical walls use it, too. */
const log = (length: number): string =>
  box(0, 0, length, LOG_THICKNESS, 9, darker(wood, 0.14), outlined) +
  line(`M16 7 H${length - 16}`, lighter(wood, 0.3), 4) +
  line(`M20 16 H${length - 30}`, darker(wood, 0.3), 3) +
  [2, length - 16]
    .map(
      (x) =>
        box(x, 2.5, 14, LOG_THICKNESS - 5, 7, lighter(wood, 0.4)) +
        disc(x + 7, LOG_THICKNESS / 2, 3, darker(wood, 0.1)),
    )
    .join('');

/**
 * `x` and `y` are the middle. The fringe sticks out 9 beyond the width on both sides. A height of
 * 112 gives 9 threads per side, from 8 to 104. The three diamonds sit at the quarters of the
 * width, for example at 70, 140 and 210 of 280.
 */
const rug = (x: number, y: number, width: number, height: number): string =>
  moved(
    x - width / 2,
    y - height / 2,
    times(Math.floor(height / 12), (i) =>
      line(`M-9 ${8 + i * 12} h9 M${width} ${8 + i * 12} h9`, '#f6e3b8', 4),
    ) +
      box(0, 0, width, height, 10, RUG_COLOR, fineline) +
      box(10, 10, width - 20, height - 20, 6, '#f2c75a') +
      box(15, 15, width - 30, height - 30, 4, darker(RUG_COLOR, 0.12)) +
      times(3, (i) =>
        moved(
          (width / 4) * (i + 1),
          height / 2,
          box(-13, -13, 26, 26, 3, i === 1 ? '#f2c75a' : '#f6e3b8') + box(-7, -7, 14, 14, 2, RUG_COLOR),
          45,
        ),
      ),
  );

/** The inside of a hut, seen from above. The furniture is at the wall, so that it isn't in the way. */
export function hutInside(columns: number): Art {
  const width = columns * CELL_SIZE;
  // Takes only the drawing out of a finished picture, because everything here is joined into one
  // string.
  const furniture = ({ svg }: Art, x: number, y: number, scale: number) => scaledAt(x, y, scale, svg);
  // Longer than the floor by one log at each end, so that the corners close. Turned by 90 degrees
  // and moved by half its thickness, it lies half on the floor and half outside.
  const sideWall = log(INNER_HEIGHT + 2 * LOG_THICKNESS);
  // The five faint boxes at the start shrink step by step, which gives the shadow a soft edge. The
  // lower wall is two logs of 0.7 cells with the door between them: with 3 columns the gap is 1.6
  // cells plus 48. The table needs more than 3 columns, as its fixed place at 290 is meant for a
  // wider room.
  return artAt(
    -CANVAS_MARGIN,
    -CANVAS_MARGIN,
    width + 2 * CANVAS_MARGIN,
    INNER_HEIGHT + 2 * CANVAS_MARGIN,
    times(5, (i) =>
      box(-20 + i * 3, 10, width + 52 - i * 6, INNER_HEIGHT + 34 - i * 5, 22, faded('#1f3a1c', 0.07)),
    ) +
      floorBoards(width) +
      // The shadow of the walls on the floor.
      box(0, 0, width, 30, 0, faded('#2a1408', 0.2)) +
      box(0, 30, 18, INNER_HEIGHT - 30, 0, faded('#2a1408', 0.16)) +
      rug(width / 2, INNER_HEIGHT * 0.62, columns > 3 ? 280 : 190, 112) +
      moved(LOG_THICKNESS / 2, -LOG_THICKNESS, sideWall, 90) +
      moved(width + LOG_THICKNESS / 2, -LOG_THICKNESS, sideWall, 90) +
      moved(-LOG_THICKNESS, -LOG_THICKNESS / 2, log(width + 2 * LOG_THICKNESS)) +
      moved(-LOG_THICKNESS, INNER_HEIGHT - LOG_THICKNESS / 2, log(CELL_SIZE * 0.7)) +
      moved(width - CELL_SIZE * 0.7 + LOG_THICKNESS, INNER_HEIGHT - LOG_THICKNESS / 2, log(CELL_SIZE * 0.7)) +
      furniture(bed(wild), 76, 82, 0.72) +
      furniture(barrel(wild), 168, 76, 0.66) +
      furniture(chest(wild), width - 50, 78, 0.7) +
      (columns > 3 ? furniture(table(wild), 290, 80, 0.8) : ''),
  );
}

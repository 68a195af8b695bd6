import type { Art, Color } from '#kit';
import { artAt, crystals, moved, rock } from '#kit';
import { coinColors } from './coins.ts';
import { lands } from './lands.ts';

/** A lode: crystals in the colour of its coins grow out of the rock of its land. */
export const ORE = { width: 210, height: 212 } as const;
/** So far it reaches under the ground's edge. */
export const FOOT = 12;
/** In each land they stand higher from one to the next. */
const ORES_IN_LAND = 5;

function lode(color: Color, stone: Color, step: number): Art {
  const grown = 1.36 + step * 0.1;
  const boulder = rock({ ...lands[0].palette, stone }, step).svg;
  const svg =
    moved(-30, -26, crystals(color).svg, -24, grown * 0.8) +
    moved(34, -24, crystals(color).svg, 26, grown * 0.74) +
    moved(2, -36, crystals(color).svg, 0, grown) +
    moved(0, 0, boulder, 0, 1.5) +
    moved(48, 3, crystals(color).svg, 8, 0.55) +
    moved(-50, 3, crystals(color).svg, -8, 0.45);
  return artAt(-ORE.width / 2, FOOT - ORE.height, ORE.width, ORE.height, svg);
}

export const orePictures: Readonly<Record<string, Art>> = Object.fromEntries(
  lands.flatMap(({ palette }, land) =>
    coinColors.map((color, step) => [`m${land * ORES_IN_LAND + step + 1}`, lode(color, palette.stone, step)]),
  ),
);

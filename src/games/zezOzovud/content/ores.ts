import type { Art, Color } from '#kit';
import { artAt, crystals, moved, rock } from '#kit';
import { coinColors } from './coins.ts';
import { lands } from './lands.ts';

/** A lode: crystals in the colour of its coins grow out of the rock of its land. */
export const ORE = { width: 160, height: 130 } as const;
/** In each land they stand higher from one to the next. */
const ORES_IN_LAND = 5;

function lode(color: Color, stone: Color, step: number): Art {
  const grown = 1.1 + step * 0.12;
  const boulder = rock({ ...lands[0].palette, stone }, step).svg;
  const svg =
    moved(-20, -34, crystals(color).svg, -16, grown * 0.8) +
    moved(26, -30, crystals(color).svg, 18, grown * 0.72) +
    moved(2, -44, crystals(color).svg, 0, grown) +
    moved(0, 0, boulder, 0, 1.28) +
    moved(34, 2, crystals(color).svg, 8, 0.5) +
    moved(-38, 2, crystals(color).svg, -8, 0.4);
  return artAt(-ORE.width / 2, 8 - ORE.height - 20, ORE.width, ORE.height + 20, svg);
}

export const orePictures: Readonly<Record<string, Art>> = Object.fromEntries(
  lands.flatMap(({ palette }, land) =>
    coinColors.map((color, step) => [`m${land * ORES_IN_LAND + step + 1}`, lode(color, palette.stone, step)]),
  ),
);

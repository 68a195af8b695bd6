import type { Art, Color } from '#kit';
import { artAt, crystals, moved, rock, scaledAt, scaledSvg } from '#kit';
import { coinColors } from './coins.ts';
import { lands } from './lands.ts';

export const ORE_SIZE = { width: 210, height: 212 } as const;
/** How far the picture of an ore extends below the surface of the ground. */
export const ORE_DEPTH_IN_GROUND = 12;
const ORES_IN_LAND = 5;

/** Draws crystals that grow out of a rock. The later an ore comes in its land, the larger it is. */
function drawOre(color: Color, rockColor: Color, indexInLand: number): Art {
  const crystalScale = 1.36 + indexInLand * 0.1;
  const boulderSvg = rock({ ...lands[0].palette, stone: rockColor }, indexInLand).svg;
  const oreSvg =
    moved(-30, -26, crystals(color).svg, -24, crystalScale * 0.8) +
    moved(34, -24, crystals(color).svg, 26, crystalScale * 0.74) +
    scaledAt(2, -36, crystalScale, crystals(color).svg) +
    scaledSvg(1.5, boulderSvg) +
    moved(48, 3, crystals(color).svg, 8, 0.55) +
    moved(-50, 3, crystals(color).svg, -8, 0.45);
  return artAt(
    -ORE_SIZE.width / 2,
    ORE_DEPTH_IN_GROUND - ORE_SIZE.height,
    ORE_SIZE.width,
    ORE_SIZE.height,
    oreSvg,
  );
}

export const orePictures: Readonly<Record<string, Art>> = Object.fromEntries(
  lands.flatMap(({ palette }, land) =>
    coinColors.map((color, sizeStep) => [
      `m${land * ORES_IN_LAND + sizeStep + 1}`,
      drawOre(color, palette.stone, sizeStep),
    ]),
  ),
);

/*
 * Turns lists of plant pictures into ready-made groups, five for each list, so that a map can
 * repeat a few components instead of placing single plants. `plantGroups` lets the caller choose
 * count and spacing, while the three landscapes below share one fixed size.
 */
import type { Art } from '#kit';
import {
  bush,
  Chance,
  component,
  crystals,
  decorationCluster,
  flower,
  flowerBed,
  mushroom,
  rock,
  scaled,
  sceneIcon,
  tree,
  tuftOfGrass,
} from '#kit';
import { landscapes, peak } from '../palette.ts';

/** Creates five different groups of plants. Each can be placed many times. */
export const plantGroups = (name: string, plants: readonly Art[], count: number, spacing: number) =>
  Array.from({ length: 5 }, (_, i) => {
    // The group grows with the spacing and is centred in its square: a spacing of 60 gives 300 px
    // with the middle at 150.
    const size = spacing * 5;
    const parts = decorationCluster(
      new Chance(i * 3 + 1),
      plants,
      count,
      { x: size / 2, y: size / 2 },
      spacing,
    );
    return component(`${name}${i}`, size, size, { anchor: [0.5, 0.5], clickThrough: true, parts });
  });

/** Width and height of a group, px. */
const GROUP_SIZE_PX = 240;

/** Returns the pictures of the plants and small objects of a landscape, and components with groups of them. */
const createPlants = (name: string, plants: readonly Art[]) => ({
  plants,
  groups: Array.from({ length: 5 }, (_, i) =>
    component(`${name}${i}`, GROUP_SIZE_PX, GROUP_SIZE_PX, {
      anchor: [0.5, 0.5],
      clickThrough: true,
      parts: flowerBed(i * 3, plants, 5, { x: GROUP_SIZE_PX / 2, y: GROUP_SIZE_PX / 2 }),
    }),
  ),
});
export type Plants = ReturnType<typeof createPlants>;

/**
 * The first landscape is skipped, since the mountain plants take `peak` directly.
 */
const [, { palette: desertPalette }, { palette: abyssPalette }] = landscapes;

/**
 * The spread makes a copy with pink leaves for one bush, so `peak` itself keeps its own leaf
 * colour.
 */
export const mountainPlants = createPlants('MountainBed', [
  flower(peak, 1),
  bush(peak, 1),
  flower(peak, 2),
  tuftOfGrass(peak),
  scaled(0.6, tree(peak, 'bamboo', 1)),
  flower(peak, 3),
  rock(peak, 2),
  tuftOfGrass(peak),
  bush({ ...peak, leaf: '#f2a0bc' }, 3),
  bush(peak, 2),
]);
export const desertPlants = createPlants('DesertBed', [
  flower(desertPalette, 1),
  rock(desertPalette, 1),
  scaled(0.55, tree(desertPalette, 'cactus', 3)),
  sceneIcon('noto:bone', 54),
  flower(desertPalette, 3),
  rock(desertPalette, 3),
  bush(desertPalette, 2),
]);
/**
 * The mushroom is listed three times and so fills three of the seven entries.
 */
export const abyssPlants = createPlants('AbyssBed', [
  ...[1, 2, 3].map(() => mushroom('#8a5ae8')),
  rock(abyssPalette, 2),
  scaled(0.6, crystals('#5ac8e8')),
  crystals('#7a5ad0'),
  scaled(0.55, tree(abyssPalette, 'bare', 4)),
]);

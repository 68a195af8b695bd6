/*
 * Describes the second map as plain data: its palette, trees, tracks, ponds and plants. The plants
 * are drawn once when the module loads and then reused in many groups, so a change to one shows
 * wherever it is listed. Tracks are lists of points, and the two side tracks begin at points of
 * the main one, (800, 505) and (430, 420); if such a point moves, it has to move in both lists.
 */
import type { WaterColors } from '#kit';
import {
  buriedSkeleton,
  crystals,
  darker,
  flower,
  lighter,
  mushroom,
  picture,
  rock,
  tree,
  tuftOfGrass,
} from '#kit';
import { highlands as palette } from '../palettes.ts';
import type { MapScenery } from './MapScenery.ts';

/**
 * In every decoration group and on the banks of both ponds, so it has the widest effect of all the
 * plants here.
 */
const grassTuft = tuftOfGrass(palette);
const violetFlower = flower(palette, 3);
const roseFlower = flower(palette, 5);
/**
 * The mushrooms and crystals have fixed colours and don't follow a change of the palette, unlike
 * the flowers, grass and rocks.
 */
const purpleMushroom = mushroom('#8a5ae0');
const blueMushroom = mushroom('#3fc0d8');
/**
 * Draws a rock for the given seed and scales both directions alike, so 0.6 gives 60 percent of its
 * size without distortion.
 */
const pebble = (size: number, seed: number) => picture(rock(palette, seed), { scaleX: size, scaleY: size });
/**
 * One drawing for all crystals, kept outside the function below so that it isn't drawn again for
 * each size.
 */
const crystalCluster = crystals('#5ac8e8');
/**
 * Crystals differ only in size, from 0.5 at the ponds to 0.9 near the lower edge.
 */
const crystal = (size: number) => picture(crystalCluster, { scaleX: size, scaleY: size });
/** Colours of water that glows by itself. */
const glowingWater: WaterColors = {
  shallow: '#8ff0e4',
  deep: '#58cfe0',
  bank: '#d8c6f2',
  rim: darker(palette.ground, 0.28),
  light: '#ffffff',
};

/** The second map, with the kings of the beasts. A skeleton lies near the lower edge. */
export const kingsHeights: MapScenery = {
  palette,
  trees: [tree(palette, 'blossom', 2), tree(palette, 'autumn', 1), tree(palette, 'blossom', 4)],
  templeFloors: [
    [430, 412],
    [1880, 590],
  ],
  land: {
    groupGroundColor: darker(palette.ground, 0.12),
    trackColors: { color: lighter(palette.ground, 0.32), edgeColor: darker(palette.ground, 0.12) },
    tracks: [
      [
        [430, 220],
        [430, 420],
        [800, 505],
        [1020, 480],
        [1240, 456],
        [1460, 490],
        [1660, 570],
        [1880, 590],
        [2220, 600],
        [2540, 560],
      ],
      [
        [800, 505],
        [880, 700],
        [860, 920],
      ],
      [
        [430, 420],
        [440, 590],
      ],
    ],
    ponds: [
      {
        x: 1240,
        y: 640,
        rx: 190,
        ry: 62,
        water: glowingWater,
        bankPlants: [grassTuft, crystal(0.6), grassTuft, pebble(0.6, 2), crystal(0.5)],
      },
      {
        x: 210,
        y: 700,
        rx: 130,
        ry: 58,
        water: glowingWater,
        bankPlants: [crystal(0.5), grassTuft, pebble(0.5, 3), grassTuft],
      },
    ],
    decorationGroups: [
      [250, 84, 7, 40, [roseFlower, violetFlower, grassTuft]],
      [865, 84, 6, 40, [purpleMushroom, blueMushroom, grassTuft]],
      [1275, 84, 7, 40, [roseFlower, roseFlower, grassTuft]],
      [1685, 84, 6, 34, [crystal(0.7), pebble(0.6, 1), grassTuft]],
      [2110, 84, 7, 40, [violetFlower, roseFlower, grassTuft]],
      [150, 420, 5, 36, [crystal(0.8), pebble(0.7, 1), grassTuft]],
      [1690, 420, 8, 40, [roseFlower, violetFlower, roseFlower, grassTuft]],
      [2220, 410, 7, 34, [purpleMushroom, blueMushroom, grassTuft]],
      [560, 720, 8, 40, [violetFlower, roseFlower, grassTuft]],
      [1560, 750, 6, 36, [crystal(0.8), pebble(0.6, 3), grassTuft]],
      [2240, 740, 9, 40, [roseFlower, violetFlower, grassTuft]],
      [250, 1110, 7, 34, [purpleMushroom, blueMushroom, grassTuft]],
      [865, 1110, 8, 40, [roseFlower, violetFlower, grassTuft]],
      [1480, 1120, 6, 36, [crystal(0.9), pebble(0.7, 1), grassTuft]],
      [2095, 1110, 8, 40, [violetFlower, roseFlower, grassTuft]],
    ],
    singleDecorations: [[buriedSkeleton(palette.ground), 1180, 1140]],
  },
};

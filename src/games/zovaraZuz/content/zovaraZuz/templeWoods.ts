/*
 * Describes the scenery of the first map as plain data: palette, trees, temple floors, tracks,
 * ponds and plants. `maps.ts` spreads it into the source of `map1`, where land and floors become
 * the ground and the trees go into the woods around it. The coordinates have to agree with
 * positions set there. The third floor, for example, has the same coordinates as `teleportNext`
 * (2540, 560), and the two side tracks end at y 920, next to the middle of the lower road at 910 +
 * 12 = 922.
 */
import {
  clearWater,
  darker,
  flower,
  lighter,
  lilyPad,
  mix,
  mushroom,
  picture,
  rock,
  tree,
  tuftOfGrass,
} from '#kit';
import { woods as palette } from '../palettes.ts';
import type { MapScenery } from './MapScenery.ts';

/**
 * Made once and shared by both pond banks and many decoration groups, so a change here shows all
 * over the map.
 */
const grassTuft = tuftOfGrass(palette);
const goldFlower = flower(palette, 1);
const roseFlower = flower(palette, 2);
const violetFlower = flower(palette, 3);
const whiteFlower = flower(palette, 4);
const toadstool = mushroom();
/**
 * `size` is a factor, not a length: 0.6 draws the rock at 60 percent of its width and height.
 * Using it for both axes keeps the shape.
 */
const pebble = (size: number, seed: number) => picture(rock(palette, seed), { scaleX: size, scaleY: size });
/**
 * The edge colour of the tracks is darkened from this one, so the two change together.
 */
const trackColor = lighter(mix(palette.ground, palette.soil, 0.6), 0.3);

/** The first map. A path connects two old temple floors and the teleport. */
export const templeWoods: MapScenery = {
  palette,
  trees: [tree(palette, 'round', 2), tree(palette, 'pine'), tree(palette, 'round', 5)],
  templeFloors: [
    [430, 412],
    [1880, 590],
    [2540, 560],
  ],
  land: {
    groupGroundColor: darker(palette.ground, 0.1),
    trackColors: { color: trackColor, edgeColor: darker(trackColor, 0.16) },
    tracks: [
      [
        [430, 220],
        [430, 420],
        [560, 560],
        [820, 600],
        [1000, 490],
        [1220, 456],
        [1440, 490],
        [1640, 570],
        [1880, 590],
        [2220, 540],
        [2540, 560],
      ],
      [
        [1880, 590],
        [1900, 740],
        [1870, 920],
      ],
      [
        [820, 600],
        [840, 760],
        [860, 920],
      ],
    ],
    ponds: [
      {
        x: 1220,
        y: 640,
        rx: 190,
        ry: 66,
        water: clearWater,
        bankPlants: [grassTuft, pebble(0.6, 2), grassTuft, grassTuft, pebble(0.5, 3)],
      },
      {
        x: 210,
        y: 690,
        rx: 130,
        ry: 60,
        water: clearWater,
        bankPlants: [grassTuft, pebble(0.5, 3), grassTuft, pebble(0.6, 1)],
      },
    ],
    decorationGroups: [
      [250, 84, 7, 40, [goldFlower, goldFlower, whiteFlower, grassTuft]],
      [865, 84, 6, 40, [violetFlower, violetFlower, grassTuft]],
      [1275, 84, 7, 40, [roseFlower, whiteFlower, grassTuft]],
      [1685, 84, 6, 40, [toadstool, grassTuft]],
      [2110, 84, 7, 40, [goldFlower, roseFlower, grassTuft]],
      [150, 420, 5, 34, [pebble(0.7, 1), grassTuft, pebble(0.5, 3)]],
      [760, 430, 9, 40, [goldFlower, whiteFlower, goldFlower, grassTuft]],
      [1690, 420, 8, 40, [roseFlower, violetFlower, roseFlower, grassTuft]],
      [2220, 400, 6, 34, [toadstool, grassTuft]],
      [560, 730, 7, 40, [violetFlower, whiteFlower, grassTuft]],
      [1000, 776, 4, 34, [toadstool]],
      [1560, 760, 7, 40, [goldFlower, roseFlower, grassTuft]],
      [2240, 720, 9, 40, [whiteFlower, violetFlower, whiteFlower, grassTuft]],
      [250, 1110, 8, 40, [roseFlower, goldFlower, grassTuft]],
      [865, 1110, 5, 34, [pebble(0.7, 1), grassTuft, pebble(0.5, 3)]],
      [1480, 1120, 9, 40, [whiteFlower, violetFlower, grassTuft]],
      [2095, 1110, 8, 40, [goldFlower, whiteFlower, grassTuft]],
    ],
    singleDecorations: [
      [lilyPad(palette, 1), 1290, 660],
      [lilyPad(palette, 2), 1150, 630],
      [lilyPad(palette, 1), 240, 700],
    ],
  },
};

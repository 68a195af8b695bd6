/*
 * Draws the world map and lays an area for each door over it. One component holds the whole
 * landscape, from the ground to the gates with their signs. The exported map puts it at index 0
 * and adds shapes that draw nothing, one per door. Gates, signs and door areas come from the same
 * list, so moving a door there moves all three. Roads, patches of land and plants have coordinates
 * of their own and stay where they are.
 */
import {
  at,
  component,
  compose,
  crystals,
  groundTile,
  picture,
  place,
  rock,
  scaled,
  shape,
  strokedPath,
  templeGate,
  tiledBeyondMap,
  tree,
  woodsAround,
} from '#kit';
import { landscapes, peak } from '../palette.ts';
import { borderTrees } from './borderTrees.ts';
import { doorSign } from './hud.ts';
import { pavilion } from './pavilion.ts';
import type { Plants } from './plants.ts';
import { abyssPlants, desertPlants, mountainPlants } from './plants.ts';
import type { Road } from './pointsAlong.ts';
import { portal } from './portal.ts';
import { mountainRoad, roadPaths } from './roadPaths.ts';

const WORLD_MAP_SIZE = { width: 2100, height: 1240 } as const;
/**
 * The area around a door. The position of a door is the middle of this area, not its corner.
 */
const DOOR_SIZE = { width: 250, height: 190 } as const;

/** By battle number. Each door is in the landscape of its battle, and only one door is visible at a time. */
const doors = [
  { x: 860, y: 440, name: '青竹林', recommendedLevel: '炼气弟子', color: '#4fe0b0' },
  { x: 1730, y: 500, name: '赤焰荒漠', recommendedLevel: '炼气八层以上', color: '#ffb04a' },
  { x: 1180, y: 1010, name: '幽冥魔渊', recommendedLevel: '金丹以上', color: '#b06cf2' },
] as const;

/**
 * The first road runs from the player's building past the first door to the second one. The other
 * branches off near the first door and ends at the third. These points don't follow `doors`: the
 * door at y 440, for example, has its road point at y 470.
 */
const roads: readonly Road[] = [
  [
    [300, 500],
    [500, 510],
    [860, 470],
    [1260, 490],
    [1730, 520],
  ],
  [
    [870, 490],
    [1010, 740],
    [1180, 1030],
  ],
];
/**
 * Picked by position: the first landscape is skipped, so the order in `landscapes` matters here.
 */
const [, desert, abyss] = landscapes;

/**
 * The place of a position in its own list chooses the plant group, starting over when the groups
 * run out. A position inserted in the middle changes the plants at the later ones.
 */
const plantPositions: readonly { plants: Plants; positions: readonly (readonly [x: number, y: number])[] }[] =
  [
    {
      plants: mountainPlants,
      positions: [
        [640, 330],
        [620, 700],
        [300, 680],
        [1160, 660],
        [1150, 270],
        [230, 1090],
        [660, 1110],
        [1740, 1080],
        [1960, 1060],
        [490, 970],
        [1700, 960],
      ],
    },
    {
      plants: desertPlants,
      positions: [
        [1480, 340],
        [2000, 420],
        [1500, 740],
        [1880, 740],
      ],
    },
    {
      plants: abyssPlants,
      positions: [
        [920, 960],
        [1440, 920],
      ],
    },
  ];

/**
 * The desert outline runs on to x 2300, 200 beyond the map, so that its border doesn't show at the
 * right edge. The roads come after both patches in the list of paths because they cross them.
 */
const worldBackground = component('CountryXX', WORLD_MAP_SIZE.width, WORLD_MAP_SIZE.height, {
  clickThrough: true,
  parts: [
    picture(groundTile(peak, 'grass'), tiledBeyondMap(WORLD_MAP_SIZE)),
    shape('drawing', {
      ...WORLD_MAP_SIZE,
      paths: [
        [
          'M1300 180 Q1700 120 2100 220 H2300 V860 H2100 Q1700 940 1420 760 Q1260 480 1300 180z',
          '#f0cf8e',
          '#d8b06a',
          14,
        ],
        [
          'M810 1010 Q800 850 1040 820 Q1290 780 1480 850 Q1640 930 1590 1060 Q1540 1180 1300 1170 Q1120 1210 980 1160 Q820 1130 810 1010z',
          '#6d6496',
          '#4c4470',
          14,
        ],
        strokedPath(
          '#8378ae',
          6,
          'M880 1000 q30 -14 60 0 t60 0 M1330 1090 q30 -14 60 0 t60 0 M1290 880 q30 -14 60 0 t60 0',
        ),
        ...roadPaths(roads, mountainRoad, [], 84),
      ],
    }),
    ...woodsAround(WORLD_MAP_SIZE, borderTrees),
    ...Array.from({ length: 9 }, (_, i) =>
      picture(tree(peak, i % 2 ? 'bamboo' : 'pine', i), { x: 60 + i * 140, y: 150 + (i % 2) * 34 }),
    ),
    ...Array.from({ length: 5 }, (_, i) =>
      picture(tree(peak, i % 2 ? 'bamboo' : 'blossom', i + 9), { x: 90 + i * 130, y: 800 + (i % 3) * 130 }),
    ),
    ...plantPositions.flatMap(({ plants: { groups }, positions }) =>
      positions.map(([x, y], i) => place(groups[i % groups.length]!, { x, y })),
    ),
    // The player comes from this building.
    picture(scaled(0.8, pavilion(1)), { x: 290, y: 470 }),
    ...[
      [1340, 310],
      [1920, 290],
      [2030, 640],
      [1450, 610],
    ].map(([x, y], i) =>
      picture(i % 2 ? rock(desert.palette, i) : tree(desert.palette, 'cactus', i), { x, y }),
    ),
    ...[
      [900, 1080],
      [1010, 930],
      [1390, 1090],
      [1520, 1040],
    ].map(([x, y], i) => picture(i % 2 ? crystals('#b56cf2') : tree(abyss.palette, 'bare', i), { x, y })),
    ...doors.flatMap(({ x, y, name, recommendedLevel, color }) => [
      picture(compose(portal(color), at(0, 8, scaled(0.9, templeGate(peak)))), { x, y }),
      ...doorSign(x, y + 84, name, recommendedLevel),
    ]),
  ],
});

/**
 * Shapes are placed by their corner, so half of the door size is subtracted: the door at 860, 440
 * starts at 735, 345. Names count from `door0`, but indexes from 1, because the background has
 * index 0.
 */
export const mapWithDoors = component('MapXXDoors', WORLD_MAP_SIZE.width, WORLD_MAP_SIZE.height, {
  id: 'c06zm',
  clickThrough: true,
  parts: [
    place(worldBackground, { index: 0 }),
    ...doors.map(({ x, y }, i) =>
      shape('none', {
        name: `door${i}`,
        index: i + 1,
        x: x - DOOR_SIZE.width / 2,
        y: y - DOOR_SIZE.height / 2,
        ...DOOR_SIZE,
      }),
    ),
  ],
});

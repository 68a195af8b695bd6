/*
 * Lays out the player's home in two layers. The background component holds everything that stands
 * still: ground, roads, houses, pond, trees and the gate. The exported map places it at the bottom
 * and adds an invisible door area and three drifting petals. The gate and its sign take their
 * position from the door area, so they move with it.
 */
import {
  at,
  clearWater,
  component,
  compose,
  decorationsAlongBank,
  flower,
  groundTile,
  lamp,
  lilyPad,
  marketStall,
  picture,
  pingPong,
  place,
  pondPaths,
  rock,
  shape,
  templeGate,
  tiledBeyondMap,
  tree,
  tuftOfGrass,
  woodsAround,
} from '#kit';
import { peak } from '../palette.ts';
import { borderTrees } from './borderTrees.ts';
import { doorSign } from './hud.ts';
import { pavilion } from './pavilion.ts';
import { mountainPlants } from './plants.ts';
import type { Road } from './pointsAlong.ts';
import { portal } from './portal.ts';
import { mountainRoad, roadPaths } from './roadPaths.ts';

/**
 * Both components have this size, so they can share coordinates. The row of 13 trees at the top is
 * fitted to the width by hand: it runs from x 40 to 1744.
 */
const HOME_MAP_SIZE = { width: 1760, height: 1040 } as const;
/** A little larger than the ring that marks the door. */
const DOOR_AREA = { x: 985, y: 450, width: 250, height: 190 } as const;
/**
 * The middle of the door, 1110. Two roads end at this x, but their y of 560 is a fixed number, so
 * moving the door up or down means changing them as well.
 */
const doorX = DOOR_AREA.x + DOOR_AREA.width / 2;

/**
 * The second road branches off close to the point (620, 550) of the first and runs to y 1120, past
 * the lower edge at 1040, so that it seems to lead on.
 */
const roads: readonly Road[] = [
  [
    [120, 560],
    [420, 510],
    [620, 550],
    [860, 590],
    [doorX, 560],
  ],
  [
    [640, 552],
    [690, 720],
    [620, 900],
    [560, 1120],
  ],
  // Short roads to the doors of the houses and to the stall.
  [
    [560, 420],
    [575, 540],
  ],
  [
    [170, 436],
    [210, 540],
  ],
  [
    [1420, 392],
    [1380, 490],
    [1240, 555],
    [doorX, 560],
  ],
];
/**
 * Wider places in the roads. The first covers the junction of the main road, the road to the south
 * and the path from a house. The second lies where the other house's path ends.
 */
const clearings = [
  { x: 610, y: 556, rx: 130, ry: 78 },
  { x: 210, y: 552, rx: 110, ry: 66 },
];
/**
 * Used for both the water and the plants on the bank. The two lily pads have fixed positions of
 * their own and have to be moved along with it.
 */
const pond = { x: 1450, y: 825, rx: 190, ry: 106 } as const;

/** The player's home on the summit of the mountain. */
const homeBackground = component('CourtXX', HOME_MAP_SIZE.width, HOME_MAP_SIZE.height, {
  clickThrough: true,
  parts: [
    picture(groundTile(peak, 'grass'), tiledBeyondMap(HOME_MAP_SIZE)),
    ...woodsAround(HOME_MAP_SIZE, borderTrees),
    shape('drawing', {
      ...HOME_MAP_SIZE,
      paths: [...roadPaths(roads, mountainRoad, clearings), ...pondPaths(pond, clearWater)],
    }),
    ...[0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12].map((i) =>
      picture(tree(peak, i % 3 ? 'bamboo' : 'blossom', i), { x: 40 + i * 142, y: 130 + (i % 2) * 36 }),
    ),
    picture(pavilion(1), { x: 560, y: 404 }),
    picture(pavilion(2, '#4d6fa8'), { x: 170, y: 420 }),
    picture(marketStall(peak), { x: 1420, y: 380 }),
    ...decorationsAlongBank(pond, [flower(peak, 1), tuftOfGrass(peak), rock(peak, 1), flower(peak, 2)]),
    picture(lilyPad(peak, 1), { x: 1390, y: 840 }),
    picture(lilyPad(peak, 2), { x: 1540, y: 790 }),
    ...[
      [180, 720],
      [1470, 600],
      [1130, 900],
      [1680, 600],
    ].map(([x, y], i) => picture(tree(peak, 'blossom', i + 20), { x, y })),
    ...[
      [420, 690],
      [60, 720],
      [1010, 960],
      [270, 900],
      [1650, 450],
      [400, 990],
      [760, 980],
      [900, 740],
      [1180, 330],
      [830, 350],
    ].map(([x, y], i) => place(mountainPlants.groups[i % mountainPlants.groups.length]!, { x, y })),
    picture(lamp(), { x: 900, y: 500 }),
    picture(lamp(), { x: 1320, y: 500 }),
    picture(compose(portal('#5fd0ff'), at(0, 10, templeGate(peak))), {
      name: 'gate',
      x: doorX,
      y: DOOR_AREA.y + DOOR_AREA.height / 2,
    }),
    ...doorSign(doorX, DOOR_AREA.y + DOOR_AREA.height / 2 + 84, '下山历练', '走进门里'),
  ],
});

/**
 * The transitions find the petals by name, so `petal0` to `petal2` have to match in both places.
 * Petal 1 drifts between (760, 300) and (880, 520). The last argument differs for each petal
 * (5200, 6100, 7000), so that they don't move in step.
 */
export const homeMap = component('HomeMapXX', HOME_MAP_SIZE.width, HOME_MAP_SIZE.height, {
  clickThrough: true,
  parts: [
    place(homeBackground, { index: 0 }),
    shape('none', { name: 'door', index: 1, ...DOOR_AREA }),
    ...[0, 1, 2].map((i) =>
      shape('ellipse', {
        name: `petal${i}`,
        x: 300 + i * 460,
        y: 380,
        width: 12,
        height: 8,
        color: '#ffb3c4',
      }),
    ),
  ],
  transitions: Object.fromEntries(
    [0, 1, 2].map((i) => [
      `falls${i}`,
      pingPong(`petal${i}`, { x: 300 + i * 460, y: 300 }, { x: 420 + i * 460, y: 520 }, 5200 + i * 900),
    ]),
  ),
});

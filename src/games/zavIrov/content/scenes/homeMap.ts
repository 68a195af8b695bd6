import {
  alongBank,
  at,
  beyond,
  bush,
  clearWater,
  component,
  compose,
  flower,
  groundTile,
  lamp,
  lilyPad,
  picture,
  place,
  pondWays,
  rock,
  shape,
  stall,
  swing,
  templeGate,
  tree,
  tuft,
  woodsAround,
} from '#kit';
import { peak } from '../palette.ts';
import { placeSign } from './hud.ts';
import { pavilion } from './pavilion.ts';
import { portal } from './portal.ts';
import { thicket } from './thicket.ts';

const MAP = { width: 1760, height: 1040 } as const;
/** A little larger than the ring that is drawn there. */
const DOOR = { x: 985, y: 450, width: 250, height: 190 } as const;
const doorX = DOOR.x + DOOR.width / 2;

const PATH = 0xd8c79a;
const EDGE = 0xb9a878;
const way =
  'M120 560 Q420 470 620 560 T1110 560 M620 560 Q700 760 560 1120' +
  // To the doors of the houses, and to the stall.
  'M560 420 Q552 480 570 540 M170 436 Q172 500 220 536 M1420 392 Q1420 520 1110 560';
const pond = { x: 1450, y: 825, across: 190, down: 106 } as const;

/** A court on the summit, with the clouds around it. */
const court = component('CourtXX', MAP.width, MAP.height, {
  hollow: true,
  parts: [
    picture(groundTile(peak, 'grass'), beyond(MAP)),
    ...woodsAround(MAP, thicket),
    shape('drawing', {
      ...MAP,
      ways: [[way, null, EDGE, 128], [way, null, PATH, 112], ...pondWays(pond, clearWater)],
    }),
    ...[0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12].map((i) =>
      picture(tree(peak, i % 3 ? 'bamboo' : 'blossom', i), { x: 40 + i * 142, y: 130 + (i % 2) * 36 }),
    ),
    picture(pavilion(1), { x: 560, y: 404 }),
    picture(pavilion(2, '#4d6fa8'), { x: 170, y: 420 }),
    picture(stall(peak), { x: 1420, y: 380 }),
    ...alongBank(pond, [flower(peak, 1), tuft(peak), rock(peak, 1), flower(peak, 2)]),
    picture(lilyPad(peak, 1), { x: 1390, y: 840 }),
    picture(lilyPad(peak, 2), { x: 1540, y: 790 }),
    ...[
      [180, 720],
      [1470, 600],
      [880, 860],
      [1680, 600],
    ].map(([x, y], i) => picture(tree(peak, 'blossom', i + 20), { x, y })),
    ...[
      [420, 700],
      [760, 700],
      [980, 960],
      [240, 930],
      [1640, 440],
    ].map(([x, y], i) =>
      picture([bush(peak, i), flower(peak, i), rock(peak, i), tuft(peak)][i % 4]!, { x, y }),
    ),
    picture(lamp(), { x: 900, y: 500 }),
    picture(lamp(), { x: 1320, y: 500 }),
    picture(compose(portal('#5fd0ff'), at(0, 10, templeGate(peak))), {
      name: 'gate',
      x: doorX,
      y: DOOR.y + DOOR.height / 2,
    }),
    ...placeSign(doorX, DOOR.y + DOOR.height / 2 + 84, '下山历练', '走进门里'),
  ],
});

export const HomeMapXX = component('HomeMapXX', MAP.width, MAP.height, {
  hollow: true,
  parts: [
    place(court, { index: 0 }),
    shape('none', { name: 'door', index: 1, ...DOOR }),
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
      swing(`petal${i}`, { x: 300 + i * 460, y: 300 }, { x: 420 + i * 460, y: 520 }, 5200 + i * 900),
    ]),
  ),
});

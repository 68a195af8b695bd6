import type { Art } from '#kit';
import {
  at,
  beyond,
  bush,
  Chance,
  component,
  compose,
  crystals,
  flower,
  groundTile,
  picture,
  place,
  rock,
  scaled,
  shape,
  templeGate,
  together,
  tree,
  tuft,
  woodsAround,
} from '#kit';
import { lands, peak } from '../palette.ts';
import { placeSign } from './hud.ts';
import { pavilion } from './pavilion.ts';
import { portal } from './portal.ts';
import { thicket } from './thicket.ts';

const MAP = { width: 2100, height: 1240 } as const;
const DOOR = { width: 250, height: 190 } as const;

/** In the order of the battles, each with its land around it. */
const doors = [
  { x: 960, y: 440, name: '青竹林', about: '炼气弟子', color: '#4fe0b0' },
  { x: 1560, y: 500, name: '赤焰荒漠', about: '炼气八层以上', color: '#ffb04a' },
  { x: 1180, y: 960, name: '幽冥魔渊', about: '金丹以上', color: '#b06cf2' },
] as const;

const road = 'M300 500 Q420 500 500 510 Q740 530 960 470 T1560 520 M980 480 Q1070 760 1180 980';
const [, desert, abyss] = lands;

const chance = new Chance(7);
const sandy = [tuft(desert.palette), rock(desert.palette, 1), tuft(desert.palette), rock(desert.palette, 3)];
const strewn: readonly { things: readonly Art[]; places: readonly (readonly [x: number, y: number])[] }[] = [
  {
    things: [tuft(peak), flower(peak, 1), tuft(peak), flower(peak, 2), bush(peak, 1), rock(peak, 2)],
    places: [
      [640, 330],
      [760, 680],
      [420, 700],
      [1130, 640],
      [1160, 280],
      [230, 1090],
      [700, 1120],
      [1740, 1080],
      [1960, 1060],
    ],
  },
  {
    things: sandy,
    places: [
      [1780, 560],
      [1950, 400],
      [1640, 280],
      [1880, 760],
    ],
  },
];

const country = component('CountryXX', MAP.width, MAP.height, {
  hollow: true,
  parts: [
    picture(groundTile(peak, 'grass'), beyond(MAP)),
    shape('drawing', {
      ...MAP,
      ways: [
        [
          'M1300 180 Q1700 120 2100 220 H2300 V860 H2100 Q1700 940 1420 760 Q1260 480 1300 180z',
          0xf0cf8e,
          0xd8b06a,
          14,
        ],
        [
          'M810 1010 Q800 850 1040 820 Q1290 780 1480 850 Q1640 930 1590 1060 Q1540 1180 1300 1170 Q1120 1210 980 1160 Q820 1130 810 1010z',
          0x6d6496,
          0x4c4470,
          14,
        ],
        [
          'M880 1000 q30 -14 60 0 t60 0 M1330 1090 q30 -14 60 0 t60 0 M1290 880 q30 -14 60 0 t60 0',
          null,
          0x8378ae,
          6,
        ],
        [road, null, 0xb9a878, 92],
        [road, null, 0xe0d0a4, 76],
      ],
    }),
    ...woodsAround(MAP, thicket),
    ...Array.from({ length: 9 }, (_, i) =>
      picture(tree(peak, i % 2 ? 'bamboo' : 'pine', i), { x: 60 + i * 140, y: 150 + (i % 2) * 34 }),
    ),
    ...Array.from({ length: 5 }, (_, i) =>
      picture(tree(peak, i % 2 ? 'bamboo' : 'blossom', i + 9), { x: 90 + i * 130, y: 800 + (i % 3) * 130 }),
    ),
    ...strewn.flatMap(({ things, places }) =>
      places.flatMap(([x, y]) => together(chance, things, 5, { x, y }, 46)),
    ),
    // Where one comes from.
    picture(scaled(0.8, pavilion(1)), { x: 290, y: 470 }),
    ...[
      [1380, 300],
      [1800, 330],
      [1960, 620],
      [1720, 800],
    ].map(([x, y], i) =>
      picture(i % 2 ? rock(desert.palette, i) : tree(desert.palette, 'cactus', i), { x, y }),
    ),
    ...[
      [900, 1080],
      [1010, 930],
      [1420, 950],
      [1490, 1080],
    ].map(([x, y], i) => picture(i % 2 ? crystals('#b56cf2') : tree(abyss.palette, 'bare', i), { x, y })),
    ...doors.flatMap(({ x, y, name, about, color }) => [
      picture(compose(portal(color), at(0, 8, scaled(0.9, templeGate(peak)))), { x, y }),
      ...placeSign(x, y + 84, name, about),
    ]),
  ],
});

export const MapXXDoors = component('MapXXDoors', MAP.width, MAP.height, {
  id: 'c06zm',
  hollow: true,
  parts: [
    place(country, { index: 0 }),
    ...doors.map(({ x, y }, i) =>
      shape('none', {
        name: `door${i}`,
        index: i + 1,
        x: x - DOOR.width / 2,
        y: y - DOOR.height / 2,
        ...DOOR,
      }),
    ),
  ],
});

import type { Art, ComponentSource, PartSource } from '#kit';
import {
  artAt,
  box,
  bush,
  component,
  compose,
  darker,
  disc,
  at as from,
  groundShadow,
  groundTile,
  lettering,
  lighter,
  line,
  mix,
  nine,
  OUTLINE,
  outlined,
  oval,
  path,
  picture,
  ribbon,
  rimmed,
  rock,
  scaled,
  shape,
  stroke,
  templeGate,
  text,
  torch,
} from '#kit';
import { temple } from './palette.ts';

type Area = readonly [x: number, y: number, width: number, height: number];

// ---- Walls: a tiled top in the light, a dark front below it

const TOP = '#b5573f';
const FRONT = '#e9dcc3';
const SIZE = { side: 96, front: 46 } as const;
const wallFace: Art = nine(
  SIZE.side,
  SIZE.side + 20,
  box(2, 40, SIZE.side - 4, SIZE.side - 22, 6, FRONT, outlined) +
    box(5, SIZE.side + 4, SIZE.side - 10, 10, 3, darker(FRONT, 0.2)) +
    box(2, SIZE.side - SIZE.front + 14, SIZE.side - 4, 14, 0, darker(FRONT, 0.28)) +
    box(2, 2, SIZE.side - 4, SIZE.side - SIZE.front + 22, 9, TOP, outlined) +
    box(7, SIZE.side - SIZE.front + 10, SIZE.side - 14, 9, 4, darker(TOP, 0.22)) +
    line(`M14 12 H${SIZE.side - 14}`, lighter(TOP, 0.4), 6),
  { left: 16, top: 24, right: 16, bottom: SIZE.front + 16 },
);

const wall = ([x, y, width, height]: Area, i: number): PartSource =>
  picture(wallFace, { name: `wall${i}`, x, y, width, height, anchor: [0, 0] });

const marker = (name: string, [x, y, width, height]: Area): PartSource =>
  shape('none', { name, x, y, width, height });
const point = (name: string, x: number, y: number): PartSource => marker(name, [x, y, 1, 1]);

// ---- What lies on the ground: nobody stumbles over it

const leaf = (color: `#${string}`): Art =>
  artAt(
    -14,
    -10,
    28,
    20,
    path('M-11 4 Q-6 -8 11 -5 Q6 8 -11 4z', color) + line('M-9 3 L7 -3', darker(color, 0.25), 2),
  );
const leaves = [leaf('#d9622f'), leaf('#e8a33a'), leaf('#c23f33')];

/** Strewn evenly, the same at every build. */
function strewn(count: number, [x, y, width, height]: Area): PartSource[] {
  return Array.from({ length: count }, (_, i) =>
    picture(leaves[i % 3]!, {
      x: Math.round(x + width * ((i * 0.755) % 1)),
      y: Math.round(y + height * ((i * 0.57 + 0.13) % 1)),
      angle: (i * 67) % 360,
    }),
  );
}

const slabs = groundTile(temple, 'stone');
const sand = groundTile(temple, 'sand');
const mats = groundTile(temple, 'mats');
const EDGE = darker(temple.stone, 0.26);

const floor = (tile: Art, [x, y, width, height]: Area, edge = 8): PartSource[] => [
  shape('rect', {
    x: x - edge,
    y: y - edge,
    width: width + edge * 2,
    height: height + edge * 2,
    color: EDGE,
    radius: 14,
  }),
  picture(tile, { x, y, width, height, tiled: true }),
];

/** A round of stones, where something happens. */
const round = (x: number, y: number, r: number, color: `#${string}`): PartSource[] => {
  const ellipse = (by: number, of: `#${string}`): PartSource =>
    shape('ellipse', {
      x: x - r * by,
      y: y - r * by * 0.62,
      width: r * by * 2,
      height: r * by * 1.24,
      color: of,
    });
  return [
    ellipse(1.06, darker(color, 0.3)),
    ellipse(1, color),
    ellipse(0.82, lighter(color, 0.22)),
    ellipse(0.76, color),
  ];
};

const sign = (words: string, x: number, y: number): PartSource[] => {
  const width = words.length * 36 + 70;
  const cloth = ribbon(temple.main, temple.round);
  return [
    picture(cloth, { x: x - width / 2, y, width, anchor: [0, 0], scaleY: 0.8 }),
    text(words, { x: x - width / 2, y, width, height: 56, ...rimmed(temple.main, 32) }),
  ];
};

/** Somebody to practise on. */
const dummy: Art = artAt(
  -40,
  -112,
  80,
  122,
  groundShadow(28, 8) +
    box(-6, -40, 12, 42, 4, '#8a5a36', outlined) +
    box(-36, -72, 72, 12, 5, '#a4713f', outlined) +
    box(-17, -84, 34, 50, 12, '#e3c07a', outlined) +
    line('M-12 -62 h24 M-12 -50 h24', '#b98f4a', 4) +
    disc(0, -94, 14, '#e3c07a', outlined) +
    line('M-6 -94 l4 4 m0 -4 l-4 4 M4 -94 l4 4 m0 -4 l-4 4', OUTLINE, 2.5),
);

/** A bowl with embers: who stands here gathers himself. */
const shrine: Art = compose(
  artAt(-60, -30, 120, 60, oval(0, 0, 54, 22, mix(temple.stone, '#ffffff', 0.3), outlined)),
  from(0, 4, scaled(0.9, torch(temple))),
);

const arrow: Art = artAt(
  -56,
  -36,
  112,
  72,
  path('M-50 -14 H4 V-32 L50 0 L4 32 V14 H-50z', lighter(temple.stone, 0.35), stroke(EDGE, 4)),
);

const green = bush({ ...temple, leaf: '#7f9a4e' }, 1);
const red = bush(temple, 2);
const stones = rock(temple, 2);

/** Bushes and rocks grow on top of thick walls only: nobody passes behind them. */
const grows = (what: Art, x: number, y: number): PartSource => picture(what, { x, y });

// ---- Home

const HOME = { width: 1760, height: 1040 } as const;
export const HomeMap: ComponentSource = component('HomeMap', HOME.width, HOME.height, {
  parts: [
    picture(sand, { width: HOME.width, height: HOME.height, tiled: true }),
    ...floor(slabs, [300, 500, 1300, 200]),
    ...floor(mats, [340, 250, 480, 240]),
    ...strewn(46, [110, 200, 1540, 760]),
    ...round(1380, 480, 190, '#d8a15c'),
    wall([0, 0, HOME.width, 170], 0),
    wall([0, HOME.height - 90, HOME.width, 90], 1),
    wall([0, 100, 90, HOME.height - 120], 2),
    wall([HOME.width - 90, 100, 90, HOME.height - 120], 3),
    ...[160, 420, 700, 980, 1650].map((x, i) => grows(i % 2 ? red : green, x, 92)),
    marker('sx0', [380, 270, 400, 200]),
    marker('gq0', [1230, 330, 300, 220]),
    ...[430, 580, 730].map((x) => picture(dummy, { x, y: 290 })),
    ...sign('练功场', 580, 420),
    picture(scaled(1.3, templeGate(temple)), { x: 1380, y: 372 }),
    ...sign('山门', 1380, 520),
    picture(arrow, { x: 1060, y: 600 }),
    point('player', 880, 640),
  ],
});

// ---- The way up the mountain

const MOUNTAIN = { width: 4000, height: 1300 } as const;
const [TOP_Y, LOW_Y] = [110, 1210] as const;

const mountainWalls: readonly Area[] = [
  [0, 0, MOUNTAIN.width, TOP_Y],
  [0, LOW_Y, MOUNTAIN.width, MOUNTAIN.height - LOW_Y],
  [0, 60, 90, MOUNTAIN.height - 80],
  [MOUNTAIN.width - 90, 60, 90, MOUNTAIN.height - 80],
  // Three yards, each with its gate elsewhere
  [900, 60, 90, 700],
  [1680, 560, 90, 700],
  [2480, 60, 90, 420],
  [2480, 850, 90, 410],
  // What stands about in them
  [420, 330, 220, 100],
  [420, 900, 220, 100],
  [1180, 420, 260, 100],
  [1240, 860, 180, 100],
  [1960, 330, 100, 260],
  [2170, 760, 220, 100],
  [1900, 960, 200, 100],
  [2200, 300, 160, 100],
];

/** By group: who stands together comes together. */
const followers: readonly (readonly (readonly [x: number, y: number])[])[] = [
  [
    [820, 820],
    [800, 940],
  ],
  [
    [700, 1080],
    [800, 1120],
    [1120, 1080],
  ],
  [
    [1180, 700],
    [1330, 640],
    [1500, 760],
  ],
  [
    [1120, 300],
    [1560, 260],
    [1600, 420],
  ],
  [
    [1860, 300],
    [1880, 480],
    [2130, 420],
  ],
  [
    [1900, 820],
    [2080, 760],
    [2150, 1080],
  ],
  [
    [2360, 560],
    [2380, 690],
    [2300, 1060],
  ],
];
const BOSS = { x: 3300, y: 700 } as const;

export const GameMap: ComponentSource = component('GameMap', MOUNTAIN.width, MOUNTAIN.height, {
  parts: [
    picture(sand, { width: MOUNTAIN.width, height: MOUNTAIN.height, tiled: true }),
    ...floor(slabs, [90, 580, 640, 160]),
    ...floor(slabs, [720, 880, 560, 160]),
    ...floor(slabs, [1500, 240, 560, 160]),
    ...floor(slabs, [2400, 580, 600, 180]),
    ...strewn(120, [110, 180, 3780, 1000]),
    ...round(BOSS.x, BOSS.y, 420, '#b98a78'),
    ...round(260, 660, 100, '#d8a15c'),
    ...[
      [620, 660],
      [860, 960],
      [1620, 320],
      [2700, 670],
    ].map(([x, y]) => picture(arrow, { x, y })),
    ...mountainWalls.map(wall),
    ...every(260, MOUNTAIN.width).map((x, i) => grows([green, stones, red][i % 3]!, x, 72)),
    marker('sx0', [150, 560, 220, 180]),
    picture(shrine, { x: 260, y: 600 }),
    point('player', 300, 700),
    ...followers.flatMap((group, i) => group.map(([x, y], j) => point(`enemy${i + 1}_${j + 1}`, x, y))),
    point('boss', BOSS.x, BOSS.y),
  ],
});

/** Every so many pixels along an edge. */
function every(step: number, length: number): number[] {
  return Array.from({ length: Math.floor(length / step) }, (_, i) => 130 + i * step);
}

// ---- The arena

const ARENA = { width: 2050, height: 960 } as const;
export const GameWsMap: ComponentSource = component('GameWsMap', ARENA.width, ARENA.height, {
  parts: [
    picture(slabs, { width: ARENA.width, height: ARENA.height, tiled: true }),
    ...round(1025, 500, 560, '#c98f6a'),
    picture(artAt(-150, -100, 300, 200, lettering(0, 62, 170, '武', mix('#c98f6a', '#ffffff', 0.4))), {
      x: 1025,
      y: 500,
    }),
    ...strewn(50, [180, 130, 1700, 720]),
    wall([0, 0, ARENA.width, 86], 0),
    wall([0, 884, ARENA.width, 76], 1),
    wall([0, 40, 150, 900], 2),
    wall([ARENA.width - 150, 40, 150, 900], 3),
    ...[70, ARENA.width - 74].flatMap((x) =>
      [200, 420, 640, 840].map((y, i) => grows([red, stones, green][i % 3]!, x, y)),
    ),
    point('player', 1025, 560),
  ],
});

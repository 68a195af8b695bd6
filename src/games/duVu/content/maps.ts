/*
 * Draws three maps, `HomeMap`, `GameMap` and `GameWsMap`, from shared pieces. The helpers turn an
 * area or a point into a list of parts, and each map spreads these lists into one `parts` array.
 * That array runs from back to front: ground, floors and leaves first, then walls, then the plants
 * that stand on them. Markers add names to places without drawing a picture. Walls are named by
 * number, so the numbers must not repeat within a map.
 */
import type { Art, Color, ComponentSource, PartSource } from '#kit';
import {
  art,
  artAt,
  box,
  bush,
  component,
  darker,
  disc,
  groundShadow,
  groundTile,
  lettering,
  lighter,
  line,
  mix,
  nine,
  OUTLINE,
  outlined,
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
  times,
  tree,
} from '#kit';
import { temple } from './palette.ts';

type Area = readonly [x: number, y: number, width: number, height: number];

// ---- Walls: a tiled roof in the light, a dark front below it

const FRONT_PX = 46;
const SIDE = 96;
/**
 * Draws a wall as a nine-slice picture of 96 by 116, in which only the middle stretches. The roof
 * is 96 - 46 + 22 = 72 high and is drawn over the front, so the front shows only below it. The
 * bottom inset of 46 + 16 = 62 keeps the front at its full height however tall the wall becomes.
 */
function face(top: Color, front: Color): Art {
  const roof = SIDE - FRONT_PX + 22;
  return nine(
    SIDE,
    SIDE + 20,
    box(2, 40, SIDE - 4, SIDE - 22, 6, front, outlined) +
      box(5, SIDE + 4, SIDE - 10, 10, 3, darker(front, 0.2)) +
      box(2, roof - 8, SIDE - 4, 14, 0, darker(front, 0.28)) +
      box(2, 2, SIDE - 4, roof, 9, top, outlined) +
      box(7, roof - 12, SIDE - 14, 9, 4, darker(top, 0.22)) +
      line(`M14 12 H${SIDE - 14}`, lighter(top, 0.4), 6),
    { left: 16, top: 24, right: 16, bottom: FRONT_PX + 16 },
  );
}
/**
 * Colours both the wall face and the tile pattern laid on it, so the two match. `MOSS` does the
 * same for the bank and its grass.
 */
const ROOF = '#b5573f';
const MOSS = '#98a257';
const wallFace = face(ROOF, '#e9dcc3');
const bankFace = face(MOSS, '#b7a68c');

/** Row upon row of round tiles. */
const tiles: Art = art(
  44,
  30,
  times(2, (i) =>
    line(
      `M${i * 22} 2 q11 16 22 0 M${i * 22 - 11} 17 q11 16 22 0 M${i * 22 + 11} 17 q11 16 22 0`,
      darker(ROOF, 0.2),
      3,
    ),
  ),
);
const grass: Art = art(
  120,
  80,
  [
    [20, 24],
    [76, 14],
    [50, 60],
    [100, 52],
  ]
    .map(([x, y]) => path(`M${x} ${y} l4 -11 l4 8 l4 -13 l5 16z`, darker(MOSS, 0.16)))
    .join(''),
);

/** The roof of a wall within its edges. */
const onTop = (tile: Art, [x, y, width, height]: Area): PartSource =>
  picture(tile, { x: x + 8, y: y + 20, width: width - 16, height: height - FRONT_PX - 28, tiled: true });

/**
 * Takes the art first and returns a function of area and number, which fits `flatMap` directly:
 * `edges.flatMap(bank)` passes the index as the wall number.
 */
const built =
  (art: Art, tile: Art) =>
  (area: Area, i: number): PartSource[] => {
    const [x, y, width, height] = area;
    // The pattern comes second because it has to lie on the wall art. An area must be higher than
    // 74 (`FRONT_PX` + 28) for `onTop` to have any room: the arena wall of 76 leaves a strip of 2
    // pixels.
    return [picture(art, { name: `wall${i}`, x, y, width, height, anchor: [0, 0] }), onTop(tile, area)];
  };
const wall = built(wallFace, tiles);
/** Around a map: here trees can grow. */
const bank = built(bankFace, grass);

/**
 * The name is what counts here: a rectangle of shape `none` marks an area, and `point` uses one of
 * 1 by 1 for a single position.
 */
const marker = (name: string, [x, y, width, height]: Area): PartSource =>
  shape('none', { name, x, y, width, height });
const point = (name: string, x: number, y: number): PartSource => marker(name, [x, y, 1, 1]);

// ---- What lies on the ground: nobody stumbles over it

const leaf = (color: Color): Art =>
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
  // Steps through fractions of the area instead of using random numbers. In the home area [110,
  // 200, 1540, 760], leaf 0 lies at (110, 299) and leaf 1 at (1273, 732), turned by 67 degrees.
  // The remainder is below 1, so positions stay inside the area. They start to repeat after 200
  // leaves, because 200 × 0.755 is a whole number.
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

/**
 * The dark rectangle comes first and is larger by `edge` on each side, so it remains visible as a
 * border around the tiles. An area at x 300 that is 1300 wide gets a border from 292 to 1608.
 */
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
const round = (x: number, y: number, r: number, color: Color): PartSource[] => {
  // Converts the centre into the top left corner that the shape needs. The height is 0.62 of the
  // width, which makes the circle look as if it lies on the ground. `yinYang` is squeezed by the
  // same factor, so it fits on top.
  const ellipse = (by: number, of: Color): PartSource =>
    shape('ellipse', {
      x: x - r * by,
      y: y - r * by * 0.62,
      width: r * by * 2,
      height: r * by * 1.24,
      color: of,
    });
  // Goes from the largest to the smallest, since each one covers the middle of the one before.
  // What remains visible is a dark rim and a thin light ring between 0.76 and 0.82 of the radius.
  return [
    ellipse(1.06, darker(color, 0.3)),
    ellipse(1, color),
    ellipse(0.82, lighter(color, 0.22)),
    ellipse(0.76, color),
  ];
};

const sign = (words: string, x: number, y: number): PartSource[] => {
  // The ribbon grows with the text: three characters give 3 × 38 + 116 = 230 pixels, two give 192.
  // `x` is the middle of the sign, so half the width is subtracted below.
  const width = words.length * 38 + 116;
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

const arrow: Art = artAt(
  -56,
  -36,
  112,
  72,
  path('M-50 -14 H4 V-32 L50 0 L4 32 V14 H-50z', lighter(temple.stone, 0.35), stroke(EDGE, 4)),
);

/**
 * Three variants, because the maps choose one with `i % 3`. With fewer entries that index could be
 * undefined, which the `!` at the call hides from the type checker.
 */
const maples = [1, 3, 2].map((seed) => tree(temple, 'autumn', seed));
const green = bush({ ...temple, leaf: '#7f9a4e' }, 1);
const red = bush(temple, 2);
const stones = rock(temple, 2);

/** Bushes and rocks grow on top of thick walls only: nobody passes behind them. */
const grows = (what: Art, x: number, y: number): PartSource => picture(what, { x, y });

/**
 * Meant for a row along the lower bank: both callers pass a `y` that is 44 above the lower edge of
 * the map. On the home map this gives five plants, from x 130 to 1370.
 */
const bushes = (width: number, y: number): PartSource[] =>
  every(310, width).map((x, i) => grows([green, stones, red][i % 3]!, x, y));

const YIN = '#6a4a3c';
/**
 * The dark path runs down the right side of the large circle, then back up through two half
 * circles of radius 42, which form the curved border. The dots come last so that they lie on the
 * opposite colour.
 */
const yinYang: Art = artAt(
  -90,
  -60,
  180,
  120,
  `<g transform="scale(1 .62)">${
    disc(0, 0, 84, '#f3e6cc') +
    path('M0 -84 A84 84 0 0 1 0 84 A42 42 0 0 1 0 0 A42 42 0 0 0 0 -84z', YIN) +
    disc(0, -42, 12, YIN) +
    disc(0, 42, 12, '#f3e6cc')
  }</g>`,
);

// ---- Home

const HOME = { width: 1760, height: 1040 } as const;
/**
 * The banks are numbered 0 to 3 by hand. The trees follow them in the list and stand at y 104 or
 * 118, on the upper bank, which reaches down to 170.
 */
export const HomeMap: ComponentSource = component('HomeMap', HOME.width, HOME.height, {
  parts: [
    picture(sand, { width: HOME.width, height: HOME.height, tiled: true }),
    ...floor(slabs, [300, 500, 1300, 200]),
    ...floor(mats, [340, 250, 480, 240]),
    ...strewn(46, [110, 200, 1540, 760]),
    ...round(1380, 400, 190, '#d8a15c'),
    ...round(620, 830, 130, '#c9a877'),
    picture(yinYang, { x: 620, y: 830 }),
    ...bank([0, 0, HOME.width, 170], 0),
    ...bank([0, HOME.height - 90, HOME.width, 90], 1),
    ...bank([0, 100, 90, HOME.height - 120], 2),
    ...bank([HOME.width - 90, 100, 90, HOME.height - 120], 3),
    ...[60, 210, 330, 900, 1060, 1180, 1620, 1720].map((x, i) =>
      grows(maples[i % 3]!, x, 104 + (i % 2) * 14),
    ),
    ...[480, 660, 790].map((x) => grows(green, x, 104)),
    ...bushes(HOME.width, HOME.height - 44),
    marker('sx0', [380, 270, 400, 200]),
    marker('gq0', [1230, 290, 300, 280]),
    ...[430, 580, 730].map((x) => picture(dummy, { x, y: 272 })),
    ...sign('练功场', 580, 420),
    picture(scaled(1.3, templeGate(temple)), { x: 1380, y: 274 }),
    ...sign('山门', 1380, 440),
    picture(arrow, { x: 1060, y: 600 }),
    point('player', 880, 640),
  ],
});

// ---- The way up the mountain

const MOUNTAIN = { width: 4000, height: 1300 } as const;
const [TOP_Y, LOW_Y] = [110, 1210] as const;

/**
 * The side banks start at 60 and end at 1280, so they overlap the upper and lower ones and leave
 * no gap in the corners. The position in this list is also the wall number.
 */
const edges: readonly Area[] = [
  [0, 0, MOUNTAIN.width, TOP_Y],
  [0, LOW_Y, MOUNTAIN.width, MOUNTAIN.height - LOW_Y],
  [0, 60, 90, MOUNTAIN.height - 80],
  [MOUNTAIN.width - 90, 60, 90, MOUNTAIN.height - 80],
];
/**
 * The first four divide the yards. Their ends reach under the outer banks, so the only ways
 * through are at y 760 to 1210, 110 to 560 and 480 to 850.
 */
const yardWalls: readonly Area[] = [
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
  [1960, 340, 100, 200],
  [2180, 860, 220, 100],
  [1900, 960, 200, 100],
  [2200, 300, 160, 100],
];

/** Each yard has its own ground, from one dividing wall to the next. */
const yards: readonly (readonly [tile: Art, x: number, width: number])[] = [
  [sand, 0, 945],
  [groundTile({ ...temple, ground: '#bdb163' }, 'grass'), 945, 780],
  [groundTile(temple, 'soil'), 1725, 800],
  [sand, 2525, MOUNTAIN.width - 2525],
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
    [2410, 1120],
  ],
];
/**
 * Used for both the stone circle and the marker, so the two move together.
 */
const BOSS = { x: 3300, y: 700 } as const;

/**
 * The dividing walls come before the outer banks, which therefore cover their ends. Their numbers
 * start at `edges.length`, so they are `wall4` to `wall15` beside `wall0` to `wall3`. Followers
 * are named by group and place within it: the second of the first group is `enemy1_2`.
 */
export const GameMap: ComponentSource = component('GameMap', MOUNTAIN.width, MOUNTAIN.height, {
  parts: [
    ...yards.map(([tile, x, width]) => picture(tile, { x, width, height: MOUNTAIN.height, tiled: true })),
    ...floor(slabs, [90, 580, 640, 160]),
    ...floor(slabs, [720, 880, 560, 160]),
    ...floor(slabs, [1500, 240, 560, 160]),
    ...floor(slabs, [2400, 580, 600, 180]),
    ...strewn(120, [110, 180, 3780, 1000]),
    ...round(BOSS.x, BOSS.y, 420, '#b98a78'),
    ...round(240, 660, 130, '#d8a15c'),
    picture(yinYang, { x: 240, y: 660 }),
    ...[
      [620, 660],
      [860, 960],
      [1620, 320],
      [2700, 670],
    ].map(([x, y]) => picture(arrow, { x, y })),
    ...yardWalls.flatMap((area, i) => wall(area, i + edges.length)),
    ...edges.flatMap(bank),
    ...every(190, MOUNTAIN.width).map((x, i) =>
      grows(i % 4 === 3 ? green : maples[i % 3]!, x, 48 + (i % 2) * 12),
    ),
    ...bushes(MOUNTAIN.width, MOUNTAIN.height - 44),
    marker('sx0', [130, 580, 220, 160]),
    point('player', 300, 700),
    ...followers.flatMap((group, i) => group.map(([x, y], j) => point(`enemy${i + 1}_${j + 1}`, x, y))),
    point('boss', BOSS.x, BOSS.y),
  ],
});

/** Every so many pixels along an edge. */
function every(step: number, length: number): number[] {
  // Starts 130 from the left and returns as many positions as whole steps fit in the length: a
  // step of 310 on 1760 gives 130, 440, 750, 1060 and 1370. A step below 130 could place the last
  // one beyond the end. The maps above can call this because function declarations are hoisted.
  return Array.from({ length: Math.floor(length / step) }, (_, i) => 130 + i * step);
}

// ---- The arena

const ARENA = { width: 2050, height: 960 } as const;
/**
 * Both sides get the same five plants, listed from top to bottom so that a lower one overlaps the
 * one above it. Their x values, 70 and 1976, lie on the side banks, which are 150 wide.
 */
export const GameWsMap: ComponentSource = component('GameWsMap', ARENA.width, ARENA.height, {
  parts: [
    picture(slabs, { width: ARENA.width, height: ARENA.height, tiled: true }),
    ...round(1025, 500, 560, '#c98f6a'),
    picture(artAt(-150, -100, 300, 200, lettering(0, 62, 170, '武', mix('#c98f6a', '#ffffff', 0.4))), {
      x: 1025,
      y: 500,
    }),
    ...strewn(50, [180, 130, 1700, 720]),
    ...wall([0, 0, ARENA.width, 86], 0),
    ...wall([0, 884, ARENA.width, 76], 1),
    ...bank([0, 40, 150, 900], 2),
    ...bank([ARENA.width - 150, 40, 150, 900], 3),
    ...[70, ARENA.width - 74].flatMap((x) =>
      [210, 380, 540, 700, 840].map((y, i) => grows(i % 2 ? green : maples[i % 3]!, x, y)),
    ),
    point('player', 1025, 560),
  ],
});

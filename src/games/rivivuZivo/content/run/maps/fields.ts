import type { Block, PartSource } from '#kit';
import { art, box, disc, groundTile, lettering, palettes, path, picture, shape, stroke } from '#kit';

const LINE = 8;

/** The outline of an area, in bands. */
const frame = ({ x, y, width, height }: Block, alpha: number): PartSource[] =>
  [
    { x, y, width, height: LINE },
    { x, y: y + height - LINE, width, height: LINE },
    { x, y: y + LINE, width: LINE, height: height - LINE * 2 },
    { x: x + width - LINE, y: y + LINE, width: LINE, height: height - LINE * 2 },
  ].map((band) => shape('rect', { ...band, color: '#ffffff', alpha }));

const inset = ({ x, y, width, height }: Block, by: number): Block => ({
  x: x + by,
  y: y + by,
  width: width - by * 2,
  height: height - by * 2,
});

const filled = (area: Block, color: `#${string}`, alpha = 1, radius = 0) =>
  shape('rect', { ...area, color, alpha, radius });

const ring = (x: number, y: number, r: number, ground: `#${string}`): PartSource[] => [
  shape('ellipse', { x: x - r, y: y - r, width: r * 2, height: r * 2, color: '#ffffff', alpha: 0.75 }),
  shape('ellipse', {
    x: x - r + LINE,
    y: y - r + LINE,
    width: (r - LINE) * 2,
    height: (r - LINE) * 2,
    color: ground,
  }),
];

/** The quiet pattern of a carpet. */
const weave = art(
  80,
  80,
  path('M40 14 L66 40 L40 66 L14 40z', 'none', stroke('#a8443c', 5, 0.5)) +
    disc(40, 40, 6, '#e0a64a', ' opacity=".5"'),
);

const mat = art(
  120,
  200,
  box(3, 3, 114, 194, 8, '#4f8fd6') +
    box(10, 10, 100, 180, 6, '#68a6e8') +
    box(48, 14, 24, 8, 3, '#ffffff', ' opacity=".5"'),
);

/** Tiles that can be wiped. */
const checks = art(80, 80, path('M0 0 H40 V80 H80 V40 H0z', '#e2a37c', ' opacity=".5"'));

/** A game of hops, drawn with chalk: single squares and pairs, in order. */
const HOPS = { square: 62, columns: [1, 1, 2, 1, 2, 1], colors: ['#f7b7c6', '#a9d8f0', '#f9dc8b'] } as const;
const hopscotch = art(
  HOPS.square * HOPS.columns.length,
  HOPS.square * 2,
  HOPS.columns
    .flatMap((squares, column) =>
      Array.from({ length: squares }, (_, i) => ({
        x: column * HOPS.square + 3,
        y: (i + (2 - squares) / 2) * HOPS.square + 3,
      })),
    )
    .map(
      ({ x, y }, i) =>
        box(x, y, HOPS.square - 6, HOPS.square - 6, 4, HOPS.colors[i % 3]!, stroke('#ffffff', 6)) +
        lettering(x + HOPS.square / 2 - 3, y + HOPS.square / 2 + 9, 32, `${i + 1}`, '#ffffff'),
    )
    .join(''),
);

/** Sand that somebody has raked. */
const raked = art(
  80,
  40,
  path('M0 12 Q20 4 40 12 T80 12 M0 32 Q20 24 40 32 T80 32', 'none', stroke('#d9b878', 4, 0.7)),
);

const seams = art(80, 80, path('M0 0 H80 V5 H5 V80 H0z', '#b7ccd6'));
const stripes = art(40, 40, path('M0 40 L40 0 H20 L0 20z M40 40 V20 L20 40z', '#46525c'));

/** Before either basket. */
const KEY = { width: 300, height: 330 } as const;

const sandpit = (area: Block) => [
  filled(area, '#a8743f', 1, 12),
  filled(inset(area, 10), '#f0d394', 1, 6),
  picture(raked, { ...inset(area, 14), tiled: true }),
];

/** Where the floor is marked for something: flat, drawn with few plain shapes. */
const fields = {
  track: (area: Block) => [
    filled(area, '#d9795a', 1, 160),
    ...[50, 100].flatMap((by) => [
      filled(inset(area, by), '#f3b49c', 1, 140),
      filled(inset(area, by + 5), '#d9795a', 1, 136),
    ]),
  ],
  pitch: (area: Block) => [
    filled(area, '#7fbf5e', 1, 30),
    ...frame(inset(area, 30), 0.75),
    filled(
      { x: area.x + area.width / 2 - LINE / 2, y: area.y + 30, width: LINE, height: area.height - 60 },
      '#ffffff',
      0.75,
    ),
    ...ring(area.x + area.width / 2, area.y + area.height / 2, 90, '#7fbf5e'),
  ],
  /** Paved, with a game to hop. */
  hopscotch: (area: Block) => [
    filled(area, '#a9a193', 1, 18),
    filled(inset(area, 8), '#c9c2b4', 1, 12),
    picture(hopscotch, {
      x: area.x + (area.width - hopscotch.width) / 2,
      y: area.y + (area.height - hopscotch.height) / 2,
    }),
  ],
  sandpit,
  /** A run-up with two lines, and the sand at its end. */
  longJump: (area: Block) => {
    const sand = { ...area, x: area.x + area.width * 0.66, width: area.width * 0.34 };
    const runUp = { ...area, y: area.y + 24, width: area.width * 0.66, height: area.height - 48 };
    return [
      filled(runUp, '#d9795a'),
      ...[0, runUp.height - LINE].map((y) => filled({ ...runUp, y: runUp.y + y, height: LINE }, '#f3b49c')),
      filled({ ...runUp, x: runUp.x + runUp.width - 50, width: 20 }, '#ffffff'),
      ...sandpit(sand),
    ];
  },
  /** Slabs between kerbs. */
  path: (area: Block) => [
    filled(area, '#a9a193', 1, 14),
    picture(groundTile(palettes.school, 'stone'), { ...inset(area, 10), tiled: true }),
  ],
  court: (area: Block) => [
    filled(area, '#e2703f', 0.45),
    filled(inset(area, 40), '#ffdf9e', 0.4),
    ...frame(inset(area, 40), 0.9),
    filled(
      { x: area.x + area.width / 2 - LINE / 2, y: area.y + 40, width: LINE, height: area.height - 80 },
      '#ffffff',
      0.9,
    ),
    ...ring(area.x + area.width / 2, area.y + area.height / 2, 130, '#e8a562'),
    ...[area.x + 40, area.x + area.width - 40 - KEY.width].flatMap((x) => {
      const key = { x, y: area.y + (area.height - KEY.height) / 2, ...KEY };
      return [filled(key, '#e2603a', 0.6), ...frame(key, 0.9)];
    }),
  ],
  /** Soft and blue, side by side. */
  mats: (area: Block) => [
    filled(inset(area, 12), '#2f5f9e', 1, 8),
    picture(mat, { ...inset(area, 20), tiled: true }),
  ],
  carpet: (area: Block) => [
    filled(inset(area, 12), '#a8443c', 1, 12),
    filled(inset(area, 24), '#e0a64a', 1, 8),
    filled(inset(area, 32), '#c4584a', 1, 6),
    picture(weave, { ...inset(area, 40), tiled: true }),
  ],
  /** Shows the way along a corridor. */
  runner: (area: Block) => [
    filled(inset(area, 10), '#8f3f38', 0.75, 16),
    filled(inset(area, 18), '#f0c878', 1, 10),
    filled(inset(area, 24), '#c4584a', 1, 6),
  ],
  kitchen: (area: Block) => [
    filled(inset(area, 10), '#fff8ea', 0.9, 8),
    picture(checks, { ...area, tiled: true }),
    ...frame(inset(area, 10), 0.9),
  ],
  /** Striped along its rim: something is brewed there. */
  hazard: (area: Block) => [
    filled(inset(area, 16), '#f4c93c'),
    picture(stripes, { ...inset(area, 16), tiled: true }),
    filled(inset(area, 30), '#d3e4ea'),
    picture(seams, { ...inset(area, 30), tiled: true }),
  ],
} as const satisfies Record<string, (area: Block) => readonly PartSource[]>;

export type FieldKind = keyof typeof fields;

export const field = (kind: FieldKind, area: Block): readonly PartSource[] => fields[kind](area);

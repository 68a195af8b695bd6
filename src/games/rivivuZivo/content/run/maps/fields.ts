/*
 * Draws marked floors, such as courts, pitches and carpets, as lists of flat parts. `field` looks
 * up a kind in the `fields` table and calls its function with the area. The parts are listed from
 * back to front, so their order decides what stays visible. The tiles and pictures are created
 * once when the module loads and are shared between areas. The functions that return SVG paths
 * count from the upper left corner of the area and read only its size; the spread area adds the
 * position. Sizes are in px, not in cells.
 */
import type { Block, PartSource, StyledPath } from '#kit';
import {
  art,
  artAt,
  box,
  disc,
  filledPath as filledWay,
  groundTile,
  lettering,
  line,
  mirrored,
  OUTLINE,
  palettes,
  path,
  picture,
  shape,
  stroke,
  strokedPath,
} from '#kit';
import { sportsFloor } from './parquet.ts';

/**
 * Width of painted lines and of the bands of `frame`. The side bands start below the upper band
 * and are two widths shorter, so the bands don't overlap in the corners, which would show at an
 * alpha below 1.
 */
const LINE = 8;

/** The outline of an area, in bands. */
const frame = ({ x, y, width, height }: Block, alpha: number): PartSource[] =>
  [
    { x, y, width, height: LINE },
    { x, y: y + height - LINE, width, height: LINE },
    { x, y: y + LINE, width: LINE, height: height - LINE * 2 },
    { x: x + width - LINE, y: y + LINE, width: LINE, height: height - LINE * 2 },
  ].map((band) => shape('rect', { ...band, color: '#ffffff', alpha }));

/**
 * Moves all four sides inwards, so the size shrinks by twice the distance: 400 by 160 with 24
 * becomes 352 by 112.
 */
const inset = ({ x, y, width, height }: Block, by: number): Block => ({
  x: x + by,
  y: y + by,
  width: width - by * 2,
  height: height - by * 2,
});

/**
 * Two fills can leave a ring: `track` fills at a distance of 50 and again at 55 in the base
 * colour, so a line of 5 px remains.
 */
const filled = (area: Block, color: `#${string}`, alpha = 1, radius = 0) =>
  shape('rect', { ...area, color, alpha, radius });

/** The quiet pattern of a carpet. */
const weave = art(
  80,
  80,
  path('M40 14 L66 40 L40 66 L14 40z', 'none', stroke('#a8443c', 5, 0.5)) +
    disc(40, 40, 6, '#e0a64a', ' opacity=".5"'),
);

/**
 * The 3 px left free on each side add up to gaps of 6 px between neighbours, where the dark base
 * of `mats` shows.
 */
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
/**
 * The columns hold 8 squares, and the picture is 372 by 124 px. A single square sits halfway down
 * (y = 34), while a pair fills the height (y = 3 and 65). The numbers run column by column and
 * downwards, so the third column has 3 and 4.
 */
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

/**
 * Covers only the upper and left edges; the neighbouring tiles close the other two sides.
 */
const seams = art(80, 80, path('M0 0 H80 V5 H5 V80 H0z', '#b7ccd6'));
/**
 * The band and the corner triangle continue in the neighbouring tiles, so the diagonal stripes
 * have no break.
 */
const stripes = art(40, 40, path('M0 40 L40 0 H20 L0 20z M40 40 V20 L20 40z', '#46525c'));

/**
 * Shared by the apron and the keys. The keys need a fill of their own because the sports floor
 * covers the base inside the apron.
 */
const COURT = '#64ab9c';
/** Before either basket. */
const KEY = { width: 330, height: 280 } as const;

/** How wide its apron is. */
const APRON = 44;

/** The two ends of a field, from which lines go inwards. */
const endsOf = (width: number, apron: number) =>
  [
    { end: apron, into: 1, sweep: 1 },
    { end: width - apron, into: -1, sweep: 0 },
  ] as const;

/** From where a throw counts three: around either basket. */
const arches = ({ width, height }: Block): string[] =>
  endsOf(width, APRON).map(
    ({ end, into, sweep }) =>
      `M${end} ${height / 2 - 390} h${into * 130} a390 390 0 0 ${sweep} 0 780 h${into * -130}`,
  );

/** The lines of a court, and the keys that are painted beneath them. */
function courtLines(area: Block): StyledPath[] {
  // The arcs around the baskets are 780 px high and reach 520 px inwards. They fit inside the
  // outline from a height of 868, and clear each other from a width of 1128.
  const { width, height } = area;
  const [near, far, middle] = [APRON, width - APRON, height / 2];
  const [top, bottom] = [middle - KEY.height / 2, middle + KEY.height / 2];
  const white = (way: string) => strokedPath('#ffffff', LINE, way);
  return [
    ...endsOf(width, APRON).flatMap(({ end, into, sweep }) => {
      // For a width of 1200, the left key ends at 44 + 330 = 374 and the right one at 1156 - 330 =
      // 826.
      const free = end + into * KEY.width;
      const key = `M${end} ${top} H${free} V${bottom} H${end} z`;
      const places = [90, 160, 230].map(
        (x) => `M${end + into * x} ${top} v-16 M${end + into * x} ${bottom} v16`,
      );
      // The fill comes first, or it would cover half of the white line around it. Both arcs span
      // their full diameter (220 = 2 × 110 and 140 = 2 × 70), which makes them half circles.
      return [
        filledWay(COURT, key),
        white(key),
        white(`M${free} ${top + 30} a110 110 0 0 ${sweep} 0 220`),
        white(places.join(' ')),
        white(`M${end} ${middle - 70} h${into * 60} a70 70 0 0 ${sweep} 0 140 h${into * -60}`),
      ];
    }),
    ...arches(area).map(white),
    white(`M${near} ${near} H${far} V${height - near} H${near} z M${width / 2} ${near} V${height - near}`),
  ];
}

/**
 * At a width of 1000, the two inner lines are at 360 and 640. The lengthwise middle line stops at
 * them, so the part next to the net stays free.
 */
const badmintonLines = ({ width, height }: Block): StyledPath[] => [
  strokedPath(
    '#4f86c6',
    5,
    `M0 0 H${width} V${height} H0 z M0 26 H${width} M0 ${height - 26} H${width} M40 0 V${height} M${width - 40} 0 V${height} M${width * 0.36} 0 V${height} M${width * 0.64} 0 V${height} M40 ${height / 2} H${width * 0.36} M${width * 0.64} ${height / 2} H${width - 40}`,
  ),
  strokedPath('#ffffff', 7, `M${width / 2} -14 V${height + 14}`),
];

/**
 * Width of a mown stripe, and of the plain strip that follows it.
 */
const MOWN = 80;
function pitchLines({ width, height }: Block): StyledPath[] {
  const [left, right, middle] = [30, width - 30, height / 2];
  const chalk = (way: string) => strokedPath('#f4fbe9', LINE, way);
  // The arc has a radius of 86 for a chord of 140, so only a flat piece of the circle, about 36 px
  // deep, sticks out of the larger box.
  const boxes = endsOf(width, left).flatMap(({ end, into, sweep }) => [
    chalk(`M${end} ${middle - 190} h${into * 200} v380 h${into * -200}`),
    chalk(`M${end} ${middle - 95} h${into * 80} v190 h${into * -80}`),
    chalk(`M${end + into * 200} ${middle - 70} a86 86 0 0 ${sweep} 0 140`),
  ]);
  // A stripe and its gap take 160 px: a width of 1500 leaves 1440 between the lines, so there are
  // 9 stripes. An incomplete pair at the right end stays plain. The stripes have to come first, or
  // they would cover the chalk.
  return [
    ...Array.from({ length: Math.floor((width - 60) / MOWN / 2) }, (_, i) =>
      filledWay('#93cf70', `M${left + i * 2 * MOWN} 30 h${MOWN} V${height - 30} h${-MOWN} z`),
    ),
    chalk(`M${left} 30 H${right} V${height - 30} H${left} z M${width / 2} 30 V${height - 30}`),
    chalk(`M${width / 2 - 100} ${middle} a100 100 0 1 1 200 0 a100 100 0 1 1 -200 0 z`),
    ...boxes,
  ];
}

/** The left one, from above: its net lies behind the line. */
const goal = artAt(
  0,
  -100,
  76,
  200,
  box(6, -90, 62, 180, 10, '#ffffff', ' opacity=".3"') +
    line(
      `M24 -88 V88 M42 -88 V88 ${[-66, -44, -22, 0, 22, 44, 66].map((y) => `M8 ${y} H66`).join(' ')}`,
      '#ffffff',
      3,
      0.75,
    ) +
    path('M68 -90 H16 Q8 -90 8 -80 V80 Q8 90 16 90 H68', 'none', stroke('#c8d4dc', 6)) +
    line('M68 -92 V92', OUTLINE, 15) +
    line('M68 -92 V92', '#ffffff', 8),
);

/** Where runners start. */
const lanes = art(
  110,
  152,
  line('M100 2 V150', '#ffffff', 8) +
    [1, 2, 3].map((lane) => lettering(60, lane * 51 - 10, 42, `${lane}`, '#ffffff')).join(''),
);

/**
 * Also draws the end of `longJump`. The waves start 4 px inside the sand, which keeps them clear
 * of its rounded corners.
 */
const sandpit = (area: Block) => [
  filled(area, '#a8743f', 1, 12),
  filled(inset(area, 10), '#f0d394', 1, 6),
  picture(raked, { ...inset(area, 14), tiled: true }),
];

const CHEVRON = 60;
function chevronsIn({ width, height }: Block): StyledPath[] {
  const half = height / 2;
  // The notch lies `half` to the right of the start and the tip `24 + half`, so a higher area gets
  // longer chevrons at the same spacing.
  return Array.from({ length: Math.floor(width / CHEVRON) }, (_, i) =>
    filledWay('#f4c93c', `M${i * CHEVRON} 0 h24 l${half} ${half} l${-half} ${half} h-24 l${half} ${-half} z`),
  );
}

/** Three ways around one core. */
function atomLines({ width }: Block): StyledPath[] {
  const middle = width / 2;
  const [long, short] = [middle - 8, middle * 0.36];
  // Two half circles, because an SVG arc that ends where it starts draws nothing.
  const core = (r: number) =>
    `M${middle - r} ${middle} a${r} ${r} 0 1 1 ${r * 2} 0 a${r} ${r} 0 1 1 ${-r * 2} 0 z`;
  return [
    filledWay('#b9dde3', core(middle)),
    ...[30, 90, 150].map((turn) => {
      // One end of the long axis, measured from the middle. For a width of 240 and a turn of 30,
      // `long` is 112 and the point is about 97, 56.
      const [x, y] = [Math.cos((turn * Math.PI) / 180) * long, Math.sin((turn * Math.PI) / 180) * long];
      const arc = `a${long} ${short} ${turn} 1 1`;
      // Runs to the opposite end of the axis and back. That distance is twice `long`, so the
      // ellipse is centred on the sign.
      return strokedPath(
        '#4fa9b8',
        LINE,
        `M${middle + x} ${middle + y} ${arc} ${-2 * x} ${-2 * y} ${arc} ${2 * x} ${2 * y} z`,
      );
    }),
    filledWay('#f08a5a', core(24)),
  ];
}

/** Where the floor is marked for something: flat, drawn with few plain shapes. */
const fields = {
  /** Three lanes, with their numbers at the start. */
  track: (area: Block) => [
    filled(area, '#d9795a', 1, 160),
    ...[50, 100].flatMap((by) => [
      filled(inset(area, by), '#f3b49c', 1, 140),
      filled(inset(area, by + 5), '#d9795a', 1, 136),
    ]),
    ...[0.3, 0.7].flatMap((along) => [
      picture(lanes, { x: area.x + area.width * along, y: area.y + 4 }),
      picture(lanes, { x: area.x + area.width * along, y: area.y + area.height - 156 }),
    ]),
  ],
  /** Mown in stripes, with a goal at either end. */
  pitch: (area: Block) => [
    filled(area, '#7fbf5e', 1, 30),
    shape('drawing', { ...area, paths: pitchLines(area) }),
    picture(goal, { x: area.x - 34, y: area.y + area.height / 2 }),
    picture(mirrored(goal), { x: area.x + area.width + 34, y: area.y + area.height / 2 }),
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
    // The white bar starts 50 px before the sand and is 20 px wide, which leaves 30 px of run-up
    // behind it.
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
  /** For basketball: an apron, and a key before either basket. */
  court: (area: Block) => [
    filled(area, COURT, 1, 10),
    picture(sportsFloor, { ...inset(area, APRON), tiled: true }),
    shape('drawing', {
      ...area,
      alpha: 0.4,
      paths: arches(area).map((arch) => filledWay('#e58f4e', `${arch} z`)),
    }),
    shape('drawing', { ...area, paths: courtLines(area) }),
  ],
  /** For badminton, in thin lines. */
  badminton: (area: Block) => [shape('drawing', { ...area, paths: badmintonLines(area) })],
  /** Soft and blue, side by side. */
  mats: (area: Block) => [
    filled(inset(area, 12), '#2f5f9e', 1, 8),
    picture(mat, { ...inset(area, 20), tiled: true }),
  ],
  // Each fill covers the middle of the one before, which leaves a red border of 12 px and a golden
  // one of 8 px.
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
  // The checks cover the whole area and reach 10 px beyond the pale base. The white frame comes
  // last and marks the edge of that base.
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
  /** The sign of the laboratory, painted on its floor. */
  atom: (area: Block) => [shape('drawing', { ...area, alpha: 0.8, paths: atomLines(area) })],
  /** Shows the way to the right. */
  chevrons: (area: Block) => [shape('drawing', { ...area, alpha: 0.8, paths: chevronsIn(area) })],
} as const satisfies Record<string, (area: Block) => readonly PartSource[]>;

/**
 * Follows the keys of `fields`. `satisfies` checks the functions without widening the keys to
 * `string`, so a misspelt kind is a type error.
 */
export type FieldKind = keyof typeof fields;

export const field = (kind: FieldKind, area: Block): readonly PartSource[] => fields[kind](area);

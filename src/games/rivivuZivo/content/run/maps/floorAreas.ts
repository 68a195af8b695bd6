/*
 * Turns a kind of floor area and its block into parts for the floor. `partsOfFloorArea` picks a
 * function from `floorAreaParts`, which combines filled rectangles, small tiles repeated over the
 * area, and SVG drawings computed from its width and height. Later parts cover earlier ones, so
 * base fills come before patterns and lines. The tiles are made once at load and know nothing
 * about an area. Blocks have to arrive in px, whereas `SchoolPlan` gives them in cells.
 */
import type { Block, PartSource, StyledPath } from '#kit';
import {
  art,
  artAt,
  box,
  disc,
  filledPath,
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
 * Used for strokes and for `outlineBands`, where the left and right bands leave out this height at
 * both ends. Otherwise the corners would be painted twice and look more opaque than the rest.
 */
const LINE_WIDTH = 8;

/** Draws the outline of an area as four white bands. */
const outlineBands = ({ x, y, width, height }: Block, alpha: number): PartSource[] =>
  [
    { x, y, width, height: LINE_WIDTH },
    { x, y: y + height - LINE_WIDTH, width, height: LINE_WIDTH },
    { x, y: y + LINE_WIDTH, width: LINE_WIDTH, height: height - LINE_WIDTH * 2 },
    { x: x + width - LINE_WIDTH, y: y + LINE_WIDTH, width: LINE_WIDTH, height: height - LINE_WIDTH * 2 },
  ].map((band) => shape('rect', { ...band, color: '#ffffff', alpha }));

/**
 * Keeps the middle of the area in place. A runner of 2 cells is 160 px high, so its innermost
 * layer, at a distance of 24, still has 112 px. The distance must stay below half of the shorter
 * side.
 */
const shrunkArea = ({ x, y, width, height }: Block, distance: number): Block => ({
  x: x + distance,
  y: y + distance,
  width: width - distance * 2,
  height: height - distance * 2,
});

/**
 * Callers reduce the radius together with the area, such as 12, 8 and 6 for the carpet, so nested
 * corners look parallel.
 */
const filledArea = (area: Block, color: `#${string}`, alpha = 1, radius = 0) =>
  shape('rect', { ...area, color, alpha, radius });

/**
 * The rhombus ends 14 px before each edge, so repeated tiles show separate shapes instead of a
 * net.
 */
const carpetPattern = art(
  80,
  80,
  path('M40 14 L66 40 L40 66 L14 40z', 'none', stroke('#a8443c', 5, 0.5)) +
    disc(40, 40, 6, '#e0a64a', ' opacity=".5"'),
);

/**
 * An area of 400 by 240 px leaves 360 by 200 after `mats` has shrunk it by 20, which is room for 3
 * whole mats. Other sizes can cut through a mat.
 */
const gymMat = art(
  120,
  200,
  box(3, 3, 114, 194, 8, '#4f8fd6') +
    box(10, 10, 100, 180, 6, '#68a6e8') +
    box(48, 14, 24, 8, 3, '#ffffff', ' opacity=".5"'),
);

/**
 * Two opposite quarters are coloured, which gives a chequered pattern with squares of 40 px when
 * the tile repeats.
 */
const kitchenTiles = art(80, 80, path('M0 0 H40 V80 H80 V40 H0z', '#e2a37c', ' opacity=".5"'));

/** Number of squares in each column, and the size and colours of the squares. */
const HOPSCOTCH = {
  square: 62,
  columns: [1, 1, 2, 1, 2, 1],
  colors: ['#f7b7c6', '#a9d8f0', '#f9dc8b'],
} as const;
/**
 * `flatMap` turns the columns into a flat list of places, and the index in it gives both number
 * and colour: square 7 has index 6 and takes the first colour again. A box of 56 px with an
 * outline of 6 px fills its 62 px, so neighbours touch without a gap.
 */
const hopscotchArt = art(
  HOPSCOTCH.square * HOPSCOTCH.columns.length,
  HOPSCOTCH.square * 2,
  HOPSCOTCH.columns
    .flatMap((squares, column) =>
      Array.from({ length: squares }, (_, i) => ({
        x: column * HOPSCOTCH.square + 3,
        y: (i + (2 - squares) / 2) * HOPSCOTCH.square + 3,
      })),
    )
    .map(
      ({ x, y }, i) =>
        box(
          x,
          y,
          HOPSCOTCH.square - 6,
          HOPSCOTCH.square - 6,
          4,
          HOPSCOTCH.colors[i % 3]!,
          stroke('#ffffff', 6),
        ) + lettering(x + HOPSCOTCH.square / 2 - 3, y + HOPSCOTCH.square / 2 + 9, 32, `${i + 1}`, '#ffffff'),
    )
    .join(''),
);

/**
 * Both waves leave the tile at the height and slope at which they enter it, so the lines run on
 * across repeated tiles.
 */
const rakedSand = art(
  80,
  40,
  path('M0 12 Q20 4 40 12 T80 12 M0 32 Q20 24 40 32 T80 32', 'none', stroke('#d9b878', 4, 0.7)),
);

/**
 * One L shape per tile is enough for a full grid. Lines on all four sides would meet those of the
 * next tile and look twice as thick.
 */
const tileSeams = art(80, 80, path('M0 0 H80 V5 H5 V80 H0z', '#b7ccd6'));
/**
 * Coloured where x + y is between 20 and 40 or above 60. This repeats every 40 px, the size of the
 * tile.
 */
const warningStripes = art(40, 40, path('M0 40 L40 0 H20 L0 20z M40 40 V20 L20 40z', '#46525c'));

/**
 * `court` fills the margin with it, and `courtLines` paints the lanes again, since the sports
 * floor lies over the base there.
 */
const COURT_COLOR = '#64ab9c';
/** Size of the marked area in front of each basket. */
const FREE_THROW_LANE = { width: 330, height: 280 } as const;

/** Distance between the edge of the court and its lines. */
const COURT_MARGIN = 44;

/**
 * Left and right end of a field. `inward` is the direction from the edge to the middle, `arcSweep` the flag of SVG arcs
 * that curve inwards.
 */
const fieldEnds = (width: number, margin: number) =>
  [
    { edgeX: margin, inward: 1, arcSweep: 1 },
    { edgeX: width - margin, inward: -1, arcSweep: 0 },
  ] as const;

/** The arcs around both baskets from which a throw counts three points. */
const threePointLines = ({ width, height }: Block): string[] =>
  fieldEnds(width, COURT_MARGIN).map(
    ({ edgeX, inward, arcSweep }) =>
      `M${edgeX} ${height / 2 - 390} h${inward * 130} a390 390 0 0 ${arcSweep} 0 780 h${inward * -130}`,
  );

/** The white lines of a basketball court, and the coloured areas in front of the baskets. */
function courtLines(area: Block): StyledPath[] {
  const { width, height } = area;
  // `nearEdge` also serves as the y position of the upper line, because the margin is the same on
  // all sides.
  const [nearEdge, farEdge, centerY] = [COURT_MARGIN, width - COURT_MARGIN, height / 2];
  const [top, bottom] = [centerY - FREE_THROW_LANE.height / 2, centerY + FREE_THROW_LANE.height / 2];
  const whiteLine = (d: string) => strokedPath('#ffffff', LINE_WIDTH, d);
  return [
    ...fieldEnds(width, COURT_MARGIN).flatMap(({ edgeX, inward, arcSweep }) => {
      // `inward` reverses the offsets for the right end: at a width of 1400 the lanes end at 44 +
      // 330 = 374 and 1356 - 330 = 1026.
      const freeThrowX = edgeX + inward * FREE_THROW_LANE.width;
      const lane = `M${edgeX} ${top} H${freeThrowX} V${bottom} H${edgeX} z`;
      // The marks start on the long sides of the lane and point away from it, so its coloured area
      // stays free.
      const laneMarks = [90, 160, 230].map(
        (x) => `M${edgeX + inward * x} ${top} v-16 M${edgeX + inward * x} ${bottom} v16`,
      );
      // The coloured area precedes its outline. The first arc starts 30 px below the upper corner
      // and ends 30 px above the lower one, as 280 - 2 × 30 = 220.
      return [
        filledPath(COURT_COLOR, lane),
        whiteLine(lane),
        whiteLine(`M${freeThrowX} ${top + 30} a110 110 0 0 ${arcSweep} 0 220`),
        whiteLine(laneMarks.join(' ')),
        whiteLine(`M${edgeX} ${centerY - 70} h${inward * 60} a70 70 0 0 ${arcSweep} 0 140 h${inward * -60}`),
      ];
    }),
    ...threePointLines(area).map(whiteLine),
    whiteLine(
      `M${nearEdge} ${nearEdge} H${farEdge} V${height - nearEdge} H${nearEdge} z M${width / 2} ${nearEdge} V${height - nearEdge}`,
    ),
  ];
}

/**
 * The net is a path of its own because of its colour and width, and it comes last to lie on top of
 * the blue lines. The lines at 36 % and 64 % move with the width, while the margins of 26 and 40
 * px are fixed.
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
 * The pattern repeats every two widths: a light stripe, then the base colour of the pitch.
 */
const STRIPE_WIDTH = 80;
function pitchLines({ width, height }: Block): StyledPath[] {
  const [left, right, centerY] = [30, width - 30, height / 2];
  const chalkLine = (d: string) => strokedPath('#f4fbe9', LINE_WIDTH, d);
  // Passing `left` as the margin makes these areas begin on the outer line. The chord of the arc
  // is 140, less than its diameter of 172, and the large-arc flag 0 selects the flat piece in
  // front of the penalty area.
  const penaltyAreas = fieldEnds(width, left).flatMap(({ edgeX, inward, arcSweep }) => [
    chalkLine(`M${edgeX} ${centerY - 190} h${inward * 200} v380 h${inward * -200}`),
    chalkLine(`M${edgeX} ${centerY - 95} h${inward * 80} v190 h${inward * -80}`),
    chalkLine(`M${edgeX + inward * 200} ${centerY - 70} a86 86 0 0 ${arcSweep} 0 140`),
  ]);
  // A width of 1300 leaves 1240 px between the lines, and 1240 / 160 = 7.75 gives 7 stripes.
  // Rounding down keeps the last stripe clear of the right line. The centre circle needs two arcs,
  // since SVG draws none between identical points.
  return [
    ...Array.from({ length: Math.floor((width - 60) / STRIPE_WIDTH / 2) }, (_, i) =>
      filledPath(
        '#93cf70',
        `M${left + i * 2 * STRIPE_WIDTH} 30 h${STRIPE_WIDTH} V${height - 30} h${-STRIPE_WIDTH} z`,
      ),
    ),
    chalkLine(`M${left} 30 H${right} V${height - 30} H${left} z M${width / 2} 30 V${height - 30}`),
    chalkLine(`M${width / 2 - 100} ${centerY} a100 100 0 1 1 200 0 a100 100 0 1 1 -200 0 z`),
    ...penaltyAreas,
  ];
}

/** The goal on the left side, seen from above. Its net is outside the field. */
const leftGoal = artAt(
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

/** Starting line with the numbers of the lanes. */
const laneNumbers = art(
  110,
  152,
  line('M100 2 V150', '#ffffff', 8) +
    [1, 2, 3].map((lane) => lettering(60, lane * 51 - 10, 42, `${lane}`, '#ffffff')).join(''),
);

/**
 * The lowest layer stays visible as a rim of 10 px around the sand.
 */
const sandpitParts = (area: Block) => [
  filledArea(area, '#a8743f', 1, 12),
  filledArea(shrunkArea(area, 10), '#f0d394', 1, 6),
  picture(rakedSand, { ...shrunkArea(area, 14), tiled: true }),
];

/**
 * Distance between the starts of two chevrons. Each is 24 px thick along x, so 36 px stay free
 * between them.
 */
const CHEVRON_SPACING = 60;
function chevronPaths({ width, height }: Block): StyledPath[] {
  const halfHeight = height / 2;
  // An area of 400 by 80 px gets 6 chevrons. The last one starts at 300 and has its tip at 300 +
  // 24 + 40 = 364.
  return Array.from({ length: Math.floor(width / CHEVRON_SPACING) }, (_, i) =>
    filledPath(
      '#f4c93c',
      `M${i * CHEVRON_SPACING} 0 h24 l${halfHeight} ${halfHeight} l${-halfHeight} ${halfHeight} h-24 l${halfHeight} ${-halfHeight} z`,
    ),
  );
}

/** Three orbits around a nucleus. */
function atomPaths({ width }: Block): StyledPath[] {
  // The height isn't read, so the symbol is as high as it is wide and needs a square area to fill
  // it.
  const radius = width / 2;
  // The 8 px keep the strokes of the orbits inside the disc.
  const [longRadius, shortRadius] = [radius - 8, radius * 0.36];
  const circle = (r: number) =>
    `M${radius - r} ${radius} a${r} ${r} 0 1 1 ${r * 2} 0 a${r} ${r} 0 1 1 ${-r * 2} 0 z`;
  // The disc has to come first, because it would hide the orbits and the nucleus.
  return [
    filledPath('#b9dde3', circle(radius)),
    ...[30, 90, 150].map((degrees) => {
      // End of the long axis, relative to the centre. At 90 degrees x is practically 0, so that
      // orbit stands upright; the other two lean 60 degrees to either side.
      const [x, y] = [
        Math.cos((degrees * Math.PI) / 180) * longRadius,
        Math.sin((degrees * Math.PI) / 180) * longRadius,
      ];
      // The rotation has to be the angle used for the point. Otherwise the ellipse wouldn't reach
      // both ends, and SVG would enlarge it.
      const arc = `a${longRadius} ${shortRadius} ${degrees} 1 1`;
      return strokedPath(
        '#4fa9b8',
        LINE_WIDTH,
        `M${radius + x} ${radius + y} ${arc} ${-2 * x} ${-2 * y} ${arc} ${2 * x} ${2 * y} z`,
      );
    }),
    filledPath('#f08a5a', circle(24)),
  ];
}

/** Functions that draw the parts of each kind of floor area. The parts are flat and consist of a few simple shapes. */
const floorAreaParts = {
  /** A running track with three numbered lanes. */
  track: (area: Block) => [
    filledArea(area, '#d9795a', 1, 160),
    ...[50, 100].flatMap((distance) => [
      filledArea(shrunkArea(area, distance), '#f3b49c', 1, 140),
      filledArea(shrunkArea(area, distance + 5), '#d9795a', 1, 136),
    ]),
    ...[0.3, 0.7].flatMap((share) => [
      picture(laneNumbers, { x: area.x + area.width * share, y: area.y + 4 }),
      picture(laneNumbers, { x: area.x + area.width * share, y: area.y + area.height - 156 }),
    ]),
  ],
  /** A football pitch with mown stripes and two goals. */
  pitch: (area: Block) => [
    filledArea(area, '#7fbf5e', 1, 30),
    shape('drawing', { ...area, paths: pitchLines(area) }),
    picture(leftGoal, { x: area.x - 34, y: area.y + area.height / 2 }),
    picture(mirrored(leftGoal), { x: area.x + area.width + 34, y: area.y + area.height / 2 }),
  ],
  /** Paving with a hopscotch game. */
  hopscotch: (area: Block) => [
    filledArea(area, '#a9a193', 1, 18),
    filledArea(shrunkArea(area, 8), '#c9c2b4', 1, 12),
    picture(hopscotchArt, {
      x: area.x + (area.width - hopscotchArt.width) / 2,
      y: area.y + (area.height - hopscotchArt.height) / 2,
    }),
  ],
  sandpit: sandpitParts,
  /** A run-up with two lines, and a sandpit at its end. */
  longJump: (area: Block) => {
    // The shares 0.66 and 0.34 add up to 1, so the sand begins where the run-up ends.
    const sand = { ...area, x: area.x + area.width * 0.66, width: area.width * 0.34 };
    // Leaves 24 px free above and below, which makes the sand wider than the run-up on both sides.
    const runUp = { ...area, y: area.y + 24, width: area.width * 0.66, height: area.height - 48 };
    return [
      filledArea(runUp, '#d9795a'),
      ...[0, runUp.height - LINE_WIDTH].map((y) =>
        filledArea({ ...runUp, y: runUp.y + y, height: LINE_WIDTH }, '#f3b49c'),
      ),
      filledArea({ ...runUp, x: runUp.x + runUp.width - 50, width: 20 }, '#ffffff'),
      ...sandpitParts(sand),
    ];
  },
  /** Stone slabs with a kerb. */
  path: (area: Block) => [
    filledArea(area, '#a9a193', 1, 14),
    picture(groundTile(palettes.school, 'stone'), { ...shrunkArea(area, 10), tiled: true }),
  ],
  /** A basketball court. */
  court: (area: Block) => [
    filledArea(area, COURT_COLOR, 1, 10),
    picture(sportsFloor, { ...shrunkArea(area, COURT_MARGIN), tiled: true }),
    shape('drawing', {
      ...area,
      alpha: 0.4,
      paths: threePointLines(area).map((arch) => filledPath('#e58f4e', `${arch} z`)),
    }),
    shape('drawing', { ...area, paths: courtLines(area) }),
  ],
  /** The lines of a badminton court. */
  badminton: (area: Block) => [shape('drawing', { ...area, paths: badmintonLines(area) })],
  /** Blue gym mats side by side. */
  mats: (area: Block) => [
    filledArea(shrunkArea(area, 12), '#2f5f9e', 1, 8),
    picture(gymMat, { ...shrunkArea(area, 20), tiled: true }),
  ],
  // The pattern starts 8 px inside the innermost fill, so a plain edge remains around it.
  carpet: (area: Block) => [
    filledArea(shrunkArea(area, 12), '#a8443c', 1, 12),
    filledArea(shrunkArea(area, 24), '#e0a64a', 1, 8),
    filledArea(shrunkArea(area, 32), '#c4584a', 1, 6),
    picture(carpetPattern, { ...shrunkArea(area, 40), tiled: true }),
  ],
  /** A long carpet in a corridor. */
  runner: (area: Block) => [
    filledArea(shrunkArea(area, 10), '#8f3f38', 0.75, 16),
    filledArea(shrunkArea(area, 18), '#f0c878', 1, 10),
    filledArea(shrunkArea(area, 24), '#c4584a', 1, 6),
  ],
  // The tile is as large as a cell, 80 px, so whole cells show whole tiles.
  kitchen: (area: Block) => [
    filledArea(shrunkArea(area, 10), '#fff8ea', 0.9, 8),
    picture(kitchenTiles, { ...area, tiled: true }),
    ...outlineBands(shrunkArea(area, 10), 0.9),
  ],
  /** A laboratory floor with a striped warning border. */
  hazard: (area: Block) => [
    filledArea(shrunkArea(area, 16), '#f4c93c'),
    picture(warningStripes, { ...shrunkArea(area, 16), tiled: true }),
    filledArea(shrunkArea(area, 30), '#d3e4ea'),
    picture(tileSeams, { ...shrunkArea(area, 30), tiled: true }),
  ],
  /** A large atom symbol. */
  atom: (area: Block) => [shape('drawing', { ...area, alpha: 0.8, paths: atomPaths(area) })],
  /** Arrows that point to the right. */
  chevrons: (area: Block) => [shape('drawing', { ...area, alpha: 0.8, paths: chevronPaths(area) })],
} as const satisfies Record<string, (area: Block) => readonly PartSource[]>;

/**
 * `SchoolPlan` uses this type, so a new entry in the table is at once a valid `kind` in a plan.
 */
export type FloorAreaKind = keyof typeof floorAreaParts;

/**
 * Needs no fallback, since the type of `kind` allows only keys of the table.
 */
export const partsOfFloorArea = (kind: FloorAreaKind, area: Block): readonly PartSource[] =>
  floorAreaParts[kind](area);

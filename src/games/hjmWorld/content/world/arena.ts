/*
 * Draws the map of the trial entirely from shapes and small pictures. Fences, stands and ground
 * are short pieces that are repeated along the sides, so their edges have to fit together.
 * Everything round is placed from `MIDDLE`, with radii that grow from the emblem over the paving
 * to the fires and the chalk circles. `trialMap` finally stacks the parts, and their order
 * matters: grass and stands come first, then the sand with its traces, then paving, emblem and
 * fires, and the fences last. The fire is also used outside the map, in the pause scene.
 */
import type { Art, Color, PartSource, Point } from '#kit';
import {
  art,
  artAt,
  at,
  box,
  component,
  compose,
  darker,
  disc,
  faded,
  figureArt,
  filledPath,
  fineline,
  groundTile,
  icon,
  lighter,
  line,
  mirrored,
  moved,
  OUTLINE,
  outlined,
  oval,
  person,
  picture,
  scaled,
  scatteredPoints,
  shape,
  slab,
  strokedPath,
  tiledBeyondMap,
  tree,
  woodsAround,
} from '#kit';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { wild } from '../palette.ts';

/**
 * A multiple of 120 and of 60, the lengths of the fence pieces, so the fences end with a whole
 * piece: 3000 / 120 = 25.
 */
const ARENA_SIDE = 3000;
const MIDDLE = ARENA_SIDE / 2;
const ARENA_SIZE = { width: ARENA_SIDE, height: ARENA_SIDE } as const;
const SAND_COLOR: Color = '#e6c98f';
const RED_COLOR: Color = '#b9483a';
const { wood, stone } = wild;

const EMBLEM_RADIUS = 224;
/**
 * Ordered from the outside to the inside. Each disc covers all but the edge of the one before it,
 * so the difference between two insets is the width of a ring: stone reaches from radius 220 to
 * 190 and is 30 wide.
 */
const emblemRings = [
  [0, OUTLINE],
  [4, stone],
  [34, OUTLINE],
  [38, darker(RED_COLOR, 0.08)],
  [54, '#e8b84a'],
  [60, RED_COLOR],
] as const satisfies readonly (readonly [inset: number, color: Color])[];
/** The emblem in the middle of the arena, where the player starts. */
const emblem = emblemRings.map(([inset, color]): PartSource => {
  const radius = EMBLEM_RADIUS - inset;
  return shape('ellipse', {
    x: MIDDLE - radius,
    y: MIDDLE - radius,
    width: 2 * radius,
    height: 2 * radius,
    color,
  });
});

/**
 * Two half circles, from the left point to the right one and back. A single SVG arc that ends
 * where it starts would draw nothing.
 */
const circlePath = (x: number, y: number, radius: number): string =>
  `M${x - radius} ${y} A${radius} ${radius} 0 1 1 ${x + radius} ${y} A${radius} ${radius} 0 1 1 ${x - radius} ${y}z`;
/** Returns points at equal intervals on a circle around the middle. */
const pointsOnCircle = (count: number, radius: number): Point[] =>
  Array.from({ length: count }, (_, i) => {
    // Half a step is added, so that no point lies directly to the right of the middle. Four points
    // land on the diagonals: with radius 1630 the first is at 2653, 2653, which keeps a circle of
    // 150 within the sand.
    const angle = ((i + 0.5) * 2 * Math.PI) / count;
    return [Math.round(MIDDLE + radius * Math.cos(angle)), Math.round(MIDDLE + radius * Math.sin(angle))];
  });
/**
 * Must be even, because the joints alternate: even ones run from the outer edge to the emblem, odd
 * ones stop at the inner ring. This gives 20 slabs outside and 10 larger ones inside.
 */
const SLAB_COUNT = 20;
/**
 * The outer radius is drawn twice, with a darker disc 8 lower, which gives the paving a visible
 * edge at the bottom. The joints start 4 inside it, so their ends don't stick out.
 */
const [PAVING_RADIUS, INNER_RING_RADIUS] = [404, 316] as const;
const [CHALK_COLOR, TRODDEN_COLOR] = [lighter(SAND_COLOR, 0.42), darker(SAND_COLOR, 0.07)] as const;
/** Stone slabs around the emblem, and chalk circles farther out. */
const paving = shape('drawing', {
  width: ARENA_SIDE,
  height: ARENA_SIDE,
  paths: [
    strokedPath(CHALK_COLOR, 10, circlePath(MIDDLE, MIDDLE, 1240)),
    strokedPath(CHALK_COLOR, 5, circlePath(MIDDLE, MIDDLE, 1210)),
    ...[...pointsOnCircle(8, 820), ...pointsOnCircle(4, 1630)].flatMap(([x, y]) => [
      filledPath(TRODDEN_COLOR, circlePath(x, y, 150)),
      strokedPath(CHALK_COLOR, 9, circlePath(x, y, 150)),
      strokedPath(CHALK_COLOR, 6, `M${x - 34} ${y} H${x + 34} M${x} ${y - 34} V${y + 34}`),
    ]),
    filledPath(darker(SAND_COLOR, 0.34), circlePath(MIDDLE, MIDDLE + 8, PAVING_RADIUS)),
    filledPath(lighter(SAND_COLOR, 0.24), circlePath(MIDDLE, MIDDLE, PAVING_RADIUS)),
    strokedPath(darker(SAND_COLOR, 0.16), 5, circlePath(MIDDLE, MIDDLE, INNER_RING_RADIUS)),
    strokedPath(
      darker(SAND_COLOR, 0.16),
      5,
      pointsOnCircle(SLAB_COUNT, PAVING_RADIUS - 4)
        .map(
          ([x, y], i) =>
            `M${x} ${y} L${pointsOnCircle(SLAB_COUNT, i % 2 ? INNER_RING_RADIUS : EMBLEM_RADIUS)[i]!.join(' ')}`,
        )
        .join(''),
    ),
  ],
});
/**
 * Its size of 200 is the reason for the offset of 100 that centres it on the emblem.
 */
const swordsEmblem = icon('game-icons:crossed-swords', 200, '#f0c86a');

/** A fire in an iron basket. */
export const brazier = artAt(
  -50,
  -130,
  100,
  150,
  oval(0, 2, 34, 11, faded('#5a3a1a', 0.3)) +
    disc(0, -66, 46, faded('#ffc45a', 0.28)) +
    disc(0, -66, 32, faded('#ffd98a', 0.35)) +
    slab(-20, -30, 40, 32, 6, stone) +
    box(-5, -46, 10, 18, 2, '#4d4550', outlined) +
    `<path d="M-22 -58 H22 L14 -40 H-14z" fill="#5c5462"${outlined}/>` +
    `<path d="M-17 -58 Q-24 -78 -8 -92 Q-7 -82 -1 -80 Q-3 -98 9 -110 Q9 -92 17 -82 Q23 -68 16 -58z" fill="#ff7a2e"${outlined}/>` +
    '<path d="M-8 -58 Q-12 -70 -1 -78 Q3 -72 6 -82 Q14 -68 8 -58z" fill="#ffe27a"/>',
);
const BRAZIER_COUNT = 12;
/**
 * The vertical distance; horizontally it is stretched by 1.15 to 506. Both are greater than
 * `PAVING_RADIUS`, so the fires stand on the sand.
 */
const BRAZIER_DISTANCE = 440;

/** Traces of earlier fights in the sand. */
const fightTraces: readonly Art[] = [
  artAt(-60, -20, 120, 40, line('M-50 6 Q-10 -12 46 2 M-30 14 Q0 2 30 12', darker(SAND_COLOR, 0.14), 5)),
  artAt(
    -40,
    -40,
    80,
    80,
    oval(2, 20, 30, 8, faded('#5a3a1a', 0.22)) +
      moved(
        0,
        0,
        disc(0, 0, 24, '#8a5a3a', outlined) + disc(0, 0, 14, RED_COLOR, fineline) + disc(0, 0, 5, '#e8b84a'),
        20,
      ),
  ),
  artAt(
    -40,
    -16,
    80,
    32,
    line('M-30 8 L26 -6', '#7a5a3a', 5) + line('M-30 8 l-6 -8 M-24 6 l-6 -8', '#d8d0c0', 4),
  ),
  artAt(-70, -30, 140, 60, oval(0, 0, 62, 22, faded(darker(SAND_COLOR, 0.3), 0.25))),
];

/**
 * `x` and `y` mark the foot of the post. It rises 58 above that point and reaches 2 below it.
 */
const fencePost = (x: number, y: number) =>
  box(x - 10, y - 58, 20, 60, 6, wood, outlined) + oval(x, y - 56, 7, 4, lighter(wood, 0.4));
/**
 * The posts at 30 and 90 stay 60 apart across the joint of two pieces. The rails stick out by 6 on
 * both sides, so that their outlined ends are cut off and no seam shows.
 */
const fence = art(
  120,
  70,
  [26, 46].map((y) => box(-6, y, 132, 11, 3, darker(wood, 0.12), outlined)).join('') +
    fencePost(30, 66) +
    fencePost(90, 66),
);
/** The left and right fence, seen from its narrow edge. */
const sideFence = art(
  34,
  60,
  box(9, -6, 7, 72, 2, darker(wood, 0.12), fineline) +
    box(19, -6, 7, 72, 2, darker(wood, 0.2), fineline) +
    fencePost(17, 62) +
    fencePost(17, 2),
);

const BENCH_SPACING = 62;
const SHADED_WOOD_COLOR = darker(wood, 0.42);
/**
 * Takes the width first and then the y of a row, so one bench can be drawn for several rows. The
 * boards stick out by 4 on both sides to hide the seams of the repeated picture.
 */
const bench = (width: number) => (y: number) =>
  box(-4, y, width + 8, 20, 0, lighter(wood, 0.18), fineline) +
  box(-4, y + 20, width + 8, 26, 0, darker(wood, 0.24));
const benchRows = [0, 1, 2] as const;
const coatColors: readonly Color[] = ['#e2583f', '#3f8ce0', '#55a94a', '#f2b23a', '#9a6ad0', '#3fb0a8'];
const hairStyles = ['short', 'long', 'curly', 'bun', 'spiky'] as const;
const hairColors: readonly Color[] = ['#5a3a28', '#e0a040', '#2f2a34', '#b5552f'];
const SPECTATOR_SPACING = 76;
const SPECTATORS_PER_ROW = 6;
/**
 * The picture repeats after this width, 6 * 76 = 456, so it has to stay a whole number of
 * spectators.
 */
const STAND_WIDTH = SPECTATORS_PER_ROW * SPECTATOR_SPACING;
/** The picture is repeated, so a spectator at one edge is drawn at the other edge, too. */
const spectatorsIn = (row: number): Art[] =>
  Array.from({ length: SPECTATORS_PER_ROW + 2 }, (_, position): Art => {
    // Positions 0 to 7 become 5, 0, 1, 2, 3, 4, 5, 0. Positions 0 and 6 are thus the same
    // spectator, exactly 456 apart, and so are 1 and 7. Looks and movement must depend on `i`, not
    // on `position`, or the two parts of a spectator at the seam would differ.
    const i = (position + SPECTATORS_PER_ROW - 1) % SPECTATORS_PER_ROW;
    // The factor 5 has no common divisor with the six coat colours, so the six spectators of a row
    // all wear different ones. The row shifts the choice, so that neighbouring rows don't match.
    const look = {
      coatColor: coatColors[(i * 5 + row * 2) % coatColors.length]!,
      hair: hairStyles[(i * 2 + row) % hairStyles.length]!,
      hairColor: hairColors[(i + row * 3) % hairColors.length]!,
    };
    // In a row, `i` * 3 modulo 7 gives 0, 3, 6, 2, 5 and 1, so no two spectators cheer at the same
    // moment.
    const spectator = scaled(
      0.62,
      figureArt(person(), look, { move: 'cheer', moment: ((i * 3 + row) % 7) / 7 }),
    );
    // Each row is shifted 20 farther right than the one behind it, so that heads don't line up.
    // Mirroring alternates along the rows and between them.
    return at(
      (position - 0.5) * SPECTATOR_SPACING + row * 20 - 20,
      row * BENCH_SPACING + 84,
      (i + row) % 2 ? spectator : mirrored(spectator),
    );
  });
/** The stand on the far side, with spectators on its benches. */
const fullStand = art(
  STAND_WIDTH,
  MAP_MARGINS.above,
  box(0, 0, STAND_WIDTH, MAP_MARGINS.above, 0, SHADED_WOOD_COLOR) +
    compose(
      ...benchRows.flatMap((row) => [
        at(0, 0, art(STAND_WIDTH, MAP_MARGINS.above, bench(STAND_WIDTH)(row * BENCH_SPACING + 60))),
        ...spectatorsIn(row),
      ]),
    ).svg,
);
/** Depth of the stands without spectators, on the other three sides. */
const EMPTY_STAND_DEPTH = 172;
/**
 * The benches are 46 high and 54 apart, which leaves a strip of 8 in shade between them. The last
 * one ends at 14 + 108 + 46 = 168 of 172.
 */
const emptyStand = art(
  120,
  EMPTY_STAND_DEPTH,
  box(0, 0, 120, EMPTY_STAND_DEPTH, 0, SHADED_WOOD_COLOR) +
    benchRows.map((row) => bench(120)(row * 54 + 14)).join(''),
);
/**
 * The same benches turned upright, with the boards side by side. Here they stick out by 4 at the
 * top and bottom, because this picture repeats downward.
 */
const sideStand = art(
  EMPTY_STAND_DEPTH,
  120,
  box(0, 0, EMPTY_STAND_DEPTH, 120, 0, SHADED_WOOD_COLOR) +
    benchRows
      .map(
        (row) =>
          box(row * 54 + 10, -4, 22, 128, 0, lighter(wood, 0.18), fineline) +
          box(row * 54 + 32, -4, 20, 128, 0, darker(wood, 0.24)),
      )
      .join(''),
);
/**
 * Reaches past the map by the depth of a side stand on both sides, so the far and near stands fill
 * the corners, too.
 */
const fullWidth = { x: -EMPTY_STAND_DEPTH, width: ARENA_SIDE + 2 * EMPTY_STAND_DEPTH, tiled: true } as const;
/**
 * Covers just the height of the map, since `fullWidth` already takes care of the corners.
 */
const fullHeight = { y: 0, height: ARENA_SIDE, tiled: true } as const;

const trees = [tree(wild, 'round'), tree(wild, 'pine'), tree(wild, 'round', 1)];
/**
 * Sorted by y, so that a fire nearer to the viewer is drawn over those behind it. The fallback to
 * 0 is for the types, as y is optional in a part; here it is set for each fire.
 */
const braziers = Array.from({ length: BRAZIER_COUNT }, (_, i): PartSource => {
  // Half a step again: the first of the twelve fires is at 15 degrees, about 1989, 1614, and the
  // ways straight up, down, left and right of the middle stay free.
  const angle = ((i + 0.5) * 2 * Math.PI) / BRAZIER_COUNT;
  return picture(brazier, {
    x: MIDDLE + BRAZIER_DISTANCE * 1.15 * Math.cos(angle),
    y: MIDDLE + BRAZIER_DISTANCE * Math.sin(angle),
  });
}).sort((a, b) => (a.y ?? 0) - (b.y ?? 0));

/** The map of the trial: sand with spectators around it, and no obstacles. */
export const trialMap = component('MapTrial', ARENA_SIDE, ARENA_SIDE, {
  clickThrough: true,
  parts: [
    picture(groundTile(wild, 'grass'), tiledBeyondMap(ARENA_SIZE)),
    ...woodsAround(ARENA_SIZE, trees),
    picture(fullStand, { ...fullWidth, y: -MAP_MARGINS.above }),
    picture(emptyStand, { ...fullWidth, y: ARENA_SIDE }),
    picture(sideStand, { ...fullHeight, x: -EMPTY_STAND_DEPTH }),
    picture(sideStand, { ...fullHeight, x: ARENA_SIDE }),
    picture(groundTile({ ...wild, ground: SAND_COLOR }, 'sand'), {
      width: ARENA_SIDE,
      height: ARENA_SIDE,
      tiled: true,
    }),
    ...scatteredPoints(90, [120, 120, ARENA_SIDE - 240, ARENA_SIDE - 240]).map((position, i) =>
      picture(fightTraces[i % fightTraces.length]!, position),
    ),
    paving,
    ...emblem,
    picture(swordsEmblem, { x: MIDDLE - 100, y: MIDDLE - 100 }),
    ...braziers,
    picture(fence, { x: 0, y: -52, width: ARENA_SIDE, tiled: true }),
    picture(sideFence, { ...fullHeight, x: -17 }),
    picture(sideFence, { ...fullHeight, x: ARENA_SIDE - 17 }),
    picture(fence, { x: 0, y: ARENA_SIDE - 40, width: ARENA_SIDE, tiled: true }),
  ],
});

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
  tiledBeyond,
  tree,
  woodsAround,
} from '#kit';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { wild } from '../palette.ts';

const SIDE = 3000;
const MIDDLE = SIDE / 2;
const ARENA = { width: SIDE, height: SIDE } as const;
const SAND: Color = '#e6c98f';
const RED: Color = '#b9483a';
const { wood, stone } = wild;

/** Inlaid where the player begins: rings, each in the next one. */
const EMBLEM = 224;
const rings = [
  [0, OUTLINE],
  [4, stone],
  [34, OUTLINE],
  [38, darker(RED, 0.08)],
  [54, '#e8b84a'],
  [60, RED],
] as const satisfies readonly (readonly [inset: number, color: Color])[];
const emblem = rings.map(([inset, color]): PartSource => {
  const reach = EMBLEM - inset;
  return shape('ellipse', {
    x: MIDDLE - reach,
    y: MIDDLE - reach,
    width: 2 * reach,
    height: 2 * reach,
    color,
  });
});

const ring = (x: number, y: number, reach: number): string =>
  `M${x - reach} ${y} A${reach} ${reach} 0 1 1 ${x + reach} ${y} A${reach} ${reach} 0 1 1 ${x - reach} ${y}z`;
/** So many of something around the middle, so far from it. */
const inRound = (count: number, reach: number): Point[] =>
  Array.from({ length: count }, (_, i) => {
    const angle = ((i + 0.5) * 2 * Math.PI) / count;
    return [Math.round(MIDDLE + reach * Math.cos(angle)), Math.round(MIDDLE + reach * Math.sin(angle))];
  });
const SLABS = 20;
const [PAVED, BAND] = [404, 316] as const;
const [CHALK, TROD] = [lighter(SAND, 0.42), darker(SAND, 0.07)] as const;
/** Slabs around the emblem; farther out, rings of chalk in which others train. */
const paving = shape('drawing', {
  width: SIDE,
  height: SIDE,
  paths: [
    strokedPath(CHALK, 10, ring(MIDDLE, MIDDLE, 1240)),
    strokedPath(CHALK, 5, ring(MIDDLE, MIDDLE, 1210)),
    ...[...inRound(8, 820), ...inRound(4, 1630)].flatMap(([x, y]) => [
      filledPath(TROD, ring(x, y, 150)),
      strokedPath(CHALK, 9, ring(x, y, 150)),
      strokedPath(CHALK, 6, `M${x - 34} ${y} H${x + 34} M${x} ${y - 34} V${y + 34}`),
    ]),
    filledPath(darker(SAND, 0.34), ring(MIDDLE, MIDDLE + 8, PAVED)),
    filledPath(lighter(SAND, 0.24), ring(MIDDLE, MIDDLE, PAVED)),
    strokedPath(darker(SAND, 0.16), 5, ring(MIDDLE, MIDDLE, BAND)),
    strokedPath(
      darker(SAND, 0.16),
      5,
      inRound(SLABS, PAVED - 4)
        .map(([x, y], i) => `M${x} ${y} L${inRound(SLABS, i % 2 ? BAND : EMBLEM)[i]!.join(' ')}`)
        .join(''),
    ),
  ],
});
const swords = icon('game-icons:crossed-swords', 200, '#f0c86a');

/** A fire in a basket of iron on a stone. */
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
const TORCHES = 12;
const AROUND = 440;

/** What earlier fights have left in the sand. */
const traces: readonly Art[] = [
  artAt(-60, -20, 120, 40, line('M-50 6 Q-10 -12 46 2 M-30 14 Q0 2 30 12', darker(SAND, 0.14), 5)),
  artAt(
    -40,
    -40,
    80,
    80,
    oval(2, 20, 30, 8, faded('#5a3a1a', 0.22)) +
      moved(
        0,
        0,
        disc(0, 0, 24, '#8a5a3a', outlined) + disc(0, 0, 14, RED, fineline) + disc(0, 0, 5, '#e8b84a'),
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
  artAt(-70, -30, 140, 60, oval(0, 0, 62, 22, faded(darker(SAND, 0.3), 0.25))),
];

/** A length of the fence that stands around the sand, along it or away from the eye. */
const post = (x: number, y: number) =>
  box(x - 10, y - 58, 20, 60, 6, wood, outlined) + oval(x, y - 56, 7, 4, lighter(wood, 0.4));
const fence = art(
  120,
  70,
  [26, 46].map((y) => box(-6, y, 132, 11, 3, darker(wood, 0.12), outlined)).join('') +
    post(30, 66) +
    post(90, 66),
);
const fenceBeside = art(
  34,
  60,
  box(9, -6, 7, 72, 2, darker(wood, 0.12), fineline) +
    box(19, -6, 7, 72, 2, darker(wood, 0.2), fineline) +
    post(17, 62) +
    post(17, 2),
);

/** Benches in steps; at the far side people cheer on them. */
const STEP = 62;
const SHADE = darker(wood, 0.42);
const bench = (width: number) => (y: number) =>
  box(-4, y, width + 8, 20, 0, lighter(wood, 0.18), fineline) +
  box(-4, y + 20, width + 8, 26, 0, darker(wood, 0.24));
const rows = [0, 1, 2] as const;
const coats: readonly Color[] = ['#e2583f', '#3f8ce0', '#55a94a', '#f2b23a', '#9a6ad0', '#3fb0a8'];
const hairs = ['short', 'long', 'curly', 'bun', 'spiky'] as const;
const hairColors: readonly Color[] = ['#5a3a28', '#e0a040', '#2f2a34', '#b5552f'];
const APART = 76;
const PEOPLE = 6;
const STAND = PEOPLE * APART;
/** Whoever sits at an edge of the piece is on the next one, too. */
const crowd = (row: number): Art[] =>
  Array.from({ length: PEOPLE + 2 }, (_, place): Art => {
    const i = (place + PEOPLE - 1) % PEOPLE;
    const look = {
      coat: coats[(i * 5 + row * 2) % coats.length]!,
      hair: hairs[(i * 2 + row) % hairs.length]!,
      hairColor: hairColors[(i + row * 3) % hairColors.length]!,
    };
    const one = scaled(0.62, figureArt(person(), look, { move: 'cheer', moment: ((i * 3 + row) % 7) / 7 }));
    return at((place - 0.5) * APART + row * 20 - 20, row * STEP + 84, (i + row) % 2 ? one : mirrored(one));
  });
const stand = art(
  STAND,
  MAP_MARGINS.above,
  box(0, 0, STAND, MAP_MARGINS.above, 0, SHADE) +
    compose(
      ...rows.flatMap((row) => [
        at(0, 0, art(STAND, MAP_MARGINS.above, bench(STAND)(row * STEP + 60))),
        ...crowd(row),
      ]),
    ).svg,
);
/** So deep are those without people, at the other sides. */
const DEEP = 172;
const emptyStand = art(
  120,
  DEEP,
  box(0, 0, 120, DEEP, 0, SHADE) + rows.map((row) => bench(120)(row * 54 + 14)).join(''),
);
const standBeside = art(
  DEEP,
  120,
  box(0, 0, DEEP, 120, 0, SHADE) +
    rows
      .map(
        (row) =>
          box(row * 54 + 10, -4, 22, 128, 0, lighter(wood, 0.18), fineline) +
          box(row * 54 + 32, -4, 20, 128, 0, darker(wood, 0.24)),
      )
      .join(''),
);
const along = { x: -DEEP, width: SIDE + 2 * DEEP, tiled: true } as const;
const down = { y: 0, height: SIDE, tiled: true } as const;

const trees = [tree(wild, 'round'), tree(wild, 'pine'), tree(wild, 'round', 1)];
const around = Array.from({ length: TORCHES }, (_, i): PartSource => {
  const angle = ((i + 0.5) * 2 * Math.PI) / TORCHES;
  return picture(brazier, {
    x: MIDDLE + AROUND * 1.15 * Math.cos(angle),
    y: MIDDLE + AROUND * Math.sin(angle),
  });
}).sort((a, b) => (a.y ?? 0) - (b.y ?? 0));

/** Sand with people around it. Nothing on it stands in the way. */
export const mapTrial = component('MapTrial', SIDE, SIDE, {
  clickThrough: true,
  parts: [
    picture(groundTile(wild, 'grass'), tiledBeyond(ARENA)),
    ...woodsAround(ARENA, trees),
    picture(stand, { ...along, y: -MAP_MARGINS.above }),
    picture(emptyStand, { ...along, y: SIDE }),
    picture(standBeside, { ...down, x: -DEEP }),
    picture(standBeside, { ...down, x: SIDE }),
    picture(groundTile({ ...wild, ground: SAND }, 'sand'), { width: SIDE, height: SIDE, tiled: true }),
    ...scatteredPoints(90, [120, 120, SIDE - 240, SIDE - 240]).map((place, i) =>
      picture(traces[i % traces.length]!, place),
    ),
    paving,
    ...emblem,
    picture(swords, { x: MIDDLE - 100, y: MIDDLE - 100 }),
    ...around,
    picture(fence, { x: 0, y: -52, width: SIDE, tiled: true }),
    picture(fenceBeside, { ...down, x: -17 }),
    picture(fenceBeside, { ...down, x: SIDE - 17 }),
    picture(fence, { x: 0, y: SIDE - 40, width: SIDE, tiled: true }),
  ],
});

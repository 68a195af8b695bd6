/*
 * Draws six evening pond backdrops as SVG text and turns them into `Art` once, while the module
 * loads. An entry of `evenings` supplies colours, a light and drawing functions; `view` stacks
 * sky, light, clouds, land, water and floating things, and the exports at the end index the
 * results by position. One `Chance` per picture is shared by the clouds, the land, the water and
 * the floating things, so an added or removed random draw shifts whatever is drawn after it.
 */
import type { Art, Color, Palette } from '#kit';
import {
  art,
  BACKDROP_HEIGHT,
  BACKDROP_WIDTH,
  boat,
  box,
  Chance,
  clear,
  clouds,
  darker,
  disc,
  downFrom,
  faded,
  hills,
  house,
  hut,
  lighter,
  lilyPad,
  line,
  mix,
  moved,
  path,
  peaks,
  person,
  scaled,
  sky,
  stars,
  still,
  sun,
  times,
  tree,
  woods,
} from '#kit';
import { dusk } from './palette.ts';
import { roles } from './roles.ts';

/** Where the far bank meets the water. */
export const SHORE = 262;
/** The whole evening is soft: a smaller picture is sharp enough, and light. */
const SHARPNESS = 0.58;

/**
 * The drawing functions return SVG text in backdrop coordinates, where y grows downwards. What
 * `land` returns is painted before the water and may be covered by it below `SHORE`; what `afloat`
 * returns is painted last.
 */
interface Evening {
  /**
   * These four colours replace the ones of `dusk` in the palette that `view` hands to the drawing
   * functions.
   */
  readonly sky: Color;
  readonly haze: Color;
  readonly leaf: Color;
  readonly water: Color;
  /**
   * Used twice: for the disc in the sky and, through `x` and `color`, for the reflection below it,
   * so the two cannot drift apart.
   */
  readonly light: { readonly x: number; readonly y: number; readonly r: number; readonly color: Color };
  /** Between the sky and the water. */
  readonly land: (p: Palette, chance: Chance) => string;
  /** On the water. */
  readonly afloat?: (p: Palette, chance: Chance) => string;
}

/** Still water: the sky lies in it, with the light's own road. */
function pond({ haze, water, light }: Evening, chance: Chance): string {
  const depth = BACKDROP_HEIGHT - SHORE;
  // Water mixed with haze at the shore, plain water further down and a darker tone at the bottom
  // edge.
  const surface = downFrom(SHORE, BACKDROP_HEIGHT, mix(water, haze, 0.62), water, darker(water, 0.42));
  // A horizontal stroke centred on `x`. It is 4 thick at the shore and gains 1 for each 120 units
  // below it, so near strokes look heavier.
  const glint = (x: number, y: number, length: number, color: Color, alpha: number) =>
    line(`M${x - length / 2} ${y} h${length}`, color, 4 + (y - SHORE) / 120, alpha);
  return (
    box(0, SHORE, BACKDROP_WIDTH, depth, 0, surface) +
    times(15, (i) => {
      // The power term widens the gaps towards the viewer: the first strokes lie at 274 and 290,
      // the last at about 552. The opacity falls from 0.5 to 0.136 over the 15 strokes; with more
      // than 20 it would drop below zero.
      const y = SHORE + 12 + i * 15 + i ** 1.6;
      return glint(
        light.x + chance.between(-26, 26),
        y,
        chance.between(40, 120) + i * 5,
        light.color,
        0.5 - i * 0.026,
      );
    }) +
    times(26, () => {
      // For a draw between 0 and 1, the exponent pulls the strokes towards the far shore: 0.5
      // becomes about 0.38 of the depth.
      const y = SHORE + chance.next() ** 1.4 * depth;
      return glint(chance.between(0, BACKDROP_WIDTH), y, 40 + (y - SHORE) / 3, '#ffffff', 0.13);
    })
  );
}

/**
 * Nine stalks with feet from -36 to 36 around `x`, so `x` and `y` mark the foot of the clump.
 */
const reeds = (chance: Chance, x: number, y: number, size: number, color: Color): string =>
  moved(
    x,
    y,
    times(9, (i) => {
      // The lean is drawn before the height, and swapping them would change the pictures. The
      // curve's control point sits straight above the foot, so a stalk rises upright and bends
      // towards its tip. Stalks with an even `i` also get a brown head, tilted by half the lean.
      const [foot, lean, height] = [i * 9 - 36, chance.between(-14, 22), chance.between(54, 104)];
      return (
        line(
          `M${foot} 6 Q${foot} ${-height / 2} ${foot + lean} ${-height}`,
          darker(color, 0.1 + (i % 3) * 0.08),
          4,
        ) + (i % 2 ? '' : moved(foot + lean, -height, box(-4, -16, 8, 24, 4, '#7a4a34'), lean / 2))
      );
    }),
    0,
    size,
  );

/** Others who could not go home either. */
const angler = (role: string, x: number, y: number, size: number, looksLeft = false): string => {
  // The spread comes first so that the rod replaces whatever the role holds. An unknown role name
  // throws here, which would happen while the module loads.
  const look = { ...roles[role]!.look, held: 'rod' } as const;
  const drawn = moved(x, y, still(person({ carries: 'tool' }), look, { move: 'wait' }).svg, 0, size);
  // Mirroring alone would throw the figure to -x; the shift by `2x` brings it back. With x = 1120,
  // the point 1130 lands on 1110 and 1120 stays put.
  return looksLeft ? `<g transform="translate(${x * 2} 0) scale(-1 1)">${drawn}</g>` : drawn;
};

/**
 * Goes from far to near, so nearer pads are larger and overlap the farther ones. `blossoms` is a
 * target, not an exact count, because the step between flowers is rounded: 16 pads and 6 blossoms
 * give a step of 3 and flowers on pads 0, 3, 6, 9, 12 and 15.
 */
const pads = (p: Palette, chance: Chance, count: number, blossoms: number): string =>
  times(count, (i) => {
    // The half keeps the value off both ends: five pads get 0.1 to 0.9, which puts them at y 307
    // to 459.
    const near = (i + 0.5) / count;
    const [x, y] = [chance.between(560, 1560), SHORE + 26 + near * 190];
    const size = 0.45 + near * 0.6;
    return (
      moved(x, y, lilyPad(p, i).svg, 0, size) +
      (i % Math.round(count / blossoms) ? '' : moved(x + 4, y - 2, lotus, 0, size))
    );
  });

const petal = (turn: number, color: Color) =>
  moved(0, 0, path('M0 0 Q-13 -20 0 -36 Q13 -20 0 0z', color), turn);
/**
 * The outer petals come first and the upright one last, so it lies on top. `pads` may mention this
 * constant earlier because it first runs in `evenings.map(view)`, further down.
 */
const lotus =
  petal(-58, '#f08aac') +
  petal(58, '#f08aac') +
  petal(-30, '#ffb3ca') +
  petal(30, '#ffb3ca') +
  petal(0, '#ffd6e2');

/** Four storeys with lit windows. */
const pagoda =
  times(4, (i) => {
    // The half widths are 46, 37, 28 and 19, and a storey starts 42 above the one below,
    // overlapping its roof. In the top storey the three windows are only 0.6 apart and look like
    // one. The origin is the middle of the base.
    const [half, y] = [46 - i * 9, -i * 42];
    return (
      box(-half + 12, y - 34, half * 2 - 24, 36, 2, '#8c4a4a') +
      times(3, (k) => box((k - 1) * (half - 18) * 0.6 - 5, y - 26, 10, 17, 4, '#ffdf8a')) +
      path(
        `M${-half - 12} ${y - 30} Q${-half + 6} ${y - 34} ${-half + 16} ${y - 52} H${half - 16} Q${half - 6} ${y - 34} ${half + 12} ${y - 30}z`,
        '#4a4268',
      )
    );
  }) + line('M0 -176 V-204', '#4a4268', 7);

/**
 * The `T` segment mirrors the previous control point, so the left half swells and the right half
 * sags. The lower edge lies below the shore, where the water painted later meets it without a gap.
 */
const bank = (color: Color, rise = 12): string =>
  path(
    `M0 ${SHORE + 6} V${SHORE - rise} Q400 ${SHORE - rise - 12} 800 ${SHORE - rise} T1600 ${SHORE - rise - 4} V${SHORE + 6}z`,
    color,
  ) + box(0, SHORE + 2, BACKDROP_WIDTH, 6, 3, faded(darker(color, 0.4), 0.5));

/**
 * The position of an entry is its identity: it gives the seed, the page and the "lv" name, so
 * reordering changes all three.
 */
const evenings: readonly Evening[] = [
  // 村口小塘
  {
    sky: '#8d6bb0',
    haze: '#ffd0a0',
    leaf: '#6f8f58',
    water: '#4f7f9a',
    light: { x: 1010, y: 178, r: 40, color: '#ffe29a' },
    // Painted from far to near: hills, woods, houses and tree, bank, then the anglers in front of
    // it.
    land: (p, chance) =>
      hills(chance, 214, 24, mix(p.leaf, p.haze, 0.55), SHORE) +
      woods(chance, 236, 18, mix(p.leaf, '#5a4a70', 0.3), SHORE) +
      moved(560, SHORE - 6, house(p, 1).svg, 0, 0.5) +
      moved(690, SHORE - 8, house(p, 3).svg, 0, 0.42) +
      moved(1240, SHORE - 8, tree(p, 'round', 2).svg, 0, 0.62) +
      bank(mix(p.leaf, '#5a4a70', 0.18)) +
      angler('role4', 1120, SHORE + 2, 0.36, true) +
      angler('role2', 800, SHORE + 2, 0.34),
    afloat: (p, chance) => pads(p, chance, 5, 1),
  },
  // 荷花湾
  {
    sky: '#c76f9c',
    haze: '#ffdcc4',
    leaf: '#5f9a72',
    water: '#4a8f96',
    light: { x: 700, y: 190, r: 44, color: '#fff0c0' },
    land: (p, chance) =>
      hills(chance, 206, 30, mix(p.leaf, p.haze, 0.6), SHORE) +
      hills(chance, 236, 14, mix(p.leaf, p.haze, 0.25), SHORE) +
      moved(1180, SHORE - 6, pagoda, 0, 0.52) +
      bank(mix(p.leaf, '#6a4a70', 0.15)) +
      angler('role1', 930, SHORE + 2, 0.34, true),
    afloat: (p, chance) => pads(p, chance, 16, 6),
  },
  // 芦苇荡
  {
    sky: '#e0874a',
    haze: '#ffe9a8',
    leaf: '#b59a4a',
    water: '#7c8f6c',
    light: { x: 1160, y: 196, r: 52, color: '#fff3b0' },
    // Fifteen clumps, 110 apart, run from x 60 to 1600. The bank is lower than usual, so the reeds
    // stand out above it.
    land: (p, chance) =>
      hills(chance, 226, 14, mix(p.leaf, p.haze, 0.5), SHORE) +
      times(15, (i) => reeds(chance, 60 + i * 110, SHORE + 6, 0.62, '#b08f42')) +
      bank('#9a8040', 4),
    // Clumps lower in the picture are larger, which makes them look nearer.
    afloat: (_p, chance) =>
      reeds(chance, 1430, 420, 1.5, '#a8843a') +
      reeds(chance, 1530, 470, 1.7, '#957430') +
      reeds(chance, 1330, 350, 1.05, '#b8944a'),
  },
  // 竹影溪
  {
    sky: '#4f9a94',
    haze: '#e4f2b8',
    leaf: '#4f9a5a',
    water: '#3c7f78',
    light: { x: 880, y: 150, r: 34, color: '#fffbd0' },
    // The bamboos cycle through the sizes 0.85, 1.01 and 1.17, so the row does not look even.
    land: (p, chance) =>
      peaks(chance, SHORE, 190, mix('#5f8f88', p.haze, 0.35)) +
      times(13, (i) =>
        clear(0.62, moved(40 + i * 128, SHORE + 4, tree(p, 'bamboo', i).svg, 0, 0.85 + (i % 3) * 0.16)),
      ) +
      bank(darker(p.leaf, 0.12)) +
      moved(640, SHORE, hut(p).svg, 0, 0.5) +
      angler('role4', 1010, SHORE + 2, 0.36, true),
    afloat: (p, chance) => pads(p, chance, 4, 1),
  },
  // 大江晚渡
  {
    sky: '#3f5f9c',
    haze: '#ffb48a',
    leaf: '#56708a',
    water: '#3f6a94',
    light: { x: 960, y: 214, r: 54, color: '#ffc98a' },
    land: (p, chance) =>
      peaks(chance, SHORE, 130, mix('#6a6a9c', p.haze, 0.4)) +
      hills(chance, 246, 10, mix(p.leaf, p.haze, 0.15), SHORE + 4),
    afloat: (p) =>
      moved(1190, 318, boat(p, '#ffe0c0').svg, 0, 0.8) + moved(690, 288, boat(p, '#f2c0b0').svg, 0, 0.42),
  },
  // 月下龙潭
  {
    sky: '#1d2350',
    haze: '#6a6ab0',
    leaf: '#3a5a70',
    water: '#2c4f80',
    light: { x: 1080, y: 110, r: 46, color: '#fff6d8' },
    // The stars come first so that the peaks and woods cover those behind them.
    land: (p, chance) =>
      stars(chance, 60, 190) +
      peaks(chance, SHORE, 210, mix('#3d4478', p.haze, 0.25)) +
      woods(chance, 244, 16, darker(p.leaf, 0.3), SHORE) +
      moved(620, SHORE - 2, pagoda, 0, 0.5) +
      bank(darker(p.leaf, 0.35), 8),
    afloat: (_p, chance) =>
      times(9, () =>
        disc(chance.between(500, 1500), chance.between(290, 460), 4, '#d8ffa0', ' opacity=".8"'),
      ),
  },
];

/**
 * `map` passes the index as `seed`, so the six pictures use the seeds 3 to 8.
 */
function view(evening: Evening, seed: number): Art {
  const chance = new Chance(seed + 3);
  const { light } = evening;
  const p: Palette = {
    ...dusk,
    sky: evening.sky,
    haze: evening.haze,
    leaf: evening.leaf,
    water: evening.water,
  };
  // The order of the terms is both the painting order and the order in which `chance` is used up.
  const drawn =
    sky(p, SHORE) +
    sun(light.x, light.y, light.r, light.color) +
    clouds(chance, 4, 70, 130, lighter(mix(evening.sky, evening.haze, 0.7), 0.25)) +
    evening.land(p, chance) +
    pond(evening, chance) +
    (evening.afloat?.(p, chance) ?? '');
  return scaled(SHARPNESS, art(BACKDROP_WIDTH, BACKDROP_HEIGHT, drawn));
}

/** By the map's `MapId`. */
export const views: readonly Art[] = evenings.map(view);

/**
 * The page names "0" to "5" must match the keys of `viewByPage`, which picks a picture by page.
 */
export const viewPages = views.map((_, i) => `${i}`);
export const viewByPage = { mapIndex: Object.fromEntries(views.map((art, i) => [`${i}`, { art }])) };
/** "lv0" and so on. */
export const viewPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  views.map((art, i) => [`lv${i}`, art]),
);

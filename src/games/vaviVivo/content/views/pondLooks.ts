/*
 * Describes six ponds as colours, a light and functions that return SVG text. Nothing is drawn
 * while this module loads: `drawPond` in `views/index.ts` calls `landSvg` before it paints the
 * water and `floatingObjectsSvg` after it, with the same `Chance` for both. An entry's position
 * decides its seed, its page and its "lv" name, so a new pond belongs at the end unless the others
 * may change.
 */
import {
  boat,
  darker,
  disc,
  hills,
  house,
  hut,
  mix,
  peaks,
  scaledAt,
  stars,
  times,
  tree,
  withOpacity,
  woods,
} from '#kit';
import { anglerSvg, farBankSvg, lilyPadsSvg, pagodaSvg, reedsSvg } from './shore.ts';
import type { PondLook } from './water.ts';
import { SHORE_Y } from './water.ts';

/** The ponds, by the `MapId` of their map. */
export const pondLooks: readonly PondLook[] = [
  // 村口小塘
  {
    sky: '#8d6bb0',
    haze: '#ffd0a0',
    leaf: '#6f8f58',
    water: '#4f7f9a',
    sunOrMoon: { x: 1010, y: 178, r: 40, color: '#ffe29a' },
    // The houses and the tree are drawn before the bank so that it covers their feet; the anglers
    // come after it and stand in front.
    landSvg: (p, random) =>
      hills(random, 214, 24, mix(p.leaf, p.haze, 0.55), SHORE_Y) +
      woods(random, 236, 18, mix(p.leaf, '#5a4a70', 0.3), SHORE_Y) +
      scaledAt(560, SHORE_Y - 6, 0.5, house(p, 1).svg) +
      scaledAt(690, SHORE_Y - 8, 0.42, house(p, 3).svg) +
      scaledAt(1240, SHORE_Y - 8, 0.62, tree(p, 'round', 2).svg) +
      farBankSvg(mix(p.leaf, '#5a4a70', 0.18)) +
      anglerSvg('role4', 1120, SHORE_Y + 2, 0.36, true) +
      anglerSvg('role2', 800, SHORE_Y + 2, 0.34),
    // Five pads with a step of 5 leave one flower, on the farthest pad.
    floatingObjectsSvg: (p, random) => lilyPadsSvg(p, random, 5, 1),
  },
  // 荷花湾
  {
    sky: '#c76f9c',
    haze: '#ffdcc4',
    leaf: '#5f9a72',
    water: '#4a8f96',
    sunOrMoon: { x: 700, y: 190, r: 44, color: '#fff0c0' },
    // Two rows of hills, the second painted over the first, give the depth.
    landSvg: (p, random) =>
      hills(random, 206, 30, mix(p.leaf, p.haze, 0.6), SHORE_Y) +
      hills(random, 236, 14, mix(p.leaf, p.haze, 0.25), SHORE_Y) +
      scaledAt(1180, SHORE_Y - 6, 0.52, pagodaSvg) +
      farBankSvg(mix(p.leaf, '#6a4a70', 0.15)) +
      anglerSvg('role1', 930, SHORE_Y + 2, 0.34, true),
    // The step between flowers is 16 / 6 rounded to 3, which gives exactly six.
    floatingObjectsSvg: (p, random) => lilyPadsSvg(p, random, 16, 6),
  },
  // 芦苇荡
  {
    sky: '#e0874a',
    haze: '#ffe9a8',
    leaf: '#b59a4a',
    water: '#7c8f6c',
    sunOrMoon: { x: 1160, y: 196, r: 52, color: '#fff3b0' },
    landSvg: (p, random) =>
      hills(random, 226, 14, mix(p.leaf, p.haze, 0.5), SHORE_Y) +
      times(15, (i) => reedsSvg(random, 60 + i * 110, SHORE_Y + 6, 0.62, '#b08f42')) +
      farBankSvg('#9a8040', 4),
    // Size grows with y, from 1.05 at 350 to 1.7 at 470, so the clumps recede towards the shore.
    floatingObjectsSvg: (_p, random) =>
      reedsSvg(random, 1430, 420, 1.5, '#a8843a') +
      reedsSvg(random, 1530, 470, 1.7, '#957430') +
      reedsSvg(random, 1330, 350, 1.05, '#b8944a'),
  },
  // 竹影溪
  {
    sky: '#4f9a94',
    haze: '#e4f2b8',
    leaf: '#4f9a5a',
    water: '#3c7f78',
    sunOrMoon: { x: 880, y: 150, r: 34, color: '#fffbd0' },
    // Thirteen bamboos, 128 apart, span x 40 to 1576. They are partly transparent, so the peaks
    // show through, and the opaque hut and angler stand out before them.
    landSvg: (p, random) =>
      peaks(random, SHORE_Y, 190, mix('#5f8f88', p.haze, 0.35)) +
      times(13, (i) =>
        withOpacity(
          0.62,
          scaledAt(40 + i * 128, SHORE_Y + 4, 0.85 + (i % 3) * 0.16, tree(p, 'bamboo', i).svg),
        ),
      ) +
      farBankSvg(darker(p.leaf, 0.12)) +
      scaledAt(640, SHORE_Y, 0.5, hut(p).svg) +
      anglerSvg('role4', 1010, SHORE_Y + 2, 0.36, true),
    floatingObjectsSvg: (p, random) => lilyPadsSvg(p, random, 4, 1),
  },
  // 大江晚渡
  {
    sky: '#3f5f9c',
    haze: '#ffb48a',
    leaf: '#56708a',
    water: '#3f6a94',
    sunOrMoon: { x: 960, y: 214, r: 54, color: '#ffc98a' },
    // This pond has no bank. The hills get `SHORE_Y + 4` instead of `SHORE_Y`, and the water
    // painted next covers the overlap.
    landSvg: (p, random) =>
      peaks(random, SHORE_Y, 130, mix('#6a6a9c', p.haze, 0.4)) +
      hills(random, 246, 10, mix(p.leaf, p.haze, 0.15), SHORE_Y + 4),
    // The lower boat is about twice as large as the upper one and so looks nearer. No random draw
    // is needed.
    floatingObjectsSvg: (p) =>
      scaledAt(1190, 318, 0.8, boat(p, '#ffe0c0').svg) + scaledAt(690, 288, 0.42, boat(p, '#f2c0b0').svg),
  },
  // 月下龙潭
  {
    sky: '#1d2350',
    haze: '#6a6ab0',
    leaf: '#3a5a70',
    water: '#2c4f80',
    sunOrMoon: { x: 1080, y: 110, r: 46, color: '#fff6d8' },
    // The stars must precede the peaks, woods and pagoda, which would otherwise have stars in
    // front of them.
    landSvg: (p, random) =>
      stars(random, 60, 190) +
      peaks(random, SHORE_Y, 210, mix('#3d4478', p.haze, 0.25)) +
      woods(random, 244, 16, darker(p.leaf, 0.3), SHORE_Y) +
      scaledAt(620, SHORE_Y - 2, 0.5, pagodaSvg) +
      farBankSvg(darker(p.leaf, 0.35), 8),
    // The dots stay between y 290 and 460, below the shore at 262, so they glow over the water.
    floatingObjectsSvg: (_p, random) =>
      times(9, () =>
        disc(random.between(500, 1500), random.between(290, 460), 4, '#d8ffa0', ' opacity=".8"'),
      ),
  },
];

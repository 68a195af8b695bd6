/*
 * Holds the clearings as plain data, together with small helpers that draw their decorations. The
 * ground takes the biscuit, its patches, sugar and scattered decorations from each entry, and
 * keeps large objects off its area. Decorations are drawn once here and then reused at many
 * positions.
 */
import type { Art, Color } from '#kit';
import {
  artAt,
  crystals,
  darker,
  flower,
  lighter,
  line,
  mushroom,
  oval,
  path,
  rock,
  scaled,
  sceneIcon,
  stroke,
  tuftOfGrass,
} from '#kit';
import { sweets as p } from '../palette.ts';
import type { Area } from './mapPlan.ts';

export interface Clearing {
  /**
   * A side shorter than 190 px would leave no room for a whole sugar tile. The lowest clearing,
   * 205 px high, gets exactly one row of sugar and one row of decorations.
   */
  readonly area: Area;
  /**
   * The base for all shades of the clearing: its dark side, the icing, the patches and the sugar
   * are derived from it.
   */
  readonly color: Color;
  /** Flat decorations that the player can walk over. */
  readonly decorations: readonly Art[];
}
/**
 * The third argument grows with the size, so it keeps its proportion to the icon: 2 at size 44,
 * about 2.4 at 52.
 */
const sweetIcon = (name: `noto:${string}`, size = 52): Art => sceneIcon(name, size, size / 22);
export const smallFlower = (seed: number): Art => scaled(0.75, flower(p, seed));
/**
 * Replaces the stone color in a copy of the palette, so other rocks keep theirs.
 */
const smallRock = (stone: Color, seed: number): Art => scaled(0.5, rock({ ...p, stone }, seed));
/**
 * Drawn around 0 0. The frame below reaches farther to the right, to x 72, because the separate
 * drop at x 60 with radius 8 ends at 68 plus half its stroke.
 */
const PUDDLE_PATH =
  'M-54 2 Q-58 -14 -34 -14 Q-22 -26 2 -20 Q28 -26 38 -12 Q60 -10 54 4 Q52 16 28 14 Q8 24 -14 16 Q-46 20 -54 2z';
/** A puddle of something sweet. */
const puddle = (color: Color): Art =>
  artAt(
    -64,
    -30,
    136,
    60,
    path(PUDDLE_PATH, color, stroke(darker(color, 0.15), 5)) +
      oval(60, 14, 8, 5, color, stroke(darker(color, 0.15), 3)) +
      line('M-36 -4 Q-26 -12 -10 -11 M0 -12 h4', lighter(color, 0.6), 5),
  );
/**
 * Listing the same tuft twice in a clearing makes it appear about twice as often, because
 * scatterDecorations steps through the list by index.
 */
const grassTuft = (leaf: Color): Art => tuftOfGrass({ ...p, leaf });

/** One clearing for each kind of monster. Paths connect them. */
export const clearings: readonly Clearing[] = [
  {
    area: [230, 930, 1460, 690],
    color: '#cdf3c0',
    decorations: [
      smallFlower(1),
      grassTuft('#8fd08a'),
      smallFlower(3),
      scaled(0.7, mushroom('#ff7a9c')),
      smallFlower(5),
      grassTuft('#8fd08a'),
      sweetIcon('noto:green-apple', 40),
      sweetIcon('noto:lollipop', 50),
    ],
  },
  {
    area: [440, 290, 1060, 330],
    color: '#ffedb5',
    decorations: [
      grassTuft('#e8b84a'),
      sweetIcon('noto:cookie', 60),
      sweetIcon('noto:doughnut', 54),
      grassTuft('#e8b84a'),
      smallRock('#e6c890', 1),
    ],
  },
  {
    area: [70, 240, 320, 660],
    color: '#ffdcb8',
    decorations: [
      smallFlower(2),
      sweetIcon('noto:candy', 50),
      grassTuft('#f0a860'),
      sweetIcon('noto:lollipop', 50),
      puddle('#ffb45c'),
    ],
  },
  {
    area: [1730, 800, 500, 720],
    color: '#dcf5a4',
    decorations: [
      smallFlower(4),
      grassTuft('#9ac85a'),
      smallFlower(5),
      sweetIcon('noto:strawberry', 42),
      puddle('#ffffff'),
      grassTuft('#9ac85a'),
    ],
  },
  {
    area: [1570, 290, 730, 410],
    color: '#a5e0c4',
    decorations: [
      scaled(0.8, mushroom('#ffb43c')),
      grassTuft('#5fb890'),
      sweetIcon('noto:chocolate-bar', 48),
      sweetIcon('noto:fallen-leaf', 46),
      grassTuft('#5fb890'),
    ],
  },
  {
    area: [1240, 1650, 960, 205],
    color: '#ecd0a8',
    decorations: [
      smallRock('#c98a5a', 1),
      sweetIcon('noto:fallen-leaf', 44),
      sweetIcon('noto:cookie', 50),
      smallRock('#b8784a', 2),
      grassTuft('#b88a50'),
    ],
  },
  {
    area: [2310, 900, 620, 900],
    color: '#f9b4a6',
    decorations: [
      smallRock('#d9605a', 1),
      sweetIcon('noto:hot-pepper', 48),
      sweetIcon('noto:cherries', 46),
      puddle('#ff7a4a'),
      smallRock('#c8504a', 3),
    ],
  },
  {
    area: [2380, 230, 550, 560],
    color: '#d4bdf5',
    decorations: [
      sweetIcon('noto:grapes', 52),
      sweetIcon('noto:candy', 50),
      smallRock('#9a78d8', 3),
      scaled(0.5, crystals('#c08bff')),
      puddle('#b48af0'),
    ],
  },
];

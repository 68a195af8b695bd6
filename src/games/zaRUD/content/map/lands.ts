/*
 * Lists the lands of the map, each with its rectangle, its color and the things strewn over it.
 * The ground paints a biscuit from the first two and hands the third to `strewn`, which picks from
 * the list by position. The helpers above the list only build drawings, so a land can be changed
 * without touching any drawing code.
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
  tuft,
} from '#kit';
import { sweets as p } from '../palette.ts';
import type { Area } from './plan.ts';

export interface Land {
  /**
   * Given as x, y, width and height in map pixels. `strewn` leaves a rim of 30 px at the sides, so
   * with squares of 135 px a side under 127.5 px rounds to no squares, and nothing is strewn.
   */
  readonly area: Area;
  readonly color: Color;
  /** Flat enough to walk over. */
  readonly strewn: readonly Art[];
}
/**
 * Sizes up to 70 px matter for placement: `strewn` lays such small things in groups of two to
 * four, and wider ones alone.
 */
const sweet = (name: `noto:${string}`, size = 52): Art => sceneIcon(name, size, size / 22);
/**
 * The seed selects the variant, so the lands use different numbers to avoid identical flowers. The
 * ground uses it too, for the flowers outside the lands.
 */
export const bloom = (seed: number): Art => scaled(0.75, flower(p, seed));
const pebble = (stone: Color, seed: number): Art => scaled(0.5, rock({ ...p, stone }, seed));
/**
 * A closed outline that ends where it starts, at -54 2. The puddle's frame is 136 px wide, so
 * `strewn` lays puddles singly.
 */
const SPILT =
  'M-54 2 Q-58 -14 -34 -14 Q-22 -26 2 -20 Q28 -26 38 -12 Q60 -10 54 4 Q52 16 28 14 Q8 24 -14 16 Q-46 20 -54 2z';
/** Something sweet has been spilt. */
const puddle = (color: Color): Art =>
  artAt(
    -64,
    -30,
    136,
    60,
    path(SPILT, color, stroke(darker(color, 0.15), 5)) +
      oval(60, 14, 8, 5, color, stroke(darker(color, 0.15), 3)) +
      line('M-36 -4 Q-26 -12 -10 -11 M0 -12 h4', lighter(color, 0.6), 5),
  );
/**
 * Overrides only the leaf color of the palette, so the tuft matches its land.
 */
const leafOf = (leaf: Color): Art => tuft({ ...p, leaf });

/** A clearing for each kind of monster; paths of biscuit lie between them. */
export const lands: readonly Land[] = [
  {
    area: [230, 930, 1460, 690],
    color: '#cdf3c0',
    strewn: [
      bloom(1),
      leafOf('#8fd08a'),
      bloom(3),
      scaled(0.7, mushroom('#ff7a9c')),
      bloom(5),
      leafOf('#8fd08a'),
      sweet('noto:green-apple', 40),
      sweet('noto:lollipop', 50),
    ],
  },
  {
    area: [440, 290, 1060, 330],
    color: '#ffedb5',
    strewn: [
      leafOf('#e8b84a'),
      sweet('noto:cookie', 60),
      sweet('noto:doughnut', 54),
      leafOf('#e8b84a'),
      pebble('#e6c890', 1),
    ],
  },
  {
    area: [70, 240, 320, 660],
    color: '#ffdcb8',
    strewn: [
      bloom(2),
      sweet('noto:candy', 50),
      leafOf('#f0a860'),
      sweet('noto:lollipop', 50),
      puddle('#ffb45c'),
    ],
  },
  {
    area: [1730, 800, 500, 720],
    color: '#dcf5a4',
    strewn: [
      bloom(4),
      leafOf('#9ac85a'),
      bloom(5),
      sweet('noto:strawberry', 42),
      puddle('#ffffff'),
      leafOf('#9ac85a'),
    ],
  },
  {
    area: [1570, 290, 730, 410],
    color: '#a5e0c4',
    strewn: [
      scaled(0.8, mushroom('#ffb43c')),
      leafOf('#5fb890'),
      sweet('noto:chocolate-bar', 48),
      sweet('noto:fallen-leaf', 46),
      leafOf('#5fb890'),
    ],
  },
  {
    area: [1240, 1650, 960, 205],
    color: '#ecd0a8',
    strewn: [
      pebble('#c98a5a', 1),
      sweet('noto:fallen-leaf', 44),
      sweet('noto:cookie', 50),
      pebble('#b8784a', 2),
      leafOf('#b88a50'),
    ],
  },
  {
    area: [2310, 900, 620, 900],
    color: '#f9b4a6',
    strewn: [
      pebble('#d9605a', 1),
      sweet('noto:hot-pepper', 48),
      sweet('noto:cherries', 46),
      puddle('#ff7a4a'),
      pebble('#c8504a', 3),
    ],
  },
  {
    area: [2380, 230, 550, 560],
    color: '#d4bdf5',
    strewn: [
      sweet('noto:grapes', 52),
      sweet('noto:candy', 50),
      pebble('#9a78d8', 3),
      scaled(0.5, crystals('#c08bff')),
      puddle('#b48af0'),
    ],
  },
];

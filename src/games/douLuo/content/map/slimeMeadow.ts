/*
 * Draws the meadow as a list of parts for a given area. Tables at the top hold the groups, the
 * pond and the single pieces in local coordinates, and slimeMeadow turns them into one ground
 * drawing followed by pictures. At the end, one shift moves all parts to the area's corner, so
 * nothing before that step may add left or top itself.
 */
import type { Art, PartSource } from '#kit';
import {
  alongBank,
  artAt,
  bush,
  Chance,
  clearWater,
  darker,
  flower,
  groundShadow,
  lighter,
  lilyPad,
  line,
  mushroom,
  outlined,
  outlineOf,
  oval,
  path,
  picture,
  pondWays,
  rock,
  scaled,
  shape,
  together,
  tuft,
} from '#kit';
import { valley as p } from '../palette.ts';
import type { Area } from './plan.ts';

export const GRASS = '#a6da7c';
const blades = tuft({ ...p, ground: GRASS });

/** The grass under each group. */
const LUSH = 0x93ce6c;
/**
 * The middle colour fills a closed shape, while the edge colour strokes two separate open lines.
 * One closed outline would also draw a bar across the track at both gates. The curves run from 0
 * to 900 and do not adapt to the area's width.
 */
const TRODDEN = { edge: 0x93c069, middle: 0xc6cd8b } as const;
/** From gate to gate, where everybody walks: the ground, then its two edges. */
const track = [
  [
    'M0 300 C180 286 290 348 450 338 S730 282 900 300 V400 C730 380 620 428 450 430 S190 384 0 400z',
    TRODDEN.middle,
    0,
    0,
  ],
  [
    'M4 300 C180 286 290 348 450 338 S730 282 896 300 M896 400 C730 380 620 428 450 430 S190 384 4 400',
    null,
    TRODDEN.edge,
    9,
  ],
] as const;

/**
 * Drawn around an origin at its foot, with the box reaching 50 up and 12 down, so a position names
 * the spot where it stands on the ground.
 */
const stump: Art = artAt(
  -50,
  -50,
  100,
  62,
  groundShadow(42, 10) +
    path('M-26 -32 Q-24 -10 -40 2 Q-20 -1 -12 6 Q4 0 18 6 Q24 -1 40 0 Q24 -12 26 -32z', p.wood, outlined) +
    oval(0, -32, 26, 11, lighter(p.wood, 0.45), outlined) +
    oval(0, -32, 14, 5.5, 'none', ` stroke="${darker(p.wood, 0.1)}" stroke-width="3"`) +
    line('M-12 -14 V-4 M10 -16 V-6', darker(p.wood, 0.25), 3.5),
);
/** Slimes leave it wherever they rest. */
const slime: Art = artAt(
  -54,
  -22,
  116,
  44,
  path('M-46 2 Q-44 -15 -14 -14 Q6 -20 24 -12 Q46 -10 42 4 Q34 17 4 13 Q-34 18 -46 2z', '#6ccb8c') +
    oval(54, 6, 6, 4, '#6ccb8c') +
    line('M-30 -3 Q-20 -9 -6 -8', '#dcf8cf', 4.5),
);

/**
 * Count and distance are used twice: for placing the pieces and for the size of the grass patch
 * below them.
 */
type Group = readonly [x: number, y: number, count: number, apart: number, of: readonly Art[]];
const groups: readonly Group[] = [
  [150, 150, 8, 30, [flower(p, 3), flower(p, 3), flower(p, 2), blades]],
  [690, 180, 9, 32, [flower(p, 1), flower(p, 1), flower(p, 4), blades]],
  [310, 560, 8, 31, [flower(p, 0), flower(p, 2), flower(p, 0), blades]],
  [395, 200, 4, 34, [scaled(0.6, rock(p, 1)), blades, scaled(0.4, rock(p, 3))]],
  [100, 600, 5, 30, [scaled(0.7, mushroom('#e8a04a')), blades, scaled(0.5, mushroom('#e8a04a'))]],
  [806, 246, 4, 30, [scaled(0.5, rock(p, 2)), blades]],
  [500, 640, 4, 26, [blades]],
  [560, 250, 4, 24, [blades]],
  [200, 470, 4, 26, [blades]],
];
const pond = { x: 680, y: 560, across: 152, down: 70 } as const;
/**
 * The two lily pads fit the pond's position by their numbers alone, so they do not follow when the
 * pond moves.
 */
const alone: readonly (readonly [Art, number, number])[] = [
  [stump, 250, 250],
  [scaled(0.8, bush(p, 1)), 60, 250],
  [slime, 520, 200],
  [scaled(0.6, slime), 450, 262],
  [slime, 130, 500],
  [scaled(0.7, slime), 450, 520],
  [scaled(0.8, bush(p, 2, true)), 846, 660],
  [lilyPad(p, 1), 736, 576],
  [scaled(0.8, lilyPad(p, 2)), 640, 540],
];

/** What lies and grows in the first place, where one stays the longest. All of it is low: everybody walks over it. */
export function slimeMeadow([left, top, width, height]: Area): PartSource[] {
  // Created anew with the same number on each call, then passed to the groups in the order of
  // their list.
  const chance = new Chance(1);
  const lush = groups.map(([x, y, count, apart]) => {
    // The square root makes the patch's area, not its width, grow with the count. Four pieces 30
    // apart give 30 * 2 + 34 = 94 across and 56.4 down.
    const across = apart * Math.sqrt(count) + 34;
    return [outlineOf({ x, y: y - 8, across, down: across * 0.6 }), LUSH, 0, 0] as const;
  });
  const shift = ({ x = 0, y = 0, ...part }: PartSource): PartSource => ({ ...part, x: x + left, y: y + top });
  // Order matters in the ground drawing: the track covers the grass patches, and the pond comes
  // after both. The bank plants, groups and single pieces follow as parts of their own.
  return [
    shape('drawing', {
      width,
      height,
      ways: [...lush, ...track, ...pondWays(pond, clearWater)],
    }),
    ...alongBank(pond, [blades, scaled(0.5, rock(p, 2)), blades, blades, scaled(0.6, rock(p, 4))]),
    ...groups.flatMap(([x, y, count, apart, of]) => together(chance, of, count, { x, y }, apart)),
    ...alone.map(([art, x, y]) => picture(art, { x, y })),
  ].map(shift);
}

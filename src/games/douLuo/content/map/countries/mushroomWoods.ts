/*
 * Describes the mushroom woods as data for the map, and computes the fallen leaves and the
 * mushroom ring instead of listing them. Both come from fixed formulas without random numbers, so
 * the region looks the same every time.
 */
import { clearWater, groundTile, mushroom, strokedPath, times, tree, tuft } from '#kit';
import { valley as p, tinted } from '../../palette.ts';
import type { Country } from '../Country.ts';
import { cell } from '../plan.ts';
import { log, sized, stonesOf, stump } from '../things.ts';

const [RED, GOLD, PALE] = [mushroom('#e0584a'), mushroom('#e8a04a'), mushroom('#d9c9a8')];
const moss = tuft(tinted({ ground: '#8fa052' }));
const stone = stonesOf(p.stone);

/** Leaves that have fallen here and there. */
const leaves = (count: number, from: number): string =>
  times(count, (i) => {
    // A start other than 0 continues the sequence elsewhere, so the second colour of leaves does
    // not fall on the first. It must not be negative, or the remainders below turn negative and
    // leave their range.
    const at = i + from;
    // The remainders scatter x from 40 to 850 and y from 90 to 670. For i = 1 and from = 0 this
    // gives M652 421l9 0.
    return `M${Math.round(40 + ((at * 0.755) % 1) * 810)} ${Math.round(90 + ((at * 0.57) % 1) * 580)}l${i % 2 ? 9 : -8} ${(i % 3) * 3 - 3}`;
  });
/** They grow in rings. */
const ring = Array.from({ length: 11 }, (_, i) => {
  // Dividing by 11 keeps the last mushroom one step short of the first.
  const angle = (i / 11) * 2 * Math.PI;
  // Sizes repeat every three and the pale colour every four, so the pattern is hard to notice. The
  // sorting by y afterwards puts the rearmost first: i = 8 at 643, 115.
  return [
    sized([0.62, 0.44, 0.52][i % 3]!, i % 4 ? RED : PALE),
    Math.round(660 + Math.cos(angle) * 120),
    Math.round(176 + Math.sin(angle) * 62),
  ] as const;
}).sort((a, b) => a[2] - b[2]);

export const mushroomWoods: Country = {
  name: '蘑菇林地',
  area: cell(0, 0),
  floor: groundTile(tinted({ soil: '#b8906c' }), 'soil'),
  edge: '#8f6a4c',
  groupGround: '#a59a62',
  tracks: [['bottom', [410, 500], [540, 386], [720, 352], 'right']],
  trackColors: { color: '#cfae85', edge: '#9d7854' },
  paths: [strokedPath('#d9733a', 9, leaves(17, 0)), strokedPath('#e3a94a', 8, leaves(15, 17.4))],
  ponds: [
    {
      x: 690,
      y: 560,
      rx: 118,
      ry: 52,
      water: { ...clearWater, bank: '#a59a62', rim: '#7c6a48' },
      bankPlants: [moss, sized(0.5, GOLD), moss, stone(0.5, 2), moss],
    },
  ],
  groups: [
    [140, 170, 9, 34, [sized(0.9, GOLD), sized(0.6, GOLD), moss, moss]],
    [660, 184, 6, 34, [moss]],
    [170, 570, 8, 32, [sized(0.7, PALE), moss, sized(0.9, PALE), moss]],
    [470, 600, 5, 28, [sized(0.5, RED), moss, moss]],
    [330, 300, 4, 30, [stone(0.5, 1), moss]],
  ],
  singles: [
    ...ring,
    [log, 250, 410],
    [stump, 70, 330],
    [stump, 840, 250],
    [sized(1.6, RED), 64, 654],
    [sized(1.7, GOLD), 846, 650],
    [sized(1.8, RED), 400, 250],
  ],
  tall: [RED, sized(0.75, tree(p, 'autumn', 2)), GOLD],
};

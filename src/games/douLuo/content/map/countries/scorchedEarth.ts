/*
 * Describes the scorched region as data for the map, with burst ground, two lava ponds and charred
 * trees. A crack is one path stroked three times, from wide and dark to narrow and bright, so 4.5
 * of the dark stroke and 3.5 of the orange one stay visible on each side. The order of the strokes
 * must stay, or the widest would hide the others.
 */
import type { WaterColors } from '#kit';
import { groundTile, strokedPath, torch, tree } from '#kit';
import { valley as p, tinted } from '../../palette.ts';
import type { Country } from '../Country.ts';
import { cell } from '../plan.ts';
import { sized, stonesOf, stump } from '../things.ts';

const [EARTH, COAL] = ['#8a5550', '#6f4a4a'] as const;
const stone = stonesOf(COAL);
const charred = (size: number) => sized(size, tree(p, 'bare', 1), '#8f6a6a');
const ember = sized(1, stump, '#a07878');

/**
 * Unlike the ice water of the snow region, the deep colour here is lighter than the shallow one.
 */
export const lava: WaterColors = {
  shallow: '#ff8f3a',
  deep: '#ffb84a',
  bank: '#6a3c3a',
  rim: '#4f2c2c',
  light: '#fff0b0',
};
/** The ground has burst, and glows from below. */
const glowing = (way: string) => [
  strokedPath('#5a3030', 20, way),
  strokedPath('#ff7a2e', 11, way),
  strokedPath('#ffd25a', 4, way),
];

/**
 * The side cracks start at 650, 260 and 250, 520, which are corners of the two long ones. Change
 * such a corner in both places.
 */
export const scorchedEarth: Country = {
  name: '烈焰焦土',
  area: cell(2, 2),
  floor: groundTile(tinted({ soil: EARTH }), 'soil'),
  edge: '#5f3634',
  groupGround: '#74443f',
  tracks: [['left', [250, 344], [380, 336], [420, 240], 'top']],
  trackColors: { color: '#a8756a', edge: '#6a3e3a' },
  paths: glowing(
    'M560 90L600 150L580 210L650 260L640 330L720 380 M650 260L730 240L790 270 M60 470L130 500L170 470L250 520L320 510L350 570L440 600 M250 520L230 590L270 650',
  ),
  ponds: [
    {
      x: 640,
      y: 530,
      rx: 150,
      ry: 66,
      water: lava,
      bankPlants: [stone(0.6, 1), stone(0.5, 2), stone(0.4, 3)],
    },
    { x: 190, y: 190, rx: 106, ry: 46, water: lava, bankPlants: [stone(0.5, 3), stone(0.6, 2)] },
  ],
  groups: [
    [800, 150, 5, 36, [stone(0.7, 1), stone(0.5, 2)]],
    [90, 620, 4, 36, [stone(0.6, 2), stone(0.4, 1)]],
    [840, 600, 4, 34, [stone(0.5, 3), stone(0.7, 2)]],
  ],
  singles: [
    [ember, 330, 130],
    [ember, 840, 400],
    [ember, 560, 420],
    [charred(0.4), 500, 220],
    [charred(0.45), 60, 460],
    [charred(0.4), 520, 650],
  ],
  tall: [torch(p), charred(0.7), stone(1, 1)],
};

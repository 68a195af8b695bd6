import type { WaterColors } from '#kit';
import { crystals, darker, flower, lighter, mushroom, picture, rock, skeleton, tree, tuft } from '#kit';
import { highlands as p } from '../palettes.ts';
import type { Country } from './Country.ts';

const blades = tuft(p);
const violet = flower(p, 3);
const rose = flower(p, 5);
const purple = mushroom('#8a5ae0');
const blue = mushroom('#3fc0d8');
const pebble = (size: number, seed: number) => picture(rock(p, seed), { scaleX: size, scaleY: size });
const ice = crystals('#5ac8e8');
const crystal = (size: number) => picture(ice, { scaleX: size, scaleY: size });
/** Glows by itself. */
const magic: WaterColors = {
  shallow: '#8ff0e4',
  deep: '#58cfe0',
  bank: '#d8c6f2',
  rim: darker(p.ground, 0.28),
  light: '#ffffff',
};

/** Here the kings of the beasts live, and lie when they are dead. */
export const kingsHeights: Country = {
  palette: p,
  trees: [tree(p, 'blossom', 2), tree(p, 'autumn', 1), tree(p, 'blossom', 4)],
  floors: [
    [430, 412],
    [1880, 590],
  ],
  land: {
    groupGround: darker(p.ground, 0.12),
    trackColors: { color: lighter(p.ground, 0.32), edge: darker(p.ground, 0.12) },
    tracks: [
      [
        [430, 220],
        [430, 420],
        [800, 505],
        [1020, 480],
        [1240, 456],
        [1460, 490],
        [1660, 570],
        [1880, 590],
        [2220, 600],
        [2540, 560],
      ],
      [
        [800, 505],
        [880, 700],
        [860, 920],
      ],
      [
        [430, 420],
        [440, 590],
      ],
    ],
    ponds: [
      {
        x: 1240,
        y: 640,
        rx: 190,
        ry: 62,
        water: magic,
        bankPlants: [blades, crystal(0.6), blades, pebble(0.6, 2), crystal(0.5)],
      },
      {
        x: 210,
        y: 700,
        rx: 130,
        ry: 58,
        water: magic,
        bankPlants: [crystal(0.5), blades, pebble(0.5, 3), blades],
      },
    ],
    groups: [
      [250, 84, 7, 40, [rose, violet, blades]],
      [865, 84, 6, 40, [purple, blue, blades]],
      [1275, 84, 7, 40, [rose, rose, blades]],
      [1685, 84, 6, 34, [crystal(0.7), pebble(0.6, 1), blades]],
      [2110, 84, 7, 40, [violet, rose, blades]],
      [150, 420, 5, 36, [crystal(0.8), pebble(0.7, 1), blades]],
      [1690, 420, 8, 40, [rose, violet, rose, blades]],
      [2220, 410, 7, 34, [purple, blue, blades]],
      [560, 720, 8, 40, [violet, rose, blades]],
      [1560, 750, 6, 36, [crystal(0.8), pebble(0.6, 3), blades]],
      [2240, 740, 9, 40, [rose, violet, blades]],
      [250, 1110, 7, 34, [purple, blue, blades]],
      [865, 1110, 8, 40, [rose, violet, blades]],
      [1480, 1120, 6, 36, [crystal(0.9), pebble(0.7, 1), blades]],
      [2095, 1110, 8, 40, [violet, rose, blades]],
    ],
    singles: [[skeleton(p.ground), 1180, 1140]],
  },
};

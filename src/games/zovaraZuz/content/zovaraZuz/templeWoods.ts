import { clearWater, darker, flower, lighter, lilyPad, mix, mushroom, picture, rock, tree, tuft } from '#kit';
import { woods as p } from '../palettes.ts';
import type { Country } from './Country.ts';

const blades = tuft(p);
const gold = flower(p, 1);
const rose = flower(p, 2);
const violet = flower(p, 3);
const white = flower(p, 4);
const toadstool = mushroom();
const pebble = (size: number, seed: number) => picture(rock(p, seed), { scaleX: size, scaleY: size });
const trodden = lighter(mix(p.ground, p.soil, 0.6), 0.3);

/** An old temple's floors in the woods, with a path from the one to the other and on to the teleport. */
export const templeWoods: Country = {
  palette: p,
  trees: [tree(p, 'round', 2), tree(p, 'pine'), tree(p, 'round', 5)],
  floors: [
    [430, 412],
    [1880, 590],
    [2540, 560],
  ],
  land: {
    groupGround: darker(p.ground, 0.1),
    trackColors: { color: trodden, edge: darker(trodden, 0.16) },
    tracks: [
      [
        [430, 220],
        [430, 420],
        [560, 560],
        [820, 600],
        [1000, 490],
        [1220, 456],
        [1440, 490],
        [1640, 570],
        [1880, 590],
        [2220, 540],
        [2540, 560],
      ],
      [
        [1880, 590],
        [1900, 740],
        [1870, 920],
      ],
      [
        [820, 600],
        [840, 760],
        [860, 920],
      ],
    ],
    ponds: [
      {
        x: 1220,
        y: 640,
        rx: 190,
        ry: 66,
        water: clearWater,
        bankPlants: [blades, pebble(0.6, 2), blades, blades, pebble(0.5, 3)],
      },
      {
        x: 210,
        y: 690,
        rx: 130,
        ry: 60,
        water: clearWater,
        bankPlants: [blades, pebble(0.5, 3), blades, pebble(0.6, 1)],
      },
    ],
    groups: [
      [250, 84, 7, 40, [gold, gold, white, blades]],
      [865, 84, 6, 40, [violet, violet, blades]],
      [1275, 84, 7, 40, [rose, white, blades]],
      [1685, 84, 6, 40, [toadstool, blades]],
      [2110, 84, 7, 40, [gold, rose, blades]],
      [150, 420, 5, 34, [pebble(0.7, 1), blades, pebble(0.5, 3)]],
      [760, 430, 9, 40, [gold, white, gold, blades]],
      [1690, 420, 8, 40, [rose, violet, rose, blades]],
      [2220, 400, 6, 34, [toadstool, blades]],
      [560, 730, 7, 40, [violet, white, blades]],
      [1000, 776, 4, 34, [toadstool]],
      [1560, 760, 7, 40, [gold, rose, blades]],
      [2240, 720, 9, 40, [white, violet, white, blades]],
      [250, 1110, 8, 40, [rose, gold, blades]],
      [865, 1110, 5, 34, [pebble(0.7, 1), blades, pebble(0.5, 3)]],
      [1480, 1120, 9, 40, [white, violet, blades]],
      [2095, 1110, 8, 40, [gold, white, blades]],
    ],
    singles: [
      [lilyPad(p, 1), 1290, 660],
      [lilyPad(p, 2), 1150, 630],
      [lilyPad(p, 1), 240, 700],
    ],
  },
};

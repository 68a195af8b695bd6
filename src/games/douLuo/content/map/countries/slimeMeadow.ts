/*
 * Describes the meadow region as data for the map, along with the slime puddle that lies around in
 * it. The puddle's box reaches further right than left, from -54 to 62, because a separate drop
 * there ends at 60. The two lily pads are single pieces and not part of the pond, so they have to
 * be moved whenever the pond is.
 */
import type { Art } from '#kit';
import {
  artAt,
  bush,
  clearWater,
  flower,
  groundTile,
  lilyPad,
  line,
  mushroom,
  oval,
  path,
  tree,
  tuft,
} from '#kit';
import { valley as p, tinted } from '../../palette.ts';
import type { Country } from '../Country.ts';
import { cell } from '../plan.ts';
import { sized, stonesOf, stump } from '../things.ts';

/**
 * Shared by the floor and the blades of grass, so that the tufts keep matching the meadow when the
 * colour changes.
 */
const ground = tinted({ ground: '#a6da7c' });
const stone = stonesOf(p.stone);
/**
 * Fills gaps between flowers and stones: it is one of four entries in the flower groups and the
 * only one in three small groups.
 */
const blades = tuft(ground);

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

/** Where one stays the longest. */
export const slimeMeadow: Country = {
  name: '软泥草地',
  area: cell(1, 1),
  floor: groundTile(ground, 'grass'),
  edge: '#7fb65a',
  groupGround: '#93ce6c',
  tracks: [['left', [250, 374], [450, 386], [660, 354], 'right']],
  trackColors: { color: '#c6cd8b', edge: '#93c069' },
  ponds: [
    {
      x: 680,
      y: 560,
      rx: 152,
      ry: 70,
      water: clearWater,
      bankPlants: [blades, stone(0.5, 2), blades, blades, stone(0.6, 3)],
    },
  ],
  groups: [
    [150, 150, 8, 30, [flower(p, 3), flower(p, 3), flower(p, 2), blades]],
    [690, 180, 9, 32, [flower(p, 1), flower(p, 1), flower(p, 4), blades]],
    [310, 560, 8, 31, [flower(p, 0), flower(p, 2), flower(p, 0), blades]],
    [395, 200, 4, 34, [stone(0.6, 1), blades, stone(0.4, 3)]],
    [100, 600, 5, 30, [sized(0.7, mushroom('#e8a04a')), blades, sized(0.5, mushroom('#e8a04a'))]],
    [806, 246, 4, 30, [stone(0.5, 2), blades]],
    [500, 640, 4, 26, [blades]],
    [560, 250, 4, 24, [blades]],
    [200, 470, 4, 26, [blades]],
  ],
  singles: [
    [stump, 250, 250],
    [sized(0.8, bush(p, 2)), 60, 250],
    [slime, 520, 200],
    [sized(0.6, slime), 450, 262],
    [slime, 130, 500],
    [sized(0.7, slime), 450, 520],
    [sized(0.8, bush(p, 2)), 846, 660],
    [lilyPad(p, 1), 736, 576],
    [sized(0.8, lilyPad(p, 2)), 640, 540],
  ],
  tall: [sized(0.8, tree(p, 'round', 1)), bush(p, 2), sized(0.7, tree(p, 'blossom', 3))],
};

/*
 * Lays out a green meadow with flowers, slime puddles and a pond as one Region object. A palette
 * with a lighter ground colours the floor and the grass tufts, while flowers, bushes and trees
 * keep the ordinary valley palette. The puddle is drawn once around its own origin and placed four
 * times, twice at full size and twice smaller. The two lily pads are single decorations with fixed
 * positions inside the pond's ellipse around 680, 560, so they have to be moved whenever the pond
 * is.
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
  tuftOfGrass,
} from '#kit';
import { valley as p, valleyWith } from '../../palette.ts';
import { rocksIn, scaledArt, treeStump } from '../decorations.ts';
import { regionArea } from '../plan.ts';
import type { Region } from '../Region.ts';

/**
 * Floor and tufts both take this palette, so that the grass blends into the ground.
 */
const meadow = valleyWith({ ground: '#a6da7c' });
/**
 * Gives a function and not a picture: the colour is fixed here, and each use adds two numbers, as
 * in rock(0.5, 2).
 */
const rock = rocksIn(p.stone);
const grass = tuftOfGrass(meadow);

/** A puddle left by a slime. */
const slimePuddle: Art = artAt(
  -54,
  -22,
  116,
  44,
  path('M-46 2 Q-44 -15 -14 -14 Q6 -20 24 -12 Q46 -10 42 4 Q34 17 4 13 Q-34 18 -46 2z', '#6ccb8c') +
    oval(54, 6, 6, 4, '#6ccb8c') +
    line('M-30 -3 Q-20 -9 -6 -8', '#dcf8cf', 4.5),
);

/** The first region, where players stay the longest. */
export const slimeMeadow: Region = {
  name: '软泥草地',
  area: regionArea(1, 1),
  floor: groundTile(meadow, 'grass'),
  edgeColor: '#7fb65a',
  groupGroundColor: '#93ce6c',
  tracks: [['left', [250, 374], [450, 386], [660, 354], 'right']],
  trackColors: { color: '#c6cd8b', edgeColor: '#93c069' },
  ponds: [
    {
      x: 680,
      y: 560,
      rx: 152,
      ry: 70,
      water: clearWater,
      bankPlants: [grass, rock(0.5, 2), grass, grass, rock(0.6, 3)],
    },
  ],
  decorationGroups: [
    [150, 150, 8, 30, [flower(p, 3), flower(p, 3), flower(p, 2), grass]],
    [690, 180, 9, 32, [flower(p, 1), flower(p, 1), flower(p, 4), grass]],
    [310, 560, 8, 31, [flower(p, 0), flower(p, 2), flower(p, 0), grass]],
    [395, 200, 4, 34, [rock(0.6, 1), grass, rock(0.4, 3)]],
    [100, 600, 5, 30, [scaledArt(0.7, mushroom('#e8a04a')), grass, scaledArt(0.5, mushroom('#e8a04a'))]],
    [806, 246, 4, 30, [rock(0.5, 2), grass]],
    [500, 640, 4, 26, [grass]],
    [560, 250, 4, 24, [grass]],
    [200, 470, 4, 26, [grass]],
  ],
  singleDecorations: [
    [treeStump, 250, 250],
    [scaledArt(0.8, bush(p, 2)), 60, 250],
    [slimePuddle, 520, 200],
    [scaledArt(0.6, slimePuddle), 450, 262],
    [slimePuddle, 130, 500],
    [scaledArt(0.7, slimePuddle), 450, 520],
    [scaledArt(0.8, bush(p, 2)), 846, 660],
    [lilyPad(p, 1), 736, 576],
    [scaledArt(0.8, lilyPad(p, 2)), 640, 540],
  ],
  wallDecorations: [scaledArt(0.8, tree(p, 'round', 1)), bush(p, 2), scaledArt(0.7, tree(p, 'blossom', 3))],
};

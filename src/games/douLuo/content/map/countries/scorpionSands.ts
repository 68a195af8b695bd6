/*
 * Describes the desert region as data for the map, with dunes whose outline is computed from a
 * position and a width. The bright crest repeats the first two curves of the shaded shape, so it
 * follows the upper edge only as long as both path strings are changed together. The two tracks
 * share the point 430, 366 and join there.
 */
import {
  clearWater,
  dryGrass,
  filledPath,
  flower,
  groundTile,
  pot,
  skeleton,
  strokedPath,
  tree,
  tuft,
} from '#kit';
import { valley as p, tinted } from '../../palette.ts';
import type { Country } from '../Country.ts';
import { cell } from '../plan.ts';
import { sized, stonesOf } from '../things.ts';
import { prints } from '../ways.ts';

/**
 * SHADE fills a dune and CREST is stroked over its upper edge. A dune at 60, 250 with width 250
 * rises to 197.5, 220, falls to 310, 245 and returns to its start, which closes the shape without
 * a gap.
 */
const [SAND, SHADE, CREST] = ['#f0d391', '#dfbb75', '#fbe8b8'] as const;
/**
 * Scaled once here, because the pond and the three groups use it at the same size.
 */
const grass = sized(0.7, dryGrass);
const stone = stonesOf('#d8b088');

/** The wind has heaped it up: light on its crest, with a steep side in the shade. */
const dune = (x: number, y: number, width: number) => [
  filledPath(
    SHADE,
    `M${x} ${y} q${width * 0.3} ${-width * 0.2} ${width * 0.55} ${-width * 0.12} t${width * 0.45} ${width * 0.1} q${-width * 0.5} ${width * 0.16} ${-width} ${width * 0.02}z`,
  ),
  strokedPath(
    CREST,
    7,
    `M${x} ${y} q${width * 0.3} ${-width * 0.2} ${width * 0.55} ${-width * 0.12} t${width * 0.45} ${width * 0.1}`,
  ),
];

export const scorpionSands: Country = {
  name: '毒蝎沙地',
  area: cell(1, 0),
  floor: groundTile(tinted({ ground: SAND }), 'sand'),
  edge: '#cfa765',
  groupGround: '#e6c57f',
  tracks: [
    ['left', [250, 352], [430, 366], [660, 344], 'right'],
    ['bottom', [410, 520], [430, 366]],
  ],
  trackColors: { color: '#f8e2ac', edge: '#dcb872' },
  paths: [
    ...dune(60, 250, 250),
    ...dune(560, 130, 280),
    ...dune(40, 560, 200),
    ...dune(480, 290, 170),
    prints('#dcb872', [520, 500], [34, -18]),
    strokedPath('#c99f5c', 4, 'M150 470l30 14l-8 24l30 16 M180 484l28 -14 M172 508l-26 10'),
  ],
  ponds: [
    {
      x: 690,
      y: 570,
      rx: 130,
      ry: 56,
      water: { ...clearWater, bank: '#b9c07a', rim: '#cfa765' },
      bankPlants: [tuft(tinted({ ground: '#8fbf6a' })), sized(0.8, flower(p, 1)), stone(0.5, 2), grass],
    },
  ],
  groups: [
    [800, 230, 4, 36, [grass, stone(0.5, 1)]],
    [330, 560, 4, 34, [grass, sized(0.5, tree(p, 'cactus', 1))]],
    [110, 130, 4, 34, [stone(0.6, 1), stone(0.4, 3), grass]],
  ],
  singles: [
    [skeleton(SAND), 300, 210],
    [sized(0.8, pot('#c9784a')), 546, 236],
    [sized(0.5, tree(p, 'cactus', 1)), 700, 240],
    [stone(0.7, 2), 90, 650],
    [sized(0.45, tree(p, 'cactus', 2)), 210, 660],
  ],
  tall: [sized(0.8, tree(p, 'cactus', 1)), stone(1, 2), sized(0.7, tree(p, 'cactus', 2))],
};

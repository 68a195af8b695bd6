/*
 * Describes the snow region as data for the map, with drifts computed from a position and a width.
 * A drift is a bluish shape with a slightly smaller white one on top, moved by 6 to the right and
 * upwards, so the lower shape shows as an edge. The two tracks cross at 450, 380, a point that
 * both lists contain.
 */
import { filledPath, groundTile, tree } from '#kit';
import { valley as p } from '../../palette.ts';
import type { Country } from '../Country.ts';
import { cell } from '../plan.ts';
import { ice, sized, stonesOf } from '../things.ts';
import { prints } from '../ways.ts';

/**
 * EDGE outlines both drifts and tracks. The rim of the pond has the same colour but is written out
 * there, so it does not follow a change here.
 */
const [SHADE, TRODDEN, EDGE] = ['#dbe9f4', '#d3e4f1', '#b4cde0'] as const;
const stone = stonesOf('#b3c7da');
/**
 * Small enough to stand among the stones; the larger trees of the same drawing are scaled
 * separately in the last list.
 */
const sapling = sized(0.42, tree(p, 'snowy', 2));

/** Snow that the wind has driven together. */
const drift = (x: number, y: number, width: number) => [
  filledPath(
    EDGE,
    `M${x} ${y} q${width * 0.24} ${-width * 0.26} ${width * 0.5} ${-width * 0.16} t${width * 0.5} ${width * 0.16} q${-width * 0.5} ${width * 0.1} ${-width} 0z`,
  ),
  filledPath(
    '#ffffff',
    `M${x + 6} ${y - 6} q${width * 0.24} ${-width * 0.24} ${width * 0.48} ${-width * 0.14} t${width * 0.46} ${width * 0.13} q${-width * 0.5} ${width * 0.06} ${-width * 0.94} ${width * 0.01}z`,
  ),
];

/**
 * For a drift at 60, 250 with width 200, the lower shape spans x 60 to 260 and the white one 66 to
 * 254.
 */
export const wolfSnow: Country = {
  name: '雪狼冰原',
  area: cell(2, 1),
  floor: groundTile(p, 'snow'),
  edge: '#bcd6e8',
  groupGround: SHADE,
  tracks: [
    ['left', [250, 374], [450, 380], [660, 352], 'right'],
    ['top', [430, 230], [450, 380], [420, 540], 'bottom'],
  ],
  trackColors: { color: TRODDEN, edge: EDGE },
  paths: [
    ...drift(60, 250, 200),
    ...drift(640, 300, 220),
    ...drift(30, 640, 180),
    ...drift(500, 640, 150),
    prints('#a9c3d8', [130, 470], [36, 14]),
    prints('#a9c3d8', [560, 250], [30, -22]),
  ],
  ponds: [
    {
      x: 680,
      y: 540,
      rx: 170,
      ry: 76,
      water: { shallow: '#bfe6f6', deep: '#a3d8f0', bank: '#ffffff', rim: '#b4cde0', light: '#ffffff' },
      bankPlants: [stone(0.5, 1), sized(0.45, ice), stone(0.4, 3), stone(0.6, 2)],
    },
  ],
  groups: [
    [170, 160, 6, 40, [sapling, stone(0.4, 1), sapling]],
    [800, 150, 5, 36, [sized(0.7, ice), stone(0.5, 2), sized(0.5, ice)]],
    [270, 590, 5, 36, [sized(0.6, ice), sized(0.8, ice), stone(0.4, 1)]],
  ],
  singles: [
    [sized(0.9, ice), 300, 270],
    [sized(0.6, ice), 340, 284],
    [sapling, 600, 160],
    [sapling, 70, 440],
    [sapling, 860, 660],
  ],
  tall: [sized(0.75, tree(p, 'snowy', 1)), ice, sized(0.65, tree(p, 'snowy', 2))],
};

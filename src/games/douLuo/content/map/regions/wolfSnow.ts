/*
 * Describes a snowfield with drifts, ice crystals, young trees and a frozen-looking pond. Each
 * drift consists of two closed shapes, a bluish one and a white one on top, which are spread into
 * the ground drawings. Two tracks cross in the middle and reach all four gates.
 */
import { filledPath, groundTile, tree } from '#kit';
import { valley as p } from '../../palette.ts';
import { iceCrystals, rocksIn, scaledArt } from '../decorations.ts';
import { footprints } from '../groundDrawings.ts';
import { regionArea } from '../plan.ts';
import type { Region } from '../Region.ts';

/**
 * The edge colour borders the tracks and also forms the shaded shape behind each drift.
 */
const [SHADE_COLOR, TRACK_COLOR, EDGE_COLOR] = ['#dbe9f4', '#d3e4f1', '#b4cde0'] as const;
const rock = rocksIn('#b3c7da');
/**
 * One small picture serves both the group in the corner and the three trees that stand alone.
 */
const youngTree = scaledArt(0.42, tree(p, 'snowy', 2));

/** A heap of snow formed by the wind. */
const snowDrift = (x: number, y: number, width: number) => [
  filledPath(
    EDGE_COLOR,
    `M${x} ${y} q${width * 0.24} ${-width * 0.26} ${width * 0.5} ${-width * 0.16} t${width * 0.5} ${width * 0.16} q${-width * 0.5} ${width * 0.1} ${-width} 0z`,
  ),
  filledPath(
    '#ffffff',
    `M${x + 6} ${y - 6} q${width * 0.24} ${-width * 0.24} ${width * 0.48} ${-width * 0.14} t${width * 0.46} ${width * 0.13} q${-width * 0.5} ${width * 0.06} ${-width * 0.94} ${width * 0.01}z`,
  ),
];

/**
 * The white part of a drift starts 6 to the right of the bluish one and 6 higher, and is 0.94
 * times as wide. At a width of 200 it measures 188, which leaves 6 on both sides; at 150 only 3
 * remain on the right, because the offset does not scale. Both tracks contain the point 450, 380,
 * so the crossing moves only if both are changed.
 */
export const wolfSnow: Region = {
  name: '雪狼冰原',
  area: regionArea(2, 1),
  floor: groundTile(p, 'snow'),
  edgeColor: '#bcd6e8',
  groupGroundColor: SHADE_COLOR,
  tracks: [
    ['left', [250, 374], [450, 380], [660, 352], 'right'],
    ['top', [430, 230], [450, 380], [420, 540], 'bottom'],
  ],
  trackColors: { color: TRACK_COLOR, edgeColor: EDGE_COLOR },
  styledPaths: [
    ...snowDrift(60, 250, 200),
    ...snowDrift(640, 300, 220),
    ...snowDrift(30, 640, 180),
    ...snowDrift(500, 640, 150),
    footprints('#a9c3d8', [130, 470], [36, 14]),
    footprints('#a9c3d8', [560, 250], [30, -22]),
  ],
  ponds: [
    {
      x: 680,
      y: 540,
      rx: 170,
      ry: 76,
      water: { shallow: '#bfe6f6', deep: '#a3d8f0', bank: '#ffffff', rim: '#b4cde0', light: '#ffffff' },
      bankPlants: [rock(0.5, 1), scaledArt(0.45, iceCrystals), rock(0.4, 3), rock(0.6, 2)],
    },
  ],
  decorationGroups: [
    [170, 160, 6, 40, [youngTree, rock(0.4, 1), youngTree]],
    [800, 150, 5, 36, [scaledArt(0.7, iceCrystals), rock(0.5, 2), scaledArt(0.5, iceCrystals)]],
    [270, 590, 5, 36, [scaledArt(0.6, iceCrystals), scaledArt(0.8, iceCrystals), rock(0.4, 1)]],
  ],
  singleDecorations: [
    [scaledArt(0.9, iceCrystals), 300, 270],
    [scaledArt(0.6, iceCrystals), 340, 284],
    [youngTree, 600, 160],
    [youngTree, 70, 440],
    [youngTree, 860, 660],
  ],
  wallDecorations: [scaledArt(0.75, tree(p, 'snowy', 1)), iceCrystals, scaledArt(0.65, tree(p, 'snowy', 2))],
};

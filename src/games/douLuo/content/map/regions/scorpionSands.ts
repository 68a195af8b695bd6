/*
 * Describes a desert region with dunes, an oasis, cacti and half-buried remains. Each dune is
 * computed from a left foot and a width and yields two paths, which are spread into the list of
 * ground drawings. The other art is made from shared drawing functions, given local colours and
 * sizes, and placed by position inside the region.
 */
import {
  buriedSkeleton,
  clearWater,
  dryGrass,
  filledPath,
  flower,
  groundTile,
  pot,
  strokedPath,
  tree,
  tuftOfGrass,
} from '#kit';
import { valley as p, valleyWith } from '../../palette.ts';
import { rocksIn, scaledArt } from '../decorations.ts';
import { footprints } from '../groundDrawings.ts';
import { regionArea } from '../plan.ts';
import type { Region } from '../Region.ts';

/**
 * The sand colour is used for the floor and handed to the skeleton as well, so that the sand
 * covering the bones matches the ground.
 */
const [SAND_COLOR, SHADE_COLOR, CREST_COLOR] = ['#f0d391', '#dfbb75', '#fbe8b8'] as const;
const grass = scaledArt(0.7, dryGrass);
const rock = rocksIn('#d8b088');

/** A sand dune with a bright crest and a dark side. */
const dune = (x: number, y: number, width: number) => [
  filledPath(
    SHADE_COLOR,
    `M${x} ${y} q${width * 0.3} ${-width * 0.2} ${width * 0.55} ${-width * 0.12} t${width * 0.45} ${width * 0.1} q${-width * 0.5} ${width * 0.16} ${-width} ${width * 0.02}z`,
  ),
  strokedPath(
    CREST_COLOR,
    7,
    `M${x} ${y} q${width * 0.3} ${-width * 0.2} ${width * 0.55} ${-width * 0.12} t${width * 0.45} ${width * 0.1}`,
  ),
];

/**
 * A dune's steps are relative and add up to zero, so its outline closes where it began. With a
 * width of 250 it goes 137.5 across and 30 up, 112.5 across and 25 down, then 250 back and 5 down.
 * The crest repeats the first two steps as an open line, so a change to the curve belongs in both
 * texts. Both tracks share the point 430, 366, where the one from below joins.
 */
export const scorpionSands: Region = {
  name: '毒蝎沙地',
  area: regionArea(1, 0),
  floor: groundTile(valleyWith({ ground: SAND_COLOR }), 'sand'),
  edgeColor: '#cfa765',
  groupGroundColor: '#e6c57f',
  tracks: [
    ['left', [250, 352], [430, 366], [660, 344], 'right'],
    ['bottom', [410, 520], [430, 366]],
  ],
  trackColors: { color: '#f8e2ac', edgeColor: '#dcb872' },
  styledPaths: [
    ...dune(60, 250, 250),
    ...dune(560, 130, 280),
    ...dune(40, 560, 200),
    ...dune(480, 290, 170),
    footprints('#dcb872', [520, 500], [34, -18]),
    strokedPath('#c99f5c', 4, 'M150 470l30 14l-8 24l30 16 M180 484l28 -14 M172 508l-26 10'),
  ],
  ponds: [
    {
      x: 690,
      y: 570,
      rx: 130,
      ry: 56,
      water: { ...clearWater, bank: '#b9c07a', rim: '#cfa765' },
      bankPlants: [
        tuftOfGrass(valleyWith({ ground: '#8fbf6a' })),
        scaledArt(0.8, flower(p, 1)),
        rock(0.5, 2),
        grass,
      ],
    },
  ],
  decorationGroups: [
    [800, 230, 4, 36, [grass, rock(0.5, 1)]],
    [330, 560, 4, 34, [grass, scaledArt(0.5, tree(p, 'cactus', 1))]],
    [110, 130, 4, 34, [rock(0.6, 1), rock(0.4, 3), grass]],
  ],
  singleDecorations: [
    [buriedSkeleton(SAND_COLOR), 300, 210],
    [scaledArt(0.8, pot('#c9784a')), 546, 236],
    [scaledArt(0.5, tree(p, 'cactus', 1)), 700, 240],
    [rock(0.7, 2), 90, 650],
    [scaledArt(0.45, tree(p, 'cactus', 2)), 210, 660],
  ],
  wallDecorations: [scaledArt(0.8, tree(p, 'cactus', 1)), rock(1, 2), scaledArt(0.7, tree(p, 'cactus', 2))],
};

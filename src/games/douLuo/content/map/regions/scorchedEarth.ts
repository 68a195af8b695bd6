/*
 * Describes a burnt region with lava ponds, glowing cracks and charred wood. The cracks come from
 * one path text that is stroked three times, and the ponds share one set of lava colours.
 * Everything ends up in a single Region object whose positions count from the region's own corner.
 */
import type { WaterColors } from '#kit';
import { groundTile, strokedPath, torch, tree } from '#kit';
import { valley as p, valleyWith } from '../../palette.ts';
import { rocksIn, scaledArt, treeStump } from '../decorations.ts';
import { regionArea } from '../plan.ts';
import type { Region } from '../Region.ts';

const [EARTH_COLOR, COAL_COLOR] = ['#8a5550', '#6f4a4a'] as const;
const rock = rocksIn(COAL_COLOR);
/**
 * Only the size varies, so the small trees on the ground (0.4 and 0.45) and the larger one on the
 * wall (0.7) keep the same shape and tint.
 */
const charredTree = (size: number) => scaledArt(size, tree(p, 'bare', 1), '#8f6a6a');
const charredStump = scaledArt(1, treeStump, '#a07878');

/**
 * Unlike the water of the other regions with their own colours, the deep tone is brighter than the
 * shallow one, which makes the middle glow.
 */
export const lavaColors: WaterColors = {
  shallow: '#ff8f3a',
  deep: '#ffb84a',
  bank: '#6a3c3a',
  rim: '#4f2c2c',
  light: '#fff0b0',
};
/** Cracks in the ground with glowing lava. */
const glowingCracks = (d: string) => [
  strokedPath('#5a3030', 20, d),
  strokedPath('#ff7a2e', 11, d),
  strokedPath('#ffd25a', 4, d),
];

/**
 * The cracks are listed from the widest stroke to the narrowest: 20 dark, 11 orange, 4 yellow.
 * That leaves a dark border of 4.5 and an orange one of 3.5 on each side; in another order the
 * wide stroke would hide the rest. Side cracks start at points of the main ones, such as 650, 260
 * and 250, 520, so move those points together.
 */
export const scorchedEarth: Region = {
  name: '烈焰焦土',
  area: regionArea(2, 2),
  floor: groundTile(valleyWith({ soil: EARTH_COLOR }), 'soil'),
  edgeColor: '#5f3634',
  groupGroundColor: '#74443f',
  tracks: [['left', [250, 344], [380, 336], [420, 240], 'top']],
  trackColors: { color: '#a8756a', edgeColor: '#6a3e3a' },
  styledPaths: glowingCracks(
    'M560 90L600 150L580 210L650 260L640 330L720 380 M650 260L730 240L790 270 M60 470L130 500L170 470L250 520L320 510L350 570L440 600 M250 520L230 590L270 650',
  ),
  ponds: [
    {
      x: 640,
      y: 530,
      rx: 150,
      ry: 66,
      water: lavaColors,
      bankPlants: [rock(0.6, 1), rock(0.5, 2), rock(0.4, 3)],
    },
    { x: 190, y: 190, rx: 106, ry: 46, water: lavaColors, bankPlants: [rock(0.5, 3), rock(0.6, 2)] },
  ],
  decorationGroups: [
    [800, 150, 5, 36, [rock(0.7, 1), rock(0.5, 2)]],
    [90, 620, 4, 36, [rock(0.6, 2), rock(0.4, 1)]],
    [840, 600, 4, 34, [rock(0.5, 3), rock(0.7, 2)]],
  ],
  singleDecorations: [
    [charredStump, 330, 130],
    [charredStump, 840, 400],
    [charredStump, 560, 420],
    [charredTree(0.4), 500, 220],
    [charredTree(0.45), 60, 460],
    [charredTree(0.4), 520, 650],
  ],
  wallDecorations: [torch(p), charredTree(0.7), rock(1, 1)],
};

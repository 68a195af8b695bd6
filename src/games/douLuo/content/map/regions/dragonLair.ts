/*
 * Describes the dragon lair as data for the map, along with the two drawings used only here: a
 * heap of gold and a nest of eggs. Lava colours come from the scorched region, so a change there
 * shows here too. In the nest, the offsets, colours and tilts are parallel lists with one entry
 * per egg, so another egg needs a value in each. Drawings are made once and placed several times,
 * partly at other sizes.
 */
import {
  artAt,
  buriedSkeleton,
  chest,
  crystals,
  disc,
  fineline,
  groundShadow,
  groundTile,
  line,
  moved,
  outlined,
  outlinedLine,
  oval,
  path,
  strokedPath,
  times,
  torch,
} from '#kit';
import { valley as p, valleyWith } from '../../palette.ts';
import { rocksIn, scaledArt } from '../decorations.ts';
import { magicCircle } from '../groundDrawings.ts';
import { COLUMN_X, LAIR_ROW, REGION_SIZE } from '../plan.ts';
import type { Region } from '../Region.ts';
import { lavaColors } from './scorchedEarth.ts';

/**
 * The skeletons receive this colour too, so they still match the floor when it changes.
 */
const EARTH_COLOR = '#7561ac';
const rock = rocksIn('#8d7cc0');
const pinkCrystals = crystals('#ff6ad8');

/** A heap of gold with a crown on top. */
const treasure = artAt(
  -96,
  -66,
  192,
  82,
  groundShadow(88, 13) +
    path(
      'M-84 2 Q-60 -20 -40 -26 Q-14 -58 8 -50 Q34 -44 46 -22 Q70 -16 84 2 Q0 16 -84 2z',
      '#f0b53a',
      outlined,
    ) +
    times(16, (i) => {
      // Spreads the coins from -66 to 65 in an order that looks random but stays the same.
      const x = ((i * 41) % 132) - 66;
      // The heap gets lower towards its sides: the range is 40 in the middle and never below 4.
      // For i = 1, x is -25, the range is 26.25 and y becomes -27.
      const y = -4 - ((i * 23) % Math.max(4, 40 - Math.abs(x) * 0.55));
      return oval(x, y, 9, 5.5, i % 3 ? '#ffd95a' : '#fff0a0', fineline);
    }) +
    disc(-26, -24, 7, '#ff5a78', fineline) +
    disc(30, -20, 6, '#5ad0ff', fineline) +
    path('M4 -52 L0 -62 L8 -57 L14 -65 L20 -57 L28 -62 L24 -50z', '#ffd95a', outlined),
);
/** A nest with three dragon eggs. */
const dragonNest = artAt(
  -84,
  -62,
  168,
  84,
  groundShadow(78, 14, 0, 4) +
    oval(0, -4, 70, 22, '#6a4a5c', outlined) +
    oval(0, -8, 56, 14, '#4a3348') +
    times(3, (i) =>
      moved(
        [-30, 4, 34][i]!,
        [-8, -2, -9][i]!,
        path(
          'M-17 0 Q-18 -44 0 -46 Q18 -44 17 0 Q0 8 -17 0z',
          ['#ff9ad8', '#b8a0ff', '#ffb08a'][i]!,
          outlined,
        ) + line('M-7 -30 l7 7 l6 -8 M-9 -12 l6 5', '#ffffff', 4),
        [-8, 0, 9][i],
      ),
    ) +
    outlinedLine('M-72 -2 Q-30 18 20 12 T74 0', '#8a6478', 7) +
    line('M-60 2 l-14 -8 M-20 12 l-10 10 M40 10 l10 10', '#8a6478', 5),
);

/**
 * This region is 1300 high, so local y values go beyond the 700 of the others. The magic circle is
 * centred at 650, half the height, and the track from the left gate ends at 270, 650, just inside
 * its rim. The dark ring beneath it is a separate path with its own numbers, starting at 260 (450
 * - 190), so both must be moved together. Eggs, gold and skeletons are placed around the circle
 * and the two lava ponds.
 */
export const dragonLair: Region = {
  name: '魔龙巢穴',
  area: [COLUMN_X[3], LAIR_ROW.y, REGION_SIZE.width, LAIR_ROW.height],
  floor: groundTile(valleyWith({ soil: EARTH_COLOR }), 'soil'),
  edgeColor: '#4a3b78',
  groupGroundColor: '#66529c',
  tracks: [['left', [160, 654], [270, 650]]],
  trackColors: { color: '#9383c6', edgeColor: '#594890' },
  styledPaths: [
    // The magic circle on which the dragon king appears.
    strokedPath('#4a3b78', 16, 'M260 650a190 116 0 1 0 380 0a190 116 0 1 0 -380 0'),
    magicCircle('#ff9aea', 450, 650, 190),
    strokedPath(
      '#4f3f84',
      11,
      'M120 380q30 50 20 110 M156 372q32 54 22 118 M192 372q30 50 20 108 M700 900q40 30 44 92 M738 890q38 32 44 92 M774 886q34 30 40 84',
    ),
  ],
  ponds: [
    {
      x: 700,
      y: 240,
      rx: 130,
      ry: 58,
      water: lavaColors,
      bankPlants: [rock(0.6, 1), rock(0.5, 2), scaledArt(0.5, pinkCrystals)],
    },
    {
      x: 190,
      y: 1070,
      rx: 130,
      ry: 60,
      water: lavaColors,
      bankPlants: [rock(0.5, 3), scaledArt(0.5, pinkCrystals), rock(0.6, 2)],
    },
  ],
  decorationGroups: [
    [120, 200, 6, 40, [scaledArt(0.8, pinkCrystals), rock(0.5, 1), scaledArt(0.6, pinkCrystals)]],
    [800, 560, 5, 38, [scaledArt(0.7, pinkCrystals), rock(0.6, 2)]],
    [90, 850, 5, 36, [scaledArt(0.7, pinkCrystals), rock(0.5, 2)]],
    [560, 1200, 6, 40, [scaledArt(0.8, pinkCrystals), rock(0.5, 1), scaledArt(0.6, pinkCrystals)]],
  ],
  singleDecorations: [
    [treasure, 420, 250],
    [scaledArt(0.8, chest(p, true)), 500, 306],
    [dragonNest, 640, 420],
    [buriedSkeleton(EARTH_COLOR), 350, 446],
    [treasure, 480, 980],
    [scaledArt(0.7, treasure), 790, 1140],
    [buriedSkeleton(EARTH_COLOR), 650, 1080],
    [dragonNest, 330, 900],
  ],
  wallDecorations: [pinkCrystals, torch(p)],
};

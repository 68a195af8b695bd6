/*
 * Lays out a blue-grey graveyard as plain data: floor, tracks, ground drawings, loose decorations
 * and wall ornaments in one Region object. Art pieces are built first as constants and then placed
 * by position, some of them many times. Positions count from the region's own corner, and
 * sceneryParts shows how such scenery is moved by the area's left and top. Gate names inside a
 * track are placeholders that become points there too.
 */
import {
  artAt,
  darker,
  flower,
  groundShadow,
  groundTile,
  lighter,
  line,
  outlined,
  oval,
  path,
  pot,
  strokedPath,
  torch,
  tree,
  tuftOfGrass,
} from '#kit';
import { valley as p, valleyWith } from '../../palette.ts';
import { rocksIn, scaledArt, treeStump } from '../decorations.ts';
import { magicCircle } from '../groundDrawings.ts';
import { regionArea } from '../plan.ts';
import type { Region } from '../Region.ts';

/**
 * The earth colour serves both the floor and, darkened, the mound under each grave, so the two
 * change together.
 */
const [EARTH_COLOR, STONE_COLOR] = ['#7c86a4', '#aab4cc'] as const;
const paleGrass = tuftOfGrass(valleyWith({ ground: '#8fa0b8' }));
const rock = rocksIn('#9fa8c6');
const graveFlower = scaledArt(0.8, flower(p, 5));

/** A low gravestone on a mound of earth. */
const grave = (lean: number) =>
  artAt(
    -56,
    -62,
    112,
    92,
    oval(0, 10, 46, 17, darker(EARTH_COLOR, 0.28)) +
      oval(0, 7, 42, 14, darker(EARTH_COLOR, 0.12)) +
      groundShadow(28, 6, 0, -4) +
      path(
        `M-22 -4 L${-22 + lean} -38 Q${lean} -62 ${22 + lean} -38 L22 -4 Q0 2 -22 -4z`,
        STONE_COLOR,
        outlined,
      ) +
      line(
        `M${-11 + lean * 0.6} -34 H${11 + lean * 0.6} M${-7 + lean * 0.4} -23 H${7 + lean * 0.4}`,
        darker(STONE_COLOR, 0.3),
        4,
      ) +
      line(`M${-15 + lean * 0.7} -40 Q${-8 + lean} -50 ${lean} -50`, lighter(STONE_COLOR, 0.5), 3.5),
  );
/**
 * Only the upper part of the stone follows the lean; the foot stays between -22 and 22. With 7 the
 * shoulders move to -15 and 29, and the carved lines shift by 4.2 and 2.8, less the nearer they
 * are to the foot.
 */
const [uprightGrave, leaningGrave] = [grave(0), grave(7)];

/**
 * The second track ends at 415, 360, a point of the first, so that the two join; move both
 * together. The first ends at 760, 350, where the magic circle is drawn. Three flowers and two
 * pots stand 28 to 40 to the right of a grave and 22 to 26 below it, so they have to be moved
 * along with it.
 */
export const graveyard: Region = {
  name: '幽魂墓园',
  area: regionArea(2, 0),
  floor: groundTile(valleyWith({ soil: EARTH_COLOR }), 'soil'),
  edgeColor: '#596284',
  groupGroundColor: '#6d7898',
  tracks: [
    ['left', [250, 360], [415, 360], [600, 350], [760, 350]],
    ['bottom', [420, 500], [415, 360]],
  ],
  trackColors: { color: '#98a2bc', edgeColor: '#667091' },
  styledPaths: [
    strokedPath(
      '#b6bfd4',
      7,
      'M120 340l22 6 M230 366l24 -4 M350 352l20 8 M520 370l24 -6 M640 344l22 8 M402 470l22 6 M420 570l20 -6',
    ),
    magicCircle('#b9f0ff', 760, 350, 96),
  ],
  decorationGroups: [
    [150, 610, 6, 32, [paleGrass, graveFlower, paleGrass]],
    [640, 620, 6, 34, [paleGrass, rock(0.5, 2), graveFlower]],
    [820, 470, 4, 28, [paleGrass]],
    [560, 470, 4, 28, [paleGrass]],
  ],
  singleDecorations: [
    [uprightGrave, 110, 180],
    [leaningGrave, 240, 186],
    [uprightGrave, 370, 190],
    [leaningGrave, 560, 180],
    [uprightGrave, 690, 186],
    [uprightGrave, 820, 180],
    [leaningGrave, 120, 500],
    [uprightGrave, 260, 506],
    [uprightGrave, 560, 560],
    [leaningGrave, 700, 550],
    [graveFlower, 142, 204],
    [graveFlower, 730, 210],
    [graveFlower, 288, 532],
    [scaledArt(0.55, pot('#8f98b8')), 404, 212],
    [scaledArt(0.55, pot('#8f98b8')), 594, 584],
    [scaledArt(1, treeStump, '#a8b0d8'), 820, 610],
  ],
  wallDecorations: [scaledArt(0.75, tree(p, 'bare', 1)), torch(p), scaledArt(0.7, tree(p, 'bare', 3))],
};

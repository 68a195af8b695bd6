/*
 * Describes the village's gardens, pond and campfire as scenery data. Positions count from the
 * area's corner at 70, 960, so the campfire at 596, 500 stands at 666, 1460 on the map, the
 * coordinates that the huts and tent in the walls use.
 */
import { campfire, clearWater, flower, tuftOfGrass } from '#kit';
import { valley as p } from '../palette.ts';
import { fallenTrunk, rocksIn, scaledArt, treeStump } from './decorations.ts';
import type { AreaScenery } from './Region.ts';

const rock = rocksIn(p.stone);
const grass = tuftOfGrass(p);
/**
 * The order of the numbers decides which name gets which kind. All four entries exist, which is
 * why the later uses may rule out undefined.
 */
const [redFlower, violetFlower, whiteFlower, yellowFlower] = [2, 3, 4, 1].map((kind) =>
  scaledArt(0.9, flower(p, kind)),
);

/** Gardens beside the path, and a campfire in front of the tent. */
export const village: AreaScenery = {
  area: [70, 960, 940, 720],
  groupGroundColor: '#6dba94',
  ponds: [
    {
      x: 116,
      y: 206,
      rx: 84,
      ry: 38,
      water: clearWater,
      bankPlants: [grass, rock(0.4, 2), grass, rock(0.5, 1)],
    },
  ],
  decorationGroups: [
    [80, 84, 6, 26, [violetFlower!, violetFlower!, whiteFlower!, grass]],
    [252, 120, 6, 25, [yellowFlower!, yellowFlower!, redFlower!, grass]],
    [84, 560, 6, 28, [redFlower!, whiteFlower!, grass]],
    [246, 640, 6, 25, [yellowFlower!, violetFlower!, grass]],
    [576, 690, 5, 25, [whiteFlower!, grass]],
    [880, 470, 6, 28, [violetFlower!, redFlower!, grass]],
  ],
  singleDecorations: [
    [scaledArt(0.9, treeStump), 300, 540],
    [scaledArt(0.8, fallenTrunk), 730, 476],
    [campfire(p), 596, 500],
  ],
};

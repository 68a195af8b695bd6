import type { PartSource } from '#kit';
import {
  clearWater,
  decorationsAlongBank,
  distanceToPaths,
  isOutside,
  lilyPad,
  picture,
  place,
  pondPaths,
  rock,
  scatteredPoints,
  shape,
  smoothPath,
  strokedPath,
  tuftOfGrass,
} from '#kit';
import { wild } from '../palette.ts';
import { bareGround } from './bareGround.ts';
import { decorationGroups } from './decorationGroups.ts';
import { flowers } from './flowerFields.ts';
import type { Landmark } from './landmarks.ts';
import { landmarks, soloLandmarks } from './landmarks.ts';
import { ponds, ROAD_WIDTH, roads, WORLD_CENTER, WORLD_SIDE } from './worldLayout.ts';

// Roads, ponds, meadows and landmarks between the hut and the mines. None of them is an obstacle.

/** Decorations are scattered up to this distance from the hut, and this many positions are tried. */
const [DECORATED_RADIUS, TRIED_POSITIONS] = [4900, 200];
/** Distances from the hut that keep its yard free. */
const HUT_MARGIN = { x: 560, y: 460 } as const;

/** Whether a decoration of this radius would cover nothing here. */
const isFree = ({ x, y }: { x: number; y: number }, radius: number): boolean =>
  (Math.abs(x) > HUT_MARGIN.x || Math.abs(y) > HUT_MARGIN.y) &&
  distanceToPaths(roads, { x, y }) > radius + ROAD_WIDTH / 2 &&
  [...landmarks, ...soloLandmarks].every(([, atX, atY]) => Math.hypot(x - atX, y - atY) > radius + 70) &&
  isOutside({ x, y }, ponds, radius);

const MIN_GROUP_SPACING = 330;
const groupPositions = scatteredPoints(TRIED_POSITIONS, [
  -DECORATED_RADIUS,
  -DECORATED_RADIUS,
  2 * DECORATED_RADIUS,
  2 * DECORATED_RADIUS,
])
  .filter((position) => isFree(position, 110))
  .filter(({ x, y }, i, all) =>
    all.slice(0, i).every((other) => Math.hypot(x - other.x, y - other.y) > MIN_GROUP_SPACING),
  );

const roadPaths = roads.map((road) => smoothPath(road.map(([x, y]) => [WORLD_CENTER + x, WORLD_CENTER + y])));
const pondsOnMap = ponds.map((pond) => ({ ...pond, x: WORLD_CENTER + pond.x, y: WORLD_CENTER + pond.y }));
const bankPlants = [tuftOfGrass(wild), rock(wild, 2), tuftOfGrass(wild), tuftOfGrass(wild), rock(wild, 4)];
/** Objects that are at least this high can hide characters, so the game sorts them together by depth. */
const MIN_TALL_HEIGHT = 90;
const landmarkPictures = (drawings: readonly Landmark[], options: Partial<PartSource> = {}): PartSource[] =>
  [...drawings]
    .sort((a, b) => a[2] - b[2])
    .map(([art, x, y], i) => {
      const name = -art.y >= MIN_TALL_HEIGHT ? `tall${i}${options.name ?? ''}` : undefined;
      return picture(art, { x: WORLD_CENTER + x, y: WORLD_CENTER + y, ...options, name });
    });

export const scenery: readonly PartSource[] = [
  ...flowers,
  shape('drawing', {
    width: WORLD_SIDE,
    height: WORLD_SIDE,
    paths: [
      ...roadPaths.map((path) => strokedPath('#b59a5e', ROAD_WIDTH + 14, path)),
      ...roadPaths.map((path) => strokedPath('#dcc48c', ROAD_WIDTH, path)),
      ...pondsOnMap.flatMap((pond) => pondPaths(pond, clearWater)),
    ],
  }),
  // Every second time, the groups are mirrored.
  ...groupPositions.map(({ x, y }, i) =>
    picture(decorationGroups[i % decorationGroups.length]!, {
      x: WORLD_CENTER + x,
      y: WORLD_CENTER + y,
      ...(Math.floor(i / decorationGroups.length) % 2 ? { scaleX: -1 } : {}),
    }),
  ),
  ...pondsOnMap.flatMap((pond) => [
    ...decorationsAlongBank(pond, bankPlants),
    picture(lilyPad(wild, 1), { x: pond.x + pond.rx * 0.4, y: pond.y + 16 }),
    picture(lilyPad(wild, 2), { x: pond.x - pond.rx * 0.3, y: pond.y - 30 }),
  ]),
  ...landmarkPictures(landmarks),
  ...landmarkPictures(soloLandmarks, { name: 'OfOne', visibleOn: { home: ['one'] } }),
  place(bareGround, { name: 'bare' }),
];

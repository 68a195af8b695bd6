import type { Art, Block, ComponentSource, PartSource } from '#kit';
import { at, component, compose, picture, pingPongSteps, place } from '#kit';
import { LANDING_PLACE, landComponent } from './land.ts';
import { landingPlaceWaterEdge } from './landingPlace.ts';
import { areaMarker, wallAround } from './markers.ts';
import type { ShoreLook } from './shoreLooks.ts';
import { shoreLooks } from './shoreLooks.ts';
import { BODY_SIZE, MAP_SIZE, MAX_WALKING_Y, MIN_FISHING_X, SHORE_X } from './size.ts';
import { parkedCar, standParts } from './stands.ts';
import { FOAM_X, foamPart, waterPart } from './water.ts';

/** Height of the wall along the upper edge. It keeps the player's feet below y = 310. */
const TOP_WALL_HEIGHT = 200;
const mapEdgeWalls: readonly Block[] = [
  { x: 0, y: 0, width: SHORE_X + 200, height: TOP_WALL_HEIGHT },
  { x: SHORE_X + BODY_SIZE.width / 2 + 2, y: 0, width: 100, height: MAP_SIZE.height },
  { x: -60, y: 0, width: 130, height: MAP_SIZE.height },
  { x: 0, y: MAX_WALKING_Y, width: SHORE_X + 200, height: MAP_SIZE.height - MAX_WALKING_Y },
];

/** The player starts in front of this area. */
const CAR_AREA = { x: 200, y: 330, width: 220, height: 120 } as const;

/** Positions of the obstacles. Those that are visible together look different. */
const obstaclePositions = [
  [380, 740],
  [900, 730],
  [660, 960],
] as const;
const OBSTACLE_GROUP = { spacing: 34, width: 130 } as const;

/**
 * Draws two objects behind a third one. The group is at least as tall as the player, so that players see what stops
 * them.
 */
function obstacleGroup(mainObject: Art, sideObject: Art): Art {
  const offsetY = ({ y }: Art) => Math.min(0, -BODY_SIZE.height - 2 - y);
  return compose(
    at(-OBSTACLE_GROUP.spacing, offsetY(mainObject), mainObject),
    at(OBSTACLE_GROUP.spacing, offsetY(sideObject), sideObject),
    at(0, 0, mainObject),
  );
}

/**
 * Returns a map. Some of its parts have a fixed index: 0 is the fishing area, 2 is the car, 3 to 6 are the edges of the
 * land, and 7 is the landing place.
 */
function shoreMap(look: ShoreLook, id: number): ComponentSource {
  const { obstacles } = look;
  return component(`Map${id}`, MAP_SIZE.width, MAP_SIZE.height, {
    clickThrough: true,
    parts: [
      areaMarker('water', {
        x: MIN_FISHING_X + BODY_SIZE.width / 2,
        y: 0,
        width: SHORE_X - MIN_FISHING_X,
        height: MAP_SIZE.height,
      }),
      place(
        component(`Ground${id}`, MAP_SIZE.width, MAP_SIZE.height, {
          clickThrough: true,
          parts: [place(landComponent(look, id)), waterPart(look, id)],
        }),
      ),
      areaMarker('car', CAR_AREA),
      ...mapEdgeWalls.map((area, i) => areaMarker(`wall${i}`, area)),
      areaMarker('ready', { ...LANDING_PLACE, y: 300, height: MAP_SIZE.height - 300 }),
      foamPart(look, id),
      place(
        component(`Quay${id}`, MAP_SIZE.width, MAP_SIZE.height, {
          clickThrough: true,
          parts: landingPlaceWaterEdge(look),
        }),
      ),
      picture(parkedCar, { x: CAR_AREA.x + CAR_AREA.width / 2, y: CAR_AREA.y + CAR_AREA.height - 8 }),
      ...standParts(id !== shoreLooks.length),
      ...obstaclePositions.flatMap(([x, baseY], i): PartSource[] => {
        const [one, other] = [0, 1].map((offset) => obstacles[(i + id + offset) % obstacles.length]!);
        const groupArt = obstacleGroup(one!, other!);
        return [
          picture(groupArt, { x, y: baseY }),
          areaMarker(
            `wall${i + 20}`,
            wallAround(x - OBSTACLE_GROUP.width / 2, OBSTACLE_GROUP.width, baseY + groupArt.y, baseY),
          ),
        ];
      }),
    ],
    transitions: {
      t0: { autoplay: -1, steps: pingPongSteps('foam', { x: FOAM_X }, { x: FOAM_X - 9 }, 1700) },
    },
  });
}

export const maps: readonly ComponentSource[] = shoreLooks.map((each, i) => shoreMap(each, i + 1));

import type { ComponentSource, PartSource } from '#kit';
import { component, groundTile, landscape, picture, place, tiledBeyondMap, woodsAround } from '#kit';
import { eatingPlayer } from '../actors.ts';
import { beastPictures } from '../beasts.ts';
import { kingsHeights } from './kingsHeights.ts';
import type { MapScenery } from './MapScenery.ts';
import { PORTAL_SIZE, portal, SPAWNER_SIZE, spawnerButton, templeFloor } from './mapObjects.ts';
import { CROSSING_SIZE, crossing, laneTile, ROAD_WIDTH, roadTile } from './road.ts';
import { templeWoods } from './templeWoods.ts';

/** Size of a map. It has no obstacles: they would stop the beasts, while the player's sword could still hit them. */
const MAP_SIZE = { width: 2720, height: 1230 } as const;
/**
 * Heights of the two roads. The first one is so high that the bag at the bottom of the screen doesn't cover its circles.
 */
const ROAD_MIDDLES_Y = [210, 910] as const;
/** Distance from the middle of the circles down to the middle of their road. Leaves space for the captions. */
const ROAD_OFFSET_Y = 12;
/** The lane from the end of the upper road down to the lower road. */
const LANE = { x: 2465, y: 279, width: ROAD_WIDTH, height: 587 } as const;
/**
 * Each map has ten circles: five along the upper road to the right, then five along the lower road back to the left.
 */
const CIRCLES_PER_ROAD = 5;
const FIRST_CIRCLE_X = 660;
const CIRCLE_SPACING = 410;

interface MapSource extends MapScenery {
  readonly id?: string;
  readonly firstBeastId: number;
  /** Child index of the unit layer. The circles, the teleport and the player come after it. */
  readonly unitLayerIndex: number;
  readonly player: { readonly x: number; readonly y: number };
  readonly teleport: { readonly name: string; readonly x: number; readonly y: number };
}

/** The ground of a map, with roads and flat decorations. Characters can walk over all of it. */
function mapBackground(name: string, { palette, land, templeFloors }: MapScenery): ComponentSource {
  const [lawn, ...decorations] = landscape(MAP_SIZE, land);
  const templeFloorPicture = templeFloor(palette);
  const roads: PartSource[] = [
    ...ROAD_MIDDLES_Y.map((y) =>
      picture(roadTile(palette), {
        ...tiledBeyondMap(MAP_SIZE),
        y: y + ROAD_OFFSET_Y - ROAD_WIDTH / 2,
        height: ROAD_WIDTH,
      }),
    ),
    picture(laneTile(palette), { ...LANE, tiled: true }),
    ...ROAD_MIDDLES_Y.map((y, i) =>
      picture(crossing(palette, i === 0 ? 'down' : 'up'), {
        x: LANE.x + (ROAD_WIDTH - CROSSING_SIZE.width) / 2,
        y: y + ROAD_OFFSET_Y - CROSSING_SIZE.height / 2,
      }),
    ),
  ];
  return component(`${name}Ground`, MAP_SIZE.width, MAP_SIZE.height, {
    clickThrough: true,
    parts: [
      picture(groundTile(palette, 'grass'), tiledBeyondMap(MAP_SIZE)),
      lawn!,
      ...roads,
      ...templeFloors.map(([x, y]) => picture(templeFloorPicture, { x, y })),
      ...decorations,
    ],
  });
}

function mapComponent(name: string, source: MapSource): ComponentSource {
  const { id, firstBeastId, unitLayerIndex, player, teleport, trees } = source;
  const circles = Array.from({ length: CIRCLES_PER_ROAD * 2 }, (_, i) => {
    const [row, column] = [Math.floor(i / CIRCLES_PER_ROAD), i % CIRCLES_PER_ROAD];
    const beastId = firstBeastId + i;
    return place(spawnerButton, {
      name: `enemy${beastId}`,
      x:
        FIRST_CIRCLE_X +
        (row ? CIRCLES_PER_ROAD - 1 - column : column) * CIRCLE_SPACING -
        SPAWNER_SIZE.width / 2,
      y: ROAD_MIDDLES_Y[row]! - SPAWNER_SIZE.height / 2,
      icon: beastPictures[`gw_${beastId}`],
    });
  });
  return component(name, MAP_SIZE.width, MAP_SIZE.height, {
    id,
    parts: [
      place(mapBackground(name, source)),
      place(component('UnitLayer', 0, 0, { clickThrough: true, parts: [] }), {
        name: 'Box',
        index: unitLayerIndex,
      }),
      ...circles,
      place(portal, {
        name: teleport.name,
        x: teleport.x - PORTAL_SIZE / 2,
        y: teleport.y - PORTAL_SIZE / 2,
      }),
      place(eatingPlayer, { name: 'player', index: unitLayerIndex + 12, ...player }),
      ...woodsAround(MAP_SIZE, trees),
    ],
  });
}

export const map1 = mapComponent('map1', {
  firstBeastId: 1,
  unitLayerIndex: 8,
  player: { x: 390, y: 312 },
  teleport: { name: 'teleportNext', x: 2540, y: 560 },
  ...templeWoods,
});

export const map2 = mapComponent('map2', {
  id: 'i4s1o',
  firstBeastId: 11,
  unitLayerIndex: 14,
  player: { x: 390, y: 312 },
  teleport: { name: 'teleportBack', x: 440, y: 590 },
  ...kingsHeights,
});

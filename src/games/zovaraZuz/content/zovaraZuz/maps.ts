import type { ComponentSource, PartSource } from '#kit';
import { component, groundTile, landscape, picture, place, tiledBeyond, woodsAround } from '#kit';
import { eatingPlayer } from '../actors.ts';
import { beasts } from '../beasts.ts';
import type { Country } from './Country.ts';
import { kingsHeights } from './kingsHeights.ts';
import { PORTAL, portal, SPAWNER, spawner, templeFloor } from './mapThings.ts';
import { CROSSING, crossing, laneTile, ROAD_WIDTH, roadTile } from './road.ts';
import { templeWoods } from './templeWoods.ts';

/** Nothing stands on it: beasts come straight, and a sword would reach over whatever stops them. */
const MAP = { width: 2720, height: 1230 } as const;
/** The middles of the two roads. Even from the upper edge all beasts of the first one are seen over the bag. */
const ROADS = [210, 910] as const;
/** A road lies so much lower than the circles on it, for these have words beneath them. */
const ROAD_LOWER = 12;
/** Leads from the end of the upper road down to the lower one: there the beasts go on. */
const LANE = { x: 2465, y: 279, width: ROAD_WIDTH, height: 587 } as const;
/** Ten circles to a map: five along each road, there and back. */
const COLUMNS = 5;
const FIRST_COLUMN = 660;
const COLUMN_STEP = 410;

interface MapSource extends Country {
  readonly id?: string;
  readonly firstBeast: number;
  /** The place of the unit layer among the children; the circles, the teleport and the player follow it. */
  readonly boxAt: number;
  readonly player: { readonly x: number; readonly y: number };
  readonly teleport: { readonly name: string; readonly x: number; readonly y: number };
}

/** All that everybody walks over. */
function ground(name: string, { palette, land, floors }: Country): ComponentSource {
  const [lawn, ...things] = landscape(MAP, land);
  const floor = templeFloor(palette);
  const roads: PartSource[] = [
    ...ROADS.map((y) =>
      picture(roadTile(palette), {
        ...tiledBeyond(MAP),
        y: y + ROAD_LOWER - ROAD_WIDTH / 2,
        height: ROAD_WIDTH,
      }),
    ),
    picture(laneTile(palette), { ...LANE, tiled: true }),
    ...ROADS.map((y, i) =>
      picture(crossing(palette, i === 0 ? 'down' : 'up'), {
        x: LANE.x + (ROAD_WIDTH - CROSSING.width) / 2,
        y: y + ROAD_LOWER - CROSSING.height / 2,
      }),
    ),
  ];
  return component(`${name}Ground`, MAP.width, MAP.height, {
    clickThrough: true,
    parts: [
      picture(groundTile(palette, 'grass'), tiledBeyond(MAP)),
      lawn!,
      ...roads,
      ...floors.map(([x, y]) => picture(floor, { x, y })),
      ...things,
    ],
  });
}

function map(name: string, source: MapSource): ComponentSource {
  const { id, firstBeast, boxAt, player, teleport, trees } = source;
  const circles = Array.from({ length: COLUMNS * 2 }, (_, i) => {
    const [row, column] = [Math.floor(i / COLUMNS), i % COLUMNS];
    const rank = firstBeast + i;
    return place(spawner, {
      name: `enemy${rank}`,
      x: FIRST_COLUMN + (row ? COLUMNS - 1 - column : column) * COLUMN_STEP - SPAWNER.width / 2,
      y: ROADS[row]! - SPAWNER.height / 2,
      icon: beasts[`gw_${rank}`],
    });
  });
  return component(name, MAP.width, MAP.height, {
    id,
    parts: [
      place(ground(name, source)),
      place(component('UnitLayer', 0, 0, { clickThrough: true, parts: [] }), { name: 'Box', index: boxAt }),
      ...circles,
      place(portal, { name: teleport.name, x: teleport.x - PORTAL / 2, y: teleport.y - PORTAL / 2 }),
      place(eatingPlayer, { name: 'player', index: boxAt + 12, ...player }),
      ...woodsAround(MAP, trees),
    ],
  });
}

export const map1 = map('map1', {
  firstBeast: 1,
  boxAt: 8,
  player: { x: 390, y: 312 },
  teleport: { name: 'teleportNext', x: 2540, y: 560 },
  ...templeWoods,
});

export const map2 = map('map2', {
  id: 'i4s1o',
  firstBeast: 11,
  boxAt: 14,
  player: { x: 390, y: 312 },
  teleport: { name: 'teleportBack', x: 440, y: 590 },
  ...kingsHeights,
});

import type { Art, ComponentSource, Palette, PartSource } from '#kit';
import {
  beyond,
  component,
  crystals,
  flower,
  flowerBed,
  groundTile,
  mushroom,
  picture,
  place,
  rock,
  scaled,
  tree,
  tuft,
  woodsAround,
} from '#kit';
import { eatingPlayer } from '../actors.ts';
import { beasts } from '../beasts.ts';
import { highlands, woods } from '../palettes.ts';
import { PORTAL, portal, SPAWNER, spawner, templeFloor } from './mapThings.ts';
import { CROSSING, crossing, laneTile, ROAD_WIDTH, roadTile } from './road.ts';

/** Nothing stands on it: beasts come straight, and a sword would reach over whatever stops them. */
const MAP = { width: 2720, height: 1230 } as const;
/** The middles of the two roads. Even from the upper edge all beasts of the first one are seen over the bag. */
const ROADS = [210, 910] as const;
/** A road lies so much lower than the circles on it, for these have words beneath them. */
const ROAD_LOWER = 12;
/** Leads from the end of the upper road down to the lower one: there the beasts go on. */
const LANE = { x: 2465, y: 279, width: ROAD_WIDTH, height: 587 } as const;
/** Along the roads between the circles, at the edges, and far from both roads: where one fights, the lawn is clear. */
const BEDS = [
  [250, 110],
  [865, 112],
  [1685, 110],
  [2110, 112],
  [140, 400],
  [1275, 390],
  [2095, 390],
  [690, 620],
  [1500, 600],
  [2370, 590],
  [455, 805],
  [1275, 805],
  [2095, 805],
  [250, 1110],
  [865, 1110],
  [1480, 1130],
  [2095, 1110],
] as const;
/** Old floors in the lawn: one where the player begins, another far from both roads. */
const FLOORS = [
  [430, 400],
  [1880, 590],
] as const;
/** Ten circles to a map: five along each road, there and back. */
const COLUMNS = 5;
const FIRST_COLUMN = 660;
const COLUMN_STEP = 410;

interface MapSource {
  readonly id?: string;
  readonly palette: Palette;
  readonly firstBeast: number;
  /** The place of the unit layer among the children; the circles, the teleport and the player follow it. */
  readonly boxAt: number;
  readonly player: { readonly x: number; readonly y: number };
  readonly teleport: { readonly name: string; readonly x: number; readonly y: number };
  /** Stand around it. */
  readonly trees: readonly Art[];
  /** Each list grows in beds of its own. */
  readonly strewn: readonly (readonly Art[])[];
}

function map(name: string, source: MapSource): ComponentSource {
  const { id, palette, firstBeast, boxAt, player, teleport, trees, strewn } = source;
  const floor = templeFloor(palette);
  const things = [
    ...FLOORS.map(([x, y]) => picture(floor, { x, y })),
    ...BEDS.flatMap(([x, y], i) =>
      flowerBed(firstBeast + i, strewn[i % strewn.length]!, i % 2 ? 5 : 7, { x, y }),
    ),
  ];
  const roads: PartSource[] = [
    ...ROADS.map((y) =>
      picture(roadTile(palette), { ...beyond(MAP), y: y + ROAD_LOWER - ROAD_WIDTH / 2, height: ROAD_WIDTH }),
    ),
    picture(laneTile(palette), { ...LANE, tiled: true }),
    ...ROADS.map((y, i) =>
      picture(crossing(palette, i === 0 ? 'down' : 'up'), {
        x: LANE.x + (ROAD_WIDTH - CROSSING.width) / 2,
        y: y + ROAD_LOWER - CROSSING.height / 2,
      }),
    ),
  ];
  /** Beneath the roads, so many by themselves that the unit layer gets its place. */
  const single = boxAt - roads.length - 2;
  const ground: PartSource[] = [
    picture(groundTile(palette, 'grass'), beyond(MAP)),
    place(component(`${name}Flowers`, MAP.width, MAP.height, { hollow: true, parts: things.slice(single) })),
    ...things.slice(0, single),
    ...roads,
  ];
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
      ...ground,
      place(component('UnitLayer', 0, 0, { hollow: true, parts: [] }), { name: 'Box', index: boxAt }),
      ...circles,
      place(portal, { name: teleport.name, x: teleport.x - PORTAL / 2, y: teleport.y - PORTAL / 2 }),
      place(eatingPlayer, { name: 'player', index: boxAt + 12, ...player }),
      ...woodsAround(MAP, trees),
    ],
  });
}

/** Small enough to step over. */
const pebble = (palette: Palette, seed: number): Art => scaled(0.45, rock(palette, seed));

export const map1 = map('map1', {
  palette: woods,
  firstBeast: 1,
  boxAt: 8,
  player: { x: 390, y: 300 },
  teleport: { name: 'teleportNext', x: 2540, y: 560 },
  trees: [tree(woods, 'round', 2), tree(woods, 'pine'), tree(woods, 'round', 5)],
  strewn: [
    [flower(woods, 1), flower(woods, 1), tuft(woods)],
    [flower(woods, 2), tuft(woods)],
    [mushroom(), tuft(woods)],
    [flower(woods, 4), flower(woods, 2)],
    [pebble(woods, 1), tuft(woods), pebble(woods, 3)],
  ],
});

export const map2 = map('map2', {
  id: 'i4s1o',
  palette: highlands,
  firstBeast: 11,
  boxAt: 14,
  player: { x: 380, y: 350 },
  teleport: { name: 'teleportBack', x: 440, y: 590 },
  trees: [tree(highlands, 'blossom', 2), tree(highlands, 'autumn', 1), tree(highlands, 'blossom', 4)],
  strewn: [
    [flower(highlands, 3), tuft(highlands)],
    [flower(highlands, 5), flower(highlands, 5), tuft(highlands)],
    [mushroom('#8a5ae0'), mushroom('#3fc0d8')],
    [pebble(highlands, 4), tuft(highlands)],
    [pebble(highlands, 1), scaled(0.5, crystals('#5ac8e8')), pebble(highlands, 3)],
  ],
});

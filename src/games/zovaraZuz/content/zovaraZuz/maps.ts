import type { Art, ComponentSource, Palette, PartSource } from '#kit';
import {
  art,
  beyond,
  box,
  bush,
  Chance,
  component,
  darker,
  flower,
  groundTile,
  lighter,
  moved,
  mushroom,
  oval,
  picture,
  place,
  tree,
  tuft,
  woodsAround,
} from '#kit';
import { eatingPlayer } from '../actors.ts';
import { beasts } from '../beasts.ts';
import { highlands, woods } from '../palettes.ts';
import { PORTAL, portal, SPAWNER, spawner } from './mapThings.ts';

/** Nothing stands on it: beasts come straight, and a sword would reach over whatever stops them. */
const MAP = { width: 2720, height: 1230 } as const;
/** The middles of the two roads. Even from the upper edge all beasts of the first one are seen over the bag. */
const ROADS = [210, 910] as const;
const ROAD_WIDTH = 150;
/** Leads from the end of the upper road down to the lower one: there the beasts go on. */
const LANE = { x: 2465, y: 290, width: ROAD_WIDTH, height: 564 } as const;
/** Where flowers grow: above, between and below the roads. */
const MEADOWS = [
  [40, 120],
  [330, 820],
  [1040, 1200],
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
  readonly strewn: readonly Art[];
}

function map(name: string, source: MapSource): ComponentSource {
  const { id, palette, firstBeast, boxAt, player, teleport, trees, strewn } = source;
  const chance = new Chance(firstBeast);
  const scattered = (count: number) =>
    Array.from({ length: count }, () => {
      const [top, bottom] = chance.pick(MEADOWS);
      return picture(chance.pick(strewn), {
        x: Math.round(chance.between(60, LANE.x - 50)),
        y: Math.round(chance.between(top, bottom)),
      });
    });
  const ground: PartSource[] = [
    picture(groundTile(palette, 'grass'), beyond(MAP)),
    place(component(`${name}Flowers`, MAP.width, MAP.height, { hollow: true, parts: scattered(70) })),
    ...ROADS.map((y) =>
      picture(roadTile(palette), { ...beyond(MAP), y: y - ROAD_WIDTH / 2 + 12, height: ROAD_WIDTH }),
    ),
    picture(laneTile(palette), { ...LANE, tiled: true }),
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
      ...scattered(boxAt - ground.length),
      place(component('UnitLayer', 0, 0, { hollow: true, parts: [] }), { name: 'Box', index: boxAt }),
      ...circles,
      place(portal, { name: teleport.name, x: teleport.x - PORTAL / 2, y: teleport.y - PORTAL / 2 }),
      place(eatingPlayer, { name: 'player', index: boxAt + 12, ...player }),
      ...woodsAround(MAP, trees),
    ],
  });
}

const roadTile = ({ soil }: Palette): Art =>
  art(
    160,
    ROAD_WIDTH,
    box(0, 0, 160, ROAD_WIDTH, 0, darker(soil, 0.06)) +
      box(0, 7, 160, ROAD_WIDTH - 14, 0, lighter(soil, 0.24)) +
      oval(40, 50, 12, 5, lighter(soil, 0.1)) +
      oval(118, 104, 9, 4, lighter(soil, 0.1)),
  );

/** The same road, but leading down. */
const laneTile = (palette: Palette): Art =>
  art(ROAD_WIDTH, 160, moved(ROAD_WIDTH, 0, roadTile(palette).svg, 90));

export const map1 = map('map1', {
  palette: woods,
  firstBeast: 1,
  boxAt: 8,
  player: { x: 400, y: 220 },
  teleport: { name: 'teleportNext', x: 2540, y: 560 },
  trees: [tree(woods, 'round', 2), tree(woods, 'pine'), tree(woods, 'round', 5)],
  strewn: [tuft(woods), tuft(woods), flower(woods, 1), flower(woods, 2), mushroom(), bush(woods, 1, true)],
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
    tuft(highlands),
    flower(highlands, 3),
    flower(highlands, 5),
    mushroom('#8a5ae0'),
    mushroom('#3fc0d8'),
  ],
});

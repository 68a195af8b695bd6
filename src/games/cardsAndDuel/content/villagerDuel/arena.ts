import type { PointData } from 'pixi.js';
import type { Art, Block, Color, PartSource } from '#kit';
import {
  barrel,
  bush,
  Chance,
  component,
  crate,
  flower,
  groundTile,
  marketStall,
  mushroom,
  picture,
  rock,
  scaled,
  shape,
  tiledBeyondMap,
  trainingDummy,
  tree,
  tuftOfGrass,
  woodsAround,
} from '#kit';
import { drawEmblem, drawFlag, drawRopeQuarter, drum } from './arenaDecorations.ts';
import { onlookerArts } from './onlookers.ts';
import { village } from './palette.ts';
import { tracks } from './tracks.ts';

const [WIDTH, HEIGHT] = [2560, 2240] as const;
const MAP_SIZE = { width: WIDTH, height: HEIGHT } as const;
const SAND_COLOR = '#e8cc98';
const SAND_EDGE_COLOR = '#d9b380';
/** Colour of the sand where the onlookers stand. */
const RIM_COLOR = '#d8b57e';
const FLOOR_COLOR = '#f1dcb2';
/** The area for the duel. It has round corners, and a road crosses it. */
const DUEL_AREA = { x: 640, y: 560, width: 1280, height: 1120, radius: 420 } as const;
const ROAD_WIDTH = 150;
const CENTER = { x: WIDTH / 2, y: HEIGHT / 2 } as const;

const sandArea = ({ x, y, width, height }: Block, radius: number, color: Color): PartSource[] => [
  shape('rect', {
    x: x - 9,
    y: y - 9,
    width: width + 18,
    height: height + 18,
    radius: radius + 9,
    color: SAND_EDGE_COLOR,
  }),
  shape('rect', { x, y, width, height, radius, color }),
];

/** Returns a smaller rectangle with this distance to all sides. */
const insetArea = ({ x, y, width, height }: Block, margin: number): Block => ({
  x: x + margin,
  y: y + margin,
  width: width - margin * 2,
  height: height - margin * 2,
});

/** Decorations that a fighter can walk behind. The game finds them by their names and changes their order. */
const sortedDecoration = (art: Art, x: number, y: number, index: number): PartSource =>
  picture(art, { name: `thing${index}`, x, y });

const roundTree = tree(village, 'round', 1);
const blossomTree = tree(village, 'blossom', 2);
const decorations: readonly (readonly [Art, number, number])[] = [
  [roundTree, 150, 330],
  [blossomTree, 820, 300],
  [roundTree, 1300, 260],
  [marketStall(village), 1780, 330],
  [roundTree, 2380, 360],
  [barrel(village), 1930, 340],
  [blossomTree, 220, 900],
  [crate(village), 420, 1180],
  [crate(village), 500, 1210],
  [roundTree, 130, 1500],
  [rock(village, 1), 470, 1700],
  [blossomTree, 260, 2080],
  [roundTree, 900, 1960],
  [bush(village), 1120, 2040],
  [roundTree, 1560, 2080],
  [barrel(village), 2180, 1640],
  [blossomTree, 2380, 1380],
  [rock(village, 2), 2210, 980],
  [roundTree, 2440, 860],
  [roundTree, 2400, 2120],
  [bush(village), 700, 430],
  [rock(village, 1), 1060, 330],
  [bush(village), 1540, 480],
  [bush(village), 560, 1880],
  [rock(village, 2), 1960, 1820],
  [bush(village), 2080, 640],
];

/** Returns a position outside one of the round corners, at this distance. */
function positionAtCorner(degrees: number, distance: number): PointData {
  const [directionX, directionY] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
  const { width, height, radius } = DUEL_AREA;
  return {
    x: CENTER.x + Math.sign(directionX) * (width / 2 - radius) + directionX * (radius + distance),
    y: CENTER.y + Math.sign(directionY) * (height / 2 - radius) + directionY * (radius + distance),
  };
}

const flags = [drawFlag('#e2503f'), drawFlag('#3f8fd8'), drawFlag('#f2a63a')];
/** Flags, drums and training dummies at the edge of the arena and inside it. */
const arenaObjects: readonly (readonly [Art, number, number])[] = [
  ...[1300, 1460, 1620].map((x, i) => [flags[i]!, x, DUEL_AREA.y + 66] as const),
  ...[960, 1340].flatMap((y, i) => [
    [flags[i]!, DUEL_AREA.x + 52, y] as const,
    [flags[2 - i]!, DUEL_AREA.x + DUEL_AREA.width - 52, y] as const,
  ]),
  [drum, 1380, DUEL_AREA.y + 74],
  [drum, 1540, DUEL_AREA.y + 74],
  [trainingDummy(village), 850, 990],
  [trainingDummy(village), 1700, 880],
  [trainingDummy(village), 930, 1430],
  [trainingDummy(village), 1640, 1420],
];

/**
 * Onlookers at the corners of the arena, outside the rope. Each has an angle around the centre and a distance to the
 * edge.
 */
const onlookerParts = [
  [206, 66],
  [217, 78],
  [228, 62],
  [296, 70],
  [308, 84],
  [322, 64],
  [333, 78],
  [24, 96],
  [38, 110],
  [52, 100],
  [128, 112],
  [141, 98],
  [155, 108],
].map(([degrees, distance], i): PartSource => {
  const { x, y } = positionAtCorner(degrees!, distance!);
  return picture(onlookerArts[i % onlookerArts.length]!, {
    name: `onlooker${i}`,
    x,
    y,
    scaleX: x < CENTER.x ? 0.8 : -0.8,
    scaleY: 0.8,
  });
});

/** A quarter of the rope. It is mirrored for the other three. */
const ropeQuarter = drawRopeQuarter(DUEL_AREA, ROAD_WIDTH);

const random = new Chance(7);
const smallPlants = [flower(village), tuftOfGrass(village), tuftOfGrass(village), scaled(0.7, mushroom())];
/** Small plants at random positions that are not on sand. */
const scatteredPlants = Array.from({ length: 190 }, (_, i): PartSource | null => {
  const [x, y] = [random.between(40, WIDTH - 40), random.between(60, HEIGHT - 30)];
  const isOnSand =
    (x > DUEL_AREA.x - 40 &&
      x < DUEL_AREA.x + DUEL_AREA.width + 40 &&
      y > DUEL_AREA.y - 20 &&
      y < DUEL_AREA.y + DUEL_AREA.height + 50) ||
    Math.abs(y - HEIGHT / 2) < ROAD_WIDTH;
  return isOnSand ? null : picture(smallPlants[i % smallPlants.length]!, { x, y });
}).filter((part) => part !== null);

/** Tracks of earlier duels in the sand. */
const scatteredTracks = Array.from({ length: 84 }, (_, i): PartSource => {
  const [angle, distanceShare] = [random.between(0, Math.PI * 2), Math.sqrt(random.between(0.06, 1))];
  const scale = random.between(0.75, 1.3);
  return picture(tracks[i % tracks.length]!, {
    x: CENTER.x + Math.cos(angle) * distanceShare * (DUEL_AREA.width / 2 - 130),
    y: CENTER.y + Math.sin(angle) * distanceShare * (DUEL_AREA.height / 2 - 130),
    scaleX: random.between(0, 1) < 0.5 ? scale : -scale,
    scaleY: scale,
  });
});
/** Darker spots in the sand. */
const darkSandSpots = Array.from({ length: 16 }, (_, i): PartSource => {
  const [angle, distanceShare] = [i * 2.4, 0.35 + (i % 5) * 0.14];
  const width = random.between(150, 330);
  return shape('ellipse', {
    x: CENTER.x + Math.cos(angle) * distanceShare * (DUEL_AREA.width / 2 - 90) - width / 2,
    y: CENTER.y + Math.sin(angle) * distanceShare * (DUEL_AREA.height / 2 - 90) - width / 5,
    width,
    height: width * 0.4,
    color: SAND_EDGE_COLOR,
    alpha: 0.2,
  });
});

const CHALK_COLOR = '#fff3da';
/** Circles on the ground are lower than wide, because it is seen from above at an angle. */
const VERTICAL_SCALE = 0.78;
/** Circles of chalk and red earth in the centre, the widest one first. */
const chalkCircles = (
  [
    [860, CHALK_COLOR],
    [836, FLOOR_COLOR],
    [500, CHALK_COLOR],
    [464, '#d9694c'],
    [300, '#e88a62'],
  ] as const
).map(
  ([width, color]): PartSource =>
    shape('ellipse', {
      x: CENTER.x - width / 2,
      y: CENTER.y - (width * VERTICAL_SCALE) / 2,
      width,
      height: width * VERTICAL_SCALE,
      color,
    }),
);

export const villagerArena = component('VillagerArena', WIDTH, HEIGHT, {
  withoutFields: true,
  parts: [
    picture(groundTile(village, 'grass'), tiledBeyondMap(MAP_SIZE)),
    // The road. It ends below the trees, where the end isn't visible.
    ...sandArea(
      { ...tiledBeyondMap(MAP_SIZE), y: CENTER.y - ROAD_WIDTH / 2, height: ROAD_WIDTH },
      0,
      SAND_COLOR,
    ),
    ...woodsAround(MAP_SIZE, [roundTree, blossomTree, tree(village, 'round')]),
    ...sandArea(DUEL_AREA, DUEL_AREA.radius, RIM_COLOR),
    shape('rect', { ...insetArea(DUEL_AREA, 44), radius: DUEL_AREA.radius - 44, color: SAND_COLOR }),
    shape('rect', { ...insetArea(DUEL_AREA, 90), radius: DUEL_AREA.radius - 90, color: FLOOR_COLOR }),
    ...darkSandSpots,
    ...chalkCircles,
    picture(drawEmblem(CHALK_COLOR), { ...CENTER, scaleY: VERTICAL_SCALE }),
    ...scatteredTracks,
    ...[1, -1].flatMap((scaleX) =>
      [1, -1].map((scaleY) => picture(ropeQuarter, { ...CENTER, scaleX, scaleY })),
    ),
    ...scatteredPlants,
    ...[...decorations, ...arenaObjects].map(([what, x, y], i) => sortedDecoration(what, x, y, i)),
    ...onlookerParts,
  ],
});

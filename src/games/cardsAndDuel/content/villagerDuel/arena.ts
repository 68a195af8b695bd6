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
  mushroom,
  picture,
  rock,
  scaled,
  shape,
  stall,
  tiledBeyond,
  trainingDummy,
  tree,
  tuft,
  woodsAround,
} from '#kit';
import { crowd } from './crowd.ts';
import { village } from './palette.ts';
import { drum, emblem, flag, ropeAround } from './ringside.ts';
import { tracks } from './tracks.ts';

const [WIDTH, HEIGHT] = [2560, 2240] as const;
const MAP = { width: WIDTH, height: HEIGHT } as const;
const SAND = '#e8cc98';
const SAND_EDGE = '#d9b380';
/** Trodden by all who stand at the rope. */
const RIM = '#d8b57e';
const FLOOR = '#f1dcb2';
/** The ring of the duel, and the road that leads through it. */
const RING = { x: 640, y: 560, width: 1280, height: 1120, radius: 420 } as const;
const ROAD = 150;
const MIDDLE = { x: WIDTH / 2, y: HEIGHT / 2 } as const;

const field = ({ x, y, width, height }: Block, radius: number, color: Color): PartSource[] => [
  shape('rect', {
    x: x - 9,
    y: y - 9,
    width: width + 18,
    height: height + 18,
    radius: radius + 9,
    color: SAND_EDGE,
  }),
  shape('rect', { x, y, width, height, radius, color }),
];

/** The same, with a narrower edge all around. */
const within = ({ x, y, width, height }: Block, by: number): Block => ({
  x: x + by,
  y: y + by,
  width: width - by * 2,
  height: height - by * 2,
});

/** What somebody can walk behind is named: the duel sorts it among the fighters. */
const standing = (what: Art, x: number, y: number, i: number): PartSource =>
  picture(what, { name: `thing${i}`, x, y });

const round = tree(village, 'round', 1);
const blossom = tree(village, 'blossom', 2);
const things: readonly (readonly [Art, number, number])[] = [
  [round, 150, 330],
  [blossom, 820, 300],
  [round, 1300, 260],
  [stall(village), 1780, 330],
  [round, 2380, 360],
  [barrel(village), 1930, 340],
  [blossom, 220, 900],
  [crate(village), 420, 1180],
  [crate(village), 500, 1210],
  [round, 130, 1500],
  [rock(village, 1), 470, 1700],
  [blossom, 260, 2080],
  [round, 900, 1960],
  [bush(village), 1120, 2040],
  [round, 1560, 2080],
  [barrel(village), 2180, 1640],
  [blossom, 2380, 1380],
  [rock(village, 2), 2210, 980],
  [round, 2440, 860],
  [round, 2400, 2120],
  [bush(village), 700, 430],
  [rock(village, 1), 1060, 330],
  [bush(village), 1540, 480],
  [bush(village), 560, 1880],
  [rock(village, 2), 1960, 1820],
  [bush(village), 2080, 640],
];

/** Beside one of the ring's round corners. */
function atCorner(degrees: number, off: number): PointData {
  const [across, down] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
  const { width, height, radius } = RING;
  return {
    x: MIDDLE.x + Math.sign(across) * (width / 2 - radius) + across * (radius + off),
    y: MIDDLE.y + Math.sign(down) * (height / 2 - radius) + down * (radius + off),
  };
}

const flags = [flag('#e2503f'), flag('#3f8fd8'), flag('#f2a63a')];
/** Around the floor of the ring, and on it. */
const ringside: readonly (readonly [Art, number, number])[] = [
  ...[1300, 1460, 1620].map((x, i) => [flags[i]!, x, RING.y + 66] as const),
  ...[960, 1340].flatMap((y, i) => [
    [flags[i]!, RING.x + 52, y] as const,
    [flags[2 - i]!, RING.x + RING.width - 52, y] as const,
  ]),
  [drum, 1380, RING.y + 74],
  [drum, 1540, RING.y + 74],
  [trainingDummy(village), 850, 990],
  [trainingDummy(village), 1700, 880],
  [trainingDummy(village), 930, 1430],
  [trainingDummy(village), 1640, 1420],
];

/** They stand outside of the rope, at its corners: by degrees from the middle, and how far off. */
const onlookers = [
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
].map(([degrees, off], i): PartSource => {
  const { x, y } = atCorner(degrees!, off!);
  return picture(crowd[i % crowd.length]!, {
    name: `onlooker${i}`,
    x,
    y,
    scaleX: x < MIDDLE.x ? 0.8 : -0.8,
    scaleY: 0.8,
  });
});

/** A quarter of it: the road goes through it. */
const rope = ropeAround(RING, ROAD);

const chance = new Chance(7);
const small = [flower(village), tuft(village), tuft(village), scaled(0.7, mushroom())];
/** Flowers grow beside the sand only. */
const growing = Array.from({ length: 190 }, (_, i): PartSource | null => {
  const [x, y] = [chance.between(40, WIDTH - 40), chance.between(60, HEIGHT - 30)];
  const onSand =
    (x > RING.x - 40 && x < RING.x + RING.width + 40 && y > RING.y - 20 && y < RING.y + RING.height + 50) ||
    Math.abs(y - HEIGHT / 2) < ROAD;
  return onSand ? null : picture(small[i % small.length]!, { x, y });
}).filter((part) => part !== null);

/** Many a duel has left its marks in the sand. */
const inSand = Array.from({ length: 84 }, (_, i): PartSource => {
  const [angle, far] = [chance.between(0, Math.PI * 2), Math.sqrt(chance.between(0.06, 1))];
  const size = chance.between(0.75, 1.3);
  return picture(tracks[i % tracks.length]!, {
    x: MIDDLE.x + Math.cos(angle) * far * (RING.width / 2 - 130),
    y: MIDDLE.y + Math.sin(angle) * far * (RING.height / 2 - 130),
    scaleX: chance.between(0, 1) < 0.5 ? size : -size,
    scaleY: size,
  });
});
/** Where most have fought the sand is darker. */
const worn = Array.from({ length: 16 }, (_, i): PartSource => {
  const [angle, far] = [i * 2.4, 0.35 + (i % 5) * 0.14];
  const width = chance.between(150, 330);
  return shape('ellipse', {
    x: MIDDLE.x + Math.cos(angle) * far * (RING.width / 2 - 90) - width / 2,
    y: MIDDLE.y + Math.sin(angle) * far * (RING.height / 2 - 90) - width / 5,
    width,
    height: width * 0.4,
    color: SAND_EDGE,
    alpha: 0.2,
  });
});

const CHALK = '#fff3da';
/** The ground is seen from above at a slant. */
const SLANT = 0.78;
/** Circles of chalk and red earth around the middle, the widest first. */
const painted = (
  [
    [860, CHALK],
    [836, FLOOR],
    [500, CHALK],
    [464, '#d9694c'],
    [300, '#e88a62'],
  ] as const
).map(
  ([width, color]): PartSource =>
    shape('ellipse', {
      x: MIDDLE.x - width / 2,
      y: MIDDLE.y - (width * SLANT) / 2,
      width,
      height: width * SLANT,
      color,
    }),
);

export const arena = component('VillagerArena', WIDTH, HEIGHT, {
  withoutFields: true,
  parts: [
    picture(groundTile(village, 'grass'), tiledBeyond(MAP)),
    // It goes on beneath the trees, out of sight.
    ...field({ ...tiledBeyond(MAP), y: MIDDLE.y - ROAD / 2, height: ROAD }, 0, SAND),
    ...woodsAround(MAP, [round, blossom, tree(village, 'round')]),
    ...field(RING, RING.radius, RIM),
    shape('rect', { ...within(RING, 44), radius: RING.radius - 44, color: SAND }),
    shape('rect', { ...within(RING, 90), radius: RING.radius - 90, color: FLOOR }),
    ...worn,
    ...painted,
    picture(emblem(CHALK), { ...MIDDLE, scaleY: SLANT }),
    ...inSand,
    ...[1, -1].flatMap((scaleX) => [1, -1].map((scaleY) => picture(rope, { ...MIDDLE, scaleX, scaleY }))),
    ...growing,
    ...[...things, ...ringside].map(([what, x, y], i) => standing(what, x, y, i)),
    ...onlookers,
  ],
});

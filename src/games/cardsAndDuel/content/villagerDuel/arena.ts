import type { Art, Color, PartSource } from '#kit';
import {
  artAt,
  barrel,
  beyond,
  bush,
  Chance,
  component,
  crate,
  darker,
  disc,
  flower,
  groundTile,
  line,
  mushroom,
  picture,
  rock,
  scaled,
  shape,
  stall,
  tree,
  tuft,
  woodsAround,
} from '#kit';
import { village } from './palette.ts';
import { drum, dummy, emblem, flag } from './ringside.ts';

const [WIDTH, HEIGHT] = [2560, 2240] as const;
const MAP = { width: WIDTH, height: HEIGHT } as const;
const SAND = '#e8cc98';
const SAND_EDGE = '#d9b380';
const FLOOR = '#f1dcb2';
/** The ring of the duel, and the road that leads through it. */
const RING = { x: 640, y: 560, width: 1280, height: 1120 } as const;
const ROAD = 150;

const field = (x: number, y: number, width: number, height: number, radius: number): PartSource[] => [
  shape('rect', {
    x: x - 9,
    y: y - 9,
    width: width + 18,
    height: height + 18,
    radius: radius + 9,
    color: SAND_EDGE,
  }),
  shape('rect', { x, y, width, height, radius, color: SAND }),
];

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
  [rock(village, 1), 1060, 470],
  [bush(village), 1540, 480],
  [bush(village), 560, 1880],
  [rock(village, 2), 1960, 1820],
  [bush(village), 2080, 640],
];

const flags = [flag('#e2503f'), flag('#3f8fd8'), flag('#f2a63a')];
/** Around the floor of the ring, and on it. */
const ringside: readonly (readonly [Art, number, number])[] = [
  ...[960, 1280, 1600].map((x, i) => [flags[i]!, x, RING.y + 66] as const),
  ...[900, 1340].flatMap((y, i) => [
    [flags[i]!, RING.x + 52, y] as const,
    [flags[2 - i]!, RING.x + RING.width - 52, y] as const,
  ]),
  [drum, 1120, RING.y + 74],
  [drum, 1440, RING.y + 74],
  [dummy, 900, 900],
  [dummy, 1660, 880],
  [dummy, 930, 1430],
  [dummy, 1640, 1420],
];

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
const tracks = [
  artAt(-34, -8, 68, 16, line('M-30 4 Q0 -8 30 2', SAND_EDGE, 5, 0.7)),
  artAt(-16, -8, 32, 16, disc(-8, 2, 4, SAND_EDGE) + disc(4, -3, 3, SAND_EDGE) + disc(10, 3, 2.5, SAND_EDGE)),
  artAt(-20, -12, 40, 24, line('M-14 -6 l28 4 M-12 6 l18 2', SAND_EDGE, 4, 0.6)),
];
const inSand = Array.from({ length: 70 }, (_, i): PartSource => {
  const [angle, far] = [chance.between(0, Math.PI * 2), Math.sqrt(chance.between(0.06, 1))];
  return picture(tracks[i % tracks.length]!, {
    x: WIDTH / 2 + Math.cos(angle) * far * (RING.width / 2 - 130),
    y: HEIGHT / 2 + Math.sin(angle) * far * (RING.height / 2 - 130),
  });
});

const spot = (width: number, height: number, color: Color): PartSource =>
  shape('ellipse', { x: (WIDTH - width) / 2, y: (HEIGHT - height) / 2, width, height, color });

export const arena = component('VillagerArena', WIDTH, HEIGHT, {
  byName: true,
  parts: [
    picture(groundTile(village, 'grass'), beyond(MAP)),
    // It goes on beneath the trees, out of sight.
    ...field(beyond(MAP).x, (HEIGHT - ROAD) / 2, beyond(MAP).width, ROAD, 0),
    ...woodsAround(MAP, [round, blossom, tree(village, 'round')]),
    ...field(RING.x, RING.y, RING.width, RING.height, 420),
    shape('rect', {
      x: RING.x + 90,
      y: RING.y + 90,
      width: RING.width - 180,
      height: RING.height - 180,
      radius: 340,
      color: FLOOR,
    }),
    spot(440, 340, SAND),
    spot(412, 314, FLOOR),
    picture(emblem(darker(SAND, 0.05)), { x: WIDTH / 2, y: HEIGHT / 2 }),
    ...inSand,
    ...growing,
    ...[...things, ...ringside].map(([what, x, y], i) => standing(what, x, y, i)),
  ],
});

import type { Art, PartSource, Point } from '#kit';
import {
  alongBank,
  barrel,
  clearWater,
  component,
  crate,
  evenly,
  farFrom,
  fence,
  isOutside,
  lamp,
  lilyPad,
  mineCart,
  picture,
  place,
  pondWays,
  rock,
  shape,
  smooth,
  tuft,
} from '#kit';
import { CELL } from '../goods/blocks.ts';
import { wild } from '../palette.ts';
import { groups } from './groups.ts';
import { bench, choppingBlock, garden, rails, signTo, well, woodpile } from './homestead.ts';
import { HOME, mines, ponds, SIDE, WAY, ways } from './plan.ts';

// Places to see between the hut and the mines. Nothing of it stops anybody.

type Thing = readonly [art: Art, x: number, y: number];

const besideMine = ({ x, y }: { x: number; y: number }): Thing[] => [
  [rails, x + 75, y + 118],
  [mineCart(wild, '#8a90a0'), x + 214, y + 132],
  [lamp(), x - 30, y + 128],
];
const fences = (x: number, y: number, lengths: number): Thing[] =>
  Array.from({ length: lengths }, (_, i) => [fence(), x + i * 80, y]);

/** Only for one: the hut of two is wider, and they have no mines. */
const forOne: readonly Thing[] = [
  [signTo('right', '#ffc531'), 250, 400],
  [signTo('left', '#9df0ff'), -150, 350],
  ...besideMine(mines.kd_2),
  ...besideMine(mines.kd_3),
  [crate(wild), 1090, -700],
  [crate(wild), -2590, 2090],
  [signTo('right', '#ffc531'), 1030, -380],
  [signTo('left', '#9df0ff'), -1190, 820],
  [signTo('left', '#9df0ff'), -1680, 1010],
  ...fences(262, -214, 3),
  [garden, 360, -120],
  [well, -330, -70],
  [woodpile, -470, -90],
  [choppingBlock, -575, -70],
];

const sights: readonly Thing[] = [
  [bench, -760, 470],
  [barrel(wild), -670, 462],
  [well, 2560, 560],
  [bench, 2330, 330],
  [woodpile, 1200, 2000],
  [choppingBlock, 1080, 2010],
  [well, -1020, -1740],
  [bench, -840, -1830],
];

const FIELD = 4900;
const GROUPS = 420;
/** Around the hut and its yard. */
const AROUND_HUT = { across: 560, down: 460 } as const;

/** Whether something so wide hides nothing there. */
const isFree = ({ x, y }: { x: number; y: number }, radius: number): boolean =>
  (Math.abs(x) > AROUND_HUT.across || Math.abs(y) > AROUND_HUT.down) &&
  farFrom(ways, { x, y }) > radius + WAY / 2 &&
  [...sights, ...forOne].every(([, atX, atY]) => Math.hypot(x - atX, y - atY) > radius + 70) &&
  isOutside({ x, y }, ponds, radius);

/** One group does not lie on another one. */
const APART = 330;
const strewn = evenly(GROUPS, [-FIELD, -FIELD, 2 * FIELD, 2 * FIELD])
  .filter((place) => isFree(place, 110))
  .filter(({ x, y }, i, all) =>
    all.slice(0, i).every((other) => Math.hypot(x - other.x, y - other.y) > APART),
  );

const bare = (x: number, y: number, width: number, height: number): PartSource =>
  shape('none', { x: HOME + x - width / 2, y: HOME + y - height / 2, width, height });
const STEP = 180;
const alongWay = (way: readonly Point[]): PartSource[] =>
  way.slice(1).flatMap(([toX, toY], i) => {
    const [x, y] = way[i]!;
    const steps = Math.ceil(Math.hypot(toX - x, toY - y) / STEP);
    return Array.from({ length: steps }, (_, n) =>
      bare(Math.round(x + ((toX - x) * n) / steps), Math.round(y + ((toY - y) * n) / steps), WAY, WAY),
    );
  });
/** Where nothing grows: on boards and ways, in water, in a garden. */
const bareGround = component('BareGround', SIDE, SIDE, {
  hollow: true,
  byName: true,
  parts: [
    bare(96, -48, 5 * CELL, 4 * CELL),
    bare(384, -150, 260, 220),
    bare(-440, -110, 380, 130),
    ...ways.flatMap(alongWay),
    ...ponds.map(({ x, y, across, down }) => bare(x, y, 2 * across, 2 * down)),
    ...[...sights, ...forOne].map(([, x, y]) => bare(x, y - 20, 90, 60)),
  ].map((part, i) => ({ ...part, name: `bare${i}` })),
});

const trodden = ways.map((way) => smooth(way.map(([x, y]) => [HOME + x, HOME + y])));
const waters = ponds.map((pond) => ({ ...pond, x: HOME + pond.x, y: HOME + pond.y }));
const bank = [tuft(wild), rock(wild, 2), tuft(wild), tuft(wild), rock(wild, 4)];
const show = (things: readonly Thing[], more: Partial<PartSource> = {}): PartSource[] =>
  [...things]
    .sort((a, b) => a[2] - b[2])
    .map(([art, x, y]) => picture(art, { x: HOME + x, y: HOME + y, ...more }));

export const country: readonly PartSource[] = [
  shape('drawing', {
    width: SIDE,
    height: SIDE,
    ways: [
      ...trodden.map((way) => [way, null, 0xb59a5e, WAY + 14] as const),
      ...trodden.map((way) => [way, null, 0xdcc48c, WAY] as const),
      ...waters.flatMap((pond) => pondWays(pond, clearWater)),
    ],
  }),
  // Every other time they lie the other way round.
  ...strewn.map(({ x, y }, i) =>
    picture(groups[i % groups.length]!, {
      x: HOME + x,
      y: HOME + y,
      ...(Math.floor(i / groups.length) % 2 ? { scaleX: -1 } : {}),
    }),
  ),
  ...waters.flatMap((pond) => [
    ...alongBank(pond, bank),
    picture(lilyPad(wild, 1), { x: pond.x + pond.across * 0.4, y: pond.y + 16 }),
    picture(lilyPad(wild, 2), { x: pond.x - pond.across * 0.3, y: pond.y - 30 }),
  ]),
  ...show(sights),
  ...show(forOne, { only: { home: ['one'] } }),
  place(bareGround, { name: 'bare' }),
];

import type { Art, Block, Color, ComponentSource, PartSource } from '#kit';
import {
  artAt,
  at,
  barrel,
  Chance,
  car,
  component,
  compose,
  crate,
  darker,
  evenly,
  faded,
  groundTile,
  lighter,
  mirrored,
  oval,
  picture,
  place,
  ribbon,
  rimmed,
  scaled,
  shape,
  snake,
  stall,
  still,
  tent,
  text,
  thereAndBack,
} from '#kit';
import { oldMan } from '../oldMan.ts';
import { jade } from '../palette.ts';
import { landing, quay } from './landing.ts';
import type { Place } from './places.ts';
import { places } from './places.ts';
import { BODY, FISHING_X, MAP, SHORE_X, WALKED } from './size.ts';
import { FOAM_X, foam, water } from './water.ts';

const marker = (name: string, area: Block, index?: number): PartSource =>
  shape('none', { name, index, ...area });

/**
 * What keeps a walker off a thing that is drawn from `top` down to `foot`. He is as high as `BODY` and always drawn in
 * front: his feet stay below the thing, or his whole body above it.
 */
function barrier(x: number, width: number, top: number, foot: number): Block {
  const end = foot - BODY.height;
  const y = Math.min(top, end - 2);
  return { x, y, width, height: end - y };
}

/** Nobody gets higher up than his feet at 310. */
const TOP = 200;
const frame: readonly Block[] = [
  { x: 0, y: 0, width: SHORE_X + 200, height: TOP },
  { x: SHORE_X + BODY.width / 2 + 2, y: 0, width: 100, height: MAP.height },
  { x: -60, y: 0, width: 130, height: MAP.height },
  { x: 0, y: WALKED, width: SHORE_X + 200, height: MAP.height - WALKED },
];

// ---- What one can do here, in a row from the car

const CAR = { x: 200, y: 330, width: 220, height: 120 } as const;

interface Stop {
  readonly name: string;
  readonly title: string;
  readonly art: Art;
  /** How high it is. */
  readonly high: number;
  readonly x: number;
}

const serpent = still(snake('serpent'), { color: '#3fae8f' }, { move: 'stand' });
const tailor = tent({ ...jade, main: '#c9568a' });
const tradesFish = compose(at(0, 0, scaled(0.8, stall(jade))), at(64, 4, mirrored(oldMan)));
/** All are in sight from the car. */
const stops: readonly Stop[] = [
  { name: 'exchange', title: '换鱼', art: tradesFish, high: 124, x: 560 },
  { name: 'skin', title: '换装', art: scaled(0.95, tailor), high: 110, x: 770 },
  { name: 'she', title: '灵蛇', art: scaled(1.2, serpent), high: 150, x: 970 },
];
const STOPS_FOOT = 420;

/** How wide all of them are for who walks. */
const STOP = 150;
const SIGN = { width: 120, height: 56 } as const;
function sign(title: string, x: number, y: number): PartSource[] {
  return [
    picture(ribbon(jade.main, jade.round), {
      x: x - SIGN.width,
      y,
      width: SIGN.width * 2,
      anchor: [0, 0],
      scaleX: 0.62,
      scaleY: 0.62,
    }),
    text(title, {
      x: x - SIGN.width,
      y: y - 4,
      width: SIGN.width * 1.24,
      height: 48,
      ...rimmed(jade.main, 26),
    }),
  ];
}

// ---- The land

/** Trodden from the car past everything to the water, and a little beneath the shore. */
const WAY = { x: 90, y: 450, width: FISHING_X + 20, height: 92 } as const;
const MEADOW = [110, 330, FISHING_X - 100, WALKED - 370] as const;
const PATCH = { width: 300, height: 104 } as const;
const patch = (color: Color): Art => {
  const [rx, ry] = [PATCH.width / 2, PATCH.height / 2];
  return artAt(-rx, -ry, PATCH.width, PATCH.height, oval(0, 0, rx, ry, color));
};

const SHORE_LAND = { x: FISHING_X + 60, width: SHORE_X - FISHING_X - 60 } as const;

/** Beside the way, and flat enough to walk over. */
const scattered = (what: readonly Art[], count: number): PartSource[] =>
  evenly(count, MEADOW)
    .filter(({ y }) => y < WAY.y - 20 || y > WAY.y + WAY.height + 50)
    .map((at, i) => picture(what[i % what.length]!, at));

function land(place_: Place, id: number): ComponentSource {
  const { palette, ground, shore, woods, house, strewn } = place_;
  const chance = new Chance(id);
  const edge = darker(palette.soil, 0.25);
  const along = Array.from({ length: 15 }, (_, i) => ({ x: 20 + i * 108, art: woods[i % woods.length]! }));
  return component(`Land${id}`, SHORE_X, MAP.height, {
    hollow: true,
    parts: [
      picture(groundTile(palette, ground, id), { width: SHORE_X, height: MAP.height, tiled: true }),
      ...scattered([patch(faded(darker(palette.ground, 0.3), 0.16))], 9),
      shape('rect', {
        x: WAY.x - 8,
        y: WAY.y - 8,
        width: WAY.width + 8,
        height: WAY.height + 16,
        color: edge,
        radius: 54,
      }),
      shape('rect', { ...WAY, color: lighter(palette.soil, 0.1), radius: 46 }),
      ...scattered(strewn, 26),
      picture(groundTile(palette, shore), { ...SHORE_LAND, height: MAP.height, tiled: true }),
      ...landing(place_, SHORE_LAND.x, WAY.y + WAY.height / 2),
      ...along.map(({ x, art }) =>
        picture(art, { x: Math.min(x, SHORE_X - 60), y: 96 + chance.between(-14, 6) }),
      ),
      ...along.map(({ x, art }, i) =>
        picture(along[(i + 1) % along.length]?.art ?? art, {
          x: Math.min(x + 54, SHORE_X - 40),
          y: 176 + chance.between(-10, 14),
        }),
      ),
      picture(house, { x: 1340, y: 200 }),
      // Nobody gets up to them.
      picture(barrel(palette), { x: 1130, y: 236 }),
      picture(crate(palette), { x: 1200, y: 252 }),
      picture(scaled(0.8, barrel(palette)), { x: 1446, y: 246 }),
      // The lower edge, seen only beneath stick and buttons.
      ...along
        .filter(({ x }) => x < SHORE_LAND.x - 40)
        .map(({ x, art }, i) => picture(art, { x: x + 20, y: WALKED + 8 - art.y + (i % 2) * 20 })),
      ...[barrel, crate, barrel, barrel, crate].map((thing, i) =>
        picture(thing(palette), { x: 1160 + i * 78, y: 1178 + (i % 2) * 20 }),
      ),
    ],
  });
}

const obstacles = [
  [380, 740],
  [660, 960],
  [900, 730],
] as const;
const CLUMP = { apart: 34, width: 130 } as const;

/** Two things behind another, as high as somebody who walks there: he is stopped by what he sees, not by bare grass. */
function clump(one: Art, other: Art): Art {
  const up = ({ y }: Art) => Math.min(0, -BODY.height - 2 - y);
  return compose(at(-CLUMP.apart, up(one), one), at(CLUMP.apart, up(other), other), at(0, 0, one));
}

/** Child 0 is where the line can be thrown, 2 the car, 3 to 6 the edges of the land, 7 the shore. */
function shoreMap(place_: Place, id: number): ComponentSource {
  const { things } = place_;
  const leadsOn = id !== places.length;
  const here = stops.filter(({ name }) => leadsOn || name !== 'she');
  return component(`Map${id}`, MAP.width, MAP.height, {
    hollow: true,
    parts: [
      marker('water', {
        x: FISHING_X + BODY.width / 2,
        y: 0,
        width: SHORE_X - FISHING_X,
        height: MAP.height,
      }),
      place(
        component(`Ground${id}`, MAP.width, MAP.height, {
          hollow: true,
          parts: [place(land(place_, id)), water(place_, id)],
        }),
      ),
      marker('car', CAR),
      ...frame.map((area, i) => marker(`wall${i}`, area)),
      marker('ready', { ...SHORE_LAND, y: 300, height: MAP.height - 300 }),
      foam(place_, id),
      place(component(`Quay${id}`, MAP.width, MAP.height, { hollow: true, parts: quay(place_) })),
      picture(scaled(1.05, car(jade, '#e8683f')), { x: CAR.x + CAR.width / 2, y: CAR.y + CAR.height - 8 }),
      ...here.flatMap(({ name, title, art, high, x }, i): PartSource[] => {
        const foot = STOPS_FOOT;
        // Whoever stands behind it has come to it, too.
        const area = { x: x - STOP / 2, y: foot - high - 10, width: STOP, height: high + 30 };
        return [
          picture(art, { x, y: foot }),
          marker(`wall${i + 10}`, barrier(area.x, STOP, foot - high, foot)),
          marker(name, area),
          ...sign(title, x + 45, foot + 6),
        ];
      }),
      ...obstacles.flatMap(([x, foot], i): PartSource[] => {
        const [one, other] = [0, 1].map((k) => things[(i + id + k) % things.length]!);
        const thing = clump(one!, other!);
        return [
          picture(thing, { x, y: foot }),
          marker(`wall${i + 20}`, barrier(x - CLUMP.width / 2, CLUMP.width, foot + thing.y, foot)),
        ];
      }),
    ],
    transitions: { t0: { auto: -1, steps: thereAndBack('foam', { x: FOAM_X }, { x: FOAM_X - 9 }, 1700) } },
  });
}

export const maps: readonly ComponentSource[] = places.map((each, i) => shoreMap(each, i + 1));

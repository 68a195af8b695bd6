/*
 * Lays out the whole map from tables of monsters, places, lands and paths. The positions of
 * monsters and places also go into `taken`, which keeps loose decorations away from them. The
 * ground is one component painted from back to front, so lands cover the ends of the paths and the
 * decorations of a land lie on top of it. SweetLand then sets the ground, the monsters' markers,
 * the start and the event points at fixed indices.
 */
import type { Art, Color, PartSource } from '#kit';
import {
  art,
  artAt,
  beyond,
  Chance,
  component,
  cover,
  crystals,
  darker,
  evenly,
  flower,
  groundTile,
  hudPanel,
  icon,
  label,
  lighter,
  line,
  moved,
  mushroom,
  oval,
  picture,
  place,
  rimmed,
  rock,
  scaled,
  shape,
  text,
  times,
  tree,
  tuft,
  woodsAround,
} from '#kit';
import { MONSTER } from './actors.ts';
import { sweets as p } from './palette.ts';
import { eggNest, shrine } from './places.ts';

type Area = readonly [x: number, y: number, width: number, height: number];

const MAP = { width: 3000, height: 1900 } as const;

// ---- Who stands where

/** By its kind and number; the larger ones are farther from where everybody begins. */
const monsters: Readonly<Record<string, readonly [index: number, x: number, y: number]>> = {
  monster_1_0: [4, 1170, 1040],
  monster_1_1: [5, 610, 1030],
  monster_1_2: [6, 720, 1390],
  monster_1_3: [23, 1080, 1400],
  monster_2_0: [7, 1430, 1380],
  monster_2_1: [8, 260, 1230],
  monster_3_0: [9, 900, 400],
  monster_3_1: [10, 1250, 400],
  monster_3_2: [11, 550, 400],
  monster_4_0: [12, 150, 680],
  monster_4_1: [13, 150, 340],
  monster_5_0: [14, 1900, 900],
  monster_5_1: [15, 1900, 1280],
  monster_6_0: [16, 1680, 450],
  monster_6_1: [17, 2050, 450],
  monster_7_0: [18, 1450, 1700],
  monster_7_1: [19, 1850, 1700],
  monster_8_0: [20, 2560, 1130],
  monster_8_1: [21, 2560, 1530],
  monster_9_0: [22, 2580, 480],
};

/**
 * Upper left corners of the event points. The keys also become part of the children's names.
 */
const places = {
  KnockEgg: [850, 760],
  Atk: [1230, 720],
  Hp: [480, 720],
} as const;
/**
 * Corners of everything that needs free ground. A monster or place added to its table is kept
 * clear without further work.
 */
const taken: readonly (readonly [x: number, y: number])[] = [
  ...Object.values(monsters).map(([, x, y]) => [x, y] as const),
  ...Object.values(places),
];

// ---- The ground: a clearing for each kind of monster, and biscuit paths between them

interface Land {
  readonly area: Area;
  readonly color: Color;
  /** Flat enough to walk over. */
  readonly strewn: readonly Art[];
}
const sweet = (name: `noto:${string}`, size = 52): Art => icon(name, size);
const bloom = (seed: number): Art => scaled(0.75, flower(p, seed));
const pebble = (stone: Color, seed: number): Art => scaled(0.5, rock({ ...p, stone }, seed));
const puddle = (color: Color): Art =>
  artAt(
    -62,
    -28,
    124,
    56,
    oval(0, 0, 58, 24, darker(color, 0.15)) +
      oval(0, 3, 52, 19, color) +
      oval(-18, -4, 16, 4, lighter(color, 0.5)),
  );
const leafOf = (leaf: Color): Art => tuft({ ...p, leaf });

/**
 * The first land holds the monsters of kinds 1 and 2, and the other seven hold one kind each, from
 * 3 to 9. When a monster is moved far, its land has to move too.
 */
const lands: readonly Land[] = [
  {
    area: [230, 930, 1460, 690],
    color: '#cdf3c0',
    strewn: [
      bloom(1),
      leafOf('#8fd08a'),
      bloom(3),
      scaled(0.7, mushroom('#ff7a9c')),
      sweet('noto:fallen-leaf', 40),
    ],
  },
  {
    area: [440, 290, 1060, 330],
    color: '#ffedb5',
    strewn: [leafOf('#e8b84a'), sweet('noto:cookie', 60), leafOf('#e8b84a'), pebble('#e6c890', 1)],
  },
  {
    area: [70, 240, 320, 660],
    color: '#ffdcb8',
    strewn: [bloom(2), sweet('noto:candy', 50), leafOf('#f0a860'), puddle('#ffb45c')],
  },
  {
    area: [1730, 800, 500, 720],
    color: '#dcf5a4',
    strewn: [bloom(4), leafOf('#9ac85a'), bloom(5), puddle('#ffffff'), leafOf('#9ac85a')],
  },
  {
    area: [1570, 290, 730, 410],
    color: '#a5e0c4',
    strewn: [
      scaled(0.8, mushroom('#ffb43c')),
      leafOf('#5fb890'),
      sweet('noto:fallen-leaf', 46),
      leafOf('#5fb890'),
    ],
  },
  {
    area: [1240, 1650, 960, 230],
    color: '#ecd0a8',
    strewn: [pebble('#c98a5a', 1), sweet('noto:fallen-leaf', 44), pebble('#b8784a', 2), leafOf('#b88a50')],
  },
  {
    area: [2310, 900, 620, 900],
    color: '#f9b4a6',
    strewn: [pebble('#d9605a', 1), sweet('noto:hot-pepper', 48), puddle('#ff7a4a'), pebble('#c8504a', 3)],
  },
  {
    area: [2380, 230, 550, 560],
    color: '#d4bdf5',
    strewn: [
      sweet('noto:grapes', 52),
      pebble('#9a78d8', 3),
      scaled(0.5, crystals('#c08bff')),
      puddle('#b48af0'),
    ],
  },
];
/**
 * Strips 100 wide that overlap where they meet, so that they join into one network.
 */
const paths: readonly Area[] = [
  [220, 1180, 2400, 100],
  [900, 420, 100, 800],
  [200, 560, 100, 700],
  [1000, 420, 1650, 100],
  [1930, 420, 100, 800],
  [2600, 420, 100, 900],
  [1500, 1200, 100, 560],
];

/**
 * Width of the darker rim: a land is painted first in the dark shade, grown by this much, and then
 * in its own colour at its normal size.
 */
const EDGE = 14;
/**
 * The radius grows together with the sides, which keeps a rim evenly wide around the corners. A
 * path 100 high has radius 50, and grown by 8 it is 116 high with radius 58, so its ends stay half
 * circles.
 */
const blob = ([x, y, width, height]: Area, color: Color, grown = 0): PartSource =>
  shape('rect', {
    x: x - grown,
    y: y - grown,
    width: width + 2 * grown,
    height: height + 2 * grown,
    color,
    radius: Math.min(110, Math.min(width, height) / 2) + grown,
  });

const LOBE = { apart: 210, size: 190 } as const;
/** Round the edge of a land goes in and out like a biscuit's. */
const biscuit = ([x, y, width, height]: Area, color: Color, grown = 0): PartSource[] => {
  // For the land of 1460 by 690 this gives 7 lobes across and 3 down, since 1460 / 210 is about
  // 6.95 and 690 / 210 about 3.29.
  const [across, down] = [Math.round(width / LOBE.apart), Math.round(height / LOBE.apart)];
  // Divides the length into equal sections and takes their middles: 7 lobes on 1460 start at about
  // 104 and are about 209 apart.
  const along = (count: number, length: number) =>
    Array.from({ length: count }, (_, i) => ((i + 0.5) * length) / count);
  // The centres lie 70 inside the edge and the radius is 95, so the lobes bulge 25 beyond the
  // area. Grown by 14, they reach 39.
  const middles = [
    ...along(across, width).flatMap((at) => [
      [x + at, y + 70],
      [x + at, y + height - 70],
    ]),
    ...along(down, height).flatMap((at) => [
      [x + 70, y + at],
      [x + width - 70, y + at],
    ]),
  ];
  const size = LOBE.size + 2 * grown;
  return [
    blob([x + 10, y + 10, width - 20, height - 20], color, grown),
    ...middles.map(([left = 0, top = 0]) =>
      shape('ellipse', { x: left - size / 2, y: top - size / 2, width: size, height: size, color }),
    ),
  ];
};

const SPRINKLES = 190;
/** Sugar, a shade lighter and a shade darker than what it lies on. */
const sprinkles = (color: Color): Art => {
  // The seed is fixed and a new Chance is made per call, so the grains are turned the same way in
  // each colour and on each run.
  const chance = new Chance(7);
  // The remainders scatter the grains without chance: number 1 lies at (87, 133), number 2 at
  // (154, 97). The offsets keep them off the tile's border, where they would be cut when the tile
  // repeats.
  const grains = times(9, (i) =>
    moved(
      20 + ((i * 67) % 150),
      24 + ((i * 109) % 145),
      line('M-7 0 h14', i % 2 ? lighter(color, 0.5) : darker(color, 0.09), 7),
      chance.between(0, 180),
    ),
  );
  return art(SPRINKLES, SPRINKLES, grains);
};
/**
 * The inset keeps the square pattern from showing beyond the rounded corners and lobes.
 */
const sugar = ({ area: [x, y, width, height], color }: Land): PartSource =>
  picture(sprinkles(color), { x: x + 30, y: y + 20, width: width - 60, height: height - 40, tiled: true });

/** Nothing lies where somebody stands. */
const strewn = (what: readonly Art[], [x, y, width, height]: Area, count: number): PartSource[] =>
  evenly(count, [x + 50, y + 50, width - 100, height - 70])
    .map((at, i) => ({ art: what[(i + Math.floor(i / what.length)) % what.length]!, ...at }))
    .filter(
      ({ x, y }) =>
        !taken.some(([left, top]) => x > left - 20 && x < left + 210 && y > top - 40 && y < top + 210),
    )
    .map(({ art, x, y }) => picture(art, { x, y }));

/** Nobody comes behind what stands along the upper edge. */
const wood = Array.from({ length: 30 }, (_, i) => {
  // Thirty plants, 101 apart, run from x 40 to 2969 and so fill the map's width of 3000.
  const x = 40 + i * 101;
  const y = 62 + (i % 3) * 18;
  // The row repeats round tree, blossom, lollipop, blossom. The last argument alternates between 0
  // and 1 for the blossoms and stays 0 for the round trees.
  const what = i % 4 === 2 ? icon('noto:lollipop', 130) : tree(p, i % 2 ? 'blossom' : 'round', (i >> 1) % 2);
  // The lollipop is placed by its upper left corner, so it is shifted by half its width and its
  // full height to stand on the same spot as a tree would.
  return picture(what, i % 4 === 2 ? { x: x - 65, y: y - 130 } : { x, y });
});

/**
 * The rims of all paths come before any path's own colour, so no rim crosses a junction. The first
 * land asks for 59 decorations, 1460 * 690 / 17,000 rounded, and those too near a taken corner are
 * dropped afterwards.
 */
const MapGround = component('MapGround', MAP.width, MAP.height, {
  hollow: true,
  parts: [
    picture(groundTile(p, 'grass'), beyond(MAP)),
    ...woodsAround(MAP, [tree(p, 'blossom'), tree(p, 'round'), tree(p, 'blossom', 1)]),
    ...strewn([bloom(2), tuft(p), bloom(6)], [0, 120, MAP.width, MAP.height - 120], 60),
    ...paths.map((area) => blob(area, darker(p.soil, 0.14), 8)),
    ...paths.map((area) => blob(area, p.soil)),
    ...lands.flatMap((land) => [
      ...biscuit(land.area, darker(land.color, 0.16), EDGE),
      ...biscuit(land.area, land.color),
      sugar(land),
    ]),
    ...lands.flatMap(({ area, strewn: what }) =>
      strewn(what, area, Math.round((area[2] * area[3]) / 17_000)),
    ),
    ...wood,
  ],
});

// ---- Places where somebody can do something

const POINT = { width: 190, height: 150 } as const;
/**
 * The plate starts at y 104 while the art stands at 120, so it covers the foot of the art.
 */
const PLATE = 46;
/** "kind" says what it is for, "c1" whether that lasts now. */
export const EventPoint = label('EventPoint', POINT.width, POINT.height, {
  hollow: true,
  controllers: { c1: ['idle', 'running'], kind: ['egg', 'attack', 'life'] },
  parts: [
    picture(eggNest, {
      x: POINT.width / 2,
      y: POINT.height - 30,
      pages: { kind: { attack: { art: shrine('attack') }, life: { art: shrine('life') } } },
    }),
    cover(hudPanel(p), 15, POINT.height - PLATE, POINT.width - 30, PLATE),
    picture(icon('noto:coin', 34), { x: 24, y: POINT.height - PLATE + 6, only: { kind: ['egg'] } }),
    text('', {
      name: 'title',
      x: 20,
      y: POINT.height - PLATE,
      width: POINT.width - 40,
      height: PLATE - 2,
      ...rimmed(p.hud, 26),
      pages: { kind: { egg: { x: 56, width: POINT.width - 82 } }, c1: { running: { color: '#9dff8a' } } },
    }),
  ],
});

// ---- The children in the order that code relies on

const event = (tag: keyof typeof places, index: number, kind: string, title: string): PartSource => {
  // The tag gives both the position and the child's name, such as event_KnockEgg, so renaming a
  // key in `places` renames the child.
  const [x, y] = places[tag];
  return place(EventPoint, { name: `event_${tag}`, index, x, y, shows: { kind }, title });
};

/**
 * The table isn't in index order (monster_1_3 has 23), so its entries are sorted first. Monsters
 * appear here as shapes without a drawing that carry a name, a position and a size.
 */
export const SweetLand = component('Map', MAP.width, MAP.height, {
  hollow: true,
  parts: [
    place(MapGround, { name: 'ground', index: 0 }),
    ...Object.entries(monsters)
      .sort(([, [a]], [, [b]]) => a - b)
      .map(([name, [index, x, y]]) => shape('none', { name, index, x, y, ...MONSTER })),
    // Where everybody begins.
    picture(art(170, 60, ''), { name: 'm', index: 24, x: 855, y: 1190 }),
    event('KnockEgg', 25, 'egg', '免费'),
    event('Atk', 26, 'attack', '攻击翻倍'),
    event('Hp', 27, 'life', '生命翻倍'),
  ],
});

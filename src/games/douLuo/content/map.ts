/*
 * Builds the arena map as one component from a few shared measures. Columns, rows and clearances
 * give rectangles of x, y, width and height, from which floors, walls, decorations and markers are
 * derived. The ground comes first among the children, then the walls and village, then the top
 * layer with what has to cover the walls. The village and the paths use typed coordinates that
 * must fit the calculated gates, so a changed measure has to be checked against them.
 */
import type { Art, Color, Palette, PartSource } from '#kit';
import {
  art,
  artAt,
  at,
  barrel,
  beyond,
  bush,
  component,
  compose,
  crate,
  crystals,
  cube,
  darker,
  evenly,
  faded,
  flower,
  groundTile,
  group,
  heldPicture,
  hut,
  lilyPad,
  line,
  mushroom,
  nine,
  oval,
  picture,
  place,
  pot,
  rimmed,
  rock,
  scaled,
  shape,
  stall,
  tent,
  text,
  torch,
  tree,
  tuft,
  woodsAround,
} from '#kit';
import { valley as p } from './palette.ts';

// A grid of four columns: the village in the first one, places of monsters around it, and the lair in the last. The
// place of the village among the coordinates is fixed: everybody begins at (480, 1000).

type Area = readonly [x: number, y: number, width: number, height: number];

/**
 * The size closes the grid exactly: 3260 + 900 + 40 + 70 = 4270 across, and 1810 + 700 + 40 + 70 =
 * 2620 down.
 */
const MAP = { width: 4270, height: 2620 } as const;
/**
 * Width of upright walls and height of level ones.
 */
const THICK = 70;
/** From a place to the next wall. */
const CLEAR = 40;
/**
 * Size of an ordinary place. An area higher than this, which only the lair has, gets 30 strewn
 * pictures instead of 18.
 */
const PLACE = { width: 900, height: 700 } as const;
/** The last place is narrower than the map is high. */
const LAIR = { y: 660, height: 1300 } as const;
/**
 * The step of 1050 is a place of 900, a wall of 70 and a clearance of 40 on either side of it. The
 * first column starts at 110, after the border wall and its clearance.
 */
const columns = [110, 1160, 2210, 3260] as const;
/**
 * The same sum downwards: 700 + 40 + 70 + 40 = 850.
 */
const rows = [110, 960, 1810] as const;
/**
 * Usual opening in a wall. Paths are 100 wide, so they pass with room to spare.
 */
const GATE = 260;

// ---- Places, by number: in this order one grows strong enough for them

interface Country {
  readonly name: string;
  /**
   * Serves the floor, the decorations and the marker in `ArenaMap`, so they move together.
   */
  readonly area: Area;
  readonly floor: Art;
  /**
   * Colours the rim and, faded, the darker patches on the floor.
   */
  readonly edge: Color;
  /** Flat enough to walk over. */
  readonly strewn: readonly Art[];
  /** What grows at the foot of its upper wall. */
  readonly tall: readonly Art[];
}
/**
 * Both numbers count from 0: `cell(2, 1)` starts at (2210, 960). The assertions would let a number
 * outside the grid through as undefined.
 */
const cell = (column: number, row: number): Area => [columns[column]!, rows[row]!, PLACE.width, PLACE.height];
/**
 * Returns a copy, so the shared valley palette stays unchanged.
 */
const tinted = (colors: Partial<Palette>): Palette => ({ ...p, ...colors });
const puddle = (color: Color): Art =>
  artAt(-60, -26, 120, 52, oval(0, 0, 54, 20, darker(color, 0.15)) + oval(0, 3, 48, 15, color));

/**
 * The position in this array becomes the number in the marker's name, `map0` to `map8`, so
 * reordering renumbers the places. `cell(0, 1)` is absent because the village stands there.
 */
const countries: readonly Country[] = [
  {
    name: '软泥草地',
    area: cell(1, 1),
    floor: groundTile(tinted({ ground: '#a6da7c' }), 'grass'),
    edge: '#7fb65a',
    strewn: [flower(p, 1), flower(p, 3), tuft(tinted({ leaf: '#6fae4c' }))],
    tall: [scaled(0.8, tree(p, 'round', 1)), bush(p, 2), scaled(0.7, tree(p, 'blossom', 3))],
  },
  {
    name: '蘑菇林地',
    area: cell(0, 0),
    floor: groundTile(tinted({ soil: '#b8906c' }), 'soil'),
    edge: '#8f6a4c',
    strewn: [scaled(0.5, mushroom('#d9c9a8')), tuft(tinted({ leaf: '#7f9a5a' })), scaled(0.35, rock(p, 2))],
    tall: [mushroom('#e0584a'), scaled(0.75, tree(p, 'autumn', 2)), mushroom('#e8a04a')],
  },
  {
    name: '青蛙沼泽',
    area: cell(0, 2),
    floor: groundTile(tinted({ ground: '#86b48c' }), 'grass'),
    edge: '#5f8f6f',
    strewn: [puddle('#6fb9b4'), scaled(0.8, lilyPad(p, 1)), tuft(p)],
    tall: [bush(tinted({ leaf: '#4f8f6a' }), 1), scaled(0.7, tree(tinted({ leaf: '#4f8f6a' }), 'round', 4))],
  },
  {
    name: '毒蝎沙地',
    area: cell(1, 0),
    floor: groundTile(tinted({ ground: '#f0d391' }), 'sand'),
    edge: '#cfa765',
    strewn: [
      scaled(0.45, rock(tinted({ stone: '#d8b088' }), 1)),
      scaled(0.35, rock(tinted({ stone: '#d8b088' }), 3)),
    ],
    tall: [
      scaled(0.8, tree(p, 'cactus', 1)),
      rock(tinted({ stone: '#d8b088' }), 2),
      scaled(0.7, tree(p, 'cactus', 2)),
    ],
  },
  {
    name: '蛛网洞窟',
    area: cell(1, 2),
    floor: groundTile(tinted({ stone: '#9a8fc0' }), 'stone'),
    edge: '#6f6596',
    strewn: [scaled(0.5, crystals('#c08bff')), scaled(0.4, rock(tinted({ stone: '#8a80b0' }), 2))],
    tall: [crystals('#c08bff'), rock(tinted({ stone: '#8a80b0' }), 1)],
  },
  {
    name: '雪狼冰原',
    area: cell(2, 1),
    floor: groundTile(p, 'snow'),
    edge: '#bcd6e8',
    strewn: [scaled(0.5, crystals('#9fe4ff')), scaled(0.4, rock(tinted({ stone: '#c3d6e6' }), 1))],
    tall: [scaled(0.75, tree(p, 'snowy', 1)), crystals('#9fe4ff'), scaled(0.65, tree(p, 'snowy', 2))],
  },
  {
    name: '幽魂墓园',
    area: cell(2, 0),
    floor: groundTile(tinted({ soil: '#7c86a4' }), 'soil'),
    edge: '#596284',
    strewn: [scaled(0.55, pot('#8f98b8')), tuft(tinted({ leaf: '#56628a' })), flower(p, 5)],
    tall: [scaled(0.75, tree(p, 'bare', 1)), torch(p), scaled(0.7, tree(p, 'bare', 3))],
  },
  {
    name: '烈焰焦土',
    area: cell(2, 2),
    floor: groundTile(tinted({ soil: '#8a5550' }), 'soil'),
    edge: '#5f3634',
    strewn: [puddle('#ff8a3a'), scaled(0.4, rock(tinted({ stone: '#6f4a4a' }), 2))],
    tall: [
      torch(p),
      scaled(0.7, tree(tinted({ wood: '#5a3a38' }), 'bare', 2)),
      rock(tinted({ stone: '#6f4a4a' }), 1),
    ],
  },
  {
    name: '魔龙巢穴',
    area: [columns[3], LAIR.y, PLACE.width, LAIR.height],
    floor: groundTile(tinted({ soil: '#7561ac' }), 'soil'),
    edge: '#4a3b78',
    strewn: [scaled(0.5, crystals('#ff6ad8')), puddle('#b04ad0')],
    tall: [crystals('#ff6ad8'), torch(p)],
  },
];

const EDGE = 12;
/** Flowers grow before the houses. */
const VILLAGE: Area = [columns[0], 1350, PLACE.width, 340];
/**
 * The left edge lies under the border wall, but `strewn` keeps 60 away from it, so plants start at
 * x 120.
 */
const GARDEN: Area = [60, 960, 380, 380];
/** The paved place before the shop. */
const MARKET: Area = [600, 1050, 410, 200];
/**
 * Each end that leads to a place runs under its floor, which is laid later and hides it. The
 * crossings must meet the gates: x 430 to 530 lies in the opening from 320 to 640, and y 1260 to
 * 1360 in the one from 1180 to 1440.
 */
const paths: readonly Area[] = [
  [430, 780, 100, 420],
  [430, 1260, 900, 100],
  [430, 1200, 100, 700],
  [2000, 1260, 420, 100],
  [3020, 1260, 420, 100],
];

/**
 * Grows the area by `EDGE` on all sides, so a ring stays visible once the floor covers the middle.
 * A path of 100 by 420 gets a rim of 124 by 444.
 */
const rimOf = ([x, y, width, height]: Area, color: Color): PartSource =>
  shape('rect', {
    x: x - EDGE,
    y: y - EDGE,
    width: width + 2 * EDGE,
    height: height + 2 * EDGE,
    color,
    radius: 22,
  });
const laid = (tile: Art, [x, y, width, height]: Area): PartSource =>
  picture(tile, { x, y, width, height, tiled: true });

/**
 * Takes the pictures in turn, so with three of them the fourth spot shows the first again. The
 * list must not be empty. The margin is 60, but only 30 at the bottom.
 */
const strewn = (what: readonly Art[], [x, y, width, height]: Area, count: number): PartSource[] =>
  evenly(count, [x + 60, y + 60, width - 120, height - 90]).map((at, i) =>
    picture(what[i % what.length]!, at),
  );

const sign = (name: string, [x, y, width]: Area): PartSource =>
  text(name, { x, y: y + 8, width, height: 70, ...rimmed(p.hud, 46), alpha: 0.7 });

/** Where the ground is darker or lighter. */
const patch = (color: Color): Art => artAt(-150, -54, 300, 108, oval(0, 0, 150, 54, color));
/**
 * `inside` is declared further down, which works because this first runs when `MapGround` is
 * built.
 */
const patches = ({ edge, area }: Country): PartSource[] =>
  strewn([patch(faded(edge, 0.2)), scaled(0.6, patch(faded('#ffffff', 0.08)))], inside(area, 110), 9);
/**
 * Takes `by` off each side but only half of it off the top and bottom: with 110, a place of 900 by
 * 700 shrinks to 680 by 590, still centred.
 */
const inside = ([x, y, width, height]: Area, by: number): Area => [
  x + by,
  y + by / 2,
  width - 2 * by,
  height - by,
];

const trodden = groundTile(tinted({ ground: p.soil }), 'sand');
/**
 * All path rims come before the path floors; otherwise a rim would cut across the neighbouring
 * path where two meet. The field `strewn` is renamed to `what` because the function of that name
 * is needed here.
 */
const MapGround = component('MapGround', MAP.width, MAP.height, {
  hollow: true,
  parts: [
    picture(groundTile(p, 'grass'), beyond(MAP)),
    ...woodsAround(MAP, [tree(p, 'round'), tree(p, 'pine'), tree(p, 'round', 1)]),
    rimOf(MARKET, darker(p.stone, 0.2)),
    ...paths.map((area) => rimOf(area, darker(p.soil, 0.2))),
    laid(groundTile(p, 'stone'), MARKET),
    ...paths.map((area) => laid(trodden, area)),
    ...countries.flatMap(({ area, floor, edge }) => [rimOf(area, edge), laid(floor, area)]),
    ...countries.flatMap(patches),
    ...countries.flatMap(({ area, strewn: what }) => strewn(what, area, area[3] > PLACE.height ? 30 : 18)),
    ...countries.map(({ name, area }) => sign(name, area)),
    ...strewn([flower(p, 2), tuft(p), flower(p, 4)], VILLAGE, 8),
    ...strewn([scaled(0.8, flower(p, 1)), tuft(p), tuft(p), scaled(0.8, flower(p, 3))], GARDEN, 9),
  ],
});

// ---- Walls: a lit top, and below it the dark front

const face = (color: Color): Art =>
  nine(96, 96, cube(color).svg, { left: 18, top: 22, right: 18, bottom: 42 });
const old = face('#93a2c6');
const dark = face('#6d5f9c');

/**
 * An area starts at its top left corner, hence the anchor.
 */
const wall = (art: Art, [x, y, width, height]: Area): PartSource =>
  picture(art, { group: 'walls', x, y, width, height, anchor: [0, 0] });

/** Two pieces with a gate between them. */
const across = (x: number, y: number, width: number, gate = (width - GATE) / 2, open = GATE): Area[] => [
  [x, y, gate, THICK],
  [x + gate + open, y, width - gate - open, THICK],
];
/**
 * Reuses `across` with x and y exchanged, then swaps the results back: `down(1050, 70, 780)` gives
 * pieces at y 70 and y 590, each 260 high, with the gate between.
 */
const down = (x: number, y: number, height: number): Area[] =>
  across(y, x, height).map(([from, at, length]) => [at, from, THICK, length]);

/**
 * Upper edges of the two level walls, 850 and 1700.
 */
const [LINE_1, LINE_2] = [rows[1] - CLEAR - THICK, rows[2] - CLEAR - THICK];
/**
 * Left edge of the upright wall before a column: 1050, 2100 and 3150. Column 0 has only the border
 * before it.
 */
const lineBefore = (column: number): number => columns[column]! - CLEAR - THICK;
/** What lies between the lines: where it begins, and how high it is. */
const bands = [
  [THICK, LINE_1 - THICK],
  [LINE_1 + THICK, LINE_2 - LINE_1 - THICK],
  [LINE_2 + THICK, MAP.height - 2 * THICK - LINE_2],
] as const;

/**
 * Level pieces must stay first, because `MapTop` splits this list after two to choose the
 * direction of the joints. The upright ones start below them, so corners do not overlap.
 */
const border: readonly Area[] = [
  [0, 0, MAP.width, THICK],
  [0, MAP.height - THICK, MAP.width, THICK],
  [0, THICK, THICK, MAP.height - 2 * THICK],
  [MAP.width - THICK, THICK, THICK, MAP.height - 2 * THICK],
];
/**
 * The first stretch has its own gate, 250 from the start and 320 wide, to suit the village path.
 * The others are 1050 long, with 395 of wall on both sides of a centred gate.
 */
const level: readonly Area[] = [LINE_1, LINE_2].flatMap((y) => [
  ...across(THICK, y, lineBefore(1) - THICK, 250, 320),
  ...across(lineBefore(1), y, lineBefore(2) - lineBefore(1)),
  ...across(lineBefore(2), y, lineBefore(3) - lineBefore(2)),
]);
/**
 * Fills only the bands between the level walls, each 780 high, so every band gets its own gate.
 * The line before column 3 belongs to the lair.
 */
const upright: readonly Area[] = [1, 2].flatMap((column) =>
  bands.flatMap(([y, height]) => down(lineBefore(column), y, height)),
);
/**
 * From the lair's wall at 3220 to the border at 4200, clearance included.
 */
const [lairX, lairWidth] = [columns[3] - CLEAR, MAP.width - THICK - columns[3] + CLEAR];
/**
 * Each lake is 550 high and ends 40 from the lair, filling the rest of the last column.
 */
const lavaLakes: readonly Area[] = [
  [lairX, THICK, lairWidth, LAIR.y - CLEAR - THICK],
  [lairX, LAIR.y + LAIR.height + CLEAR, lairWidth, MAP.height - THICK - LAIR.y - LAIR.height - CLEAR],
];
/**
 * Only the middle piece has a gate, from y 1180 to 1440, in line with the gates of the middle
 * band. The lakes count as walls too, so they are solid blocks under the lava.
 */
const lair: readonly Area[] = [
  [lineBefore(3), THICK, THICK, LINE_1 - THICK],
  ...down(lineBefore(3), LINE_1, LINE_2 + THICK - LINE_1),
  [lineBefore(3), LINE_2 + THICK, THICK, MAP.height - 2 * THICK - LINE_2],
  ...lavaLakes,
];

/**
 * Shared by the stall, its lettering and the `shop` marker, which must stay together.
 */
const SHOP = { x: 800, y: 1110 } as const;
/** On the shop's counter. */
const wares = (['axe', 'sword', 'spear'] as const).map((name, i) =>
  at(-66 + i * 44, -104, heldPicture(name, 46)),
);
/**
 * Joins the `walls` group but, unlike `wall`, leaves the anchor to the picture.
 */
const stands = (art: Art, x: number, y: number): PartSource => picture(art, { group: 'walls', x, y });
const village: readonly PartSource[] = [
  stands(scaled(1.2, compose(stall(p), ...wares)), SHOP.x, SHOP.y),
  stands(hut(p), 230, 1420),
  stands(tent(p), 880, 1610),
  stands(crate(p), 660, 1570),
  stands(barrel(p), 950, 1110),
  stands(torch(p), 345, 1425),
  stands(torch(p), 740, 1600),
  stands(rock(p, 3), 230, 1610),
];

/**
 * The order and the count matter: 4 + 12 + 12 old pieces, 6 dark ones and 8 in the village make
 * 42, which fills the indices that `ArenaMap` leaves free.
 */
const walls: readonly PartSource[] = [
  ...[...border, ...level, ...upright].map((area) => wall(old, area)),
  ...lair.map((area) => wall(dark, area)),
  ...village,
];

// ---- What lies on walls: nobody passes behind it

const lava = groundTile(p, 'lava');
/** Walls are built of blocks. */
const joint = (way: string) => line(way, '#5f6d94', 3.5);
/**
 * One tile for level walls, with a joint in the lit top and a shifted one in the front.
 */
const joints = art(96, THICK, joint('M24 7 V34') + joint('M72 47 V61'));
const jointsDown = art(THICK, 96, joint('M8 48 H62'));
/**
 * Plants stand at 5, 16, 76 and 94 percent of a place's width, which keeps the middle free for
 * gates: at x 1160 they leave 1304 to 1844 open, around the gate from 1445 to 1705.
 */
const MapTop = component('MapTop', MAP.width, MAP.height, {
  hollow: true,
  parts: [
    ...lavaLakes.flatMap(([x, y, width, height]): PartSource[] => {
      // Leaves more of the block at the bottom, 84 against 46 at the top, so that its front stays
      // visible.
      const lake: Area = [x + 50, y + 46, width - 100, height - 130];
      return [rimOf(lake, '#4a3b78'), laid(lava, lake)];
    }),
    ...[...border.slice(0, 2), ...level].map(([x, y, width]) => laid(joints, [x + 20, y, width - 40, THICK])),
    ...[...border.slice(2), ...upright].map(([x, y, , height]) =>
      laid(jointsDown, [x, y + 10, THICK, height - 60]),
    ),
    ...countries.flatMap(({ area: [x, y, width], tall }) =>
      [0.05, 0.16, 0.76, 0.94].map((part, i) =>
        picture(tall[i % tall.length]!, { x: x + width * part, y: y - 6 }),
      ),
    ),
    picture(scaled(0.9, tree(p, 'round', 5)), { x: 136, y: GARDEN[1] - 6 }),
    picture(bush(p, 3), { x: 262, y: GARDEN[1] - 4 }),
    picture(scaled(0.7, crystals('#7fe8d8')), { x: SHOP.x + 20, y: LINE_1 + 44 }),
    text('武器铺', { x: SHOP.x - 110, y: SHOP.y + 4, width: 220, height: 50, ...rimmed(p.hud, 36) }),
  ],
});

// ---- The children in the order that code relies on

const marker = (name: string, index: number, [x, y, width, height]: Area): PartSource =>
  shape('none', { name, index, x, y, width, height });

/**
 * Twelve walls take indices 1 to 12 and the other thirty take 14 to 43, around `start` at 13.
 * Adding or removing a wall shifts this, so the fixed numbers must change with it.
 */
export const ArenaMap = component('ArenaMap', MAP.width, MAP.height, {
  parts: [
    place(MapGround, { name: 'ground', index: 0 }),
    ...walls.slice(0, 12),
    marker('start', 13, [480, 1000, 0, 0]),
    ...walls.slice(12),
    place(MapTop, { name: 'top', index: 44 }),
    marker('shop', 45, [SHOP.x - 120, SHOP.y, 240, 70]),
    ...countries.map(({ area }, i) => marker(`map${i}`, 46 + i, area)),
    group('walls'),
  ],
});

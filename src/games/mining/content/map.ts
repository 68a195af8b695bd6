import type { Art } from '#kit';
import {
  art,
  BACKDROP_WIDTH,
  box,
  component,
  darker,
  desert,
  disc,
  hut,
  icon,
  inkMountains,
  line,
  meadow,
  mineCart,
  moved,
  outlined,
  palettes,
  picture,
  platform,
  shape,
  stall,
  text,
  undergroundTile,
  whiteTextOn,
} from '#kit';
import { mine } from './palette.ts';
import { rock, TIMBER, timber } from './walls.ts';

/** The shaft, and the ground on both sides of its mouth. */
export const SHAFT = { width: 1036 } as const;
const SURFACE = 444;
const GROUND = { width: 370, height: 74 } as const;
/** The deepest mine ends here: 120 lines under its surface. */
const BOTTOM = (6 + 121) * 74;
/** So far beside the shaft wide screens reach, and so far below its floor. */
const ASIDE = 320;
export const BELOW = 480;

export const pages = ['mine1', 'mine2', 'mine3'] as const;

// ---- What one stands on and runs against; nothing of it is seen

const SIDE = { y: -4000, width: 200, height: BOTTOM + 4000 } as const;
const ground = { y: SURFACE, ...GROUND } as const;
/** Over the counters. */
const zone = { y: SURFACE - 140, width: 190, height: 140 } as const;
const SELL_X = 60;
const SHOP_X = SHAFT.width - SELL_X - zone.width;

export const MineMap = component('MineMap', SHAFT.width, BOTTOM, {
  clickThrough: true,
  parts: [
    shape('none', { name: 'jh_sell', index: 0, x: SELL_X, ...zone }),
    shape('none', { name: 'jh_shop', index: 1, x: SHOP_X, ...zone }),
    shape('none', { name: 'wall6', index: 6, ...ground }),
    shape('none', { name: 'wall8', index: 8, x: SHAFT.width - GROUND.width, ...ground }),
    shape('none', { name: 'wallRight', index: 11, x: SHAFT.width, ...SIDE }),
    shape('none', { name: 'wallLeft', index: 15, x: -SIDE.width, ...SIDE }),
  ],
});

// ---- What is seen there

const rope = '#4a3a34';
/** Over the mouth of the shaft: a wheel, a rope, and the cage that brings miners up. */
const lift: Art = art(
  190,
  250,
  line('M24 246 L62 30 M166 246 L128 30', '#8a5a36', 15) +
    line('M24 246 L62 30 M166 246 L128 30', '#b9773a', 8) +
    line('M46 130 H144 M36 190 H154', '#8a5a36', 9) +
    disc(95, 36, 30, '#d9dee6', outlined) +
    disc(95, 36, 19, darker(mine.stone, 0.3)) +
    line('M95 8 V64 M67 36 H123', '#d9dee6', 5) +
    line('M95 66 V150', rope, 5) +
    box(62, 150, 66, 82, 8, '#ffb02e', outlined) +
    box(72, 162, 46, 58, 4, '#5a3f2c') +
    line('M84 162 v58 M95 162 v58 M106 162 v58', '#ffcf6a', 4),
);

const deep = {
  y: SURFACE + GROUND.height - 8,
  height: BOTTOM + BELOW - SURFACE,
  tiled: true,
} as const;
/** What lies in the earth behind the blocks, for those who dig there: no place twice on one screen. */
const EARTH = { width: 1110, height: 888 } as const;
const relics = [
  ['ammonite-fossil', 96, 70, -12],
  ['fishbone', 330, 214, 24],
  ['dinosaur-bones', 566, 60, 8],
  ['trilobite', 786, 330, -30],
  ['swirled-shell', 150, 420, 14],
  ['crossed-bones', 948, 130, 0],
  ['sauropod-skeleton', 470, 520, -8],
  ['spiral-shell', 700, 716, 30],
  ['jawbone', 250, 720, -20],
  ['fossil', 930, 590, 16],
] as const;
const RELIC = 104;
const fossils: Art = art(
  EARTH.width,
  EARTH.height,
  relics
    .map(([name, x, y, turn]) => moved(x, y, icon(`game-icons:${name}`, RELIC, '#d9b48c').svg, turn))
    .join(''),
);
const byMine = (pictures: readonly Art[]) => ({
  mapCtrl: Object.fromEntries(pages.map((page, i) => [page, { art: pictures[i]! }])),
});
const wallOf = (tints: readonly string[]) => ({
  mapCtrl: Object.fromEntries(pages.map((page, i) => [page, { tint: tints[i]! as `#${string}` }])),
});
/** Each mine has rock of its own colour. */
export const ROCK = wallOf(['#ffffff', '#c9d2f0', '#f0b9a8']);
const inside = undergroundTile(mine, 'earth', 5);
const banks = (
  [
    [mine, 'grass'],
    [palettes.desert, 'sand'],
    [palettes.ink, 'rock'],
  ] as const
).map(([palette, kind]) => platform(palette, kind, ASIDE + GROUND.width, GROUND.height, 3));

/** On the house itself, over the stick. */
const board = (x: number, words: string, above: number) =>
  text(words, {
    x,
    y: SURFACE - above,
    width: zone.width,
    height: 40,
    ...whiteTextOn(darker(mine.wood, 0.4), 30),
  });

/** Behind the miner; moves up and down with the shaft. */
export const MineGround = component('MineGround', SHAFT.width, BOTTOM, {
  clickThrough: true,
  controllers: { mapCtrl: pages },
  parts: [
    picture(inside, {
      ...deep,
      y: SURFACE,
      width: SHAFT.width,
      pages: wallOf(['#b39da0', '#8f95ad', '#ad838c']),
    }),
    picture(fossils, { ...deep, width: SHAFT.width, alpha: 0.3 }),
    ...[-ASIDE, SHAFT.width].map((x) => picture(rock, { ...deep, x, width: ASIDE, pages: ROCK })),
    picture(timber, { ...deep, x: -TIMBER.width, width: TIMBER.width }),
    picture(timber, { ...deep, x: SHAFT.width + TIMBER.width, width: TIMBER.width, scaleX: -1 }),
    picture(lift, { x: SHAFT.width / 2 - 95, y: SURFACE - 246 }),
    picture(stall(mine), { x: SELL_X + 95, y: SURFACE + 4 }),
    picture(hut(mine), { x: SHOP_X + 95, y: SURFACE + 4 }),
    picture(mineCart(mine), { x: SELL_X + 240, y: SURFACE + 4 }),
    ...[-ASIDE, SHAFT.width - GROUND.width].map((x) =>
      picture(banks[0]!, { x, y: SURFACE, pages: byMine(banks) }),
    ),
    board(SELL_X, '收矿', 88),
    board(SHOP_X, '商店', 104),
  ],
});

export const views = [meadow(mine, 3), desert(palettes.desert), inkMountains(palettes.ink)];

/** The open country of each mine. */
export const MineView = component('MineView', BACKDROP_WIDTH, 720, {
  clickThrough: true,
  controllers: { mapCtrl: pages },
  parts: [
    // Stretched, so that what grows at the horizon stays behind the ground.
    picture(views[0]!, {
      height: 790,
      fit: 'stretch',
      name: 'bg',
      index: 0,
      pages: byMine(views),
    }),
  ],
});

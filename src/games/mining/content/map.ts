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
  line,
  marketStall,
  meadow,
  mineCart,
  mistyMountainsWithTrees,
  moved,
  outlined,
  palettes,
  picture,
  platform,
  shape,
  text,
  undergroundTile,
  whiteTextOn,
} from '#kit';
import { mine } from './palette.ts';
import { rockTile, TIMBER_SIZE, timberWall } from './walls.ts';

/** The shaft, with a strip of ground on each side at the surface. */
export const SHAFT = { width: 1036 } as const;
const SURFACE_Y = 444;
const GROUND_SIZE = { width: 370, height: 74 } as const;
/** The bottom of the deepest mine: 6 lines of sky, the surface and 120 lines below it, each 74 px high. */
const SHAFT_BOTTOM_Y = (6 + 121) * 74;
/** Width of the area beside the shaft. Wide screens show all of it. */
const SIDE_MARGIN = 320;
/** Height of the floor below the shaft. */
export const FLOOR_HEIGHT = 480;

export const minePages = ['mine1', 'mine2', 'mine3'] as const;

// ---- Invisible parts: walls, ground and counters

const SIDE_WALL = { y: -4000, width: 200, height: SHAFT_BOTTOM_Y + 4000 } as const;
const groundArea = { y: SURFACE_Y, ...GROUND_SIZE } as const;
/** The miner can use a counter while standing in this area. */
const counterZone = { y: SURFACE_Y - 140, width: 190, height: 140 } as const;
const SELL_COUNTER_X = 60;
const SHOP_COUNTER_X = SHAFT.width - SELL_COUNTER_X - counterZone.width;

export const MineMap = component('MineMap', SHAFT.width, SHAFT_BOTTOM_Y, {
  clickThrough: true,
  parts: [
    shape('none', { name: 'jh_sell', index: 0, x: SELL_COUNTER_X, ...counterZone }),
    shape('none', { name: 'jh_shop', index: 1, x: SHOP_COUNTER_X, ...counterZone }),
    shape('none', { name: 'wall6', index: 6, ...groundArea }),
    shape('none', { name: 'wall8', index: 8, x: SHAFT.width - GROUND_SIZE.width, ...groundArea }),
    shape('none', { name: 'wallRight', index: 11, x: SHAFT.width, ...SIDE_WALL }),
    shape('none', { name: 'wallLeft', index: 15, x: -SIDE_WALL.width, ...SIDE_WALL }),
  ],
});

// ---- Visible parts

const ROPE_COLOR = '#4a3a34';
/** The tower of the lift above the shaft: a wheel, a rope and a cage. */
const liftTower: Art = art(
  190,
  250,
  line('M24 246 L62 30 M166 246 L128 30', '#8a5a36', 15) +
    line('M24 246 L62 30 M166 246 L128 30', '#b9773a', 8) +
    line('M46 130 H144 M36 190 H154', '#8a5a36', 9) +
    disc(95, 36, 30, '#d9dee6', outlined) +
    disc(95, 36, 19, darker(mine.stone, 0.3)) +
    line('M95 8 V64 M67 36 H123', '#d9dee6', 5) +
    line('M95 66 V150', ROPE_COLOR, 5) +
    box(62, 150, 66, 82, 8, '#ffb02e', outlined) +
    box(72, 162, 46, 58, 4, '#5a3f2c') +
    line('M84 162 v58 M95 162 v58 M106 162 v58', '#ffcf6a', 4),
);

const undergroundArea = {
  y: SURFACE_Y + GROUND_SIZE.height - 8,
  height: SHAFT_BOTTOM_Y + FLOOR_HEIGHT - SURFACE_Y,
  tiled: true,
} as const;
/** Size of the tile with fossils. It is so large that no fossil appears twice on a screen. */
const FOSSIL_TILE = { width: 1110, height: 888 } as const;
/** Fossils in the earth behind the blocks: icon, position and angle. */
const fossilIcons = [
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
const FOSSIL_SIZE = 104;
const fossilTile: Art = art(
  FOSSIL_TILE.width,
  FOSSIL_TILE.height,
  fossilIcons
    .map(([name, x, y, angle]) => moved(x, y, icon(`game-icons:${name}`, FOSSIL_SIZE, '#d9b48c').svg, angle))
    .join(''),
);
const artByMine = (pictures: readonly Art[]) => ({
  mapCtrl: Object.fromEntries(minePages.map((page, i) => [page, { art: pictures[i]! }])),
});
const tintByMine = (tints: readonly string[]) => ({
  mapCtrl: Object.fromEntries(minePages.map((page, i) => [page, { tint: tints[i]! as `#${string}` }])),
});
/** Each mine has a different colour of rock. */
export const rockTintByMine = tintByMine(['#ffffff', '#c9d2f0', '#f0b9a8']);
const earthTile = undergroundTile(mine, 'earth', 5);
const groundPlatforms = (
  [
    [mine, 'grass'],
    [palettes.desert, 'sand'],
    [palettes.ink, 'rock'],
  ] as const
).map(([palette, kind]) => platform(palette, kind, SIDE_MARGIN + GROUND_SIZE.width, GROUND_SIZE.height, 3));

/** A caption on the building, where the joystick doesn't cover it. */
const houseSign = (x: number, caption: string, heightAboveGround: number) =>
  text(caption, {
    x,
    y: SURFACE_Y - heightAboveGround,
    width: counterZone.width,
    height: 40,
    ...whiteTextOn(darker(mine.wood, 0.4), 30),
  });

/** The background behind the miner. It scrolls vertically with the shaft. */
export const MineGround = component('MineGround', SHAFT.width, SHAFT_BOTTOM_Y, {
  clickThrough: true,
  controllers: { mapCtrl: minePages },
  parts: [
    picture(earthTile, {
      ...undergroundArea,
      y: SURFACE_Y,
      width: SHAFT.width,
      pages: tintByMine(['#b39da0', '#8f95ad', '#ad838c']),
    }),
    picture(fossilTile, { ...undergroundArea, width: SHAFT.width, alpha: 0.3 }),
    ...[-SIDE_MARGIN, SHAFT.width].map((x) =>
      picture(rockTile, { ...undergroundArea, x, width: SIDE_MARGIN, pages: rockTintByMine }),
    ),
    picture(timberWall, { ...undergroundArea, x: -TIMBER_SIZE.width, width: TIMBER_SIZE.width }),
    picture(timberWall, {
      ...undergroundArea,
      x: SHAFT.width + TIMBER_SIZE.width,
      width: TIMBER_SIZE.width,
      scaleX: -1,
    }),
    picture(liftTower, { x: SHAFT.width / 2 - 95, y: SURFACE_Y - 246 }),
    picture(marketStall(mine), { x: SELL_COUNTER_X + 95, y: SURFACE_Y + 4 }),
    picture(hut(mine), { x: SHOP_COUNTER_X + 95, y: SURFACE_Y + 4 }),
    picture(mineCart(mine), { x: SELL_COUNTER_X + 240, y: SURFACE_Y + 4 }),
    ...[-SIDE_MARGIN, SHAFT.width - GROUND_SIZE.width].map((x) =>
      picture(groundPlatforms[0]!, { x, y: SURFACE_Y, pages: artByMine(groundPlatforms) }),
    ),
    houseSign(SELL_COUNTER_X, '收矿', 88),
    houseSign(SHOP_COUNTER_X, '商店', 104),
  ],
});

export const landscapes = [meadow(mine, 3), desert(palettes.desert), mistyMountainsWithTrees(palettes.ink)];

/** The landscape at the surface of each mine. */
export const MineView = component('MineView', BACKDROP_WIDTH, 720, {
  clickThrough: true,
  controllers: { mapCtrl: minePages },
  parts: [
    // Stretched, so that the plants at the horizon stay behind the ground.
    picture(landscapes[0]!, {
      height: 790,
      fit: 'stretch',
      name: 'bg',
      index: 0,
      pages: artByMine(landscapes),
    }),
  ],
});

import type { Art, PartSource } from '#kit';
import {
  arrowMarker,
  artAt,
  box,
  bush,
  button,
  component,
  cover,
  crystals,
  disc,
  groundStrip,
  group,
  heldPicture,
  hop,
  hpBar,
  hudPanel,
  hut,
  icon,
  label,
  mushroom,
  OUTLINE,
  outlined,
  picture,
  place,
  platform,
  rock,
  scaled,
  shape,
  stall,
  tent,
  text,
  tower,
  tree,
  whiteTextOn,
} from '#kit';
import { coinPages, coinPictures, onCoinPages } from './coins.ts';
import { horizon } from './horizon.ts';
import { lands } from './lands.ts';
import { FOOT, ORE } from './ores.ts';
import { canyon as p } from './palette.ts';

const GROUND = 530;
/** The game makes it as long as its table of ores. */
const SCENE = { width: 8950, height: 720 } as const;
/** Nobody walks behind the stick at the left edge, nor beneath the buttons at the right one. */
const [LEFT, RIGHT] = [300, 240];

// ---- Who and what stands there

/** Held by their feet. Only code asks how wide they are. */
const standing = { clickThrough: true, anchor: [0.5, 1] } as const;
export const RoleComp = component('RoleComp', 100, 160, {
  ...standing,
  parts: [shape('none', { name: 'bg', width: 100, height: 160 })],
});
export const Pet = component('Pet', 100, 120, {
  ...standing,
  controllers: { c1: ['outside'] },
  parts: [shape('none', { width: 100, height: 120 })],
});

/** Whoever stands within it is at the ore: the picture is wider. */
const [WIDTH, HEIGHT] = [160, 252];
const BLOCK = { x: WIDTH / 2, y: HEIGHT + FOOT, ...ORE } as const;
/** On the ground beneath it stands what it pays and what it stands: nothing flies there, and nobody stands before it. */
const ABOUT = { x: WIDTH / 2 - 130, y: HEIGHT + 14, width: 260, height: 42 } as const;
const inAbout = {
  group: 'about',
  y: ABOUT.y,
  height: ABOUT.height,
  ...whiteTextOn(p.hud, 28),
  align: 'left',
} as const;

/** How fast an ore heals. */
export const Regrowth = label('Regrowth', ABOUT.width, 36, {
  clickThrough: true,
  parts: [
    cover(hudPanel(p), 0, 0, ABOUT.width, 36),
    text('', { name: 'title', width: ABOUT.width, height: 36, ...whiteTextOn(p.hud, 24) }),
  ],
});

export const Mineral = component('Mineral', WIDTH, HEIGHT, {
  clickThrough: true,
  anchor: [0.5, 0],
  controllers: { coinType: coinPages },
  parts: [
    picture(null, { name: 'icon', ...BLOCK, anchor: [0.5, 1] }),
    place(hpBar('MineralHp', p, 160, 32, 'enemy'), { name: 'hpBar', y: 48 }),
    { ...cover(hudPanel(p), ABOUT.x, ABOUT.y, ABOUT.width, ABOUT.height), group: 'about' },
    text('', { name: 'hpTF', ...inAbout, x: ABOUT.x + 158, width: 98 }),
    text('', { name: 'coinTF', ...inAbout, x: ABOUT.x + 46, width: 74 }),
    place(Regrowth, { name: 'rehpTF', group: 'about', x: ABOUT.x, y: ABOUT.y + ABOUT.height + 4 }),
    picture(coinPictures(38)[0]!, {
      name: 'coin',
      group: 'about',
      x: ABOUT.x + 6,
      y: ABOUT.y + 2,
      pages: { coinType: onCoinPages(coinPictures(38)) },
    }),
    picture(icon('noto:red-heart', 34), { group: 'about', x: ABOUT.x + 122, y: ABOUT.y + 4 }),
    group('about'),
  ],
  transitions: {
    hit: {
      steps: [-5, 4, -2, 0].map((x, i) => ({ part: 'icon', at: i * 40, to: { x: BLOCK.x + x }, ms: 40 })),
    },
  },
});

/** What a blow has taken. */
export const HurtComp = label('HurtComp', 120, 44, {
  anchor: [0.5, 0.5],
  parts: [
    text('', { name: 'title', width: 120, height: 44, ...whiteTextOn('#7a2a12', 36), color: '#ffd84a' }),
  ],
});

// ---- The shops

const SHOP = { width: 230, height: 250 } as const;

/** A round sign over the roof. */
const board: Art = artAt(
  -42,
  0,
  84,
  130,
  box(-5, 70, 10, 56, 2, p.wood, outlined) + disc(0, 38, 35, p.wood, outlined) + disc(0, 37, 28, p.paper),
);

function shop(name: string, house: Art, sign: Art, title: string) {
  return button(name, SHOP.width, SHOP.height, {
    parts: [
      picture(board, { x: SHOP.width / 2, y: 0 }),
      picture(house, { x: SHOP.width / 2, y: SHOP.height }),
      picture(sign, { x: SHOP.width / 2 - 28, y: 10, width: 56, height: 56, anchor: [0, 0] }),
      text(title, {
        name: 'title',
        y: -46,
        width: SHOP.width,
        height: 44,
        ...whiteTextOn(p.hud, 32),
      }),
    ],
  });
}
const shops = {
  wpBtn: shop('WeaponShop', scaled(1.15, hut(p)), heldPicture('axe', 68, '#dfe9f2'), '武器'),
  foodBtn: shop('FoodShop', stall(p), icon('noto:red-apple', 68), '食物'),
  petBtn: shop('PetShop', scaled(1.25, tent(p)), icon('noto:paw-prints', 68), '宠物'),
  exBtn: shop('ExchangeShop', scaled(0.78, tower(p)), coinPictures(68)[2]!, '换币'),
} as const;
/** Beside the stick, and all of them left of the buttons at the right edge. */
const SHOPS_X = { wpBtn: 320, petBtn: 552, foodBtn: 784, exBtn: 1016 } as const;
const shopAt = (name: keyof typeof shops): PartSource =>
  place(shops[name], { name, x: SHOPS_X[name], y: GROUND - SHOP.height });

// ---- The country

const [canyon, woods, snow, cave, fire] = lands;
/** So far from one ore to the next; the first one stands here. */
const [STEP, FIRST] = [300, 1450];

/** What grows between the ores: a little of it, far enough from them. */
const between = (art: Art, gap: number, by = 1): PartSource =>
  picture(art, { x: FIRST + STEP * (gap - 0.5) - LEFT, y: GROUND, scaleX: by, scaleY: by });

/** Where the role can walk. */
const Country = component('Country', SCENE.width - LEFT - RIGHT, GROUND, {
  clickThrough: true,
  parts: [
    horizon(SCENE.width - LEFT - RIGHT, GROUND, LEFT),
    between(tree(canyon.palette, 'cactus', 1), 1, 1.2),
    between(rock(canyon.palette, 4), 2),
    between(tree(canyon.palette, 'cactus', 3), 3),
    between(tree(canyon.palette, 'bare', 2), 4),
    between(tree(woods.palette, 'round', 2), 5),
    between(bush(woods.palette, 3, true), 6, 1.3),
    between(scaled(1.6, mushroom()), 7),
    between(tree(woods.palette, 'round', 5), 8),
    between(tree(woods.palette, 'blossom', 1), 9),
    between(tree(snow.palette, 'snowy', 1), 10),
    between(rock(snow.palette, 2), 11, 1.2),
    between(tree(snow.palette, 'snowy', 4), 12, 1.1),
    between(tree(snow.palette, 'snowy', 6), 13),
    between(rock(snow.palette, 5), 14),
    between(crystals('#7a6fd8'), 15, 1.3),
    between(scaled(1.8, mushroom('#5fc9d8')), 16),
    between(rock(cave.palette, 2), 17, 1.3),
    between(crystals('#58c7e0'), 18),
    between(scaled(1.8, mushroom('#c77bf0')), 19),
    between(tree(fire.palette, 'bare', 5), 20),
    between(rock(fire.palette, 3), 21, 1.3),
    between(crystals('#ff6a3c'), 22, 1.2),
    between(tree(fire.palette, 'bare', 8), 23),
    between(crystals('#ff9a2e'), 24),
  ],
});

const DEPTH = SCENE.height - GROUND;
/** The ground of each land in turn; the last one goes on for as long as the scene. */
const Ground = component('Ground', SCENE.width, DEPTH, {
  clickThrough: true,
  parts: lands.flatMap(({ palette, kind, to }, i) => {
    const x = i ? lands[i - 1]!.to : 0;
    const isLast = i === lands.length - 1;
    const strip = picture(groundStrip(palette, kind, DEPTH, i), {
      x,
      width: (isLast ? SCENE.width : to) - x,
      height: DEPTH,
      tiled: true,
      ...(isLast ? { pin: ['stretch', 'start'] } : {}),
    });
    const border = shape('rect', { x: x - 3, width: 6, height: DEPTH, color: OUTLINE });
    return i ? [strip, border] : [strip];
  }),
});

/** Over the ore to dig next. */
const MARK_Y = GROUND - HEIGHT - 90;

/** A wall of rock at each end. */
const cliff = (name: string, palette: typeof canyon.palette | typeof fire.palette, width: number) =>
  component(name, width, 90, {
    clickThrough: true,
    parts: [picture(platform(palette, 'rock', width, 90, 2))],
  });

export const Scene = component('Scene', SCENE.width, SCENE.height, {
  clickThrough: true,
  parts: [
    place(Country, { name: 'bg', x: LEFT, pin: ['stretch', 'start'] }),
    place(Ground, { name: 'ground', y: GROUND, pin: ['stretch', 'start'] }),
    place(cliff('LeftCliff', canyon.palette, 240), { name: 'left', y: GROUND - 90 }),
    place(cliff('RightCliff', fire.palette, 80), {
      name: 'right',
      x: SCENE.width - 80,
      y: GROUND - 90,
      pin: ['end', 'start'],
    }),
    shopAt('wpBtn'),
    shopAt('foodBtn'),
    shopAt('petBtn'),
    shopAt('exBtn'),
    picture(arrowMarker(p.primaryButton, 64), { name: 'mark', y: MARK_Y, visible: false }),
  ],
  transitions: { hop: hop('mark', MARK_Y) },
});

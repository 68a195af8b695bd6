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
  heldItemPicture,
  hop,
  hpBar,
  hudPanel,
  hut,
  icon,
  label,
  marketStall,
  mushroom,
  OUTLINE,
  outlined,
  picture,
  place,
  platform,
  rock,
  scaled,
  shape,
  tent,
  text,
  tower,
  tree,
  whiteTextOn,
} from '#kit';
import { artByCoinPage, coinPages, coinPictures } from './coins.ts';
import { horizon } from './horizon.ts';
import { lands } from './lands.ts';
import { ORE_DEPTH_IN_GROUND, ORE_SIZE } from './ores.ts';
import { canyonPalette as p } from './palette.ts';

const GROUND_Y = 530;
/** The game adjusts the width to the number of ores in the table. */
const SCENE_SIZE = { width: 8950, height: 720 } as const;
/** Widths at the edges of the scene where the player can't walk, because the joystick and buttons cover them. */
const [LEFT_MARGIN, RIGHT_MARGIN] = [300, 240];

// ---- Figures and ores

/** Options of figures, which are positioned by their feet. Their boxes are never drawn, but the game uses the size. */
const standingFigure = { clickThrough: true, anchor: [0.5, 1] } as const;
/** The player. */
export const RoleComp = component('RoleComp', 100, 160, {
  ...standingFigure,
  parts: [shape('none', { name: 'bg', width: 100, height: 160 })],
});
export const Pet = component('Pet', 100, 120, {
  ...standingFigure,
  controllers: { c1: ['outside'] },
  parts: [shape('none', { width: 100, height: 120 })],
});

/** Size of an ore for the game code: a player within this width is at the ore. The picture is wider. */
const [ORE_WIDTH, ORE_HEIGHT] = [160, 252];
const ORE_PICTURE_AREA = { x: ORE_WIDTH / 2, y: ORE_HEIGHT + ORE_DEPTH_IN_GROUND, ...ORE_SIZE } as const;
/** The panel with the ore's coins and hit points. It is on the ground, where no figure or flying coin can cover it. */
const INFO_PANEL_AREA = { x: ORE_WIDTH / 2 - 130, y: ORE_HEIGHT + 14, width: 260, height: 42 } as const;
const infoTextOptions = {
  group: 'about',
  y: INFO_PANEL_AREA.y,
  height: INFO_PANEL_AREA.height,
  ...whiteTextOn(p.hud, 28),
  align: 'left',
} as const;

/** Shows how many hit points an ore recovers per second. */
export const Regrowth = label('Regrowth', INFO_PANEL_AREA.width, 36, {
  clickThrough: true,
  parts: [
    cover(hudPanel(p), 0, 0, INFO_PANEL_AREA.width, 36),
    text('', { name: 'title', width: INFO_PANEL_AREA.width, height: 36, ...whiteTextOn(p.hud, 24) }),
  ],
});

export const Mineral = component('Mineral', ORE_WIDTH, ORE_HEIGHT, {
  clickThrough: true,
  anchor: [0.5, 0],
  controllers: { coinType: coinPages },
  parts: [
    picture(null, { name: 'icon', ...ORE_PICTURE_AREA, anchor: [0.5, 1] }),
    place(hpBar('MineralHp', p, 160, 32, 'enemy'), { name: 'hpBar', y: 48 }),
    {
      ...cover(
        hudPanel(p),
        INFO_PANEL_AREA.x,
        INFO_PANEL_AREA.y,
        INFO_PANEL_AREA.width,
        INFO_PANEL_AREA.height,
      ),
      group: 'about',
    },
    text('', { name: 'hpTF', ...infoTextOptions, x: INFO_PANEL_AREA.x + 158, width: 98 }),
    text('', { name: 'coinTF', ...infoTextOptions, x: INFO_PANEL_AREA.x + 46, width: 74 }),
    place(Regrowth, {
      name: 'rehpTF',
      group: 'about',
      x: INFO_PANEL_AREA.x,
      y: INFO_PANEL_AREA.y + INFO_PANEL_AREA.height + 4,
    }),
    picture(coinPictures(38)[0]!, {
      name: 'coin',
      group: 'about',
      x: INFO_PANEL_AREA.x + 6,
      y: INFO_PANEL_AREA.y + 2,
      pages: { coinType: artByCoinPage(coinPictures(38)) },
    }),
    picture(icon('noto:red-heart', 34), {
      group: 'about',
      x: INFO_PANEL_AREA.x + 122,
      y: INFO_PANEL_AREA.y + 4,
    }),
    group('about'),
  ],
  transitions: {
    hit: {
      steps: [-5, 4, -2, 0].map((x, i) => ({
        part: 'icon',
        at: i * 40,
        to: { x: ORE_PICTURE_AREA.x + x },
        ms: 40,
      })),
    },
  },
});

/** The damage number of a hit. */
export const HurtComp = label('HurtComp', 120, 44, {
  anchor: [0.5, 0.5],
  parts: [
    text('', { name: 'title', width: 120, height: 44, ...whiteTextOn('#7a2a12', 36), color: '#ffd84a' }),
  ],
});

// ---- The shops

const SHOP_SIZE = { width: 230, height: 250 } as const;

/** A round sign above the roof of a shop. */
const signpost: Art = artAt(
  -42,
  0,
  84,
  130,
  box(-5, 70, 10, 56, 2, p.wood, outlined) + disc(0, 38, 35, p.wood, outlined) + disc(0, 37, 28, p.paper),
);

function shopBuilding(name: string, house: Art, symbol: Art, title: string) {
  return button(name, SHOP_SIZE.width, SHOP_SIZE.height, {
    parts: [
      picture(signpost, { x: SHOP_SIZE.width / 2, y: 0 }),
      picture(house, { x: SHOP_SIZE.width / 2, y: SHOP_SIZE.height }),
      picture(symbol, { x: SHOP_SIZE.width / 2 - 28, y: 10, width: 56, height: 56, anchor: [0, 0] }),
      text(title, {
        name: 'title',
        y: -46,
        width: SHOP_SIZE.width,
        height: 44,
        ...whiteTextOn(p.hud, 32),
      }),
    ],
  });
}
const shops = {
  wpBtn: shopBuilding('WeaponShop', scaled(1.15, hut(p)), heldItemPicture('axe', 68, '#dfe9f2'), '武器'),
  foodBtn: shopBuilding('FoodShop', marketStall(p), icon('noto:red-apple', 68), '食物'),
  petBtn: shopBuilding('PetShop', scaled(1.25, tent(p)), icon('noto:paw-prints', 68), '宠物'),
  exBtn: shopBuilding('ExchangeShop', scaled(0.78, tower(p)), coinPictures(68)[2]!, '换币'),
} as const;
/** All shops are between the joystick and the buttons at the right edge. */
const SHOPS_X = { wpBtn: 320, petBtn: 552, foodBtn: 784, exBtn: 1016 } as const;
const placeShop = (name: keyof typeof shops): PartSource =>
  place(shops[name], { name, x: SHOPS_X[name], y: GROUND_Y - SHOP_SIZE.height });

// ---- The landscape

const [canyon, woods, snow, cave, fire] = lands;
// The game places the ores at the same positions.
const ORE_SPACING = 300;
const FIRST_ORE_X = 1450;

/** A decoration in the middle between two ores. */
const betweenOres = (art: Art, gapNumber: number, scale = 1): PartSource =>
  picture(art, {
    x: FIRST_ORE_X + ORE_SPACING * (gapNumber - 0.5) - LEFT_MARGIN,
    y: GROUND_Y,
    scaleX: scale,
    scaleY: scale,
  });

/** The area where the player can walk. */
const walkableArea = component('Country', SCENE_SIZE.width - LEFT_MARGIN - RIGHT_MARGIN, GROUND_Y, {
  clickThrough: true,
  parts: [
    horizon(SCENE_SIZE.width - LEFT_MARGIN - RIGHT_MARGIN, GROUND_Y, LEFT_MARGIN),
    betweenOres(tree(canyon.palette, 'cactus', 1), 1, 1.2),
    betweenOres(rock(canyon.palette, 4), 2),
    betweenOres(tree(canyon.palette, 'cactus', 3), 3),
    betweenOres(tree(canyon.palette, 'bare', 2), 4),
    betweenOres(tree(woods.palette, 'round', 2), 5),
    betweenOres(bush(woods.palette, 3, true), 6, 1.3),
    betweenOres(scaled(1.6, mushroom()), 7),
    betweenOres(tree(woods.palette, 'round', 5), 8),
    betweenOres(tree(woods.palette, 'blossom', 1), 9),
    betweenOres(tree(snow.palette, 'snowy', 1), 10),
    betweenOres(rock(snow.palette, 2), 11, 1.2),
    betweenOres(tree(snow.palette, 'snowy', 4), 12, 1.1),
    betweenOres(tree(snow.palette, 'snowy', 6), 13),
    betweenOres(rock(snow.palette, 5), 14),
    betweenOres(crystals('#7a6fd8'), 15, 1.3),
    betweenOres(scaled(1.8, mushroom('#5fc9d8')), 16),
    betweenOres(rock(cave.palette, 2), 17, 1.3),
    betweenOres(crystals('#58c7e0'), 18),
    betweenOres(scaled(1.8, mushroom('#c77bf0')), 19),
    betweenOres(tree(fire.palette, 'bare', 5), 20),
    betweenOres(rock(fire.palette, 3), 21, 1.3),
    betweenOres(crystals('#ff6a3c'), 22, 1.2),
    betweenOres(tree(fire.palette, 'bare', 8), 23),
    betweenOres(crystals('#ff9a2e'), 24),
  ],
});

const GROUND_HEIGHT = SCENE_SIZE.height - GROUND_Y;
/** The ground of all lands. The last piece stretches to the end of the scene. */
const Ground = component('Ground', SCENE_SIZE.width, GROUND_HEIGHT, {
  clickThrough: true,
  parts: lands.flatMap(({ palette, kind, endX }, i) => {
    const x = i ? lands[i - 1]!.endX : 0;
    const isLast = i === lands.length - 1;
    const strip = picture(groundStrip(palette, kind, GROUND_HEIGHT, i), {
      x,
      width: (isLast ? SCENE_SIZE.width : endX) - x,
      height: GROUND_HEIGHT,
      tiled: true,
      ...(isLast ? { pin: ['stretch', 'start'] } : {}),
    });
    const border = shape('rect', { x: x - 3, width: 6, height: GROUND_HEIGHT, color: OUTLINE });
    return i ? [strip, border] : [strip];
  }),
});

/** Height of the marker above the ore that the player should mine next. */
const MARKER_Y = GROUND_Y - ORE_HEIGHT - 90;

/** A wall of rock at one end of the scene. */
const cliff = (name: string, palette: typeof canyon.palette | typeof fire.palette, width: number) =>
  component(name, width, 90, {
    clickThrough: true,
    parts: [picture(platform(palette, 'rock', width, 90, 2))],
  });

export const Scene = component('Scene', SCENE_SIZE.width, SCENE_SIZE.height, {
  clickThrough: true,
  parts: [
    place(walkableArea, { name: 'bg', x: LEFT_MARGIN, pin: ['stretch', 'start'] }),
    place(Ground, { name: 'ground', y: GROUND_Y, pin: ['stretch', 'start'] }),
    place(cliff('LeftCliff', canyon.palette, 240), { name: 'left', y: GROUND_Y - 90 }),
    place(cliff('RightCliff', fire.palette, 80), {
      name: 'right',
      x: SCENE_SIZE.width - 80,
      y: GROUND_Y - 90,
      pin: ['end', 'start'],
    }),
    placeShop('wpBtn'),
    placeShop('foodBtn'),
    placeShop('petBtn'),
    placeShop('exBtn'),
    picture(arrowMarker(p.primaryButton, 64), { name: 'mark', y: MARKER_Y, visible: false }),
  ],
  transitions: { hop: hop('mark', MARKER_Y) },
});

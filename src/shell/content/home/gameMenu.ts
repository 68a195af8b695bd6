import type { Art, Color } from '#kit';
import {
  art,
  box,
  button,
  closeButton,
  component,
  darker,
  moved,
  picture,
  pinnedRight,
  pinToCenter,
  place,
  ribbonTitle,
  text,
  whiteTextOn,
} from '#kit';
import { park } from '../park.ts';
import {
  arenaBrawl,
  cardFight,
  catWithRifle,
  neighbourDuel,
  petFight,
  soulCollector,
  staffFighter,
  towerDefence,
} from '../scenes/fights.ts';
import { bigFish, deepSea, pondWalk, sailFishing } from '../scenes/fishing.ts';
import { magicPickaxe, swordFlight } from '../scenes/growth.ts';
import { ghostEscape, ropeClimbers, seaRescue, villainChase } from '../scenes/jumps.ts';
import type { Scene } from '../scenes/Scene.ts';
import { framedScene } from '../scenes/Scene.ts';
import { goldHunt, hauntedSchool } from '../scenes/school.ts';
import { namePlate } from './namePlate.ts';
import { parkView } from './parkView.ts';

interface MenuEntry {
  readonly name: string;
  readonly title: string;
  readonly scene: Scene;
  readonly color: Color;
  /** Width of the visible part of the scene. It is wider than `SCENE_WIDTH`, so that heads and hats are not cut off. */
  readonly visibleWidth?: number;
}

const DEFAULT_VISIBLE_WIDTH = 490;
/** For scenes with figures high above the ground. */
const TALL_SCENE_VISIBLE_WIDTH = 560;

/** `GameListWnd` relies on these names. */
const games: readonly MenuEntry[] = [
  { name: 'godWpBtn', title: '神器矿工', scene: magicPickaxe, color: '#c9782c' },
  {
    name: 'startGame',
    title: '御剑修仙',
    scene: swordFlight,
    color: '#4f86d8',
    visibleWidth: TALL_SCENE_VISIBLE_WIDTH,
  },
  { name: 'RivivuZivoBtn', title: '校园夺金', scene: goldHunt, color: '#f2643d' },
  { name: 'fishBtn', title: '钓鱼高手', scene: bigFish, color: '#1f9fd8' },
  { name: 'annoyingBtn', title: '热血乱斗', scene: arenaBrawl, color: '#d8423f' },
  { name: 'shootBtn', title: '卡牌勇士', scene: cardFight, color: '#8a52e0' },
  { name: 'dlGame', title: '猎魂竞技场', scene: soulCollector, color: '#3f5fd0' },
  { name: 'rouBtn', title: '飞跃营救', scene: seaRescue, color: '#2f9fb8' },
  { name: 'duvuBtn', title: '棍王传说', scene: staffFighter, color: '#d0553a' },
  { name: 'duelBtn', title: '村民对决', scene: neighbourDuel, color: '#e08a2c' },
  { name: 'maoBtn', title: '猫咪突击', scene: catWithRifle, color: '#b8863a' },
  { name: 'schoolBtn', title: '校园怪谈', scene: hauntedSchool, color: '#5a5ac0' },
  { name: 'divaZaveBtn', title: '深海渔夫', scene: deepSea, color: '#1f6fb8' },
  { name: 'rirUzavBtn', title: '漫步钓鱼', scene: pondWalk, color: '#3f9f5c' },
  { name: 'zsdyBtn', title: '限时船钓', scene: sailFishing, color: '#e8783c' },
  { name: 'zaRudBtn', title: '萌宠打怪', scene: petFight, color: '#ee6a9c' },
  {
    name: 'zoreravBtn',
    title: '极限闯关',
    scene: ghostEscape,
    color: '#4a8fd0',
    visibleWidth: TALL_SCENE_VISIBLE_WIDTH,
  },
  { name: 'ultimateBtn', title: '终极防线', scene: towerDefence, color: '#8a4f6a' },
  {
    name: 'zuriDevo',
    title: '绳伴闯关',
    scene: ropeClimbers,
    color: '#2f9df0',
    visibleWidth: TALL_SCENE_VISIBLE_WIDTH,
  },
  {
    name: 'Superman',
    title: '超人追击',
    scene: villainChase,
    color: '#4a62d8',
    visibleWidth: TALL_SCENE_VISIBLE_WIDTH,
  },
];

const COLUMNS = 5;
const CARD = { width: 228, height: 146, gapX: 14, gapY: 9 } as const;
/** Height of the dark edge below the white front of a card. */
const CARD_EDGE_PX = 6;
/** The areas inside the white border of a card. */
const SCENE_AREA = { x: 5, y: 5, width: 218, height: 130 } as const;
const NAME_PLATE_AREA = { x: 5, y: 101, width: 218, height: 34 } as const;
/** Radius of the round corners of the scene and the name plate. */
const INNER_CORNER_RADIUS_PX = 15;

/** A picture of the game on a white card with a thick edge, with a name plate at the bottom. */
function gameCard({ scene, color, visibleWidth = DEFAULT_VISIBLE_WIDTH }: MenuEntry): Art {
  const frontHeight = CARD.height - CARD_EDGE_PX;
  const edge = box(0, CARD_EDGE_PX, CARD.width, frontHeight, 20, darker(color, 0.3));
  const front = box(0, 0, CARD.width, frontHeight, 20, '#ffffff');
  const scenePicture = drawScene(scene, visibleWidth);
  const plate = drawNamePlate(color);
  return art(CARD.width, CARD.height, edge + front + scenePicture + plate);
}

/** Draws a scene in its area of a card. */
function drawScene(scene: Scene, visibleWidth: number): string {
  const { x, y, width, height } = SCENE_AREA;
  const frame = { width, height, corner: INNER_CORNER_RADIUS_PX, groundHeight: 40, visibleWidth };
  return moved(x, y, framedScene(scene, frame).svg);
}

/** Draws the plate for the game's name in its area of a card. */
function drawNamePlate(color: Color): string {
  const { x, y, width, height } = NAME_PLATE_AREA;
  return moved(x, y, namePlate(width, height, INNER_CORNER_RADIUS_PX, color).svg);
}

export const simpleBtn1 = button('simpleBtn1', CARD.width, CARD.height, {
  controllers: { lock: ['ready', 'coming'] },
  parts: [
    picture(null, {
      name: 'icon',
      width: CARD.width,
      height: CARD.height,
      pages: { lock: { coming: { tint: '#8292b0' } } },
    }),
    text('', { name: 'title', ...NAME_PLATE_AREA, ...whiteTextOn(park.hud, 24) }),
    text('敬请期待', {
      x: 5,
      y: 60,
      width: 218,
      height: 36,
      ...whiteTextOn(park.hud, 26),
      visibleOn: { lock: ['coming'] },
    }),
  ],
});

export const gameMenu = component(
  'gameMenu',
  COLUMNS * (CARD.width + CARD.gapX) - CARD.gapX,
  Math.ceil(games.length / COLUMNS) * (CARD.height + CARD.gapY) - CARD.gapY,
  {
    id: 'rrj5m',
    clickThrough: true,
    parts: games.map((game, index) =>
      place(simpleBtn1, {
        name: game.name,
        index,
        title: game.title,
        icon: gameCard(game),
        x: (index % COLUMNS) * (CARD.width + CARD.gapX),
        y: Math.floor(index / COLUMNS) * (CARD.height + CARD.gapY),
      }),
    ),
  },
);

/** Space below the title. The menu is scaled down to fit into it. */
const MAX_MENU_HEIGHT = 620;
const menuScale = Math.min(1, MAX_MENU_HEIGHT / gameMenu.height);

export const gameListComp = component('gameListComp', 1280, 720, {
  parts: pinToCenter([
    place(parkView, { width: 1280, height: 720, pin: ['stretch', 'stretch'] }),
    place(gameMenu, {
      name: 'menu',
      index: 1,
      x: (1280 - menuScale * gameMenu.width) / 2,
      y: 95,
      scaleX: menuScale,
      scaleY: menuScale,
    }),
    place(closeButton('CloseButton'), {
      name: 'closeBtn',
      index: 2,
      x: 1212,
      y: 46,
      ...pinnedRight,
    }),
    ...ribbonTitle(park, '全部游戏', { x: 450, y: 4, width: 380, size: 42 }),
  ]),
});

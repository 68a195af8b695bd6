import {
  button,
  card,
  colorPanel,
  component,
  cover,
  darkText,
  picture,
  pinToCenter,
  place,
  tab,
  text,
  whiteTextOn,
} from '#kit';
import { campus } from '../palette.ts';
import { schoolPlans } from '../run/maps/index.ts';
import { inner, screenCloser, screenGround } from './frame.ts';
import { mapScenes, SCENE_HEIGHT, SCENE_WIDTH } from './mapScenes.ts';

const [EDGE, GAP] = [12, 14];
const [WIDTH, HEIGHT] = [SCENE_WIDTH + EDGE * 2, SCENE_HEIGHT + 66];
const dangers = {
  easy: { color: '#4fae55', word: '轻松' },
  fair: { color: '#f0932b', word: '较难' },
  deadly: { color: '#dc4238', word: '危险' },
} as const;

/** A place to loot, and how its guards compare with the player's weapon and life. */
const mapButton = button('MapButton', WIDTH, HEIGHT, {
  controllers: { danger: Object.keys(dangers) },
  parts: [
    cover(card(campus), 0, 0, WIDTH, HEIGHT),
    picture(null, { name: 'icon', x: EDGE, y: EDGE, width: SCENE_WIDTH, height: SCENE_HEIGHT }),
    text('', {
      name: 'title',
      x: EDGE + 4,
      y: HEIGHT - 50,
      width: 150,
      height: 38,
      ...darkText(campus, 28),
      align: 'left',
    }),
    ...Object.entries(dangers).flatMap(([danger, { color, word }]) => {
      const place = { x: WIDTH - 96, y: HEIGHT - 48, width: 82, height: 34 };
      const visibleOn = { danger: [danger] };
      return [
        cover(colorPanel(color), place.x, place.y, place.width, place.height, { visibleOn }),
        text(word, { ...place, height: 33, ...whiteTextOn(color, 22), visibleOn }),
      ];
    }),
  ],
});

const difficulties = { normal: '普通', hard: '困难', nightmare: '噩梦' } as const;
const TAB = 210;
const difficultyTab = tab('DifficultyTab', campus, TAB, 64);

/** Where to, and how hard? */
export const mapSelectWnd = component('MapSelectWnd', 1280, 720, {
  controllers: { difficulty: Object.keys(difficulties) },
  parts: pinToCenter([
    screenGround('MapSelectGround', '去哪里寻宝'),
    screenCloser(2),
    ...Object.entries(difficulties).map(([page, title], i) =>
      place(difficultyTab, {
        name: page,
        x: 640 + (i - 1.5) * (TAB + 10) + 5,
        y: 160,
        title,
        selectsPage: ['difficulty', page],
      }),
    ),
    ...schoolPlans.map(({ name }, i) =>
      place(mapButton, {
        name: `btnMap${i + 1}`,
        index: 13 + i,
        x: inner.x + (i % 4) * (WIDTH + GAP) + (inner.width - WIDTH * 4 - GAP * 3) / 2,
        y: 242 + Math.floor(i / 4) * (HEIGHT + 14),
        title: name,
        icon: mapScenes[i],
      }),
    ),
  ]),
});

/*
 * Lays out the window in which a map and a difficulty are chosen. The names come from the school
 * plans and the pictures from the map scenes, and the two are paired by position alone, so both
 * lists must keep the same order. The keys of the two tables below serve as controller pages, and
 * those of the difficulties also as the names of the tabs.
 */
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
import { campusPalette } from '../palette.ts';
import { schoolPlans } from '../run/maps/index.ts';
import { screenBackground, screenCloseButton, windowContentArea } from './frame.ts';
import { mapScenes, SCENE_HEIGHT, SCENE_WIDTH } from './mapScenes.ts';

/**
 * The margin is the space around the picture in a button, the gap that between buttons in a row.
 * Four buttons take 4 * 268 + 3 * 14 = 1114 units, and this row is centred in the content area.
 * The rows start at y = 242 and 450, so a ninth map would start at 658 and run past the bottom of
 * the window at 720.
 */
const [MARGIN, GAP] = [12, 14];
const [WIDTH, HEIGHT] = [SCENE_WIDTH + MARGIN * 2, SCENE_HEIGHT + 66];
const dangerLabels = {
  easy: { color: '#4fae55', caption: '轻松' },
  fair: { color: '#f0932b', caption: '较难' },
  deadly: { color: '#dc4238', caption: '危险' },
} as const;

/** Starts a run on a map. A label shows how dangerous the enemies there are for the players. */
const mapButton = button('MapButton', WIDTH, HEIGHT, {
  controllers: { danger: Object.keys(dangerLabels) },
  parts: [
    cover(card(campusPalette), 0, 0, WIDTH, HEIGHT),
    picture(null, { name: 'icon', x: MARGIN, y: MARGIN, width: SCENE_WIDTH, height: SCENE_HEIGHT }),
    text('', {
      name: 'title',
      x: MARGIN + 4,
      y: HEIGHT - 50,
      width: 150,
      height: 38,
      ...darkText(campusPalette, 28),
      align: 'left',
    }),
    ...Object.entries(dangerLabels).flatMap(([danger, { color, caption }]) => {
      // Starts at x = 172, and the title ends at 16 + 150 = 166, so a long name can't run into the
      // label.
      const labelArea = { x: WIDTH - 96, y: HEIGHT - 48, width: 82, height: 34 };
      // Ties the panel and its caption to the same page, so that they appear together and the
      // three labels can share one place.
      const visibleOn = { danger: [danger] };
      return [
        cover(colorPanel(color), labelArea.x, labelArea.y, labelArea.width, labelArea.height, { visibleOn }),
        text(caption, { ...labelArea, height: 33, ...whiteTextOn(color, 22), visibleOn }),
      ];
    }),
  ],
});

/**
 * The x formula of the tabs centres exactly three: they start at 315, 535 and 755, and the last
 * ends at 965. With a fourth title, the 1.5 in it would have to become 2.
 */
const difficultyTitles = { normal: '普通', hard: '困难', nightmare: '噩梦' } as const;
const TAB_WIDTH = 210;
const difficultyTab = tab('DifficultyTab', campusPalette, TAB_WIDTH, 64);

/** Lets the player choose a map and a difficulty. */
export const mapSelectWnd = component('MapSelectWnd', 1280, 720, {
  controllers: { difficulty: Object.keys(difficultyTitles) },
  parts: pinToCenter([
    screenBackground('MapSelectGround', '去哪里寻宝'),
    screenCloseButton(2),
    ...Object.entries(difficultyTitles).map(([page, title], i) =>
      place(difficultyTab, {
        name: page,
        x: 640 + (i - 1.5) * (TAB_WIDTH + 10) + 5,
        y: 160,
        title,
        selectsPage: ['difficulty', page],
      }),
    ),
    ...schoolPlans.map(({ name }, i) =>
      place(mapButton, {
        name: `btnMap${i + 1}`,
        index: 13 + i,
        x:
          windowContentArea.x + (i % 4) * (WIDTH + GAP) + (windowContentArea.width - WIDTH * 4 - GAP * 3) / 2,
        y: 242 + Math.floor(i / 4) * (HEIGHT + 14),
        title: name,
        icon: mapScenes[i],
      }),
    ),
  ]),
});

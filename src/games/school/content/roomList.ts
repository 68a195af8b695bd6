import type { Art } from '#kit';
import {
  button,
  card,
  component,
  cover,
  darkText,
  icon,
  innerPanel,
  list,
  picture,
  pinToCenter,
  place,
  primaryButton,
  row,
  selectedRow,
  selectionFrame,
  subtleButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { GLIMPSE, glimpses } from './glimpses.ts';
import { midnight as p } from './palette.ts';
import { hand } from './pointer.ts';
import { hunt } from './scenes.ts';

/** What can be odd, with the same meaning in every room. */
const stories: readonly (readonly [title: string, picture: Art])[] = [
  ['钟在倒走', glimpses.clock],
  ['多了只手', glimpses.hand],
  ['影子不对', glimpses.shadow],
  ['有怪声', glimpses.sound],
  ['倒挂着', glimpses.hanging],
  ['有人盯着', glimpses.eyes],
  ['墙上脚印', glimpses.steps],
  ['飘在空中', glimpses.floats],
];
const names = stories.map((_, i) => `yc${i}`);

/** Nothing can be marked where the player has not been. */
const faint = { button: { disabled: { alpha: 0.3 } } } as const;
const MARK = { width: 164, height: 156 } as const;

export const YcBtn = button('YcBtn', MARK.width, MARK.height, {
  button: { mode: 'check' },
  controllers: { c1: names, button: ['up', 'selected', 'disabled'] },
  parts: [
    cover(card(p), 0, 0, MARK.width, MARK.height),
    picture(stories[0]![1], {
      x: (MARK.width - GLIMPSE.width) / 2,
      y: 12,
      pages: {
        c1: Object.fromEntries(stories.map(([, art], i) => [`yc${i}`, { art }])),
        ...faint,
      },
    }),
    text(stories[0]![0], {
      x: 6,
      y: 98,
      width: MARK.width - 12,
      height: 44,
      ...darkText(p, 28),
      pages: { c1: Object.fromEntries(stories.map(([text], i) => [`yc${i}`, { text }])), ...faint },
    }),
    cover(selectionFrame(p), 0, 0, MARK.width, MARK.height - 5, { visibleOn: { button: ['selected'] } }),
    picture(uiIcon('check', 52, '#3fae5a'), {
      x: MARK.width - 50,
      y: -8,
      visibleOn: { button: ['selected'] },
    }),
  ],
});

const ROOM = { width: 226, height: 66 } as const;

/** A room of the list: a pin shows where the player is, a check that he was there, a note that he has marked something. */
export const TitleBtn = button('TitleBtn', ROOM.width, ROOM.height, {
  button: { mode: 'radio' },
  controllers: { c1: ['new', 'seen', 'marked'], button: ['up', 'selected'] },
  parts: [
    cover(row(p), 0, 0, ROOM.width, ROOM.height, {
      pages: { button: { selected: { art: selectedRow(p) } } },
    }),
    text('', {
      name: 'title',
      x: 16,
      width: 110,
      height: ROOM.height - 4,
      ...darkText(p, 30),
      align: 'left',
    }),
    picture(icon('noto:round-pushpin', 38), { name: 'here', x: 134, y: 12 }),
    picture(uiIcon('check', 40, '#3fae5a'), { x: 174, y: 11, visibleOn: { c1: ['seen'] } }),
    picture(icon('noto:memo', 42), { x: 174, y: 10, visibleOn: { c1: ['marked'] } }),
  ],
});

const FRAME = { title: '任务清单', x: 110, y: 70, width: 1060, height: 610 } as const;
const onRooms = { visibleOn: { mode: ['rooms'] } } as const;
const onGoods = { visibleOn: { mode: ['goods'] } } as const;
const LOW = 562;

/** How much of the diary is there, beside the scene of the search. */
const DIARY = { x: 190, y: 220, width: 900, height: 300 } as const;
const COUNT = 200;
const [FOUND_X, MISSING_X] = [460, 674] as const;
const count = { y: DIARY.y + 126, width: COUNT, height: 110, ...onGoods } as const;

export const RoomListWnd = component('RoomListWnd', 1280, 720, {
  id: 'kcsdqi',
  clickThrough: true,
  controllers: { tj: ['view', 'handIn'], mode: ['rooms', 'goods'] },
  parts: pinToCenter([
    windowBackground('RoomListGround', p, FRAME),
    list(TitleBtn, {
      name: 'btnList',
      index: 2,
      x: 146,
      y: 142,
      width: ROOM.width,
      height: 436,
      layout: 'column',
      gap: 8,
      scroll: 'y',
      ...onRooms,
    }),
    ...names.map((name, i) =>
      place(YcBtn, {
        name: `ycBtn${i}`,
        index: 3 + i,
        x: 404 + (i % 4) * (MARK.width + 18),
        y: 190 + Math.floor(i / 4) * (MARK.height + 18),
        initialPages: { c1: name },
        ...onRooms,
      }),
    ),
    windowCloseButton(FRAME, { index: 12 }),
    place(
      component('DiaryPages', DIARY.width, DIARY.height, {
        clickThrough: true,
        parts: [
          cover(innerPanel(p), 0, 0, DIARY.width, DIARY.height),
          picture(hunt, { x: 32, y: (DIARY.height - hunt.height) / 2 }),
          text('找到', { x: FOUND_X, y: 58, width: COUNT, height: 54, ...darkText(p, 36) }),
          text('还差', { x: MISSING_X, y: 58, width: COUNT, height: 54, ...darkText(p, 36) }),
        ],
      }),
      { name: 'wp', index: 13, x: DIARY.x, y: DIARY.y, ...onGoods },
    ),
    text('', { name: 'findTF', index: 14, x: DIARY.x + FOUND_X, ...count, ...whiteTextOn('#3f9a5a', 92) }),
    text('', { name: 'missTF', index: 16, x: DIARY.x + MISSING_X, ...count, ...whiteTextOn('#c0504a', 92) }),
    place(primaryButton('SubmitButton', p, 220, 76), {
      name: 'submitBtn',
      index: 18,
      x: 650,
      y: LOW,
      title: '交任务',
      visibleOn: { tj: ['handIn'] },
    }),
    place(subtleButton('GoOnButton', p, 220, 76), {
      name: 'goOnBtn',
      index: 19,
      x: 530,
      y: LOW,
      title: '再找找',
      pages: { tj: { handIn: { x: 410 } } },
    }),
    text('哪里不对劲？最多两处', {
      name: 'askTF',
      x: 404,
      y: 136,
      width: 710,
      height: 46,
      ...darkText(p, 28),
      ...onRooms,
    }),
    text('日记残页藏在各个房间的柜子里', {
      x: 190,
      y: 150,
      width: 900,
      height: 50,
      ...darkText(p, 30),
      ...onGoods,
    }),
    hand,
  ]),
});

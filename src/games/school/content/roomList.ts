/*
 * Builds the window in which the player looks through the rooms, marks anomalies and sees the
 * count of diary pages. The `anomalies` table supplies the picture and title for each page of
 * `YcBtn`, and the window places one such button per entry, set to its own page. The `mode`
 * controller switches between the room list with its marks and the diary panel, while `tj` decides
 * whether the task can be handed in. Texts that start empty, such as the counts, have names by
 * which they can be filled.
 */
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
import { ANOMALY_PICTURE_SIZE, anomalyPictures } from './anomalyPictures.ts';
import { palette } from './palette.ts';
import { pointer } from './pointer.ts';
import { diaryHuntScene } from './scenes.ts';

/** The anomalies that the player can mark, in the order of `SchoolAbnormal`. */
const anomalies: readonly (readonly [title: string, picture: Art])[] = [
  ['钟在倒走', anomalyPictures.clock],
  ['多了只手', anomalyPictures.hand],
  ['影子不对', anomalyPictures.shadow],
  ['有怪声', anomalyPictures.sound],
  ['倒挂着', anomalyPictures.hanging],
  ['有人盯着', anomalyPictures.eyes],
  ['墙上脚印', anomalyPictures.steps],
  ['飘在空中', anomalyPictures.floats],
];
/**
 * Page names from `yc0` to `yc7`. The position in the table links picture, title, page and button,
 * so reordering the entries changes what each number means.
 */
const anomalyPages = anomalies.map((_, i) => `yc${i}`);

/** The buttons are disabled for rooms that the player has not visited. */
const fadedWhenDisabled = { button: { disabled: { alpha: 0.3 } } } as const;
/**
 * Four buttons with gaps of 18 fill x 404 to 1114, the width of the question above them. The
 * second row ends at 520; a ninth entry would start a third row at 538 and run into the buttons at
 * 562.
 */
const MARK_BUTTON_SIZE = { width: 164, height: 156 } as const;

/** A button with which the player marks an anomaly ("yc"). */
export const YcBtn = button('YcBtn', MARK_BUTTON_SIZE.width, MARK_BUTTON_SIZE.height, {
  button: { mode: 'check' },
  controllers: { c1: anomalyPages, button: ['up', 'selected', 'disabled'] },
  parts: [
    cover(card(palette), 0, 0, MARK_BUTTON_SIZE.width, MARK_BUTTON_SIZE.height),
    picture(anomalies[0]![1], {
      x: (MARK_BUTTON_SIZE.width - ANOMALY_PICTURE_SIZE.width) / 2,
      y: 12,
      pages: {
        c1: Object.fromEntries(anomalies.map(([, art], i) => [`yc${i}`, { art }])),
        ...fadedWhenDisabled,
      },
    }),
    text(anomalies[0]![0], {
      x: 6,
      y: 98,
      width: MARK_BUTTON_SIZE.width - 12,
      height: 44,
      ...darkText(palette, 28),
      pages: {
        c1: Object.fromEntries(anomalies.map(([text], i) => [`yc${i}`, { text }])),
        ...fadedWhenDisabled,
      },
    }),
    cover(selectionFrame(palette), 0, 0, MARK_BUTTON_SIZE.width, MARK_BUTTON_SIZE.height - 5, {
      visibleOn: { button: ['selected'] },
    }),
    picture(uiIcon('check', 52, '#3fae5a'), {
      x: MARK_BUTTON_SIZE.width - 50,
      y: -8,
      visibleOn: { button: ['selected'] },
    }),
  ],
});

/**
 * Six rows with gaps of 8 take 6 × 66 + 5 × 8 = 436, exactly the height of the list; further rooms
 * need scrolling. The check mark and the memo share one place because they belong to different
 * pages of `c1`.
 */
const ROOM_BUTTON_SIZE = { width: 226, height: 66 } as const;

/** A room in the list, with a pin for the player's position, a check mark after a visit, and a memo after marking. */
export const TitleBtn = button('TitleBtn', ROOM_BUTTON_SIZE.width, ROOM_BUTTON_SIZE.height, {
  button: { mode: 'radio' },
  controllers: { c1: ['new', 'seen', 'marked'], button: ['up', 'selected'] },
  parts: [
    cover(row(palette), 0, 0, ROOM_BUTTON_SIZE.width, ROOM_BUTTON_SIZE.height, {
      pages: { button: { selected: { art: selectedRow(palette) } } },
    }),
    text('', {
      name: 'title',
      x: 16,
      width: 110,
      height: ROOM_BUTTON_SIZE.height - 4,
      ...darkText(palette, 30),
      align: 'left',
    }),
    picture(icon('noto:round-pushpin', 38), { name: 'here', x: 134, y: 12 }),
    picture(uiIcon('check', 40, '#3fae5a'), { x: 174, y: 11, visibleOn: { c1: ['seen'] } }),
    picture(icon('noto:memo', 42), { x: 174, y: 10, visibleOn: { c1: ['marked'] } }),
  ],
});

/**
 * Used for the background and the close button alike, so the button stays with its window.
 */
const ROOM_LIST_FRAME = { title: '任务清单', x: 110, y: 70, width: 1060, height: 610 } as const;
/**
 * Spread into the parts of one mode. Parts with neither this nor its counterpart, such as the
 * close button, stay in both modes.
 */
const onlyOnRoomsPage = { visibleOn: { mode: ['rooms'] } } as const;
const onlyOnGoodsPage = { visibleOn: { mode: ['goods'] } } as const;
/**
 * Alone, the button for going on is centred at 530 to 750. On `handIn` it moves to 410, and the
 * submit button at 650 completes a centred pair with a gap of 20.
 */
const BUTTONS_Y = 562;

/** The panel with the number of found and missing diary pages. */
const DIARY_PANEL = { x: 190, y: 220, width: 900, height: 300 } as const;
/**
 * Shared by captions and numbers, so that each number lies under its caption.
 */
const COUNT_WIDTH = 200;
/**
 * Measured from the left edge of the panel. The captions are inside it and use these values
 * directly; the numbers belong to the window and add `DIARY_PANEL.x`, giving 650 and 864.
 */
const [FOUND_X, MISSING_X] = [460, 674] as const;
/**
 * Starts at 220 + 126 = 346, below the captions, which end at 332.
 */
const countTextArea = {
  y: DIARY_PANEL.y + 126,
  width: COUNT_WIDTH,
  height: 110,
  ...onlyOnGoodsPage,
} as const;

/**
 * The two controllers are independent, so handing in is possible in either mode. The explicit
 * indexes have gaps and don't follow the order of the array; the mark buttons take 3 to 10, and
 * the close button has 12, which leaves room for one more mark.
 */
export const RoomListWnd = component('RoomListWnd', 1280, 720, {
  id: 'kcsdqi',
  clickThrough: true,
  controllers: { tj: ['view', 'handIn'], mode: ['rooms', 'goods'] },
  parts: pinToCenter([
    windowBackground('RoomListGround', palette, ROOM_LIST_FRAME),
    list(TitleBtn, {
      name: 'btnList',
      index: 2,
      x: 146,
      y: 142,
      width: ROOM_BUTTON_SIZE.width,
      height: 436,
      layout: 'column',
      gap: 8,
      scroll: 'y',
      ...onlyOnRoomsPage,
    }),
    ...anomalyPages.map((name, i) =>
      place(YcBtn, {
        name: `ycBtn${i}`,
        index: 3 + i,
        x: 404 + (i % 4) * (MARK_BUTTON_SIZE.width + 18),
        y: 190 + Math.floor(i / 4) * (MARK_BUTTON_SIZE.height + 18),
        initialPages: { c1: name },
        ...onlyOnRoomsPage,
      }),
    ),
    windowCloseButton(ROOM_LIST_FRAME, { index: 12 }),
    place(
      component('DiaryPages', DIARY_PANEL.width, DIARY_PANEL.height, {
        clickThrough: true,
        parts: [
          cover(innerPanel(palette), 0, 0, DIARY_PANEL.width, DIARY_PANEL.height),
          picture(diaryHuntScene, { x: 32, y: (DIARY_PANEL.height - diaryHuntScene.height) / 2 }),
          text('找到', { x: FOUND_X, y: 58, width: COUNT_WIDTH, height: 54, ...darkText(palette, 36) }),
          text('还差', { x: MISSING_X, y: 58, width: COUNT_WIDTH, height: 54, ...darkText(palette, 36) }),
        ],
      }),
      { name: 'wp', index: 13, x: DIARY_PANEL.x, y: DIARY_PANEL.y, ...onlyOnGoodsPage },
    ),
    text('', {
      name: 'findTF',
      index: 14,
      x: DIARY_PANEL.x + FOUND_X,
      ...countTextArea,
      ...whiteTextOn('#3f9a5a', 92),
    }),
    text('', {
      name: 'missTF',
      index: 16,
      x: DIARY_PANEL.x + MISSING_X,
      ...countTextArea,
      ...whiteTextOn('#c0504a', 92),
    }),
    place(primaryButton('SubmitButton', palette, 220, 76), {
      name: 'submitBtn',
      index: 18,
      x: 650,
      y: BUTTONS_Y,
      title: '交任务',
      visibleOn: { tj: ['handIn'] },
    }),
    place(subtleButton('GoOnButton', palette, 220, 76), {
      name: 'goOnBtn',
      index: 19,
      x: 530,
      y: BUTTONS_Y,
      title: '再找找',
      pages: { tj: { handIn: { x: 410 } } },
    }),
    text('哪里不对劲？最多两处', {
      name: 'askTF',
      x: 404,
      y: 136,
      width: 710,
      height: 46,
      ...darkText(palette, 28),
      ...onlyOnRoomsPage,
    }),
    text('日记残页藏在各个房间的柜子里', {
      x: 190,
      y: 150,
      width: 900,
      height: 50,
      ...darkText(palette, 30),
      ...onlyOnGoodsPage,
    }),
    pointer,
  ]),
});

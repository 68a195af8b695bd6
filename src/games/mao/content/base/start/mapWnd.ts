/*
 * Builds the map selection window: a row of picture cards, a strip with the cat's equipment, and
 * the start button with a text and a warning beside it. Names and pictures of the maps are joined
 * by index, and the same number names the card and the page of `level` that it selects. The texts
 * start empty and carry names. The warning and its coloured panel both depend on the `no` page of
 * `ready`, so they appear together.
 */
import type { Art, PartSource } from '#kit';
import {
  button,
  card,
  colorPanel,
  component,
  cover,
  darkText,
  icon,
  innerPanel,
  picture,
  pinToCenter,
  place,
  primaryButton,
  selectionFrame,
  text,
  windowCloseButton,
} from '#kit';
import { itemPictures } from '../../goods/itemPictures.ts';
import { camp } from '../../palette.ts';
import { campBackground } from '../campBackground.ts';
import { mapNames } from './mapNames.ts';
import { mapScenes, SCENE_SIZE } from './mapScenes.ts';

const CARD_MARGIN = 10;
/**
 * 252 + 20 = 272 wide and 150 + 68 = 218 high; the extra height below the picture holds the title.
 */
const CARD_SIZE = { width: SCENE_SIZE.width + CARD_MARGIN * 2, height: SCENE_SIZE.height + 68 } as const;

/**
 * A radio card whose `icon` and `title` are filled where it is placed. The selection frame reaches
 * 3 units past the card at the left, right and top, but ends 1 unit above its bottom edge: -3 +
 * 220 = 217 of 218.
 */
const mapCard = button('MapCard', CARD_SIZE.width, CARD_SIZE.height, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'] },
  parts: [
    cover(card(camp), 0, 0, CARD_SIZE.width, CARD_SIZE.height),
    picture(null, { name: 'icon', x: CARD_MARGIN, y: CARD_MARGIN, ...SCENE_SIZE }),
    text('', {
      name: 'title',
      x: CARD_MARGIN,
      y: SCENE_SIZE.height + 14,
      width: SCENE_SIZE.width,
      height: 42,
      ...darkText(camp, 28),
    }),
    cover(selectionFrame(camp), -3, -3, CARD_SIZE.width + 6, CARD_SIZE.height + 2, {
      visibleOn: { button: ['selected'] },
    }),
  ],
});

const CARD_GAP = 14;
const frame = { title: '选择战区', x: 38, y: 96, width: 1204, height: 596 } as const;
/**
 * Centres the row on 640, half the window width: four cards and three gaps take 4 * 272 + 3 * 14 =
 * 1130, so the row starts at 640 - 565 = 75. The number four is fixed here and in `CONTENT_WIDTH`,
 * while the cards come from `mapNames`. A fifth map would run past the right edge and share index
 * 6 with the start button.
 */
const LEFT_X = 640 - (CARD_SIZE.width * 4 + CARD_GAP * 3) / 2;
const CONTENT_WIDTH = CARD_SIZE.width * 4 + CARD_GAP * 3;
/**
 * The cards end at 174 + 218 = 392 and the strip ends at 420 + 82 = 502, which leaves room for the
 * start button at 536.
 */
const EQUIPMENT_ROW_Y = 420;

/** A picture and a text about the cat's equipment. */
const equipmentInfo = (
  name: string,
  art: Art | null,
  x: number,
  iconWidth: number,
  width: number,
): PartSource[] => [
  picture(art, {
    name: `${name}Icon`,
    x,
    y: EQUIPMENT_ROW_Y + 14,
    width: iconWidth,
    height: 52,
    fit: 'contain',
  }),
  text('', {
    name,
    x: x + iconWidth + 12,
    y: EQUIPMENT_ROW_Y + 16,
    width,
    height: 48,
    ...darkText(camp, 26),
    align: 'left',
  }),
];

/** The start window, in which the player chooses a map. */
export const mapWnd = component('MapWnd', 1280, 720, {
  controllers: { level: mapNames.map((_name, map) => `${map}`), ready: ['yes', 'no'] },
  parts: pinToCenter([
    campBackground('MapWndGround', frame, [
      cover(innerPanel(camp), LEFT_X, EQUIPMENT_ROW_Y, CONTENT_WIDTH, 82),
    ]),
    windowCloseButton(frame, { name: 'backBtn', index: 1 }),
    ...mapNames.map((title, map) =>
      place(mapCard, {
        name: `map${map}`,
        index: 2 + map,
        x: LEFT_X + map * (CARD_SIZE.width + CARD_GAP),
        y: 174,
        title,
        icon: mapScenes[map],
        selectsPage: ['level', `${map}`],
      }),
    ),
    place(primaryButton('RaidStartBtn', camp, 360, 120, icon('noto:parachute', 70)), {
      name: 'startBtn',
      index: 6,
      x: LEFT_X + CONTENT_WIDTH - 360,
      y: 536,
      title: '空降出击',
    }),
    ...equipmentInfo('gun', null, LEFT_X + 20, 120, 330),
    ...equipmentInfo('bullets', itemPictures['zd5.56-1']!, LEFT_X + 560, 52, 130),
    ...equipmentInfo('load', icon('noto:backpack', 52), LEFT_X + 830, 52, 200),
    text('', {
      name: 'kind',
      x: LEFT_X,
      y: 540,
      width: 730,
      height: 46,
      ...darkText(camp, 28),
      align: 'left',
    }),
    cover(colorPanel('#f6c9b4', camp.roundness), LEFT_X, 594, 730, 56, { visibleOn: { ready: ['no'] } }),
    text('', {
      name: 'warning',
      x: LEFT_X + 16,
      y: 594,
      width: 700,
      height: 54,
      ...darkText(camp, 26),
      color: '#b8301c',
      align: 'left',
      visibleOn: { ready: ['no'] },
    }),
  ]),
});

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
import { warePictures } from '../../goods/wares.ts';
import { camp } from '../../palette.ts';
import { campGround } from '../campGround.ts';
import { mapNames } from './mapNames.ts';
import { mapScenes, SCENE } from './mapScenes.ts';

const EDGE = 10;
const CARD = { width: SCENE.width + EDGE * 2, height: SCENE.height + 68 } as const;

const mapCard = button('MapCard', CARD.width, CARD.height, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'] },
  parts: [
    cover(card(camp), 0, 0, CARD.width, CARD.height),
    picture(null, { name: 'icon', x: EDGE, y: EDGE, ...SCENE }),
    text('', {
      name: 'title',
      x: EDGE,
      y: SCENE.height + 14,
      width: SCENE.width,
      height: 42,
      ...darkText(camp, 28),
    }),
    cover(selectionFrame(camp), -3, -3, CARD.width + 6, CARD.height + 2, {
      visibleOn: { button: ['selected'] },
    }),
  ],
});

const GAP = 14;
const frame = { title: '选择战区', x: 38, y: 96, width: 1204, height: 596 } as const;
const LEFT = 640 - (CARD.width * 4 + GAP * 3) / 2;
const WIDE = CARD.width * 4 + GAP * 3;
const ROW = 420;

/** What the cat goes with: a picture and a text. */
const carried = (name: string, what: Art | null, x: number, size: number, width: number): PartSource[] => [
  picture(what, { name: `${name}Icon`, x, y: ROW + 14, width: size, height: 52, fit: 'contain' }),
  text('', { name, x: x + size + 12, y: ROW + 16, width, height: 48, ...darkText(camp, 26), align: 'left' }),
];

/** Where to? */
export const mapWnd = component('MapWnd', 1280, 720, {
  controllers: { level: mapNames.map((_name, map) => `${map}`), ready: ['yes', 'no'] },
  parts: pinToCenter([
    campGround('MapWndGround', frame, [cover(innerPanel(camp), LEFT, ROW, WIDE, 82)]),
    windowCloseButton(frame, { name: 'backBtn', index: 1 }),
    ...mapNames.map((title, map) =>
      place(mapCard, {
        name: `map${map}`,
        index: 2 + map,
        x: LEFT + map * (CARD.width + GAP),
        y: 174,
        title,
        icon: mapScenes[map],
        selectsPage: ['level', `${map}`],
      }),
    ),
    place(primaryButton('RaidStartBtn', camp, 360, 120, icon('noto:parachute', 70)), {
      name: 'startBtn',
      index: 6,
      x: LEFT + WIDE - 360,
      y: 536,
      title: '空降出击',
    }),
    ...carried('gun', null, LEFT + 20, 120, 330),
    ...carried('bullets', warePictures['zd5.56-1']!, LEFT + 560, 52, 130),
    ...carried('load', icon('noto:backpack', 52), LEFT + 830, 52, 200),
    text('', { name: 'kind', x: LEFT, y: 540, width: 730, height: 46, ...darkText(camp, 28), align: 'left' }),
    cover(colorPanel('#f6c9b4', camp.round), LEFT, 594, 730, 56, { visibleOn: { ready: ['no'] } }),
    text('', {
      name: 'warning',
      x: LEFT + 16,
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

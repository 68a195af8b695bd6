import type { Art, Color, ComponentSource, PartSource } from '#kit';
import {
  button,
  card,
  coloredSlot,
  colorPanel,
  cover,
  darkText,
  numberBadge,
  picture,
  place,
  text,
  videoBadge,
  whiteTextOn,
} from '#kit';
import { camp } from '../../palette.ts';
import { BOSS_HEAD_SIZE } from '../../raid/people/bosses.ts';
import { mapScenes } from '../start/mapScenes.ts';

const badge = numberBadge('CampNews', 36);
/** A badge in the corner of a button, with a number or an exclamation mark. */
const newsBadge = (x: number, y = 10) => place(badge, { name: 'news', x, y, title: '!', visible: false });

/** Buttons that belong together have the same colour. */
export const cardColors = {
  places: '#f3dfb4',
  gifts: '#ffc46a',
  games: '#b9dd9a',
  bosses: '#f0a08a',
  night: '#5a5fa6',
} as const satisfies Readonly<Record<string, Color>>;

/**
 * The background that all buttons of the home window share: a card with a coloured area for the picture, and space for
 * a caption.
 */
const campCard = (width: number, height: number, color: Color): readonly PartSource[] => [
  cover(card(camp), 0, 0, width, height),
  cover(colorPanel(color, 0.3), 6, 6, width - 12, height - CAPTION.height - 12),
];
const CAPTION = { height: 30, size: 22 } as const;
const captionStyle = (width: number, height: number) =>
  ({
    x: 0,
    y: height - CAPTION.height - 7,
    width,
    height: CAPTION.height,
    ...darkText(camp, CAPTION.size),
  }) as const;

const WINDOW_BUTTON = { width: 118, height: 118 } as const;

/** A button that opens a window of the base. It has the parts "icon", "title" and "news". */
export const windowButton = button('CampPlaceBtn', WINDOW_BUTTON.width, WINDOW_BUTTON.height, {
  parts: [
    ...campCard(WINDOW_BUTTON.width, WINDOW_BUTTON.height, cardColors.places),
    picture(null, { name: 'icon', x: 21, y: 6, width: 76, height: 74, fit: 'contain' }),
    text('', {
      name: 'title',
      ...captionStyle(WINDOW_BUTTON.width, WINDOW_BUTTON.height),
      ...darkText(camp, 24),
    }),
    newsBadge(WINDOW_BUTTON.width - 10),
  ],
});

export const SIDE_BUTTON = { width: 104, height: 90 } as const;

/** A button in the columns on both sides of the screen. It has the parts "icon", "title" and "news". */
export const sideButton = (name: string, color: Color): ComponentSource =>
  button(name, SIDE_BUTTON.width, SIDE_BUTTON.height, {
    parts: [
      ...campCard(SIDE_BUTTON.width, SIDE_BUTTON.height, color),
      picture(null, { name: 'icon', x: 22, y: 5, width: 60, height: 50, fit: 'contain' }),
      text('', { name: 'title', ...captionStyle(SIDE_BUTTON.width, SIDE_BUTTON.height) }),
      newsBadge(SIDE_BUTTON.width - 8, 8),
    ],
  });

/** The poster of a wanted boss, whose head is the "icon". */
export const posterButton = button('WantedBtn', SIDE_BUTTON.width, SIDE_BUTTON.height, {
  controllers: { state: ['wanted', 'beaten'] },
  parts: [
    ...campCard(SIDE_BUTTON.width, SIDE_BUTTON.height, cardColors.bosses),
    picture(null, {
      name: 'icon',
      x: (SIDE_BUTTON.width - BOSS_HEAD_SIZE.width) / 2,
      y: 8,
      ...BOSS_HEAD_SIZE,
    }),
    text('悬赏', {
      ...captionStyle(SIDE_BUTTON.width, SIDE_BUTTON.height),
      color: '#a3301f',
      pages: { state: { beaten: { text: '已击败', color: '#2f8a4a' } } },
    }),
  ],
});

const mapPage = (art: Art, map: number) => [`${map}`, { art }] as const;
const mapPageNames = mapScenes.map((_scene, map) => `${map}`);

/** Shows the map of the next raid. A press lets the player choose another one. */
export const mapButton = (names: readonly string[]): ComponentSource => ({
  ...button('LevelBtn', SIDE_BUTTON.width, SIDE_BUTTON.height, {
    controllers: { button: ['up', 'down'], level: mapPageNames },
    parts: [
      ...campCard(SIDE_BUTTON.width, SIDE_BUTTON.height, cardColors.places),
      picture(mapScenes[0]!, {
        x: 10,
        y: 6,
        width: SIDE_BUTTON.width - 20,
        height: 50,
        pages: { level: Object.fromEntries(mapScenes.map(mapPage)) },
      }),
      text(names[0]!, {
        ...captionStyle(SIDE_BUTTON.width, SIDE_BUTTON.height),
        pages: { level: Object.fromEntries(names.map((text, map) => [`${map}`, { text }])) },
      }),
    ],
  }),
  id: '8spkd3',
});

/** The gift that the player gets for a video. It swings to attract attention. */
export const giftButton = (weapon: Art, coins: Art) =>
  button('CampGiftBtn', 230, 108, {
    anchor: [0.5, 0.5],
    controllers: { type: ['gun', 'coins'] },
    parts: [
      cover(coloredSlot('#ffb02e', '#a8501a', camp.roundness), 0, 0, 230, 104),
      picture(weapon, {
        name: 'picture',
        x: 10,
        y: 14,
        width: 84,
        height: 72,
        fit: 'contain',
        pages: { type: { coins: { art: coins } } },
      }),
      text('新兵好礼', {
        x: 96,
        y: 8,
        width: 126,
        height: 40,
        ...whiteTextOn('#e07a1c', 28),
        pages: { type: { coins: { text: '军费补贴' } } },
      }),
      text('步枪+50万', {
        x: 96,
        y: 50,
        width: 126,
        height: 40,
        ...whiteTextOn('#e07a1c', 24),
        pages: { type: { coins: { text: '+100万' } } },
      }),
      picture(videoBadge(44), { x: 208, y: -24 }),
    ],
  });

import type { Art, Color, ComponentSource } from '#kit';
import {
  badgeMark,
  button,
  card,
  cover,
  field,
  inked,
  picture,
  place,
  rimmed,
  slotOf,
  text,
  twin,
} from '#kit';
import { camp } from '../../palette.ts';
import { mapScenes } from '../start/mapScenes.ts';

const badge = badgeMark('CampNews', 36);
/** What can be done there now: a number or an exclamation mark in the corner. */
const news = (x: number, y = 10) => place(badge, { name: 'news', x, y, title: '!', visible: false });

const [WIDTH, HEIGHT] = [118, 122];

/** The way to a part of the base: "icon", "title" and "news". */
export const placeButton = button('CampPlaceBtn', WIDTH, HEIGHT, {
  parts: [
    cover(card(camp), 0, 0, WIDTH, HEIGHT - 7),
    picture(null, { name: 'icon', x: 19, y: 4, width: 80, height: 76, fit: 'contain' }),
    text('', { name: 'title', x: 2, y: 78, width: WIDTH - 4, height: 34, ...inked(camp, 24) }),
    news(WIDTH - 10),
  ],
});

const SIDE = { width: 96, height: 92 } as const;

/** Gifts and other games, at the edge: a picture on a coloured ground with its name below. */
export const sideButton = (name: string, color: Color, what: Art) =>
  button(name, SIDE.width, SIDE.height, {
    parts: [
      cover(slotOf(color, twin(color), camp.round), 10, 0, 76, 66),
      picture(what, { name: 'icon', x: 23, y: 4, width: 50, height: 50 }),
      text('', { name: 'title', x: -4, y: 57, width: SIDE.width + 8, height: 34, ...rimmed(color, 24) }),
      news(SIDE.width - 10, 8),
    ],
  });

const POSTER = { width: 96, height: 92 } as const;

/** A wanted boss, its portrait as "icon". */
export const posterButton = button('WantedBtn', POSTER.width, POSTER.height, {
  controllers: { state: ['wanted', 'beaten'] },
  parts: [
    cover(field('#d9b278', 0.3), 4, 0, 88, 88),
    cover(field('#fff0cf', 0.2), 10, 6, 76, 58),
    picture(null, { name: 'icon', x: 18, y: 4, width: 60, height: 60, fit: 'contain' }),
    text('悬赏', {
      x: 4,
      y: 59,
      width: 88,
      height: 30,
      ...inked(camp, 22),
      color: '#a3301f',
      pages: { state: { beaten: { text: '已击败', color: '#2f8a4a' } } },
    }),
  ],
});

const pageOf = (art: Art, map: number) => [`${map}`, { art }] as const;
const LEVEL = { width: 150, height: 112 } as const;
const mapPages = mapScenes.map((_scene, map) => `${map}`);

/** Shows the map of the next raid; a tap chooses another. */
export const levelButton = (names: readonly string[]): ComponentSource => ({
  ...button('LevelBtn', LEVEL.width, LEVEL.height, {
    controllers: { button: ['up', 'down'], level: mapPages },
    parts: [
      cover(card(camp), 0, 0, LEVEL.width, LEVEL.height),
      picture(mapScenes[0]!, {
        x: 8,
        y: 8,
        width: LEVEL.width - 16,
        height: 80,
        pages: { level: Object.fromEntries(mapScenes.map(pageOf)) },
      }),
      cover(field('#3d4a2c', camp.round), 8, LEVEL.height - 46, LEVEL.width - 16, 34),
      text(names[0]!, {
        x: 8,
        y: LEVEL.height - 46,
        width: LEVEL.width - 16,
        height: 34,
        ...rimmed('#3d4a2c', 24),
        pages: { level: Object.fromEntries(names.map((text, map) => [`${map}`, { text }])) },
      }),
    ],
  }),
  id: '8spkd3',
});

/** A kind of raid beside the loud button. */
export const raidButton = (name: string, color: Color, what: Art) =>
  button(name, 92, 112, {
    parts: [
      cover(slotOf(color, twin(color), camp.round), 0, 0, 92, 108),
      picture(what, { name: 'icon', x: 14, y: 4, width: 64, height: 64 }),
      text('', { name: 'title', y: 66, width: 92, height: 36, ...rimmed(color, 26) }),
    ],
  });

/** A video's gift: it swings until it is taken. */
export const giftButton = (weapon: Art, coins: Art) =>
  button('CampGiftBtn', 230, 108, {
    anchor: [0.5, 0.5],
    controllers: { type: ['gun', 'coins'] },
    parts: [
      cover(slotOf('#ffb02e', '#a8501a', camp.round), 0, 0, 230, 104),
      picture(weapon, {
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
        ...rimmed('#e07a1c', 28),
        pages: { type: { coins: { text: '军费补贴' } } },
      }),
      text('步枪+50万', {
        x: 96,
        y: 50,
        width: 126,
        height: 40,
        ...rimmed('#e07a1c', 24),
        pages: { type: { coins: { text: '+100万' } } },
      }),
    ],
  });

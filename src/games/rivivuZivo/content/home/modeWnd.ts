import type { Art, Color } from '#kit';
import {
  artAt,
  at,
  button,
  card,
  chest,
  closeButton,
  colorPanel,
  component,
  compose,
  cover,
  darkText,
  figureArt,
  groundShadow,
  person,
  picture,
  pinnedCenter,
  pinnedRight,
  pinToCenter,
  place,
  pulse,
  ribbonTitle,
  scaled,
  text,
  whiteTextOn,
} from '#kit';
import { campus } from '../palette.ts';
import { schoolBehind } from './frame.ts';
import { looks } from './skins.ts';

const [WIDTH, HEIGHT] = [420, 440];
const SCENE = 306;

const standing = (x: number, y: number, size: number, art: Art) =>
  at(x, y, scaled(size, compose(artAt(-50, -12, 100, 24, groundShadow(40, 10)), art)));
const armed = person({ carries: 'blade' });
const gunner = person({ carries: 'gun' });
const treasure = (x: number, y: number) => at(x, y, scaled(1, chest(campus, true)));

const first = figureArt(armed, { ...looks.pf_1!, held: 'sword', mood: 'glad' }, { move: 'stand' });
const second = figureArt(gunner, { ...looks.pf_2!, held: 'rifle' }, { move: 'stand' });

interface Mode {
  readonly title: string;
  readonly told: string;
  readonly color: Color;
  readonly people: readonly Art[];
}

/** One of the two ways to play, with those who play it. */
const modeButton = (name: string, { title, told, color, people }: Mode) =>
  button(name, WIDTH, HEIGHT, {
    anchor: [0.5, 0.5],
    parts: [
      cover(card(campus), 0, 0, WIDTH, HEIGHT),
      cover(colorPanel(color), 16, 16, WIDTH - 32, SCENE),
      ...people.map((art) => picture(art)),
      text(title, {
        name: 'title',
        x: 16,
        y: SCENE + 22,
        width: WIDTH - 32,
        height: 58,
        ...whiteTextOn(color, 44),
      }),
      text(told, { x: 16, y: SCENE + 80, width: WIDTH - 32, height: 34, ...darkText(campus, 24) }),
    ],
  });

const oneButton = modeButton('OneBtn', {
  title: '单人模式',
  told: '一个人闯校园，宝物全归你',
  color: '#ffa63d',
  people: [treasure(306, 300), standing(166, 300, 1.4, first)],
});
const twoButton = modeButton('TwoBtn', {
  title: '双人模式',
  told: '两人同屏，各用一个摇杆',
  color: '#58a8f0',
  people: [standing(120, 300, 1.4, first), standing(276, 300, 1.4, second)],
});

export const modeWnd = component('ModeWnd', 1280, 720, {
  id: 'qgc4r3',
  parts: [
    picture(schoolBehind, { x: -160, ...pinnedCenter }),
    ...pinToCenter([
      place(oneButton, { name: 'oneBtn', index: 1, x: 400, y: 400 }),
      place(twoButton, { name: 'twoBtn', index: 2, x: 880, y: 400 }),
      place(closeButton('ModeCloser', 76), { name: 'closeBtn', index: 3, x: 1210, y: 66, ...pinnedRight }),
      ...ribbonTitle(campus, '校园夺金', { x: 420, y: 48, width: 440, size: 46 }),
    ]),
  ],
  transitions: { breathe: pulse('oneBtn', 1.025, 900) },
});

/*
 * Shows two large buttons, one for each number of players, on top of the school background. Both
 * come from the same factory and differ in texts, colour and illustration. The illustrations are
 * put together once from kit figures dressed in the looks of the skins. The animation finds its
 * button by the name "oneBtn", so that name must stay the same in both places.
 */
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
import { campusPalette } from '../palette.ts';
import { schoolBackground } from './frame.ts';
import { skinLooks } from './skins.ts';

const [WIDTH, HEIGHT] = [420, 440];
/**
 * Height of the coloured panel, which ends at 16 + 306 = 322. The title and the description are
 * placed relative to this value and end at 420, within the button's 440.
 */
const SCENE_HEIGHT = 306;

/**
 * Puts a figure on its shadow, with x and y as the point where it stands. The shadow's box is
 * centred on that point and comes first, so that it lies beneath the figure. Both are scaled
 * together: at size 1.4, the box is 140 wide.
 */
const figureAt = (x: number, y: number, size: number, art: Art) =>
  at(x, y, scaled(size, compose(artAt(-50, -12, 100, 24, groundShadow(40, 10)), art)));
const swordsmanBody = person({ carries: 'blade' });
const gunnerBody = person({ carries: 'gun' });
const chestAt = (x: number, y: number) => at(x, y, scaled(1, chest(campusPalette, true)));

/**
 * The look is spread first, so that the weapon and the mood win over values of the skin. If the
 * skin were missing, the spread would add nothing and raise no error.
 */
const swordsman = figureArt(
  swordsmanBody,
  { ...skinLooks.pf_1!, held: 'sword', mood: 'glad' },
  { move: 'stand' },
);
const gunner = figureArt(gunnerBody, { ...skinLooks.pf_2!, held: 'rifle' }, { move: 'stand' });

interface ModeButtonOptions {
  readonly title: string;
  readonly description: string;
  readonly color: Color;
  /**
   * Drawn in this order, later ones in front. They get no position of their own, so each must
   * already contain its place within the button.
   */
  readonly illustration: readonly Art[];
}

/** Button for the single-player or the two-player mode. */
const modeButton = (name: string, { title, description, color, illustration }: ModeButtonOptions) =>
  button(name, WIDTH, HEIGHT, {
    anchor: [0.5, 0.5],
    parts: [
      cover(card(campusPalette), 0, 0, WIDTH, HEIGHT),
      cover(colorPanel(color), 16, 16, WIDTH - 32, SCENE_HEIGHT),
      ...illustration.map((art) => picture(art)),
      text(title, {
        name: 'title',
        x: 16,
        y: SCENE_HEIGHT + 22,
        width: WIDTH - 32,
        height: 58,
        ...whiteTextOn(color, 44),
      }),
      text(description, {
        x: 16,
        y: SCENE_HEIGHT + 80,
        width: WIDTH - 32,
        height: 34,
        ...darkText(campusPalette, 24),
      }),
    ],
  });

const oneButton = modeButton('OneBtn', {
  title: '单人模式',
  description: '一个人闯校园，宝物全归你',
  color: '#ffa63d',
  illustration: [chestAt(306, 300), figureAt(166, 300, 1.4, swordsman)],
});
const twoButton = modeButton('TwoBtn', {
  title: '双人模式',
  description: '两人同屏，各用一个摇杆',
  color: '#58a8f0',
  illustration: [figureAt(120, 300, 1.4, swordsman), figureAt(276, 300, 1.4, gunner)],
});

/** The player chooses between the single-player and the two-player mode. */
export const modeWnd = component('ModeWnd', 1280, 720, {
  id: 'qgc4r3',
  parts: [
    picture(schoolBackground, { x: -160, ...pinnedCenter }),
    ...pinToCenter([
      place(oneButton, { name: 'oneBtn', index: 1, x: 400, y: 400 }),
      place(twoButton, { name: 'twoBtn', index: 2, x: 880, y: 400 }),
      place(closeButton('ModeCloser'), { name: 'closeBtn', index: 3, x: 1210, y: 66, ...pinnedRight }),
      ...ribbonTitle(campusPalette, '校园夺金', { x: 420, y: 48, width: 440, size: 46 }),
    ]),
  ],
  transitions: { breathe: pulse('oneBtn', 1.025, 900) },
});

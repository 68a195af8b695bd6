import type { Art } from '#kit';
import { fitted, moved } from '#kit';
import { labelColours } from '../colours.ts';
import { menuBottle } from './bottles.ts';
import { candleArt, lampArt } from './fire.ts';
import { tubeWith } from './testTube.ts';
import { boxBack, boxFront, bulb, pipette, spoon, stick, tweezersArt } from './tools.ts';
import { vesselArt } from './vessel.ts';

const SIZE = 96;
const LARGE = 150;
const shown = (svg: string, turn = 0, size = SIZE): Art => fitted(svg, size, turn);

/** By their ids: which chemicals are liquids, lumps and powders, and in which colours. */
export const chemicals: readonly (readonly [id: number, state: number, colour: number])[] = [
  [1, 1, 10],
  [2, 0, 1],
  [3, 0, 2],
  [4, 0, 1],
  [5, 0, 1],
  [6, 0, 3],
  [7, 0, 1],
  [8, 0, 1],
  [9, 0, 1],
  [10, 0, 1],
  [11, 0, 1],
  [12, 0, 1],
  [13, 1, 7],
  [14, 2, 9],
  [15, 2, 10],
  [16, 2, 10],
];
const bottles = Object.fromEntries(
  chemicals.map(([id, state, colour]) => [`bottle${id}`, menuBottle(state, colour, labelColours[id]!)]),
);

/** What stands in the menu, by the names in the tables. */
export const pictures: Readonly<Record<string, Art>> = {
  testTube: shown(tubeWith(0), 28),
  dropper: shown(pipette.svg + bulb.svg, 40),
  tweezers: shown(tweezersArt, 40),
  spoon: shown(spoon.svg, -45),
  alcoholLamp: shown(lampArt),
  match: shown(stick.svg, 30),
  matchBox: shown(boxBack.svg + boxFront.svg),
  candle: shown(candleArt),
  ...bottles,
  test1: shown(vesselArt, 0, LARGE),
  test2: shown([2, 5, 4].map((page, i) => moved(i * 90, 0, tubeWith(page))).join(''), 0, LARGE),
};

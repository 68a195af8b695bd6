import type { ChemicalsMenu } from '#core/rows/chemistry';
import type { Art } from '#kit';
import { fitted, moved } from '#kit';
import '../../../table/ChemicalsMenu.js';
import { labelColours } from '../colours.ts';
import { menuBottle } from './bottles.ts';
import { candleArt, lampArt } from './fire.ts';
import { tubeWith } from './testTube.ts';
import { boxBack, boxFront, bulb, pipette, spoon, stick, tweezersArt } from './tools.ts';
import { vesselArt } from './vessel.ts';

const SIZE = 96;
const LARGE = 200;
const shown = (svg: string, turn = 0, size = SIZE): Art => fitted(svg, size, turn);

const chemicals: readonly ChemicalsMenu[] = Reflect.get(globalThis.sdata ?? {}, 'ChemicalsMenu');
const bottles = Object.fromEntries(
  chemicals.map(({ ID, Bottle, State, Colour }) => [Bottle, menuBottle(State, Colour, labelColours[ID]!)]),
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

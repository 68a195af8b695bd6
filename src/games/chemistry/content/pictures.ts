import type { ChemicalsMenu } from '#core/rows/chemistry';
import type { Art } from '#kit';
import { fittedIntoSquare, moved } from '#kit';
import '../../../table/ChemicalsMenu.js';
import { labelColoursByChemical } from '../colours.ts';
import { menuBottle } from './bottles.ts';
import { candleSvg, lampSvg } from './fire.ts';
import { filledTubeSvg } from './testTube.ts';
import {
  bulbArt,
  matchBoxBack,
  matchBoxFront,
  matchStickArt,
  pipetteArt,
  spoonArt,
  tweezersSvg,
} from './tools.ts';
import { vesselSvg } from './vessel.ts';

const MENU_PICTURE_SIZE = 96;
const LESSON_PICTURE_SIZE = 200;
/** Fits a drawing into a square picture for the menu. The angle is in degrees. */
const menuPicture = (svg: string, angle = 0, size = MENU_PICTURE_SIZE): Art =>
  fittedIntoSquare(svg, size, angle);

const chemicals: readonly ChemicalsMenu[] = Reflect.get(globalThis.sdata ?? {}, 'ChemicalsMenu');
/** Pictures of the labelled bottles, by the names in the table of chemicals. */
const bottlePictures = Object.fromEntries(
  chemicals.map(({ ID, Bottle, State, Colour }) => [
    Bottle,
    menuBottle(State, Colour, labelColoursByChemical[ID]!),
  ]),
);

/** Pictures for the menu. The keys are the names in the data tables. */
export const pictures: Readonly<Record<string, Art>> = {
  testTube: menuPicture(filledTubeSvg(0), 28),
  dropper: menuPicture(pipetteArt.svg + bulbArt.svg, 40),
  tweezers: menuPicture(tweezersSvg, 40),
  spoon: menuPicture(spoonArt.svg, -45),
  alcoholLamp: menuPicture(lampSvg),
  match: menuPicture(matchStickArt.svg, 30),
  matchBox: menuPicture(matchBoxBack.svg + matchBoxFront.svg),
  candle: menuPicture(candleSvg),
  ...bottlePictures,
  // The two guided experiments: the dust explosion and the mixing of liquids
  test1: menuPicture(vesselSvg, 0, LESSON_PICTURE_SIZE),
  test2: menuPicture(
    [2, 5, 4].map((page, i) => moved(i * 90, 0, filledTubeSvg(page))).join(''),
    0,
    LESSON_PICTURE_SIZE,
  ),
};

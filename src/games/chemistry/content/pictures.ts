import type { Art } from '#kit';
import { fitted, moved } from '#kit';
import { menuBottle } from './bottles.ts';
import { candleArt, lampArt } from './fire.ts';
import { tubeWith } from './testTube.ts';
import { boxBack, boxFront, bulb, pipette, spoon, tweezersArt } from './tools.ts';
import { vesselArt } from './vessel.ts';

const SIZE = 96;
const LARGE = 150;
const shown = (svg: string, turn = 0, size = SIZE): Art => fitted(svg, size, turn);

/** What stands in the menu, by the names in the tables. */
export const pictures: Readonly<Record<string, Art>> = {
  testTube: shown(tubeWith(0), 28),
  dropper: shown(pipette.svg + bulb.svg, 40),
  tweezers: shown(tweezersArt, 40),
  spoon: shown(spoon.svg, -45),
  alcoholLamp: shown(lampArt),
  matchBox: shown(boxBack.svg + boxFront.svg),
  candle: shown(candleArt),
  liquid1: menuBottle(0, 1),
  liquid2: menuBottle(0, 2),
  liquid3: menuBottle(0, 3),
  lump7: menuBottle(1, 7),
  lump10: menuBottle(1, 10),
  powder9: menuBottle(2, 9),
  powder10: menuBottle(2, 10),
  test1: shown(vesselArt, 0, LARGE),
  test2: shown([2, 5, 4].map((page, i) => moved(i * 90, 0, tubeWith(page))).join(''), 0, LARGE),
};

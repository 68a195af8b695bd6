import type { Art, PartSource } from '#kit';
import {
  at,
  car,
  compose,
  figureArt,
  mirrored,
  picture,
  ribbon,
  scaled,
  snake,
  stall,
  tent,
  text,
  whiteTextOn,
} from '#kit';
import { oldMan } from '../oldMan.ts';
import { jade } from '../palette.ts';
import { barrier, marker } from './markers.ts';

interface Stop {
  readonly name: string;
  readonly title: string;
  readonly art: Art;
  /** How high it is. */
  readonly high: number;
  readonly x: number;
}

const serpent = figureArt(snake('serpent'), { color: '#3fae8f' }, { move: 'stand' });
const tailor = tent({ ...jade, main: '#c9568a' });
const tradesFish = compose(at(0, 0, scaled(0.8, stall(jade))), at(64, 4, mirrored(oldMan)));
/** All are in sight from the car. */
const all: readonly Stop[] = [
  { name: 'exchange', title: '换鱼', art: tradesFish, high: 124, x: 560 },
  { name: 'skin', title: '换装', art: scaled(0.95, tailor), high: 110, x: 770 },
  { name: 'she', title: '灵蛇', art: scaled(1.2, serpent), high: 150, x: 970 },
];
const FOOT = 420;

export const parkedCar = scaled(1.05, car(jade, '#e8683f'));

/** How wide all of them are for who walks. */
const STOP = 150;
const SIGN = { width: 120, height: 56 } as const;
function sign(title: string, x: number, y: number): PartSource[] {
  return [
    picture(ribbon(jade.main, jade.round), {
      x: x - SIGN.width,
      y,
      width: SIGN.width * 2,
      anchor: [0, 0],
      scaleX: 0.62,
      scaleY: 0.62,
    }),
    text(title, {
      x: x - SIGN.width,
      y: y - 4,
      width: SIGN.width * 1.24,
      height: 48,
      ...whiteTextOn(jade.main, 26),
    }),
  ];
}

/** What one can do at a water, with its signs; the serpent leads on from all but the last one. */
export const stops = (leadsOn: boolean): PartSource[] =>
  all
    .filter(({ name }) => leadsOn || name !== 'she')
    .flatMap(({ name, title, art, high, x }, i) => {
      // Whoever stands behind it has come to it, too.
      const area = { x: x - STOP / 2, y: FOOT - high - 10, width: STOP, height: high + 30 };
      return [
        picture(art, { x, y: FOOT }),
        marker(`wall${i + 10}`, barrier(area.x, STOP, FOOT - high, FOOT)),
        marker(name, area),
        ...sign(title, x + 45, FOOT + 6),
      ];
    });

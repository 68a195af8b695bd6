import type { PointData } from 'pixi.js';
import type { Art, Color, PartSource } from '#kit';
import {
  artAt,
  at,
  box,
  Chance,
  compose,
  disc,
  faded,
  fineline,
  groundShadow,
  lighter,
  line,
  moved,
  oval,
  path,
  picture,
  sceneIcon,
} from '#kit';
import { CELL } from './SchoolPlan.ts';

/** One of so many free squares has something on its floor. */
const SELDOM = 18;
/** Nobody takes it for something to pick up. */
const FAINT = 0.75;

/** What lies about on the free squares of a floor: flat, so that everybody walks over it. */
export function strewn(litter: readonly Art[], free: readonly PointData[]): readonly PartSource[] {
  const chance = new Chance(free.length);
  return free.flatMap(({ x, y }) => {
    const lies = litter.length > 0 && chance.next() * SELDOM < 1;
    const place = { x: (x + chance.between(0.4, 0.6)) * CELL, y: (y + chance.between(0.4, 0.6)) * CELL };
    return lies ? [picture(chance.pick(litter), { ...place, alpha: FAINT })] : [];
  });
}

/** Lies around the middle of a square. */
const flat = (svg: string): Art => artAt(-38, -30, 76, 60, svg);

const sheet = (x: number, y: number, angle: number) =>
  moved(
    x,
    y,
    box(-12, -15, 24, 30, 2, '#ffffff', fineline) + line('M-6 -7 h12 M-6 0 h12 M-6 7 h7', '#9db4c8', 2.5),
    angle,
  );
export const sheets = flat(sheet(-14, -4, -24) + sheet(12, 6, 15));
export const plane = flat(
  oval(2, 16, 24, 5, '#2b2030', ' opacity=".18"') +
    path('M-26 8 L26 -14 L4 14 L-4 6z', '#ffffff', fineline) +
    path('M26 -14 L-4 6 L-6 18 L4 12z', '#cfdbe6', fineline),
);

const BOOK = 'M0 -12 Q-12 -18 -28 -12 V14 Q-12 8 0 14 Q12 8 28 14 V-12 Q12 -18 0 -12z';
export const openBook = flat(
  oval(0, 15, 30, 6, '#2b2030', ' opacity=".18"') +
    path(BOOK, '#fff6dc', fineline) +
    line('M0 -12 V13', '#c9ab7a', 3) +
    line('M-21 -6 h13 M-21 1 h13 M8 -6 h13 M8 1 h13', '#b9a27c', 2.5),
);

export const puddle = flat(
  path(
    'M-32 4 Q-34 -12 -16 -12 Q-4 -22 12 -14 Q32 -14 32 2 Q34 16 14 15 Q-2 24 -14 15 Q-30 16 -32 4z',
    '#6fdc8c',
    fineline,
  ) +
    line('M-18 -3 Q-8 -10 4 -7', lighter('#6fdc8c', 0.6), 5) +
    disc(16, 4, 4, lighter('#6fdc8c', 0.45)),
);

export const grate = flat(
  box(-30, -20, 60, 40, 5, '#71838f', fineline) +
    line('M-18 -11 V11 M-6 -11 V11 M6 -11 V11 M18 -11 V11', '#3f4c57', 6),
);

/** On its shadow. */
const rolled = (ball: 'noto:basketball' | 'noto:volleyball' | 'noto:soccer-ball'): Art =>
  compose(artAt(-24, -8, 48, 16, groundShadow(20, 6)), at(-20, -36, sceneIcon(ball, 40)));
export const basketball = rolled('noto:basketball');
export const volleyball = rolled('noto:volleyball');
export const football = rolled('noto:soccer-ball');

export const napkin = flat(
  moved(0, 0, box(-15, -15, 30, 30, 3, '#ffffff', fineline) + line('M-9 -9 h18 v18', '#f08a6a', 3), 20) +
    line('M14 -18 L28 6', '#8d99a6', 5),
);

const sock = (x: number, angle: number, color: Color) =>
  moved(
    x,
    0,
    path('M-6 -16 H7 V4 L20 6 Q24 16 14 16 H0 Q-7 15 -6 6z', color, fineline) +
      line('M-5 -9 h11', '#ffffff', 4),
    angle,
  );
export const socks = flat(sock(-16, -14, '#e8604f') + sock(10, 22, '#4aa3e8'));

export const crack = flat(
  line('M-32 -8 L-14 -2 L-4 -14 L10 0 L30 -4 M-4 -14 L-2 -26 M10 0 L14 18 L26 24', faded('#2b2440', 0.45), 4),
);

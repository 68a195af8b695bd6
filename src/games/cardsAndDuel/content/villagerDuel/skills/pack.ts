/*
 * Composes a dog fight from two still drawings and a cloud, which three looping transitions move
 * by part name.
 */
import { beast, figureArt, picture, pingPong, scaled, smokePuff } from '#kit';
import { skill } from './skill.ts';

/** Dogs in a cloud of dust; what they do to whoever is in it cannot be seen. */
const SIZE = { width: 200, height: 170 } as const;
/**
 * Both dogs share this ground line, 20 above the bottom of the box; leap lifts the left one to y
 * 124.
 */
const FOOT = 150;
const biting = (moment: number) =>
  scaled(0.8, figureArt(beast('dog'), { angry: true }, { move: 'bite', moment, without: ['shadow'] }));

/**
 * The dust comes last, so it covers the dogs, and at alpha 0.9 they still show through faintly.
 */
export const pack = skill(
  17,
  SIZE.width,
  SIZE.height,
  [
    picture(biting(0.5), { name: 'left', x: 40, y: FOOT }),
    picture(biting(0.3), { name: 'right', x: 160, y: FOOT, scaleX: -1 }),
    picture(smokePuff(170), { name: 'dust', x: 100, y: 112, alpha: 0.9 }),
  ],
  {
    leap: pingPong('left', { y: FOOT, angle: -6 }, { y: FOOT - 26, angle: 10 }, 150),
    snap: pingPong('right', { y: FOOT - 20, angle: 8 }, { y: FOOT, angle: -8 }, 130),
    whirl: pingPong('dust', { scaleX: 0.95, scaleY: 1.05 }, { scaleX: 1.1, scaleY: 0.95 }, 170),
  },
);

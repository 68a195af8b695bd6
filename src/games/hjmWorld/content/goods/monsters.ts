import type { Art, Body } from '#kit';
import { artAt, crawler, dragon, flyer, groundShadow, monster, moved, snake, still } from '#kit';
import { numbered } from './minerals.ts';

/** Who it is, how large he is drawn, and the ground that he stands on: as wide and as high as he is to be hit. */
type Foe = readonly [picture: Art, scale: number, width: number, height: number];

const stands = <Look>(body: Body<Look>, look: Look): Art =>
  still(body, look, { without: ['shadow'], move: 'stand' });

const foes: readonly Foe[] = [
  [stands(monster('slime'), {}), 0.9, 70, 56],
  [stands(monster('mushroom'), {}), 0.9, 72, 70],
  [stands(crawler('spider'), {}), 0.9, 80, 60],
  [stands(monster('cactus'), {}), 0.95, 66, 84],
  [stands(monster('pumpkin'), {}), 1, 78, 74],
  [stands(crawler('scorpion'), {}), 1, 86, 64],
  [stands(snake('cobra'), {}), 0.95, 80, 84],
  [stands(monster('rock'), {}), 1.1, 86, 84],
  [stands(monster('flame'), {}), 1.1, 80, 90],
];
const chiefs: readonly Foe[] = [
  [stands(monster('stump'), { angry: true }), 1.7, 90, 90],
  [stands(flyer('bat'), { angry: true }), 2.2, 90, 90],
  [stands(dragon(), { angry: true }), 1.15, 90, 90],
];

const ROOM = 110;
const figure = ([picture, scale]: Foe): Art =>
  artAt(-ROOM, -ROOM * 1.8, ROOM * 2, ROOM * 1.9, moved(0, 0, picture.svg, 0, scale));
const place = ([, , width, height]: Foe): Art =>
  artAt(-width / 2, -height, width, height, moved(0, -8, groundShadow(width / 2 - 2, 8)));

export const monsters: Record<string, Art> = {
  ...numbered('gw_', foes.map(figure)),
  ...numbered('boss_', chiefs.map(figure)),
  ...Object.fromEntries(foes.map((foe, i) => [`gw_${i + 1}_0`, place(foe)])),
  ...Object.fromEntries(chiefs.map((foe, i) => [`boss_${i + 1}_0`, place(foe)])),
};

import type { Art, Body, PersonLook } from '#kit';
import { artAt, crawler, dragon, figureArt, groundShadow, monster, moved, person, snake } from '#kit';
import { numbered } from './minerals.ts';

/** Who it is, how large he is drawn, and the ground that he stands on: as wide and as high as he is to be hit. */
type Foe = readonly [picture: Art, scale: number, width: number, height: number];

const stands = <Look>(body: Body<Look>, look: Look): Art => figureArt(body, look, { move: 'stand' });

const foes: readonly Foe[] = [
  [stands(monster('slime'), {}), 0.9, 70, 56],
  [stands(monster('mushroom'), {}), 0.92, 72, 70],
  [stands(crawler('spider'), {}), 0.9, 80, 60],
  [stands(monster('cactus'), { angry: true }), 0.98, 66, 84],
  [stands(monster('pumpkin'), { angry: true }), 1.05, 80, 74],
  [stands(crawler('scorpion'), { angry: true }), 1, 86, 64],
  [stands(snake('cobra'), { angry: true }), 1.15, 84, 80],
  [stands(monster('rock'), { angry: true }), 1.25, 88, 80],
  [stands(monster('flame'), { color: '#b04af0', angry: true }), 1.25, 80, 90],
];
const king: PersonLook = {
  head: 'skull',
  hat: 'crown',
  clothes: 'armour',
  coat: '#5a4a7a',
  trousers: '#3a3248',
  boots: '#2f2838',
  held: 'greatsword',
  heldColor: '#a06af8',
  back: 'cape',
  backColor: '#b8303a',
};
const chiefs: readonly Foe[] = [
  [stands(monster('stump'), { angry: true }), 1.95, 90, 90],
  [stands(person({ build: 'strong', carries: 'blade' }), king), 0.98, 90, 90],
  [
    stands(dragon(), { color: '#c8362e', belly: '#ffd08a', wings: '#5a2430', crest: '#ffb02e', angry: true }),
    1.2,
    90,
    90,
  ],
];

/** More than the largest of them needs. */
const ROOM = 240;
const figure = ([picture, scale]: Foe): Art =>
  artAt(-ROOM, -ROOM, ROOM * 2, ROOM + 20, moved(0, 0, picture.svg, 0, scale));
const place = ([, , width, height]: Foe): Art =>
  artAt(-width / 2, -height, width, height, moved(0, -8, groundShadow(width * 0.42, 7)));

export const monsters: Record<string, Art> = {
  ...numbered('gw_', foes.map(figure)),
  ...numbered('boss_', chiefs.map(figure)),
  ...Object.fromEntries(foes.map((foe, i) => [`gw_${i + 1}_0`, place(foe)])),
  ...Object.fromEntries(chiefs.map((foe, i) => [`boss_${i + 1}_0`, place(foe)])),
};

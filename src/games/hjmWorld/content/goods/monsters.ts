import type { Art, FigureBody, PersonLook } from '#kit';
import { artAt, crawler, dragon, figureArt, monster, person, scaledSvg, snake } from '#kit';
import { withNumberedKeys } from './minerals.ts';

/** A monster's picture and its scale, then the width and height of the area in which the monster can be hit. */
type MonsterArt = readonly [picture: Art, scale: number, width: number, height: number];

const standingPose = <Look>(body: FigureBody<Look>, look: Look): Art =>
  figureArt(body, look, { move: 'stand' });

const ordinaryMonsters: readonly MonsterArt[] = [
  [standingPose(monster('slime'), {}), 0.9, 70, 56],
  [standingPose(monster('mushroom'), {}), 0.92, 72, 70],
  [standingPose(crawler('spider'), {}), 0.9, 80, 60],
  [standingPose(monster('cactus'), { angry: true }), 0.98, 66, 84],
  [standingPose(monster('pumpkin'), { angry: true }), 1.05, 80, 74],
  [standingPose(crawler('scorpion'), { angry: true }), 1, 86, 64],
  [standingPose(snake('cobra'), { angry: true }), 1.15, 84, 80],
  [standingPose(monster('rock'), { angry: true }), 1.25, 88, 80],
  [standingPose(monster('flame'), { color: '#b04af0', angry: true }), 1.25, 80, 90],
];
const skeletonKing: PersonLook = {
  head: 'skull',
  hat: 'crown',
  clothes: 'armour',
  coatColor: '#5a4a7a',
  trouserColor: '#3a3248',
  bootColor: '#2f2838',
  held: 'greatsword',
  heldItemColor: '#a06af8',
  back: 'cape',
  backItemColor: '#b8303a',
};
const bosses: readonly MonsterArt[] = [
  [standingPose(monster('stump'), { angry: true }), 1.95, 90, 90],
  [standingPose(person({ build: 'strong', carries: 'blade' }), skeletonKing), 0.98, 90, 90],
  [
    standingPose(dragon(), {
      color: '#c8362e',
      bellyColor: '#ffd08a',
      wingColor: '#5a2430',
      crestColor: '#ffb02e',
      angry: true,
    }),
    1.2,
    90,
    90,
  ],
];

/** Large enough for every monster. */
const CANVAS_RADIUS = 240;
const monsterPicture = ([picture, scale]: MonsterArt): Art =>
  artAt(-CANVAS_RADIUS, -CANVAS_RADIUS, CANVAS_RADIUS * 2, CANVAS_RADIUS + 20, scaledSvg(scale, picture.svg));
/** Empty, because the figures have shadows of their own. Its size decides where the monster can be hit. */
const shadowPicture = ([, , width, height]: MonsterArt): Art => artAt(-width / 2, -height, width, height, '');

/** The pictures by their names in the table: "gw_1" is a monster, "boss_1" a boss, and "gw_1_0" the monster's shadow. */
export const monsterPictures: Record<string, Art> = {
  ...withNumberedKeys('gw_', ordinaryMonsters.map(monsterPicture)),
  ...withNumberedKeys('boss_', bosses.map(monsterPicture)),
  ...Object.fromEntries(
    ordinaryMonsters.map((monsterArt, i) => [`gw_${i + 1}_0`, shadowPicture(monsterArt)]),
  ),
  ...Object.fromEntries(bosses.map((monsterArt, i) => [`boss_${i + 1}_0`, shadowPicture(monsterArt)])),
};

import type { Art, PersonLook } from '#kit';
import { artAt, at, box, clipped, figureArt, lighter, person, scaledAt, verticalGradient } from '#kit';
import { portrait } from '#shell/content/cast/portrait';
import type { FighterLook } from './cast.ts';
import { fighters } from './cast.ts';

export const CARD_PICTURE_SIZE = { width: 258, height: 148 } as const;
const CORNER_RADIUS = 12;

/**
 * How a role poses on its card: an animation, and a moment in it from 0 to 1. The keys are the names of the roles'
 * first attacks.
 */
const cardPoses: Readonly<Record<string, readonly [move: string, moment: number]>> = {
  punch: ['punch', 0.42],
  staff: ['staff', 0.55],
  blade: ['stand', 0],
};

/**
 * Draws a fighter from the knees up on a background of its own colour. The left side is free for the name and the lock.
 */
function cardPicture(name: string, { look, attacks, color, scale: _, ...body }: FighterLook): Art {
  const { width, height } = CARD_PICTURE_SIZE;
  const [move, moment] = cardPoses[attacks[0]!]!;
  const figure = figureArt<PersonLook>(person(body), look, {
    move,
    moment,
    hiddenSlots: ['shadow', 'slash'],
  });
  const background = box(0, 0, width, height, CORNER_RADIUS, verticalGradient(lighter(color, 0.35), color));
  return artAt(
    0,
    0,
    width,
    height,
    clipped(
      `card${name}`,
      box(0, 0, width, height, CORNER_RADIUS, '#ffffff'),
      background + scaledAt(width / 2 + 30, 197, 1.04, figure.svg),
    ),
  );
}

const fighterEntries = Object.entries<FighterLook>(fighters);

/** The pictures for the columns `Icon` and `Head` of the role table. The keys are the names in these columns. */
export const rolePictures: Readonly<Record<string, Art>> = Object.fromEntries(
  fighterEntries.flatMap(([name, fighter]) => [
    [name, cardPicture(name, fighter)],
    [`${name}Head`, at(36, 36, portrait(fighter.look, fighter.color, { face: 'shout' }))],
  ]),
);

/*
 * Draws a card and a head portrait for each fighter in the cast and collects them in one record.
 * Each fighter gives two entries, for example `boxer` and `boxerHead`.
 */
import type { Art, PersonLook } from '#kit';
import { artAt, at, box, clipped, figureArt, lighter, moved, person, verticalGradient } from '#kit';
import { portrait } from '#shell/content/cast/portrait';
import type { Fighter } from './cast.ts';
import { fighters } from './cast.ts';

export const CARD_PICTURE = { width: 258, height: 148 } as const;
const CORNER = 12;

/** How each stands on its card. */
const moves: Readonly<Record<string, readonly [move: string, moment: number]>> = {
  punch: ['punch', 0.42],
  staff: ['staff', 0.55],
  blade: ['stand', 0],
};

/** A fighter on a field of its colour, from the knees up. */
function card(name: string, { look, acts, color, scale: _, ...body }: Fighter): Art {
  const { width, height } = CARD_PICTURE;
  // Only the first act picks the pose. It needs a key in `moves`: for another name the lookup
  // gives `undefined` and the destructuring throws.
  const [move, moment] = moves[acts[0]!]!;
  const figure = figureArt<PersonLook>(person(body), look, { move, moment, without: ['shadow', 'slash'] });
  const ground = box(0, 0, width, height, CORNER, verticalGradient(lighter(color, 0.35), color));
  // The figure is placed at y 190, which is 42 below the 148 high card, so the clip box cuts off
  // its lower part.
  return artAt(
    0,
    0,
    width,
    height,
    clipped(
      `card${name}`,
      box(0, 0, width, height, CORNER, '#ffffff'),
      ground + moved(width / 2 + 14, 190, figure.svg, 0, 1.04),
    ),
  );
}

const each = Object.entries<Fighter>(fighters);

/** The pictures that the table's `Icon` and `Head` name. */
export const people: Readonly<Record<string, Art>> = Object.fromEntries(
  each.flatMap(([name, fighter]) => [
    [name, card(name, fighter)],
    [`${name}Head`, at(36, 36, portrait(fighter.look, fighter.color, { face: 'shout' }))],
  ]),
);

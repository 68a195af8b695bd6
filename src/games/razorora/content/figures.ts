/*
 * Builds one animated figure per fighter, by combining the body, skin and scale from the cast with
 * the shared attack moves.
 */
import { figures, person } from '#kit';
import type { FighterLook } from './cast.ts';
import { fighters } from './cast.ts';
import { attackMoves } from './moves.ts';

/**
 * The spread of the attacks comes last, so an attack named like a fixed action, such as `roll`,
 * would replace it.
 */
const figureFile = (name: string, { look, scale, attacks: attackNames, ...body }: FighterLook) =>
  figures({
    path: `Razorora/${name}`,
    body: person(body),
    skins: { [name]: look },
    actions: {
      idle: 'stand',
      move: 'run',
      tiao: 'rise',
      roll: 'roll',
      atk: attackMoves[attackNames[0]!],
      fallen: 'die',
      won: 'cheer',
      ...Object.fromEntries(attackNames.map((attack) => [attack, attackMoves[attack]])),
    },
    scale,
  });

export default Object.entries(fighters).map(([name, fighter]) => figureFile(name, fighter));

import { figures, person } from '#kit';
import type { Fighter } from './cast.ts';
import { fighters } from './cast.ts';
import { acts } from './moves.ts';

const fileOf = (name: string, { look, scale, acts: own, ...body }: Fighter) =>
  figures({
    path: `Razorora/${name}`,
    body: person(body),
    skins: { [name]: look },
    actions: {
      idle: 'stand',
      move: 'run',
      tiao: 'rise',
      roll: 'roll',
      atk: acts[own[0]!],
      fallen: 'die',
      won: 'cheer',
      ...Object.fromEntries(own.map((act) => [act, acts[act]])),
    },
    scale,
  });

export default Object.entries(fighters).map(([name, fighter]) => fileOf(name, fighter));

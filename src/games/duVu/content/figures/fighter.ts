import type { Body, PersonLook } from '#kit';
import { figureArt, figures, line, person, scaled, solid } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { staffMoves } from './staffMoves.ts';

const base = person({ carries: 'staff' });

const bar = (from: number, to: number, half: number) => `M${from} ${-half} H${to} V${half} H${from} Z`;
const iron = (from: number, to: number) => solid(bar(from, to, 9), '#f2b632', { depth: 3 });

/** As long as the fighter and as thick as his arm. */
const staff =
  solid(bar(-74, 102, 6.5), '#8e2f2b', { depth: 3, inside: line('M-40 -2 H70', '#ffffff', 3, 0.3) }) +
  iron(-80, -50) +
  iron(78, 108);

export const body: Body<PersonLook> = { ...base, draw: (look) => ({ ...base.draw(look), held: staff }) };

/** Who wanders from temple to temple with his staff. */
export const monk: PersonLook = { ...cast.monk, held: 'staff' };

/** Larger than in a fight, for windows. */
export const standing = scaled(1.7, figureArt(body, monk, { move: 'stand', moment: 0 }));

export const fighter = figures({
  path: 'DuVu/player',
  body,
  skins: { monk },
  actions: { daiji: 'stand', yidong: 'run', ...staffMoves(base.moves.walk!) },
  scale: 0.86,
});

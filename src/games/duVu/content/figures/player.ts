/*
 * Builds the player's figure: a person whose held item is replaced by a staff drawn here, dressed
 * in the look of the shared monk. The same body and look serve the animated figure and the
 * enlarged picture.
 */
import type { FigureBody, PersonLook } from '#kit';
import { figureArt, figures, line, person, scaled, shadedPath } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { staffMoves } from './staffMoves.ts';

const basePerson = person({ carries: 'staff' });

/**
 * A closed rectangle around y 0, so sections of different thickness share one axis.
 */
const staffSection = (from: number, to: number, halfThickness: number) =>
  `M${from} ${-halfThickness} H${to} V${halfThickness} H${from} Z`;
const ironEnd = (from: number, to: number) => shadedPath(staffSection(from, to, 9), '#f2b632', { depth: 3 });

/** The staff is as long as the player is tall. */
const staffSvg =
  shadedPath(staffSection(-74, 102, 6.5), '#8e2f2b', {
    depth: 3,
    inside: line('M-40 -2 H70', '#ffffff', 3, 0.3),
  }) +
  ironEnd(-80, -50) +
  ironEnd(78, 108);

export const playerBody: FigureBody<PersonLook> = {
  ...basePerson,
  // `held` comes after the spread, so the staff replaces whatever the base body draws there.
  draw: (look) => ({ ...basePerson.draw(look), held: staffSvg }),
};

export const monk: PersonLook = { ...cast.monk, held: 'staff' };

/** Enlarged for windows. */
export const standingPlayer = scaled(1.7, figureArt(playerBody, monk, { move: 'stand', moment: 0 }));

export const playerFigure = figures({
  path: 'DuVu/player',
  body: playerBody,
  skins: { monk },
  actions: { daiji: 'stand', yidong: 'run', ...staffMoves(basePerson.moves.walk!) },
  scale: 0.86,
});

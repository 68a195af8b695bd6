/*
 * Draws two hint boards in the colours of a place, with the player's own figure and that place's
 * fire.
 */
import type { Art, PersonLook } from '#kit';
import { at, fireFrames, hintBoard, icon, lettering, line, moved, path, scaled, sign } from '#kit';
import { posed } from '#shell/content/cast/posed';
import { stances } from '#shell/content/cast/stances';
import type { Place } from './places.ts';

/** What the boards beside the way show: how to get over a fire, and what a flag is for. */
export function adviceOf({ palette, fire }: Place, runner: PersonLook): readonly [Art, Art] {
  // The stance is spread last, so it can override aloft.
  const small = (x: number, y: number, stance: Parameters<typeof posed>[1]) =>
    at(x, y, scaled(0.3, posed(runner, { aloft: true, ...stance })));
  // The curve starts at y -92, peaks at about -140 halfway and ends at -96, so it passes above the
  // fire and the jumping figure at x 0.
  const jump = hintBoard(
    palette,
    line('M-58 -92 Q0 -186 54 -96', '#ff8a2b', 6),
    moved(56, -92, path('M-9 -8 L9 0 L-9 8z', '#ff8a2b'), 62),
    at(0, -74, scaled(0.5, fireFrames(80, fire)[1]!)),
    small(-62, -74, stances.runs),
    small(0, -118, stances.jumps),
  );
  const save = hintBoard(
    palette,
    at(-70, -158, sign('flag', 58, '#35b45f')),
    at(20, -152, icon('noto:clapper-board', 50)),
    line('M-8 -128 h18', '#ff8a2b', 6),
    lettering(0, -80, 22, '存档点', palette.ink),
  );
  // The order is part of the return type: first the board about jumping, then the one about the
  // flag.
  return [jump, save];
}

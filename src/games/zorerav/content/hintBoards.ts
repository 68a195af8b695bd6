/*
 * Draws two hint boards from small pictures and a caption, in the colours of an environment and
 * with the look of its player, around x = 0 and upwards into negative y.
 */
import type { Art, PersonLook } from '#kit';
import { at, fireFrames, hintBoard, icon, lettering, line, moved, path, scaled, uiIcon } from '#kit';
import { posed } from '#shell/content/cast/posed';
import { stances } from '#shell/content/cast/stances';
import type { Environment } from './environments.ts';

/**
 * Returns two boards with pictures. One explains how to jump over fire, the other one what checkpoint flags are for.
 */
export function hintBoardsOf({ palette, fireColor }: Environment, runner: PersonLook): readonly [Art, Art] {
  // The stance is spread last, so one that sets `isAirborne` itself overrides the default.
  const smallRunner = (x: number, y: number, stance: Parameters<typeof posed>[1]) =>
    at(x, y, scaled(0.26, posed(runner, { isAirborne: true, ...stance })));
  // The second runner is 32 higher than the first, -133 against -101, and right above the fire at
  // x = 0.
  const jumpBoard = hintBoard(
    palette,
    line('M-54 -110 Q0 -186 52 -114', '#ff8a2b', 5),
    moved(54, -110, path('M-9 -8 L9 0 L-9 8z', '#ff8a2b'), 62),
    at(0, -101, scaled(0.4, fireFrames(80, fireColor)[1]!)),
    smallRunner(-60, -101, stances.runs),
    smallRunner(0, -133, stances.jumps),
    lettering(0, -77, 24, '按住跳得更远', palette.ink),
  );
  const checkpointBoard = hintBoard(
    palette,
    at(-70, -158, uiIcon('flag', 58, '#35b45f')),
    at(20, -152, icon('noto:clapper-board', 50)),
    line('M-8 -128 h18', '#ff8a2b', 6),
    lettering(0, -80, 22, '存档点', palette.ink),
  );
  return [jumpBoard, checkpointBoard];
}

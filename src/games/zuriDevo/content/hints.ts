/*
 * Assembles the picture boards that the levels set into their meadows as decorations. The small
 * helpers return SVG text, which is joined with + or passed as separate drawings to hintPicture,
 * and that puts everything on one board in the island palette. Each scene lists its cliffs first,
 * then the rope, the characters and the arrow, using board coordinates in which up is negative.
 */
import type { Art, Color, UiIconName } from '#kit';
import { at, disc, fineline, hintBoard, icon, line, moved, OUTLINE, path, scaled, uiIcon } from '#kit';
import { cast } from '#shell/content/cast/cast';
import type { Stance } from '#shell/content/cast/posed';
import { posed } from '#shell/content/cast/posed';
import { stances } from '#shell/content/cast/stances';
import { islands, playerColors } from './palette.ts';

const hintPicture = (...drawings: readonly (Art | string)[]): Art => hintBoard(islands, ...drawings);

/**
 * The figure is shrunk to 0.3 before it is moved, so x and y stay in board units and are not
 * scaled themselves. The stance is spread last, so a stance with its own isAirborne value wins
 * over the default here.
 */
const smallCharacter = (look: keyof typeof cast, x: number, y: number, stance: Stance = {}): string =>
  moved(x, y, scaled(0.3, posed(cast[look], { isAirborne: true, ...stance })).svg);

/**
 * Both strokes follow the same path, and the order matters: the light one, 3.5 wide, lies on the
 * dark one, 7 wide, which leaves a dark rim of 1.75 on each side. The other way round, the dark
 * stroke would hide the light one.
 */
const ropeDrawing = (d: string): string => line(d, '#3a2a28', 7) + line(d, '#f7d98a', 3.5);
const cliffDrawing = (d: string): string => path(d, islands.ground, fineline);

/** A curved line with an arrowhead at its end. */
const arrowDrawing = (d: string, x: number, y: number, headAngle: number): string =>
  line(d, OUTLINE, 11) +
  moved(x, y, path('M-9 -8 L9 0 L-9 8z', '#ff8a2b', fineline), headAngle) +
  line(d, '#ff8a2b', 5);

/** A small drawing of one of the players' buttons. */
const buttonDrawing = (x: number, y: number, iconName: UiIconName, color: Color): string =>
  disc(x, y, 10.5, color, fineline) + moved(x - 9, y - 9, uiIcon(iconName, 18).svg);

/**
 * The order in the palette decides who gets which colour. The screen takes its button colours from
 * the same pair, so the buttons on the board match the real ones.
 */
const [RED, BLUE] = playerColors;

/** Pictures on boards in the levels. Each one explains the controls or a way to use the rope. */
export const hints = {
  buttons: hintPicture(
    ...[{ x: -43, color: RED, look: 'red' } as const, { x: 43, color: BLUE, look: 'blue' } as const].map(
      ({ x, color, look }) =>
        smallCharacter(look, x, -83) +
        // Beside the legs, because the hair is wider.
        buttonDrawing(x - 26, -96, 'left', color) +
        buttonDrawing(x, -155, 'up', color) +
        buttonDrawing(x + 26, -96, 'right', color),
    ),
  ),
  jumpFromHead: hintPicture(
    cliffDrawing('M14 -152 H88 V-72 H14z'),
    smallCharacter('red', -24, -74),
    smallCharacter('blue', -24, -118, stances.cheers),
    arrowDrawing('M-2 -150 Q12 -176 40 -166', 46, -163, 30),
  ),
  pullUp: hintPicture(
    cliffDrawing('M-88 -130 H-32 V-72 H-88z') + cliffDrawing('M32 -130 H88 V-72 H32z'),
    ropeDrawing('M-56 -146 Q-24 -150 4 -92'),
    smallCharacter('red', -60, -130, stances.pulls),
    smallCharacter('blue', 8, -74, stances.jumps),
    arrowDrawing('M20 -134 Q24 -162 48 -160 Q60 -158 62 -150', 64, -144, 75),
  ),
  hang: hintPicture(
    cliffDrawing('M-88 -134 H-20 V-72 H-88z'),
    ropeDrawing('M-46 -150 Q-10 -160 14 -112'),
    smallCharacter('red', -50, -134, stances.pulls),
    smallCharacter('blue', 18, -76, stances.hangs),
    at(44, -130, icon('noto:key', 32)),
  ),
  swing: hintPicture(
    cliffDrawing('M-88 -104 H-56 V-72 H-88z') +
      cliffDrawing('M58 -104 H88 V-72 H58z') +
      cliffDrawing('M-22 -138 H22 V-128 H-22z'),
    ropeDrawing('M0 -146 L-38 -92'),
    smallCharacter('red', 0, -138),
    smallCharacter('blue', -42, -76, stances.hangs),
    arrowDrawing('M-24 -84 Q10 -68 40 -92', 46, -98, -45),
  ),
} as const satisfies Record<string, Art>;

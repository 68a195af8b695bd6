import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import { faded } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { verticalGradientBetween } from '../paint.ts';
import { disc, path } from '../shapes.ts';

/** The directions in which the player can move the hero: left and right, or also up and down. */
export type JoystickDirections = 'sideways' | 'all';

/** The ring in which the knob moves, with a mark for each direction. */
export function joystickBase(palette: Palette, size: number, directions: JoystickDirections = 'all'): Art {
  const r = size / 2;
  const ringStroke = ' stroke="#ffffff" stroke-opacity=".6" stroke-width="5"';
  const background = disc(r, r, r, faded(palette.hud, 0.3));
  const ring = disc(r, r, r - 5, faded(palette.hud, 0.24), ringStroke);

  const markStroke = ' stroke="#ffffffb0" stroke-width="3" stroke-linejoin="round"';
  const upMark = path(`M${r - 9} 22 L${r} 13 L${r + 9} 22z`, '#ffffffb0', markStroke);
  const markAngles = directions === 'all' ? [0, 90, 180, 270] : [90, 270];
  const directionMarks = markAngles.map((angle) => `<g transform="rotate(${angle} ${r} ${r})">${upMark}</g>`);
  return art(size, size, background + ring + directionMarks.join(''));
}

/** The light knob that the player moves inside the ring. */
export function joystickKnob(size: number): Art {
  const r = size / 2;
  const shadow = disc(r, r + 2, r - 2, '#7f9db466');
  const rim = disc(r, r - 1, r - 2, '#b9d2e6');
  const face = disc(r, r - 1, r - 6, verticalGradientBetween(0, size, '#ffffff', '#dfeaf3'));
  return art(size, size, shadow + rim + face);
}

/*
 * Builds one snowman while the module loads, as an SVG string with a frame. There is nothing to
 * vary, so its users share the same picture.
 */
import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import { box, disc, groundShadow, line, OUTLINE, outlined, path } from '../shapes.ts';

/** A snowman with a hat and a scarf. */
export const snowman: Art = drawSnowman();

function drawSnowman(): Art {
  const hatColor = '#39445c';
  const arms = line('M-26 -60 L-50 -78 M26 -60 L50 -80', '#8a5a36', 6);
  const body = disc(0, -28, 32, '#ffffff', outlined);
  const head = disc(0, -76, 24, '#ffffff', outlined);
  const scarf = path('M-24 -58 Q0 -44 24 -58 L22 -48 Q0 -34 -22 -48z', '#e8483f', outlined);
  const hat = box(-20, -102, 40, 8, 3, hatColor, outlined) + box(-13, -124, 26, 24, 4, hatColor, outlined);
  const eyes = disc(-8, -80, 3.4, OUTLINE) + disc(10, -80, 3.4, OUTLINE);
  const carrotNose = path('M2 -74 L24 -69 L2 -66z', '#ff8a2b');
  const buttons = disc(0, -34, 3.4, OUTLINE) + disc(0, -20, 3.4, OUTLINE);
  // The arms start behind the body. The scarf follows the head, because it hides the place where
  // both snowballs overlap, between -60 and -52.
  const figure = arms + body + head + scarf + hat + eyes + carrotNose + buttons;
  return artAt(-56, -132, 112, 140, groundShadow(40, 8) + figure);
}

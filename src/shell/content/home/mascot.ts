/*
 * Builds a 360 by 130 button from a ground shadow, a cat, a stretched speech bubble and a line of
 * text. The press effect is off, and the greet transition sways the cat alone, found by its part
 * name.
 */
import { artAt, button, darkText, groundShadow, picture, speechBubble, stretched, sway, text } from '#kit';
import { cast } from '../cast/cast.ts';
import { posed } from '../cast/posed.ts';
import { stances } from '../cast/stances.ts';
import { park } from '../park.ts';

const BUTTON_SIZE = { width: 360, height: 130 } as const;
/**
 * Gives y 124; the shadow lies 2 lower and comes earlier in the parts, so the cat covers it.
 */
const CAT_POSITION = { x: 62, y: BUTTON_SIZE.height - 6 } as const;
const BUBBLE_AREA = { x: 104, y: 8, width: 250, height: 84 } as const;

/** A waving cat with a speech bubble. The player can tap it. */
export const mascot = button('Mascot', BUTTON_SIZE.width, BUTTON_SIZE.height, {
  button: { pressEffect: 'none' },
  parts: [
    picture(artAt(-40, -10, 80, 20, groundShadow(36, 8)), { x: CAT_POSITION.x, y: CAT_POSITION.y + 2 }),
    picture(posed(cast.cat, stances.waves), { name: 'cat', ...CAT_POSITION, scaleX: 0.84, scaleY: 0.84 }),
    picture(stretched(speechBubble(), BUBBLE_AREA.width, BUBBLE_AREA.height), {
      x: BUBBLE_AREA.x,
      y: BUBBLE_AREA.y,
    }),
    text('今天玩哪个？', {
      x: BUBBLE_AREA.x + 12,
      y: BUBBLE_AREA.y + 4,
      width: BUBBLE_AREA.width - 24,
      height: BUBBLE_AREA.height - 26,
      ...darkText(park, 28),
    }),
  ],
  transitions: { greet: sway('cat', 5, 420) },
});

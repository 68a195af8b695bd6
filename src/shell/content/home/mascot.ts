import { artAt, button, darkText, groundShadow, picture, speechBubble, stretched, sway, text } from '#kit';
import { cast } from '../cast/cast.ts';
import { posed } from '../cast/posed.ts';
import { stances } from '../cast/stances.ts';
import { park } from '../park.ts';

const SIZE = { width: 360, height: 130 } as const;
const CAT = { x: 62, y: SIZE.height - 6 } as const;
const BUBBLE = { x: 104, y: 8, width: 250, height: 84 } as const;

/** The cat of the house greets everybody, and likes to be tapped. */
export const mascot = button('Mascot', SIZE.width, SIZE.height, {
  button: { pressEffect: 'none' },
  parts: [
    picture(artAt(-40, -10, 80, 20, groundShadow(36, 8)), { x: CAT.x, y: CAT.y + 2 }),
    picture(posed(cast.cat, stances.waves), { name: 'cat', ...CAT, scaleX: 0.84, scaleY: 0.84 }),
    picture(stretched(speechBubble(), BUBBLE.width, BUBBLE.height), { x: BUBBLE.x, y: BUBBLE.y }),
    text('今天玩哪个？', {
      x: BUBBLE.x + 12,
      y: BUBBLE.y + 4,
      width: BUBBLE.width - 24,
      height: BUBBLE.height - 26,
      ...darkText(park, 28),
    }),
  ],
  transitions: { greet: sway('cat', 5, 420) },
});

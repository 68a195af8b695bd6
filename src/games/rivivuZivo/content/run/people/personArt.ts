import type { Art, PersonLook } from '#kit';
import { art, artAt, figureArt, groundShadow, person, scaledAt } from '#kit';

/** Size of the components of all characters. Their position on the map is the point between their feet. */
export const [PERSON_WIDTH, PERSON_HEIGHT] = [100, 130] as const;
export const FEET_POSITION = { x: PERSON_WIDTH / 2, y: PERSON_HEIGHT } as const;
/** Height of the hands that hold a weapon. */
export const HAND_Y = PERSON_HEIGHT - 38;

export const personShadow = artAt(-50, -18, 100, 36, groundShadow(34, 10));

/** Size of the pictures of all characters, including the players' skins. `feetY` is the height of the feet. */
const PICTURE_SIZE = { width: 120, height: 150, feetY: 145 } as const;
export const figurePlacement = {
  ...FEET_POSITION,
  width: PICTURE_SIZE.width,
  height: PICTURE_SIZE.height,
  anchor: [0.5, PICTURE_SIZE.feetY / PICTURE_SIZE.height],
} as const;
const BODY_SCALE = 0.8;

const personBody = person();
const slotNames = personBody.slots.map(({ name }) => name);

/** Draws a standing person, or only some parts of one, so that several pictures can be combined. */
export function personArt(look: PersonLook, visibleSlots?: readonly string[]): Art {
  const hiddenSlots = visibleSlots ? slotNames.filter((slot) => !visibleSlots.includes(slot)) : ['shadow'];
  const { svg } = figureArt(personBody, look, { hiddenSlots });
  return art(
    PICTURE_SIZE.width,
    PICTURE_SIZE.height,
    scaledAt(PICTURE_SIZE.width / 2, PICTURE_SIZE.feetY, BODY_SCALE, svg),
  );
}

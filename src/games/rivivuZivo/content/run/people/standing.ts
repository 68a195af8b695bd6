import type { Art, PersonLook } from '#kit';
import { art, moved, person, still } from '#kit';

/** The pictures of all who walk the school are as large as the players' skins, their feet at the same place. */
export const PERSON = { width: 120, height: 150, foot: 145 } as const;
const SCALE = 0.8;

const body = person();
const slots = body.slots.map(({ name }) => name);

/** Somebody who stands, or only some parts of him, to be laid over others. */
export function standing(look: PersonLook, only?: readonly string[]): Art {
  const without = only ? slots.filter((slot) => !only.includes(slot)) : ['shadow'];
  const { svg } = still(body, look, { without });
  return art(PERSON.width, PERSON.height, moved(PERSON.width / 2, PERSON.foot, svg, 0, SCALE));
}

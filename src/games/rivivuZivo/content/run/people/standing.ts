import type { Art, PersonLook } from '#kit';
import { art, artAt, figureArt, groundShadow, moved, person } from '#kit';

/** Everybody's component, and the ground that he stands on in it: his place on the map. */
export const [WIDTH, HEIGHT] = [100, 130] as const;
export const FOOT = { x: WIDTH / 2, y: HEIGHT } as const;
/** So far up are the hands of those who fight. */
export const HAND = HEIGHT - 38;

export const shadow = artAt(-50, -18, 100, 36, groundShadow(34, 10));

/** The pictures of all who walk the school are as large as the players' skins, their feet at the same place. */
const PERSON = { width: 120, height: 150, foot: 145 } as const;
export const figure = {
  ...FOOT,
  width: PERSON.width,
  height: PERSON.height,
  anchor: [0.5, PERSON.foot / PERSON.height],
} as const;
const SCALE = 0.8;

const body = person();
const slots = body.slots.map(({ name }) => name);

/** Somebody who stands, or only some parts of him, to be laid over others. */
export function standing(look: PersonLook, only?: readonly string[]): Art {
  const without = only ? slots.filter((slot) => !only.includes(slot)) : ['shadow'];
  const { svg } = figureArt(body, look, { without });
  return art(PERSON.width, PERSON.height, moved(PERSON.width / 2, PERSON.foot, svg, 0, SCALE));
}

import type { Art, Color, PersonLook } from '#kit';
import { artAt, clipped, disc, moved, outlined } from '#kit';
import type { Stance } from './posed.ts';
import { posed } from './posed.ts';

const RIM = 4;

/** Somebody's head in a white ring, around its middle: beside his bar or his buttons. */
export function portrait(look: PersonLook, ground: Color, stance: Stance = {}, radius = 32): Art {
  const room = radius + RIM;
  const inside = disc(0, 0, radius - RIM, ground);
  const head = moved(-radius / 12, radius * 1.93, posed(look, stance).svg, 0, radius / 60);
  return artAt(
    -room,
    -room,
    room * 2,
    room * 2,
    disc(0, 0, radius, '#ffffff', outlined) + clipped(`portrait${radius}`, inside, inside + head),
  );
}

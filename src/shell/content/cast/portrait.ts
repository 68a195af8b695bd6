import type { Art, Color, PersonLook } from '#kit';
import { artAt, clipped, disc, moved, outlined } from '#kit';
import type { Stance } from './posed.ts';
import { posed } from './posed.ts';

const BORDER_PX = 4;

/** A figure's head in a white ring, with its origin in the centre. For health bars and buttons. */
export function portrait(look: PersonLook, backgroundColor: Color, stance: Stance = {}, radius = 32): Art {
  const ring = disc(0, 0, radius, '#ffffff', outlined);
  const background = disc(0, 0, radius - BORDER_PX, backgroundColor);
  // At this position and scale, the head fills the ring.
  const [x, feetY, scale] = [-radius / 12, radius * 1.93, radius / 60];
  const figure = moved(x, feetY, posed(look, stance).svg, 0, scale);
  const head = clipped(`portrait${radius}`, background, background + figure);
  const outerRadius = radius + BORDER_PX;
  return artAt(-outerRadius, -outerRadius, outerRadius * 2, outerRadius * 2, ring + head);
}

import type { Art, Color, PersonLook } from '#kit';
import { artAt, clipped, disc, moved, outlined } from '#kit';
import type { Stance } from './posed.ts';
import { posed } from './posed.ts';

const BORDER_PX = 4;

/** A figure's head in a white ring, with its origin in the centre. For health bars and buttons. */
export function portrait(look: PersonLook, backgroundColor: Color, stance: Stance = {}, radius = 32): Art {
  const ring = disc(0, 0, radius, '#ffffff', outlined);
  // The feet are far below the ring, so that the head is in its centre.
  const feet = { x: -radius / 12, y: radius * 1.93 };
  const scale = radius / 60;
  const figure = moved(feet.x, feet.y, posed(look, stance).svg, 0, scale);
  // The figure stands in front of a coloured disc and is cut off at the edge of the disc.
  const colorDisc = disc(0, 0, radius - BORDER_PX, backgroundColor);
  const head = clipped(`portrait${radius}`, colorDisc, colorDisc + figure);
  const outerRadius = radius + BORDER_PX;
  return artAt(-outerRadius, -outerRadius, outerRadius * 2, outerRadius * 2, ring + head);
}

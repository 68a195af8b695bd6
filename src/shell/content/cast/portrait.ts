import type { Art, Color, PersonLook } from '#kit';
import { artAt, clipped, disc, outlined, scaledAt } from '#kit';
import type { Stance } from './posed.ts';
import { posed } from './posed.ts';

const BORDER_PX = 4;

/** A figure's head on a coloured disc with a white border. The origin is in the centre. For health bars and buttons. */
export function portrait(look: PersonLook, backgroundColor: Color, stance: Stance = {}, radius = 32): Art {
  const whiteDisc = disc(0, 0, radius, '#ffffff', outlined);
  const coloredDisc = disc(0, 0, radius - BORDER_PX, backgroundColor);
  const figure = withHeadInCenter(posed(look, stance), radius);
  const figureOnDisc = coloredDisc + figure;
  // Only the head is inside the coloured disc. The rest of the figure is cut off.
  const head = clipped(`portrait${radius}`, coloredDisc, figureOnDisc);
  const size = (radius + BORDER_PX) * 2;
  return artAt(-size / 2, -size / 2, size, size, whiteDisc + head);
}

/** Places a figure so that its head fills a disc around the origin. */
function withHeadInCenter(figure: Art, discRadius: number): string {
  const feetX = -discRadius / 12;
  const feetY = discRadius * 1.93;
  const scale = discRadius / 60;
  return scaledAt(feetX, feetY, scale, figure.svg);
}

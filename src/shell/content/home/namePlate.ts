import type { Art, Color } from '#kit';
import { art, box, darker, faded, lighter, path, verticalGradient } from '#kit';

/** The lower part of a card, with a bright upper edge. The game's name is placed on it. */
export function namePlate(width: number, height: number, corner: number, color: Color): Art {
  const gradient = verticalGradient(lighter(color, 0.15), darker(color, 0.07));
  const plate = path(roundBottomPath(width, height, corner), gradient);
  const upperEdge = box(0, 0, width, height * 0.07, 0, faded('#ffffff', 0.55));
  const gloss = box(0, height * 0.16, width, height * 0.3, 0, faded('#ffffff', 0.14));
  return art(width, height, plate + upperEdge + gloss);
}

/** Returns the outline of a rectangle whose lower corners are round, clockwise from the upper left corner. */
function roundBottomPath(width: number, height: number, radius: number): string {
  return [
    `M0 0 H${width} V${height - radius}`,
    `a${radius} ${radius} 0 0 1 ${-radius} ${radius}`,
    `h${radius * 2 - width}`,
    `a${radius} ${radius} 0 0 1 ${-radius} ${-radius}z`,
  ].join(' ');
}

import type { Art, Color } from '#kit';
import { art, box, darker, faded, lighter, path, verticalGradient } from '#kit';

/** The lower part of a card, with round corners and a bright upper edge. The game's name is placed on it. */
export function namePlate(width: number, height: number, corner: number, color: Color): Art {
  const quarterCircle = (dx: number, dy: number) => `a${corner} ${corner} 0 0 1 ${dx} ${dy}`;
  const lowerEdgeLength = width - corner * 2;
  const lowerRight = quarterCircle(-corner, corner);
  const lowerLeft = quarterCircle(-corner, -corner);
  const plate = path(
    `M0 0 H${width} V${height - corner} ${lowerRight} h${-lowerEdgeLength} ${lowerLeft}z`,
    verticalGradient(lighter(color, 0.15), darker(color, 0.07)),
  );
  const upperEdge = box(0, 0, width, height * 0.07, 0, faded('#ffffff', 0.55));
  const gloss = box(0, height * 0.16, width, height * 0.3, 0, faded('#ffffff', 0.14));
  return art(width, height, plate + upperEdge + gloss);
}

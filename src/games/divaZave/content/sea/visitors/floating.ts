import type { Art } from '#kit';
import { artAt, clipped, disc, fineline, line, mirrored, moved, outlined, oval, path } from '#kit';

/** Size of the component of an animal or monster, and its height above the water, px. */
export const [VISITOR_WIDTH, VISITOR_HEIGHT, HEIGHT_ABOVE_WATER] = [300, 330, 250];

// The origin of these drawings is where the animal touches the water. The animal faces the boat, to the left.

const drawFoam = (halfWidth: number) =>
  oval(0, 2, halfWidth, 9, '#ffffff', ' opacity=".55"') +
  oval(0, 6, halfWidth * 0.8, 7, '#bfe8f6', ' opacity=".7"');

/** Half the width of the largest drawing, px. */
const MAX_HALF_WIDTH = 200;
const visitorArt = (svg: string): Art =>
  artAt(-MAX_HALF_WIDTH, -HEIGHT_ABOVE_WATER, MAX_HALF_WIDTH * 2, HEIGHT_ABOVE_WATER + 40, svg);

/** Draws an animal that sits on a floating log. */
export const drawOnLog = (animal: Art): Art =>
  visitorArt(
    drawFoam(92) +
      `<g transform="translate(0 -14)">${mirrored(animal).svg}</g>` +
      path('M-76 -16 H70 Q84 -16 84 -3 Q84 10 70 10 H-76z', '#b9773a', outlined) +
      line('M-50 -8 H-10 M10 0 H50', '#8a5626', 4) +
      disc(-76, -3, 13, '#e8c08a', outlined) +
      disc(-76, -3, 5, '#c99a5c', fineline),
  );

/** Draws an animal that swims, without the part under water. `offsetX` moves it away from the stern. */
export const drawSwimming = (name: string, svg: string, foamHalfWidth: number, offsetX = 0): Art =>
  visitorArt(
    moved(
      offsetX,
      0,
      clipped(
        `swims-${name}`,
        `<rect x="${-MAX_HALF_WIDTH}" y="${-HEIGHT_ABOVE_WATER}" width="${MAX_HALF_WIDTH * 2}" height="${HEIGHT_ABOVE_WATER + 4}"/>`,
        svg,
      ) + drawFoam(foamHalfWidth),
    ),
  );

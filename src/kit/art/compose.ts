import type { Art } from './Art.ts';
import { art, artAt } from './Art.ts';
import type { Color } from './color.ts';
import { rgbOf } from './color.ts';
import { clipped, moved, OUTLINE } from './shapes.ts';

/** Moves a picture: `at(40, 20, tree)` puts the foot of the tree at (40, 20). */
export function at(x: number, y: number, picture: Art): Art {
  return artAt(
    picture.x + x,
    picture.y + y,
    picture.width,
    picture.height,
    x || y ? moved(x, y, picture.svg) : picture.svg,
  );
}

/** Combines pictures into one that covers them all. The first one is at the back. */
export function compose(...pictures: readonly Art[]): Art {
  const left = Math.min(...pictures.map((picture) => picture.x));
  const top = Math.min(...pictures.map((picture) => picture.y));
  const right = Math.max(...pictures.map((picture) => picture.x + picture.width));
  const bottom = Math.max(...pictures.map((picture) => picture.y + picture.height));
  return artAt(left, top, right - left, bottom - top, pictures.map((picture) => picture.svg).join(''));
}

export function scaled(factor: number, picture: Art): Art {
  return artAt(
    picture.x * factor,
    picture.y * factor,
    picture.width * factor,
    picture.height * factor,
    moved(0, 0, picture.svg, 0, factor),
  );
}

/** Flips a picture horizontally around its origin. */
export function mirrored(picture: Art): Art {
  return artAt(
    -picture.x - picture.width,
    picture.y,
    picture.width,
    picture.height,
    `<g transform="scale(-1 1)">${picture.svg}</g>`,
  );
}

/** Rotates a picture clockwise around its middle. The size of the picture stays the same. */
export function turned(degrees: number, picture: Art): Art {
  const [x, y] = [picture.x + picture.width / 2, picture.y + picture.height / 2];
  return { ...picture, svg: `<g transform="rotate(${degrees} ${x} ${y})">${picture.svg}</g>` };
}

/** Fills the shape of a picture with one colour: for items that the player doesn't own yet, or the flash of a hit. */
export function silhouette(color: Color, picture: Art): Art {
  const [r, g, b] = rgbOf(color);
  const id = `tint${color.slice(1)}`;
  const matrix = `0 0 0 0 ${r} 0 0 0 0 ${g} 0 0 0 0 ${b} 0 0 0 1 0`;
  return {
    ...picture,
    svg:
      `<filter id="${id}" color-interpolation-filters="sRGB"><feColorMatrix values="${matrix}"/></filter>` +
      `<g filter="url(#${id})">${picture.svg}</g>`,
  };
}

const OUTLINE_ANGLES = Array.from({ length: 12 }, (_, i) => (i * Math.PI) / 6);

/** Adds the dark outline that all objects in a scene have, for example to an icon. */
export function withOutline(picture: Art, width = 4): Art {
  const { svg } = silhouette(OUTLINE, picture);
  const outline = OUTLINE_ANGLES.map((angle) =>
    moved(Math.cos(angle) * width, Math.sin(angle) * width, svg),
  ).join('');
  return artAt(
    picture.x - width,
    picture.y - width,
    picture.width + 2 * width,
    picture.height + 2 * width,
    outline + picture.svg,
  );
}

/**
 * Tints a picture when the game shows it, so that a hundred colours need only one image in the package. White parts
 * take the colour, black parts stay black. Apply it last: `compose` and `at` drop the colour.
 */
export function dyed(dye: Color, picture: Art): Art {
  return { ...picture, dye };
}

/** Moves the upper left corner of a picture to the origin. */
export function withTopLeftOrigin(picture: Art): Art {
  const { x, y, width, height, edges } = picture;
  return x || y ? art(width, height, moved(-x, -y, picture.svg), edges) : picture;
}

/** Draws a nine-slice picture at another size, for use inside a larger drawing. */
export function stretched(picture: Art, width: number, height: number): Art {
  const { left, top, right, bottom } = picture.edges ?? { left: 0, top: 0, right: 0, bottom: 0 };
  const columns = resizedSpans(picture.x, picture.width, left, right, width);
  const rows = resizedSpans(picture.y, picture.height, top, bottom, height);
  const drawPart = ([x, w, newX, newW]: ResizedSpan, [y, h, newY, newH]: ResizedSpan) => {
    if (w <= 0 || h <= 0 || newW <= 0 || newH <= 0) return '';
    const scale = [newW / w, newH / h] as const;
    const transform = `translate(${newX - x * scale[0]} ${newY - y * scale[1]}) scale(${scale.join(' ')})`;
    const clipShape = `<rect x="${newX}" y="${newY}" width="${newW}" height="${newH}" shape-rendering="crispEdges"/>`;
    return clipped(
      `part${[newX, newY, newW, newH].join('_')}`,
      clipShape,
      `<g transform="${transform}">${picture.svg}</g>`,
    );
  };
  const svg = rows.flatMap((row) => columns.map((column) => drawPart(column, row))).join('');
  return artAt(picture.x, picture.y, width, height, svg);
}

/** Start and length of a row or column in the original picture, then in the stretched one. */
type ResizedSpan = readonly [start: number, length: number, newStart: number, newLength: number];

/** Splits one dimension into first edge, middle and last edge. Only the middle changes its length. */
function resizedSpans(
  start: number,
  length: number,
  firstEdge: number,
  lastEdge: number,
  newLength: number,
): ResizedSpan[] {
  return [
    [start, firstEdge, start, firstEdge],
    [start + firstEdge, length - firstEdge - lastEdge, start + firstEdge, newLength - firstEdge - lastEdge],
    [start + length - lastEdge, lastEdge, start + newLength - lastEdge, lastEdge],
  ];
}

import type { Art } from '#kit';
import { artAt, OUTLINE } from '#kit';

/** Space for the outline around a picture, in pixels. */
const OUTLINE_MARGIN = 6;

/**
 * Adds a dark outline to furniture and wall decorations. It goes around the whole shape, but not around the faint shadow
 * on the floor.
 */
export function withContour({ x, y, width, height, svg }: Art): Art {
  const [left, top, w, h] = [
    x - OUTLINE_MARGIN,
    y - OUTLINE_MARGIN,
    width + OUTLINE_MARGIN * 2,
    height + OUTLINE_MARGIN * 2,
  ];
  const id = `contour${[left, top, w, h].map(Math.round).join('_')}`;
  return artAt(
    left,
    top,
    w,
    h,
    `<filter id="${id}" filterUnits="userSpaceOnUse" x="${left}" y="${top}" width="${w}" height="${h}" color-interpolation-filters="sRGB">` +
      '<feComponentTransfer in="SourceAlpha"><feFuncA type="linear" slope="4" intercept="-2"/></feComponentTransfer>' +
      '<feGaussianBlur stdDeviation="2.6"/>' +
      '<feComponentTransfer result="form"><feFuncA type="linear" slope="14" intercept="-0.6"/></feComponentTransfer>' +
      `<feFlood flood-color="${OUTLINE}"/><feComposite in2="form" operator="in"/>` +
      '<feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>' +
      `<g filter="url(#${id})">${svg}</g>`,
  );
}

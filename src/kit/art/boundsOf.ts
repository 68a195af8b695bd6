import type { BBox } from '@resvg/resvg-js';
import { Resvg } from '@resvg/resvg-js';

/** Returns the rectangle that SVG markup covers. */
export function boundsOf(svg: string): BBox {
  const markup = `<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1">${svg}</svg>`;
  const bounds = new Resvg(markup, { font: { loadSystemFonts: false } }).getBBox();
  if (!bounds) throw new Error(`Nothing to see in ${svg}`);
  return bounds;
}

/**
 * Returns the rectangle of the visible pixels. Unlike `boundsOf`, it leaves out what is cut off, but it is slower and
 * only exact to a pixel.
 */
export function visibleBoundsOf(svg: string): Rectangle {
  const { x, y, width, height } = boundsOf(svg);
  const viewBox = `${x} ${y} ${width} ${height}`;
  const markup = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${svg}</svg>`;
  const image = new Resvg(markup, { font: { loadSystemFonts: false } }).render();
  const visibleColumns = new Set<number>();
  const visibleRows = new Set<number>();
  for (const [i, byte] of image.pixels.entries()) {
    const isVisible = i % 4 === 3 && byte > 0;
    if (!isVisible) continue;
    const pixel = (i - 3) / 4;
    visibleColumns.add(pixel % image.width);
    visibleRows.add(Math.floor(pixel / image.width));
  }
  const left = Math.min(...visibleColumns);
  const top = Math.min(...visibleRows);
  return {
    x: x + left,
    y: y + top,
    width: Math.max(...visibleColumns) + 1 - left,
    height: Math.max(...visibleRows) + 1 - top,
  };
}

type Rectangle = Pick<BBox, 'x' | 'y' | 'width' | 'height'>;

import type { BBox } from '@resvg/resvg-js';
import { Resvg } from '@resvg/resvg-js';

/** Returns the rectangle that SVG markup covers. */
export function boundsOf(svg: string): BBox {
  const markup = `<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1">${svg}</svg>`;
  const bounds = new Resvg(markup, { font: { loadSystemFonts: false } }).getBBox();
  if (!bounds) throw new Error(`Nothing to see in ${svg}`);
  return bounds;
}

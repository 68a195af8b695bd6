import type { Art } from '../Art.ts';
import { nineSlice } from '../Art.ts';
import { faded } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { outlineStroke, path } from '../shapes.ts';

/** A speech bubble with its tail near the left end. Mirror it to have the tail on the right. */
export function speechBubble(): Art {
  const bubble = path(
    'M21 3 H83 a18 18 0 0 1 18 18 V35 a18 18 0 0 1 -18 18 H54 L12 69 L32 53 H21 a18 18 0 0 1 -18 -18 V21 a18 18 0 0 1 18 -18z',
    '#ffffff',
    outlineStroke(4),
  );
  // The corners and the tail are not stretched.
  return nineSlice(104, 74, bubble, { left: 62, top: 24, right: 24, bottom: 42 });
}

/** The background of a short message over the game: a dark band with round ends. */
export function toastBackground(palette: Palette): Art {
  const [width, height, r] = [84, 64, 30];
  const band = `<rect width="${width}" height="${height}" rx="${r}" fill="${faded(palette.hud, 0.88)}"/>`;
  const lightEdge = `<rect x="2" y="2" width="${width - 4}" height="${height - 4}" rx="${r - 2}" fill="none" stroke="#ffffff" stroke-opacity=".22" stroke-width="3"/>`;
  return nineSlice(width, height, band + lightEdge, r);
}

import type { Art } from '../Art.ts';
import { nineSlice } from '../Art.ts';
import { faded } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { outlineStroke, path } from '../shapes.ts';

const TAIL_HEIGHT_PX = 18;

/** A speech bubble with its tail near the left end. Mirror it to have the tail on the right. */
export function speechBubble(): Art {
  const [width, height, r] = [104, 56, 18];
  const [left, top, right, bottom] = [3, 3, width - 3, height - 3];
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`;
  const [tailLeft, tailRight] = [32, 54];
  const tailTip = `12 ${bottom + TAIL_HEIGHT_PX - 2}`;
  const tail = `H${tailRight} L${tailTip} L${tailLeft} ${bottom}`;
  // Clockwise from the upper left corner.
  const bubblePath =
    `M${left + r} ${top} H${right - r} ${corner(r, r)} V${bottom - r} ${corner(-r, r)} ` +
    `${tail} H${left + r} ${corner(-r, -r)} V${top + r} ${corner(r, -r)}z`;
  const bubble = path(bubblePath, '#ffffff', outlineStroke(4));
  return nineSlice(width, height + TAIL_HEIGHT_PX, bubble, {
    // The tail belongs to the part that is not stretched.
    left: tailRight + 8,
    top: r + 5,
    right: r + 6,
    bottom: r + 5 + TAIL_HEIGHT_PX,
  });
}

/** The background of a short message over the game: a dark band with round ends. */
export function toast(palette: Palette): Art {
  const [width, height, r] = [84, 64, 30];
  const band = `<rect width="${width}" height="${height}" rx="${r}" fill="${faded(palette.hud, 0.88)}"/>`;
  const lightEdge = `<rect x="2" y="2" width="${width - 4}" height="${height - 4}" rx="${r - 2}" fill="none" stroke="#ffffff" stroke-opacity=".22" stroke-width="3"/>`;
  return nineSlice(width, height, band + lightEdge, r);
}

import type { Art } from '../Art.ts';
import { nineSlice } from '../Art.ts';
import { faded } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { outlineStroke, path } from '../shapes.ts';

const BUBBLE_TAIL_HEIGHT_PX = 18;

/** A speech bubble with its tail near the left end. Mirror it to have the tail on the right. */
export function speechBubble(): Art {
  const [width, height, r] = [104, 56, 18];
  const [right, bottom] = [width - 3, height - 3];
  const bubblePath =
    `M${3 + r} 3 H${right - r} a${r} ${r} 0 0 1 ${r} ${r} V${bottom - r} a${r} ${r} 0 0 1 ${-r} ${r} ` +
    `H54 L12 ${bottom + BUBBLE_TAIL_HEIGHT_PX - 2} L32 ${bottom} H${3 + r} a${r} ${r} 0 0 1 ${-r} ${-r} V${3 + r} a${r} ${r} 0 0 1 ${r} ${-r}z`;
  return nineSlice(width, height + BUBBLE_TAIL_HEIGHT_PX, path(bubblePath, '#ffffff', outlineStroke(4)), {
    left: 62,
    top: r + 5,
    right: r + 6,
    bottom: r + 5 + BUBBLE_TAIL_HEIGHT_PX,
  });
}

/** The background of a short message over the game: a dark band with round ends. */
export function toast(palette: Palette): Art {
  return nineSlice(
    84,
    64,
    `<rect width="84" height="64" rx="30" fill="${faded(palette.hud, 0.88)}"/>` +
      `<rect x="2" y="2" width="80" height="60" rx="28" fill="none" stroke="#ffffff" stroke-opacity=".22" stroke-width="3"/>`,
    30,
  );
}

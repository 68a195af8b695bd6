import type { Art } from '../Art.ts';
import { nineSlice } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, darkerShade, faded, lighter, mix } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { verticalGradientBetween } from '../paint.ts';
import { box, stroke, times } from '../shapes.ts';
import { darkGlass } from './glass.ts';

/** A panel's shadow reaches so far out of it, on every side. */
const SHADOW = 30;
const FRAME = 13;
/** What stretches in the middle of a nine-part picture. */
const MIDDLE = 24;

/** A nine-part picture whose box begins outside the thing itself, by the same margin on every side. */
function withMargin(margin: number, size: number, svg: string, edge: number): Art {
  return { ...nineSlice(size, size, svg, edge), x: -margin, y: -margin };
}

/** Thin layers, each a little larger: soft all around, and deeper below. */
function softShadow(size: number, r: number, color: Color): string {
  return times(12, (i) => {
    const out = 16 - i * 2;
    return box(-out, 10 - out, size + out * 2, size + out * 2, r + out, faded(color, 0.038));
  });
}

/** A window's ground: a thick frame, paper inside, a soft shadow around. */
export function panel(palette: Palette): Art {
  const { frame, paper } = palette;
  const r = 14 + 22 * palette.round;
  const edge = r + 8;
  const size = edge * 2 + MIDDLE;
  const inner = r - FRAME * 0.6;
  const paperSize = size - FRAME * 2;
  return withMargin(
    SHADOW,
    size + SHADOW * 2,
    softShadow(size, r, darker(palette.hud, 0.35)) +
      box(0, 0, size, size, r, darkerShade(frame)) +
      box(0, 0, size, size - 5, r, frame) +
      box(3, 3, size - 6, size - 11, r - 3, lighter(frame, 0.2)) +
      box(5, 6, size - 10, size - 14, r - 5, frame) +
      box(FRAME - 3, FRAME - 3, paperSize + 6, paperSize + 3, inner + 3, darkerShade(frame)) +
      box(FRAME, FRAME, paperSize, paperSize - 3, inner, mix(paper, frame, 0.28)) +
      box(
        FRAME,
        FRAME + 4,
        paperSize,
        paperSize - 7,
        inner,
        verticalGradientBetween(edge, size - edge, lighter(paper, 0.45), mix(paper, frame, 0.1)),
      ),
    edge + SHADOW,
  );
}

/** A sunken field on a panel: for lists, counters, descriptions. */
export function innerPanel(palette: Palette): Art {
  const r = 8 + 12 * palette.round;
  const size = r * 2 + MIDDLE;
  const ground = mix(palette.paper, palette.frame, 0.2);
  return nineSlice(
    size,
    size,
    box(0, 0, size, size, r, lighter(palette.paper, 0.7)) +
      box(0, 0, size, size - 2, r, mix(palette.paper, palette.frame, 0.42)) +
      box(1, 4, size - 2, size - 7, r - 1, ground),
    r + 2,
  );
}

/** A white card that lies on a panel, with its thickness below. */
export function card(palette: Palette): Art {
  return thick(palette.card, mix(palette.paper, palette.frame, 0.5), 8 + 13 * palette.round, 7);
}

/** A row of a list. */
export function row(palette: Palette): Art {
  return thick(palette.card, mix(palette.paper, palette.frame, 0.42), 6 + 10 * palette.round, 5);
}

/** The row that is chosen, or the player's own in a ranking. */
export function selectedRow(palette: Palette): Art {
  const color = mix(palette.primaryButton, '#ffffff', 0.62);
  return thick(color, palette.primaryButton, 6 + 10 * palette.round, 5);
}

function thick(color: Color, below: Color, r: number, depth: number): Art {
  const size = r * 2 + MIDDLE;
  return nineSlice(
    size,
    size + depth,
    box(0, depth, size, size, r, below) +
      box(0, 0, size, size, r, color) +
      box(2, 2, size - 4, size - 4, r - 2, lighter(color, 0.5)),
    { left: r + 2, top: r + 2, right: r + 2, bottom: r + depth + 2 },
  );
}

/** The coloured field behind goods on a card. */
export function colorPanel(color: Color, round = 1): Art {
  const r = 7 + 11 * round;
  const size = 84;
  return nineSlice(
    size,
    size,
    box(0, 0, size, size, r, darker(color, 0.1)) +
      box(0, 3, size, size - 3, r, verticalGradientBetween(r, size - r, lighter(color, 0.32), color)),
    r + 4,
  );
}

/** A place in a bag for one thing. */
export function slot(palette: Palette): Art {
  return coloredSlot(
    mix(palette.paper, palette.frame, 0.3),
    mix(palette.paper, palette.frame, 0.62),
    palette.round,
  );
}

/** A slot in the colour of its thing's worth. */
export function coloredSlot(color: Color, rim: Color = darkerShade(color), round = 1): Art {
  const r = 6 + 9 * round;
  const size = r * 2 + MIDDLE;
  return nineSlice(
    size,
    size,
    box(0, 0, size, size, r, rim) +
      box(3, 3, size - 6, size - 6, r - 3, darker(color, 0.12)) +
      box(3, 7, size - 6, size - 10, r - 3, color),
    r + 4,
  );
}

/** Lies over a slot that is chosen. */
export function selectionFrame(palette: Palette): Art {
  const r = 6 + 9 * palette.round;
  const size = r * 2 + MIDDLE;
  const ring = (inset: number, color: Color, width: number) =>
    box(inset, inset, size - inset * 2, size - inset * 2, r - inset / 2, 'none', stroke(color, width));
  return nineSlice(
    size,
    size,
    ring(3.5, darkerShade(palette.primaryButton), 7) + ring(3.5, lighter(palette.primaryButton, 0.3), 4),
    r + 4,
  );
}

/** The dark, see-through ground of whatever lies over a scene. */
export function hudPanel(palette: Palette): Art {
  const r = 8 + 12 * palette.round;
  const size = r * 2 + MIDDLE;
  return nineSlice(size, size, darkGlass(palette, size, size, r, 0.14), r + 2);
}

/*
 * Builds windows, light, lamps and furniture as vector pictures whose inner measures follow from
 * the size passed in. Windows and moonlight start at their top left corner, lamps hang from the
 * origin, and cupboards and chests stand on it. Later shapes in each string cover earlier ones, so
 * the order of the parts matters.
 */
import type { Art, Color } from '#kit';
import {
  art,
  artAt,
  box,
  darker,
  disc,
  fineline,
  lighter,
  line,
  moved,
  outlined,
  oval,
  path,
  times,
  verticalGradient,
  verticalGradientBetween,
} from '#kit';
import { withContour } from './withContour.ts';

// Furniture and other decorations that several rooms use.

const crescent = path('M0.5 -17 A17 17 0 1 1 -14.4 9 A15 15 0 0 0 0.5 -17z', '#fff3c4');

/** A window with the moon behind it. `moonXShare` is the moon's position, as a share of the width. */
export function nightWindow(width: number, height: number, moonXShare = 0.7): Art {
  const pane = (x: number, w: number) =>
    box(x, 8, w, height - 16, 2, verticalGradientBetween(0, height, '#16264a', '#40609a'));
  // 28 is the frame of 9 on both sides plus the bar of 10 between the panes. A width of 190 gives
  // panes of 81, at x = 9 and x = 100.
  const half = (width - 28) / 2;
  // Moon and hills are drawn across both panes, so the middle bar has to come after them. The
  // hills span `width - 18`, from frame to frame.
  return withContour(
    art(
      width,
      height,
      box(0, 0, width, height, 6, '#2a3850') +
        pane(9, half) +
        pane(19 + half, half) +
        moved(width * moonXShare, height * 0.3, crescent) +
        [0.15, 0.32, 0.88].map((x, i) => disc(width * x, height * (0.2 + i * 0.13), 2, '#dfe8ff')).join('') +
        path(
          `M9 ${height - 8} q${width * 0.2} -34 ${width * 0.4} -12 t${width * 0.6 - 18} -6 v18z`,
          '#122038',
        ) +
        box(9 + half, 8, 10, height - 16, 0, '#2a3850') +
        box(-4, height - 8, width + 8, 12, 3, '#50658a'),
    ),
  );
}

/** Moonlight on the floor below a window of the same width. */
export function moonlight(width: number): Art {
  // Leaves a gap of 16 for the shadow of the window's bar: for a width of 190, two patches of 87.
  const half = width / 2 - 8;
  // The light slants 150 to the right and is 1.2 times as wide at its far end.
  const pane = (x: number) => path(`M${x} 0 h${half} l150 190 h${-half * 1.2}z`, '#a9c6ff', ' opacity=".2"');
  // The additional 160 make room for the slant.
  return art(width + 160, 190, pane(0) + pane(half + 16));
}

/** A lamp on the ceiling. Some lamps are broken. */
export const ceilingLamp = (isLit = true): Art =>
  artAt(
    -150,
    0,
    300,
    430,
    (isLit
      ? path('M-34 44 H34 L150 430 H-150z', verticalGradientBetween(40, 430, '#ffedb033', '#ffedb000'))
      : '') +
      line('M0 0 V24', '#1a2434', 5) +
      path('M-40 46 L-24 22 H24 L40 46z', '#33435c') +
      oval(0, 47, 34, 7, isLit ? '#fff1bf' : '#4d5a70'),
  );

/** A cupboard with the strong outline of furniture that the player can search. The origin is its bottom centre. */
export function cupboard(width: number, height: number, color: Color, doorCount: number): Art {
  const doorWidth = (width - 16) / doorCount;
  return artAt(
    -width / 2 - 3,
    -height - 3,
    width + 6,
    height + 8,
    box(-width / 2, -height, width, height, 6, darker(color, 0.3), outlined) +
      box(-width / 2 + 3, -height + 3, width - 6, 12, 4, lighter(color, 0.25)) +
      times(doorCount, (i) => {
        // The first door starts 8 inside the left edge, half of the 16 subtracted above.
        const x = -width / 2 + 8 + i * doorWidth;
        // Knobs are on the right of even doors and on the left of odd ones, so each pair of doors
        // meets at its knobs.
        return (
          box(
            x + 2,
            -height + 22,
            doorWidth - 4,
            height - 32,
            4,
            verticalGradient(color, darker(color, 0.14)),
            fineline,
          ) + disc(i % 2 ? x + 14 : x + doorWidth - 14, -height * 0.5, 4.5, '#ffd65c', fineline)
        );
      }),
  );
}

export function chestOfDrawers(width: number, height: number, color: Color, drawerCount: number): Art {
  // A height of 104 with 2 drawers gives steps of 45. Each front is 5 lower than its step, which
  // leaves the gaps.
  const drawerHeight = (height - 14) / drawerCount;
  return artAt(
    -width / 2 - 3,
    -height - 3,
    width + 6,
    height + 8,
    box(-width / 2, -height, width, height, 6, darker(color, 0.3), outlined) +
      times(drawerCount, (i) => {
        const [x, y] = [-width / 2 + 8, -height + 9 + i * drawerHeight];
        // The handle is 28 wide and centred on the origin, whatever the width of the chest.
        return (
          box(x, y, width - 16, drawerHeight - 5, 4, i % 2 ? color : lighter(color, 0.08), fineline) +
          box(-14, y + drawerHeight * 0.36, 28, 7, 3.5, '#ffd65c', fineline)
        );
      }),
  );
}

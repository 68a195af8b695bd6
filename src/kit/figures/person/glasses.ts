/*
 * Draws eyewear as markup in the coordinates of the head, placed to match the eyes near x 19 and
 * 39. The table is the single source: its keys give the type and the list of names, and
 * drawGlasses calls the chosen entry.
 */
import { box, disc, line, OUTLINE, outlineStroke, path } from '../../art/shapes.ts';
import { namesOf } from '../namesOf.ts';
import { lineWithOutline } from '../shadedPath.ts';

const glasses = {
  round: () => {
    // Only the fill is translucent, so the eyes show through while the rims stay solid. The
    // leading space separates the attributes in the tag.
    const lensStyle = ` fill-opacity=".35"${outlineStroke(3.5)}`;
    const lenses = disc(18, -32, 12, '#dff6ff', lensStyle) + disc(40, -32, 9.5, '#dff6ff', lensStyle);
    const frame = line('M6 -34 l-20 -3 M30 -34 h1', OUTLINE, 3.5);
    return lenses + frame;
  },
  dark: () => {
    const lenses = path(
      'M4 -40 h26 v8 q-3 9 -13 9 q-11 0 -13 -9z M32 -40 h16 v8 q-2 9 -8 9 q-7 0 -8 -9z',
      OUTLINE,
      outlineStroke(3.5),
    );
    const frame = line('M4 -38 l-18 -2 M10 -36 l8 0 M36 -36 l4 0', OUTLINE, 3.5);
    const gleams = line('M9 -35 l6 0 M35 -35 l4 0', '#ffffff', 2.5, 0.6);
    return lenses + frame + gleams;
  },
  goggles: () => {
    const strap = lineWithOutline('M-40 -44 L50 -38', '#7a5a3a', 5, 11);
    const lensStyle = ` fill-opacity=".8"${outlineStroke(4)}`;
    const lenses =
      box(4, -47, 26, 25, 10, '#8fe0ff', lensStyle) + box(31, -46, 19, 24, 9, '#8fe0ff', lensStyle);
    const gleam = line('M11 -41 l5 -1', '#ffffff', 4);
    // The lenses come after the strap and hide the part that would cross the eyes.
    return strap + lenses + gleam;
  },
  patch: () => {
    const strap = line('M-36 -58 L50 -46', OUTLINE, 4);
    // Covers the far eye, near x 39, and leaves the other one free.
    const patch = path('M29 -44 q10 -4 19 2 q0 18 -9 19 q-10 -2 -10 -21z', OUTLINE);
    return strap + patch;
  },
} satisfies Record<string, () => string>;

export type Glasses = keyof typeof glasses;
export const glassesNames = namesOf(glasses);

export const drawGlasses = (kind: Glasses): string => glasses[kind]();

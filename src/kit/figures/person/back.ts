/*
 * Draws the things a person can wear on the back as SVG markup. A table maps an item's name to a
 * function that takes the main colour and derives most shades from it, and `drawBackItem` looks
 * the function up and calls it. The type and the list of names both come from the table's keys, so
 * a new entry extends them without further changes.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { box, line, moved, outlined } from '../../art/shapes.ts';
import { namesOf } from '../namesOf.ts';
import { limbPath, shadedPath } from '../shadedPath.ts';

/** Items worn on the back. The origin is between the shoulders. */
const backItems = {
  cape: (color) =>
    shadedPath('M-12 -6 Q4 -12 20 -4 Q16 28 12 56 Q-8 66 -34 54 Q-24 22 -12 -6 Z', color, {
      inside: line('M-2 6 q-6 24 -10 46', darker(color, 0.25), 4),
    }),
  scarf: (color) => shadedPath('M2 -8 Q-18 -14 -44 2 L-38 10 L-48 18 Q-20 10 2 4 Z', color),
  pack: (color) => {
    const flapEdge = line('M-36 6 h40', darker(color, 0.3), 5);
    const bag = shadedPath('M-34 -10 Q-18 -20 0 -10 L2 26 Q-18 36 -36 26 Z', color, { inside: flapEdge });
    const pocket = box(-26, 8, 14, 14, 4, lighter(color, 0.25), outlined);
    return bag + pocket;
  },
  // The arrows come first in the markup, so the tube is painted over their lower ends. The
  // transform applies to the tube alone; the arrows are already drawn at their final place.
  quiver: (color) => {
    const arrows = line('M-46 -50 l12 20 M-34 -54 l7 20', '#e8483b', 6);
    const tube = shadedPath('M-22 -20 L-4 -20 L-6 34 Q-13 38 -20 34 Z', color);
    return `${arrows}<g transform="translate(-6 -12) rotate(-24 -14 4)">${tube}</g>`;
  },
  // The pipe is drawn relative to the tank, and both are moved together.
  tank: (color) => {
    const tank = shadedPath(limbPath(34, 17, 17), color);
    const pipe = line('M0 -12 v-6 h18', '#4a5562', 5);
    return moved(-22, -14, tank + pipe);
  },
  wings: (color) => {
    const fingers = line('M-8 -2 q-18 -24 -40 -32 M-8 2 q-16 -8 -32 -12', darker(color, 0.2), 3.5);
    return shadedPath(
      'M0 0 Q-20 -46 -66 -46 Q-56 -34 -60 -26 Q-48 -24 -50 -10 Q-36 -8 -36 6 Q-20 14 0 10 Z',
      color,
      { inside: fingers },
    );
  },
  shell: (color) => {
    const plateEdges = 'M-30 0 L-12 -4 L0 -20 M-12 -4 L-10 18 L-30 28 M-10 18 L4 34';
    return shadedPath('M6 -20 Q-40 -18 -38 14 Q-34 40 6 36 Z', color, {
      inside: line(plateEdges, darker(color, 0.3), 4),
    });
  },
} satisfies Record<string, (color: Color) => string>;

/**
 * `satisfies` checks the table but keeps its exact keys, so this is a union of the item names and
 * not just `string`.
 */
export type BackItem = keyof typeof backItems;
export const backItemNames = namesOf(backItems);

export const drawBackItem = (item: BackItem, color: Color): string => backItems[item](color);

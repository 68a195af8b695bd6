import type { Art, Color } from '#kit';
import {
  art,
  box,
  clipped,
  darker,
  disc,
  fineline,
  lighter,
  line,
  moved,
  OUTLINE,
  outlined,
  path,
} from '#kit';

interface ComputerMouseLook {
  readonly color: Color;
  readonly wheel: Color;
  readonly light?: Color;
  readonly horns?: boolean;
  readonly wings?: boolean;
}

/**
 * In VadidUzira, the player fights with computer mice. These are all seven, from weak to strong. The first one is an
 * ordinary office mouse.
 */
const computerMouseLooks: readonly ComputerMouseLook[] = [
  { color: '#e9e4d8', wheel: '#8d8796' },
  { color: '#5fb8ff', wheel: '#ffffff' },
  { color: '#4a4a66', wheel: '#39e08a', light: '#39e08a' },
  { color: '#ff6aa8', wheel: '#fff1a8', light: '#ffd0e4', horns: true },
  { color: '#7a4fe0', wheel: '#39e0ff', light: '#39e0ff', horns: true },
  { color: '#ffc531', wheel: '#ff5a4d', light: '#fff3b0', wings: true },
  { color: '#2c2c56', wheel: '#ff4f8b', light: '#ff4f8b', horns: true, wings: true },
];

const BODY_OUTLINE = 'M0 -36 Q24 -36 25 -6 Q27 36 0 36 Q-27 36 -25 -6 Q-24 -36 0 -36 Z';
const WING_OUTLINE = 'M18 -8 Q42 -34 62 -28 Q54 -20 58 -10 Q46 -10 44 2 Q30 0 20 10 Z';

/** Draws a computer mouse from above, with the cable at the top. */
function computerMouseDrawing({ color, wheel, light, horns, wings }: ComputerMouseLook): string {
  const wing = path(WING_OUTLINE, lighter(wheel, 0.3), outlined);
  return (
    (wings ? `${wing}<g transform="scale(-1 1)">${wing}</g>` : '') +
    (horns ? path('M-18 -22 L-27 -46 L-7 -34 Z M18 -22 L27 -46 L7 -34 Z', wheel, outlined) : '') +
    path(BODY_OUTLINE, darker(color, 0.2)) +
    clipped(
      'mouseBody',
      path(BODY_OUTLINE, OUTLINE),
      path(BODY_OUTLINE, color, ' transform="translate(2 -5)"') +
        (light ? line('M-30 14 Q0 34 30 14', light, 6) : '') +
        line('M-14 -22 q-6 8 -5 20', '#ffffff', 5, 0.6),
    ) +
    path(BODY_OUTLINE, 'none', outlined) +
    line('M0 -35 V-4 M-25 -4 Q0 4 25 -4', OUTLINE, 3) +
    box(-5, -26, 10, 18, 5, wheel, fineline) +
    disc(0, -36, 4, OUTLINE)
  );
}

/** Computer mice that the player holds by the cable. The hand is at the origin, and the mouse is to the right of it. */
export const heldMouseWeapons: readonly string[] = computerMouseLooks.map(
  (mouse) =>
    line('M-6 2 Q10 -14 22 2 T44 0', OUTLINE, 9) +
    line('M-6 2 Q10 -14 22 2 T44 0', mouse.wheel, 4) +
    moved(70, 0, computerMouseDrawing(mouse), 90, 0.8),
);

const CABLE_END_PATH = 'M0 -34 Q-4 -50 14 -51';

/** Draws the start of the cable above the body of a mouse. */
const cableEnd = ({ wheel }: ComputerMouseLook): string =>
  line(CABLE_END_PATH, OUTLINE, 7) + line(CABLE_END_PATH, wheel, 3);

const PICTURE_SIZE = 96;

/** Pictures for the lists, by the names that the table uses. */
export const computerMousePictures: Readonly<Record<string, Art>> = Object.fromEntries(
  computerMouseLooks.map((mouse, i) => [
    `sb-${i + 1}`,
    art(
      PICTURE_SIZE,
      PICTURE_SIZE,
      moved(46, 53, cableEnd(mouse) + computerMouseDrawing(mouse), 12, mouse.wings ? 0.74 : 0.88),
    ),
  ]),
);

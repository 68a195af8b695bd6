import type { Art, PartSource } from '#kit';
import { artAt, Chance, clear, darker, line, oval, path, picture } from '#kit';

// What lies on the bare floor before everybody's feet.

const INK = '#8a93a8';
const sheet = (d: string, lines: string): Art =>
  artAt(
    -44,
    -24,
    88,
    50,
    path(d, '#0c1424', ' opacity=".3" transform="translate(3 5)"') +
      path(d, '#dfe3e6', ` stroke="${darker('#dfe3e6', 0.45)}" stroke-width="2.5" stroke-linejoin="round"`) +
      line(lines, INK, 2.5),
  );
const sheets: readonly Art[] = [
  sheet('M-34 -8 L10 -18 L34 8 L-12 18z', 'M-18 -4 L6 -10 M-10 3 L14 -3 M-4 10 L12 6'),
  sheet('M-36 4 L2 -16 L36 -6 L0 16z', 'M-18 3 L4 -9 M-6 7 L16 -5'),
  // One has been crumpled a little.
  sheet('M-30 -10 L6 -16 L20 -4 L34 2 L-4 18 L-14 6z', 'M-14 -6 L8 -10 M-4 4 L16 0'),
];

/** The roof leaks; light swims in it. */
const puddle: Art = artAt(
  -130,
  -34,
  260,
  68,
  clear(
    0.55,
    path(
      'M-122 4 Q-110 -22 -50 -20 Q-10 -34 44 -22 Q118 -22 122 2 Q116 24 50 22 Q4 34 -44 22 Q-116 26 -122 4z',
      '#7fa8d0',
    ),
  ) +
    clear(0.5, oval(-34, -4, 52, 9, '#cfe4ff') + oval(54, 6, 26, 5, '#cfe4ff')) +
    line('M-96 2 q14 -12 40 -13', '#ffffff', 4, 0.6),
);

const [SHEET_EVERY, PUDDLE_EVERY] = [270, 900];

/** Sheets of paper and a puddle or two, over all the width of a map. */
export function litter(width: number, seed: number): PartSource[] {
  const chance = new Chance(seed);
  const along = (every: number, what: (i: number) => Art): PartSource[] =>
    Array.from({ length: Math.round(width / every) }, (_, i) =>
      picture(what(i), { x: (i + 0.5) * every + chance.between(-90, 90), y: chance.between(590, 690) }),
    );
  return [
    ...along(PUDDLE_EVERY, () => puddle),
    ...along(SHEET_EVERY, (i) => sheets[(i + seed) % sheets.length]!),
  ];
}

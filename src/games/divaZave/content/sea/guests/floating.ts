import type { Art } from '#kit';
import { artAt, clipped, disc, fineline, line, mirrored, moved, outlined, oval, path } from '#kit';

/** The size of a guest's component, and how high it is above the water, px. */
export const [WIDTH, HEIGHT, TOP] = [300, 330, 250];

// Everything is drawn around the point of the water where the guest floats, and looks to the boat.

const foam = (half: number) =>
  oval(0, 2, half, 9, '#ffffff', ' opacity=".55"') + oval(0, 6, half * 0.8, 7, '#bfe8f6', ' opacity=".7"');

/** The longest reach so far to each side, px. */
const REACH = 200;
const drawn = (svg: string): Art => artAt(-REACH, -TOP, REACH * 2, TOP + 40, svg);

/** On a log that floats. */
export const perched = (guest: Art): Art =>
  drawn(
    foam(92) +
      `<g transform="translate(0 -14)">${mirrored(guest).svg}</g>` +
      path('M-76 -16 H70 Q84 -16 84 -3 Q84 10 70 10 H-76z', '#b9773a', outlined) +
      line('M-50 -8 H-10 M10 0 H50', '#8a5626', 4) +
      disc(-76, -3, 13, '#e8c08a', outlined) +
      disc(-76, -3, 5, '#c99a5c', fineline),
  );

/** As far as it looks out of the water; `aside` so many px to the right, where its head is clear of the stern. */
export const swimming = (name: string, svg: string, half: number, aside = 0): Art =>
  drawn(
    moved(
      aside,
      0,
      clipped(
        `swims-${name}`,
        `<rect x="${-REACH}" y="${-TOP}" width="${REACH * 2}" height="${TOP + 4}"/>`,
        svg,
      ) + foam(half),
    ),
  );

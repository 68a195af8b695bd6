/*
 * Provides a picture for each tool, partly from ready-made icons and partly drawn here. The drawn
 * ones use coordinates around a zero point of their own and are then fitted into the icon size or,
 * like the pearl, moved to a top left origin. `toolPictures` brings both kinds together under the
 * keys of the data table.
 */
import type { Art } from '#kit';
import {
  artAt,
  box,
  compose,
  disc,
  fineline,
  fittedIntoSquare,
  glow,
  icon,
  line,
  outlined,
  path,
  scaled,
  stroke,
  times,
  withTopLeftOrigin,
} from '#kit';

const ICON_SIZE = 110;

/**
 * The glow comes first and so lies behind the pearl.
 */
const pearl: Art = compose(
  scaled(0.8, glow(150, '#c8f4ff')),
  artAt(
    -45,
    -45,
    90,
    90,
    disc(0, 0, 32, '#e8fbff', outlined) +
      path('M-22 8 A24 24 0 0 0 22 10 A30 30 0 0 1 -22 8z', '#9fd4e4') +
      disc(-10, -12, 8, '#ffffff'),
  ),
);

/**
 * The middle stick is 12 px longer than the others. The glowing tips repeat the same condition, so
 * they stay on the ends of the sticks.
 */
const incense = fittedIntoSquare(
  path('M-34 0 H34 Q30 34 0 34 Q-30 34 -34 0z', '#a8783c', outlined) +
    box(-38, -8, 76, 12, 5, '#c89a54', outlined) +
    times(3, (i) => line(`M${i * 16 - 16} -8 V${i === 1 ? -56 : -44}`, '#8f2f24', 5)) +
    times(3, (i) => disc(i * 16 - 16, i === 1 ? -56 : -44, 4.5, '#ff9a3c')) +
    line('M0 -62 q-12 -12 0 -22 t0 -20', '#b8c4c4', 5, 0.9),
  ICON_SIZE,
  0,
);

/**
 * The rings have radii from 8 to 24 and stay inside the face of 25. The crank is drawn twice, and
 * the wide dark line shows as an outline around the narrow one.
 */
const reel = fittedIntoSquare(
  disc(0, 0, 36, '#c9a468', outlined) +
    disc(0, 0, 25, '#f4ecd8', fineline) +
    times(5, (i) => disc(0, 0, 8 + i * 4, 'none', stroke('#b8a888', 1.6))) +
    disc(0, 0, 7, '#a8352c', fineline) +
    line('M0 0 L34 -26', '#3a2a28', 9) +
    line('M0 0 L34 -26', '#8a6a48', 4.5) +
    disc(38, -29, 8, '#a8352c', fineline),
  ICON_SIZE,
  0,
);

const oar = fittedIntoSquare(
  box(-70, -5, 88, 10, 5, '#c9a468', outlined) +
    path('M14 -7 Q40 -20 66 -14 Q76 0 66 14 Q40 20 14 7z', '#c9472f', outlined) +
    line('M28 0 H60', '#ffd23c', 6),
  ICON_SIZE,
);

/** Icons of the tools. The keys are the names in the data table. */
export const toolPictures: Readonly<Record<string, Art>> = {
  lantern: icon('noto:red-paper-lantern', ICON_SIZE),
  pearl: withTopLeftOrigin(pearl),
  hourglass: icon('noto:hourglass-not-done', ICON_SIZE),
  incense,
  bait: icon('noto:worm', ICON_SIZE),
  reel,
  silk: icon('noto:thread', ICON_SIZE),
  hook: icon('noto:hook', ICON_SIZE),
  oar,
};

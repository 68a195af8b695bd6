import type { Art, Color, Palette } from '#kit';
import {
  artAt,
  box,
  Chance,
  clipped,
  darker,
  faded,
  fineline,
  lighter,
  lilyPad,
  line,
  moved,
  outlineStroke,
  path,
  scaledAt,
  stroke,
  times,
} from '#kit';

/** A pond and the position of its upper left bank. */
export interface Pond {
  readonly x: number;
  readonly y: number;
  readonly art: Art;
}

const BANK_PATH = 'M0 0 q90 -80 210 -20 q110 60 20 130 q-120 70 -220 10 q-70 -50 -10 -120z';
const SHORE_WIDTH = 26;

const drawRipple = (x: number, y: number, color: Color) =>
  line(`M${x} ${y} q11 -8 22 0 t22 0 M${x + 12} ${y + 13} q8 -6 16 0`, color, 4, 0.85);

/** Draws a pond with its shore. `decorations` are drawn on top. */
function drawPond(water: Color, shore: Color, decorations: string): Art {
  const deepWater = darker(water, 0.16);
  return artAt(
    -80,
    -130,
    420,
    320,
    path(BANK_PATH, 'none', outlineStroke(SHORE_WIDTH + 9)) +
      path(BANK_PATH, 'none', stroke(shore, SHORE_WIDTH)) +
      path(BANK_PATH, deepWater, fineline) +
      // The shadow of the bank on the water.
      clipped(`pond${water.slice(1)}`, path(BANK_PATH, '#ffffff'), moved(4, 17, path(BANK_PATH, water))) +
      drawRipple(52, 24, lighter(water, 0.45)) +
      drawRipple(164, 50, lighter(water, 0.45)) +
      drawRipple(70, 98, lighter(water, 0.45)) +
      decorations,
  );
}

/** Draws reeds. The origin is at their base. */
function drawReeds(color: Color, seed: number): string {
  const random = new Chance(seed);
  return times(6, (i) => {
    const [x, height, tilt] = [(i - 2.5) * 12, random.between(52, 92), random.between(-12, 12)];
    const blade = path(
      `M${x - 5} 4 Q${x - 2} ${-height * 0.5} ${x + tilt} ${-height} Q${x + 7} ${-height * 0.5} ${x + 6} 4z`,
      i % 2 ? color : lighter(color, 0.14),
      fineline,
    );
    return (
      blade + (i % 3 === 1 ? moved(x + tilt, -height, box(-5, -14, 10, 28, 5, '#8a5a34', fineline)) : '')
    );
  });
}

/** A pond with reeds at both ends and water lilies. */
export const pond = (palette: Palette, water: Color, shore: Color): Art =>
  drawPond(
    water,
    shore,
    moved(150, 22, lilyPad(palette, 1).svg) +
      scaledAt(206, 86, 0.8, lilyPad(palette, 0).svg) +
      moved(-22, 70, drawReeds(palette.leaf, 3)) +
      scaledAt(256, 6, 0.8, drawReeds(palette.leaf, 5)),
  );

/** A frozen pond with cracks and snow. */
export const frozenPond: Art = drawPond(
  '#9fdcf2',
  '#ffffff',
  line('M40 60 L92 44 L128 70 L190 52 M92 44 L104 12 M128 70 L118 112 M190 52 L226 78', '#ffffff', 5) +
    line('M150 100 L196 96 M30 88 L56 96', '#ffffff', 6, 0.7),
);

/** A lake in a cave with glowing crystals. */
export const caveLake: Art = drawPond(
  '#4f86a8',
  '#8fc8dc',
  times(7, (i) =>
    moved(
      30 + ((i * 67) % 190),
      18 + ((i * 41) % 90),
      path('M0 -8 L5 0 L0 8 L-5 0z', faded('#d8fbff', 0.85)),
    ),
  ),
);

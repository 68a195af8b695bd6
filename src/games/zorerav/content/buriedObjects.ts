/*
 * Draws decorations for the ground of two environments, three for the snow and three for the
 * harbour wall. The colours are derived from the stone and other palette colours of each
 * environment, so a changed palette carries over to the objects. Everything is built once when the
 * module loads, which is why the colours and outlines stand above the drawings that use them.
 */
import type { Art } from '#kit';
import {
  artAt,
  box,
  clipped,
  darker,
  disc,
  faded,
  lighter,
  line,
  mix,
  oval,
  path,
  radialGradient,
  times,
} from '#kit';
import { harbour, mountains } from './environments.ts';

// Objects that are visible inside the ground. Their origins are in the middle. They have the colours of the ground, so
// that they don't look like items or dangers.

const iceColor = mountains.palette.stone;
/**
 * Darker than the ice and shifted towards blue, so that the cave looks like a hollow.
 */
const caveColor = mix(darker(iceColor, 0.3), '#3f6fa8', 0.35);

/**
 * Used three times: as a light rim moved down by 5, as the hollow itself and as the clipping
 * shape. The icicles start at y -60 and the crystals at y 50, both beyond the outline, so the
 * clipping gives them a clean edge.
 */
const CAVE_PATH =
  'M-78 30 Q-92 -6 -58 -22 Q-40 -48 -4 -40 Q34 -52 58 -26 Q92 -14 80 26 Q60 44 0 42 Q-58 46 -78 30z';
/** An ice cave with icicles and crystals. */
const cave: Art = artAt(
  -96,
  -52,
  192,
  104,
  path(CAVE_PATH, lighter(iceColor, 0.35), ' transform="translate(0 5)"') +
    path(CAVE_PATH, caveColor) +
    clipped(
      'iceCave',
      path(CAVE_PATH, '#ffffff'),
      path(
        'M-70 -60 L-52 -4 L-40 -60z M-34 -60 L-24 -14 L-12 -60z M18 -60 L30 -8 L44 -60z',
        lighter(iceColor, 0.2),
      ) +
        path('M-58 50 L-46 8 L-34 20 L-26 -6 L-12 50z M24 50 L38 2 L50 18 L58 8 L66 50z', '#9fdcff') +
        path('M-26 -6 L-12 50 L-26 50z M38 2 L50 50 L38 50z', '#cdeeff'),
    ),
);

const boneColor = lighter(iceColor, 0.55);
/** The skeleton of a fish. */
const fossil: Art = artAt(
  -80,
  -36,
  160,
  72,
  line('M-34 0 Q10 -10 58 0', boneColor, 6) +
    times(6, (i) =>
      line(
        `M${-18 + i * 12} ${-3} q7 -${20 - i * 2.5} 12 -${24 - i * 3} M${-18 + i * 12} 1 q7 ${18 - i * 2} 12 ${22 - i * 3}`,
        boneColor,
        4,
      ),
    ) +
    path('M56 0 L76 -20 L70 0 L76 20z M-32 -18 Q-66 -16 -74 2 Q-62 18 -32 16 Q-24 0 -32 -18z', boneColor) +
    disc(-52, -3, 5, darker(iceColor, 0.2)),
);

/** A block of clear ice. */
const clearIce: Art = artAt(
  -50,
  -44,
  100,
  88,
  disc(0, 0, 44, radialGradient(faded('#d8f3ff', 0.8), faded('#d8f3ff', 0))) +
    path('M-30 -8 L-10 -32 L22 -26 L36 2 L16 30 L-20 26z', '#b9e6fb') +
    path('M-10 -32 L4 -6 L36 2 L22 -26z', '#e4f7ff') +
    path('M4 -6 L16 30 L36 2z', '#8fcdf0'),
);

export const objectsInSnow: readonly Art[] = [cave, fossil, clearIce];

/**
 * Base for the rim, the joints and the mixed colours below, so changing it shifts the whole set.
 */
const wallColor = darker(harbour.palette.stone, 0.16);
const [holeColor, rimColor] = [mix(harbour.palette.hud, wallColor, 0.15), lighter(wallColor, 0.14)];
/**
 * Mixes the same two colours as the hole in another ratio, so that the bars stand out against it.
 */
const ironColor = mix(harbour.palette.hud, wallColor, 0.45);

/**
 * An opening 92 wide whose half circle of radius 46 begins at y -4. The drain puts an arch of
 * radius 62 behind it, which leaves a rim of 16 for the joints. For i = 3 a joint runs straight up
 * from y -52 to -64. The water's four waves of 23 add up to the full width of 92.
 */
const ARCH_PATH = 'M-46 46 V-4 A46 46 0 0 1 46 -4 V46z';
/** A drain with a grate. */
const drain: Art = artAt(
  -64,
  -66,
  128,
  124,
  path('M-62 46 V-4 A62 62 0 0 1 62 -4 V46z', rimColor) +
    times(7, (i) =>
      line(
        `M${-48 * Math.cos((i * Math.PI) / 6)} ${-4 - 48 * Math.sin((i * Math.PI) / 6)} L${-60 * Math.cos((i * Math.PI) / 6)} ${-4 - 60 * Math.sin((i * Math.PI) / 6)}`,
        darker(wallColor, 0.2),
        3.5,
      ),
    ) +
    path(ARCH_PATH, holeColor) +
    path('M-46 46 V34 q12 -7 23 0 t23 0 t23 0 t23 0 V46z', harbour.palette.water) +
    line('M-23 -42 V46 M0 -48 V46 M23 -42 V46 M-46 6 H46', ironColor, 6) +
    box(-62, 46, 124, 9, 3, rimColor),
);

/** A lit round window. */
const porthole: Art = artAt(
  -60,
  -52,
  120,
  104,
  disc(0, 0, 52, radialGradient(faded('#ffd98a', 0.55), faded('#ffd98a', 0))) +
    disc(0, 0, 32, rimColor) +
    disc(0, 0, 24, '#ffd98a') +
    path('M-24 0 A24 24 0 0 0 24 0z', '#f2b566') +
    line('M0 -24 V24 M-24 0 H24', ironColor, 5) +
    times(8, (i) =>
      disc(28 * Math.cos((i * Math.PI) / 4), 28 * Math.sin((i * Math.PI) / 4), 2.2, darker(wallColor, 0.3)),
    ),
);

/**
 * The wider dark circle lies 2 lower than the iron one and shows around it like a shadow. The
 * bracket comes last because it has to cover the top of the ring at y -20.
 */
const mooringRing: Art = artAt(
  -40,
  -46,
  80,
  92,
  oval(0, -26, 15, 11, darker(wallColor, 0.25)) +
    `<circle cx="0" cy="8" r="26" fill="none" stroke="${holeColor}" stroke-width="9"/>` +
    `<circle cx="0" cy="6" r="26" fill="none" stroke="${ironColor}" stroke-width="6"/>` +
    box(-8, -32, 16, 18, 5, ironColor),
);

/**
 * Drawn in the colours of the harbour, so these belong in its wall and not in the snow.
 */
export const objectsInWall: readonly Art[] = [drain, porthole, mooringRing];

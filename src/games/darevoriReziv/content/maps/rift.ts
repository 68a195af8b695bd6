/*
 * Layers one picture from back to front: glow, shadow, stone frame, whirl, then the gem and the
 * foot blocks. The palette colours the stone and `light` everything that glows. Coordinates start
 * at the middle of the foot, so y is negative upwards.
 */
import type { Art, Color, Palette } from '#kit';
import {
  artAt,
  box,
  clipped,
  darker,
  faded,
  fineline,
  groundShadow,
  lighter,
  line,
  mix,
  outlined,
  oval,
  path,
  radialGradient,
  times,
} from '#kit';

/**
 * Used as clip, as filling and as outline, so the three always match.
 */
const HOLE_PATH = 'M-74 0 V-262 Q-74 -346 0 -346 Q74 -346 74 -262 V0z';
const FRAME_PATH = 'M-112 0 L-104 -270 Q-98 -392 0 -392 Q98 -392 104 -270 L112 0z';
/**
 * The glow, the spiral arms and the bright core share this centre.
 */
const HOLE_CENTER_Y = -186;

/** Joints between the stones of the frame, clockwise from the bottom left. */
const JOINTS_PATH =
  'M-110 -66 H-74 M-108 -138 H-74 M-106 -210 H-74 M-102 -286 L-73 -276 M-78 -350 L-54 -322 M-26 -390 L-18 -345 M26 -390 L18 -345 M78 -350 L54 -322 M102 -286 L73 -276 M106 -210 H74 M108 -138 H74 M110 -66 H74';

/** A stone arch with a glowing whirl inside, from which monsters fall. */
export function rift({ stone, hud }: Palette, light: Color): Art {
  const rock = mix(stone, hud, 0.4);
  const spiralArm = (i: number) => {
    // The radii shrink from 64 by 150 to 49 by 114 and 34 by 78. From the sixth arm on, they would
    // be negative.
    const [rx, ry] = [64 - i * 15, 150 - i * 36];
    // Two arcs, each the other turned by half a circle around the centre.
    return line(
      `M${-rx} ${HOLE_CENTER_Y + ry * 0.3} A${rx} ${ry} 0 0 1 ${rx * 0.7} ${HOLE_CENTER_Y - ry * 0.7} M${rx} ${HOLE_CENTER_Y - ry * 0.3} A${rx} ${ry} 0 0 1 ${-rx * 0.7} ${HOLE_CENTER_Y + ry * 0.7}`,
      lighter(light, 0.15 + i * 0.15),
      7 - i,
      0.75,
    );
  };
  // The hole is outlined after the clipped whirl, which would otherwise cover the inner half of
  // the line. The clip is named after the light: '#b46aff' gives `riftb46aff`.
  return artAt(
    -190,
    -420,
    380,
    440,
    oval(0, HOLE_CENTER_Y, 188, 226, radialGradient(faded(light, 0.6), faded(light, 0.3), faded(light, 0))) +
      groundShadow(128, 14) +
      path(FRAME_PATH, rock, outlined) +
      path('M-98 -262 Q-92 -380 0 -382 Q-66 -366 -80 -262z', lighter(rock, 0.25)) +
      line(JOINTS_PATH, darker(rock, 0.4), 4) +
      clipped(
        `rift${light.slice(1)}`,
        path(HOLE_PATH, '#ffffff'),
        path(HOLE_PATH, mix('#1c1030', light, 0.12)) +
          oval(
            0,
            HOLE_CENTER_Y,
            92,
            190,
            radialGradient(faded(light, 0.95), faded(light, 0.5), faded(light, 0)),
          ) +
          times(3, spiralArm) +
          oval(0, HOLE_CENTER_Y, 15, 34, '#ffffff', ' opacity=".9"'),
      ) +
      path(HOLE_PATH, 'none', outlined) +
      path('M0 -408 L17 -380 L0 -350 L-17 -380z', light, outlined) +
      path('M0 -400 L9 -380 L0 -374 L-9 -380z', lighter(light, 0.55)) +
      [-96, 96].map((x) => box(x - 32, -18, 64, 22, 5, lighter(rock, 0.15), fineline)).join(''),
  );
}

import type { Art, Color } from '#kit';
import {
  artAt,
  box,
  darker,
  disc,
  faded,
  fineline,
  groundShadow,
  lighter,
  line,
  outlined,
  oval,
  path,
  radialGradient,
  stroke,
} from '#kit';

/** A ruined gate with one broken post. Half of its roof lies on the ground. */
export const oldGate = (color: Color, plantColor: Color): Art =>
  artAt(
    -130,
    -176,
    260,
    196,
    groundShadow(24, 7, -70) +
      groundShadow(24, 7, 70) +
      groundShadow(50, 8, 8) +
      box(-80, -148, 20, 150, 3, color, outlined) +
      line('M-74 -140 V-14', lighter(color, 0.3), 4) +
      path('M60 2 V-78 L66 -92 L72 -80 L80 -88 V2z', color, outlined) +
      line('M66 -70 V-14', lighter(color, 0.3), 4) +
      path('M-92 -118 H14 L22 -108 L12 -104 H-92z', darker(color, 0.12), outlined) +
      path(
        'M-112 -174 Q-50 -162 -6 -158 L2 -148 L-10 -144 L-4 -134 Q-60 -138 -104 -146z',
        darker(color, 0.3),
        outlined,
      ) +
      // Fallen parts.
      path('M-22 6 L74 -16 L82 0 L-14 18z', darker(color, 0.3), outlined) +
      box(92, -14, 26, 18, 4, darker(color, 0.1), outlined) +
      path('M-84 -148 Q-70 -156 -56 -148 Q-58 -134 -66 -138 Q-74 -126 -84 -136z', plantColor, fineline) +
      path('M56 -2 Q64 -18 74 -8 Q84 -14 86 2z', plantColor, fineline),
  );

/** A hip-high lantern made of stone. */
export const stoneLantern = (stoneColor: Color, lightColor: Color): Art =>
  artAt(
    -60,
    -96,
    120,
    106,
    disc(0, -48, 46, radialGradient(faded(lightColor, 0.8), faded(lightColor, 0))) +
      groundShadow(24, 7) +
      path('M-19 4 L-14 -8 H14 L19 4 Q0 9 -19 4z', stoneColor, outlined) +
      box(-7, -32, 14, 26, 2, darker(stoneColor, 0.1), outlined) +
      box(-16, -39, 32, 9, 3, stoneColor, outlined) +
      box(-12, -60, 24, 22, 3, lightColor, outlined) +
      path(
        'M-27 -56 Q-12 -62 -8 -76 H8 Q12 -62 27 -56 Q0 -62 -27 -56z',
        lighter(stoneColor, 0.12),
        outlined,
      ) +
      disc(0, -80, 5, stoneColor, fineline),
  );

/** One stone of a stone circle, with glowing signs. */
export const standingStone = (stoneColor: Color, lightColor: Color): Art =>
  artAt(
    -44,
    -112,
    88,
    124,
    groundShadow(32, 9) +
      path('M-24 4 L-27 -70 Q-24 -98 -4 -104 Q18 -104 23 -80 L26 4 Q0 12 -24 4z', stoneColor, outlined) +
      path('M6 -101 Q18 -100 22 -80 L25 3 Q16 6 8 7z', darker(stoneColor, 0.14), '') +
      line('M-17 -72 Q-14 -90 -4 -94', lighter(stoneColor, 0.4), 5) +
      line('M-14 -76 H12 M-14 -60 H-6 M5 -60 H12 M-14 -44 H12', lightColor, 7),
  );

/** The base below a treasure box. */
export const pedestal: Art = artAt(
  -96,
  -44,
  192,
  92,
  oval(0, 8, 88, 33, '#8d9a94', outlined) +
    oval(0, 0, 88, 33, '#c4d0cb', outlined) +
    oval(0, 0, 70, 24, 'none', stroke('#ffffff', 4, 0.7)),
);

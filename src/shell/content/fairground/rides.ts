import type { Art, Color, PartSource } from '#kit';
import {
  artAt,
  box,
  component,
  darker,
  disc,
  lighter,
  line,
  outlined,
  oval,
  path,
  picture,
  place,
  spin,
  times,
  verticalGradient,
} from '#kit';

const WHEEL_RADIUS_PX = 176;
const CABIN_COLORS: readonly Color[] = [
  '#ff5a4d',
  '#ffb01f',
  '#35b558',
  '#2f93f0',
  '#b86af0',
  '#ff7fae',
  '#22c3b0',
  '#ff8a3c',
];
const TURN_DURATION_MS = 40_000;

const cabinPosition = (i: number, radius: number) => {
  const angle = (i * Math.PI * 2) / CABIN_COLORS.length;
  return [Math.round(Math.sin(angle) * radius), Math.round(-Math.cos(angle) * radius)] as const;
};

const wheelFace: Art = artAt(
  -WHEEL_RADIUS_PX - 10,
  -WHEEL_RADIUS_PX - 10,
  WHEEL_RADIUS_PX * 2 + 20,
  WHEEL_RADIUS_PX * 2 + 20,
  times(CABIN_COLORS.length, (i) => {
    const [x, y] = cabinPosition(i, WHEEL_RADIUS_PX);
    return line(`M0 0 L${x} ${y}`, '#ffffff', 6, 0.95);
  }) +
    disc(0, 0, WHEEL_RADIUS_PX, 'none', ' stroke="#d9447a" stroke-width="13"') +
    disc(0, 0, WHEEL_RADIUS_PX, 'none', ' stroke="#ff8ab5" stroke-width="6"') +
    disc(0, 0, WHEEL_RADIUS_PX * 0.6, 'none', ' stroke="#ffd0e0" stroke-width="6"') +
    disc(0, 0, 26, verticalGradient('#ffe27a', '#ffb01f'), outlined),
);

const cabin = (color: Color): Art =>
  artAt(
    -26,
    -6,
    52,
    62,
    path('M-22 14 q0 -16 22 -18 q22 2 22 18z', verticalGradient(lighter(color, 0.3), color), outlined) +
      box(-17, 14, 34, 16, 0, '#dff4ff', outlined) +
      path(
        'M-22 28 h44 q0 22 -14 22 h-16 q-14 0 -14 -22z',
        verticalGradient(lighter(color, 0.15), darker(color, 0.1)),
        outlined,
      ),
  );

const wheel = component('Wheel', WHEEL_RADIUS_PX * 2, WHEEL_RADIUS_PX * 2, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [
    picture(wheelFace, { x: WHEEL_RADIUS_PX, y: WHEEL_RADIUS_PX }),
    ...CABIN_COLORS.map((color, i): PartSource => {
      const [x, y] = cabinPosition(i, WHEEL_RADIUS_PX);
      return picture(cabin(color), { name: `cabin${i}`, x: WHEEL_RADIUS_PX + x, y: WHEEL_RADIUS_PX + y });
    }),
  ],
  // The cabins turn backwards, so they stay upright while the wheel turns.
  transitions: {
    hang: {
      autoplay: -1,
      steps: CABIN_COLORS.map((_, i) => ({
        part: `cabin${i}`,
        from: { angle: 0 },
        to: { angle: -360 },
        ms: TURN_DURATION_MS,
        ease: 'linear' as const,
      })),
    },
  },
});

const legs = artAt(
  -120,
  -20,
  240,
  300,
  line('M0 0 L-96 264 M0 0 L96 264', '#3f6fb0', 17) +
    line('M0 0 L-96 264 M0 0 L96 264', '#7fb2ee', 8) +
    line('M-58 160 H58', '#3f6fb0', 10) +
    oval(0, 268, 118, 10, '#14261c', ' opacity=".2"'),
);

/** A turning Ferris wheel with its origin at the axle. */
export const bigWheel = component('BigWheel', WHEEL_RADIUS_PX * 2, WHEEL_RADIUS_PX * 2, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [
    picture(legs, { x: WHEEL_RADIUS_PX, y: WHEEL_RADIUS_PX }),
    place(wheel, { name: 'wheel', x: WHEEL_RADIUS_PX, y: WHEEL_RADIUS_PX }),
  ],
  transitions: { turn: spin('wheel', TURN_DURATION_MS) },
});

/** A hot-air balloon with its origin at the basket. */
export const balloon = (color: Color): Art => {
  const stripe = (x: number, fill: Color) =>
    path(`M0 -176 Q${x * 1.9} -150 ${x} -92 Q${x * 0.7} -62 ${x * 0.25} -44 L0 -44z`, fill);
  return artAt(
    -62,
    -182,
    124,
    192,
    path(
      'M0 -176 Q64 -174 58 -108 Q50 -70 18 -44 H-18 Q-50 -70 -58 -108 Q-64 -174 0 -176z',
      color,
      outlined,
    ) +
      stripe(-34, '#fff6e6') +
      stripe(34, '#fff6e6') +
      stripe(-14, color) +
      stripe(14, darker(color, 0.08)) +
      line('M-40 -136 q4 -18 18 -26', '#ffffff', 7, 0.6) +
      line('M-15 -42 L-11 -18 M15 -42 L11 -18', '#6a4527', 3.5) +
      box(-15, -20, 30, 22, 5, verticalGradient('#d9a765', '#a9713e'), outlined),
  );
};

import type { Art, Color, PartSource } from '#kit';
import {
  art,
  artAt,
  box,
  Chance,
  component,
  darker,
  disc,
  down,
  faded,
  line,
  mix,
  moved,
  oval,
  path,
  picture,
  shape,
  smooth,
  stroke,
  sun,
  thereAndBack,
  times,
  tree,
} from '#kit';
import { ink } from './palette.ts';
import { SCENE_HEIGHT, SCENE_WIDTH, WATERLINE } from './places.ts';
import { tiled } from './tiled.ts';

const WATER = ['#c4d6cb', '#9dbcb1', '#76a097', '#55857f', '#3f6c6a'] as const;

const RANGE = 800;

/** Mountains one brush stroke each, lost in the mist at their feet; they go on to both sides without a seam. */
function range(seed: number, height: number, count: number, color: Color): Art {
  const chance = new Chance(seed);
  const peaks = Array.from({ length: count }, (_, i) => ({
    x: (i + 0.5 + chance.between(-0.2, 0.2)) * (RANGE / count),
    top: height * chance.between(0.06, 0.42),
    half: (RANGE / count) * chance.between(0.72, 0.98),
  }));
  const slope = [
    [-1, 1],
    [-0.6, 0.6],
    [-0.32, 0.18],
    [-0.1, 0],
    [0.12, 0.04],
    [0.3, 0.28],
    [0.6, 0.56],
    [1, 1],
  ] as const;
  const drawn = peaks.map(({ x, top, half }) => {
    const way = smooth(slope.map(([dx, dy]) => [x + dx * half, top + dy * (height - top)]));
    const vein = `M${x - half * 0.05} ${top + 16} q-6 30 -24 ${height * 0.3} M${x + half * 0.12} ${top + 30} q10 26 16 ${height * 0.28}`;
    return (
      path(`${way}z`, down(color, faded(color, 0.75), faded(color, 0))) +
      line(vein, darker(color, 0.35), 3.5, 0.28)
    );
  });
  return art(
    RANGE,
    height,
    times(3, (i) => moved((i - 1) * RANGE, 0, drawn.join(''))),
  );
}

const wide = (picture: Art, name: string, y: number, scale = 1): PartSource => ({
  ...tiled(picture, SCENE_WIDTH / scale + RANGE),
  name,
  x: -RANGE * 0.25,
  y,
  scaleX: scale,
  scaleY: scale,
});

const brushed = (d: string, color: Color, width: number, alpha = 1) => line(d, color, width, alpha);

/** Reeds at the water's edge. */
const reeds = (seed: number): Art => {
  const chance = new Chance(seed);
  return artAt(
    -70,
    -130,
    140,
    134,
    times(9, (i) => {
      const x = (i - 4) * 13;
      const [lean, high] = [chance.between(-14, 18), chance.between(70, 118)];
      const tip = `${x + lean} ${-high}`;
      return (
        brushed(`M${x} 4 Q${x} ${-high * 0.6} ${tip}`, '#5f6f4a', 4.5) +
        (i % 2 ? moved(x + lean, -high, box(-4, -8, 8, 26, 4, '#7f5f3c'), lean * 0.7) : '')
      );
    }),
  );
};

/** The bank goes down into the water in steps of dark rock; the right one is the left one's mirror. */
const bank: Art = art(
  330,
  600,
  path(
    'M-10 40 Q50 22 92 44 Q116 58 118 96 Q126 160 166 206 Q214 262 208 330 Q262 396 262 460 Q300 530 318 610 H-10z',
    down('#7f8a72', '#4e6a62', '#2d4a4a', '#1f3638'),
  ) +
    path('M-10 40 Q50 22 92 44 Q110 54 114 80 Q60 62 -10 90z', '#a3ab84') +
    line(
      'M10 150 q50 -18 96 8 M14 250 q70 -20 130 4 M30 360 q70 -22 130 2 M30 470 q90 -20 170 6',
      '#1f3638',
      5,
      0.3,
    ) +
    line('M108 130 q14 40 40 66 M176 240 q24 40 16 76 M222 380 q28 34 24 70', '#ffffff', 4, 0.14),
);

const weed: Art = artAt(
  -60,
  -130,
  120,
  134,
  times(5, (i) => {
    const [x, high] = [(i - 2) * 20, 70 + ((i * 37) % 50)];
    return brushed(
      `M${x} 4 q-12 ${-high * 0.3} 0 ${-high * 0.5} t4 ${-high * 0.5}`,
      mix('#2f5a50', '#6fa08a', i / 5),
      8,
    );
  }),
);

const crane: Art = artAt(
  -34,
  -26,
  68,
  50,
  path('M-30 6 Q-8 -4 6 2 Q20 -4 32 -12 Q22 6 6 9 Q-10 14 -30 6z', '#ffffff', stroke('#4a4640', 2.5)) +
    path('M-4 2 Q-16 -20 -30 -22 Q-10 -26 8 2z', '#ffffff', stroke('#4a4640', 2.5)) +
    disc(31, -12, 2.6, '#c9372c') +
    line('M33 -11 l8 2', '#4a4640', 2.5),
);

const ripples: Art = art(
  600,
  260,
  times(11, (i) => {
    const [x, y] = [10 + ((i * 173) % 490), 20 + i * 21];
    return brushed(`M${x} ${y} q${20 + i * 2} -9 ${44 + i * 4} 0`, '#ffffff', 3.5, 0.26 - i * 0.016);
  }),
);

const ground = tiled(
  art(
    400,
    90,
    path('M0 46 Q50 24 100 36 T200 36 T300 36 T400 46 V90 H0z', down('#3d5c55', '#22393a')) +
      oval(90, 66, 20, 8, '#2b4544') +
      oval(280, 74, 30, 9, '#2b4544'),
  ),
  SCENE_WIDTH,
);

const places = ['1', '2', '3', '4'] as const;
/** Each level lies in a light of its own: the first as it is painted, then morning, evening and snow. */
const inLight = (...tints: readonly [morning: Color, evening: Color, snow: Color]) => ({
  pages: { level: Object.fromEntries(tints.map((tint, i) => [places[i + 1]!, { tint }])) },
});

const kinds = ['round', 'bamboo', 'autumn', 'snowy'] as const;
const trees = (x: number, seed: number): PartSource[] =>
  kinds.map((kind, i) => picture(tree(ink, kind, seed), { x, y: 190, only: { level: [places[i]!] } }));

/** Sky, mountains, water and banks: all that stands still. */
export const lakeView = component('LakeView', SCENE_WIDTH, SCENE_HEIGHT, {
  hollow: true,
  controllers: { level: places },
  parts: [
    shape('rect', {
      width: SCENE_WIDTH,
      height: WATERLINE + 2,
      colors: [ink.sky, ink.haze],
      ...inLight('#e8f4e4', '#ffdcb8', '#cfe2f2'),
    }),
    picture(artAt(-80, -80, 160, 160, sun(0, 0, 30, '#d9583f')), { x: 1310, y: 84 }),
    { ...wide(range(4, 170, 5, '#b9b6a6'), 'far', 26), ...inLight('#d4ecd4', '#f4cdb0', '#c4dcf8') },
    picture(crane, { name: 'crane1', x: 620, y: 96 }),
    picture(crane, { name: 'crane2', x: 690, y: 120, scaleX: 0.7, scaleY: 0.7 }),
    { ...wide(range(9, 150, 4, '#7d8478'), 'near', 74, 1.15), ...inLight('#bfe6c4', '#ecbf9c', '#b4d0fa') },
    shape('rect', {
      y: WATERLINE,
      width: SCENE_WIDTH,
      height: SCENE_HEIGHT - WATERLINE,
      colors: WATER,
      ...inLight('#dcf4cc', '#dcdce8', '#a9cdf0'),
    }),
    { ...tiled(ripples, SCENE_WIDTH + 600), name: 'ripples', x: -300, y: WATERLINE + 8 },
    { ...ground, y: SCENE_HEIGHT - 78 },
    ...[520, 760, 1090, 1380, 1690, 1960].map((x, i) =>
      picture(weed, { x, y: SCENE_HEIGHT - 34 - (i % 2) * 12, scaleX: i % 2 ? -1 : 1 }),
    ),
    ...trees(36, 2),
    ...trees(SCENE_WIDTH - 40, 5),
    picture(bank, { y: 130 }),
    picture(bank, { x: SCENE_WIDTH, y: 130, scaleX: -1 }),
    picture(reeds(3), { x: 130, y: 232 }),
    picture(reeds(7), { x: SCENE_WIDTH - 138, y: 232, scaleX: -1 }),
  ],
  transitions: {
    mist: { auto: -1, steps: thereAndBack('far', { x: -RANGE * 0.25 }, { x: -RANGE * 0.25 + 26 }, 15_000) },
    light: { auto: -1, steps: thereAndBack('ripples', { x: -300 }, { x: -240 }, 5200) },
    flight: {
      auto: -1,
      steps: [
        {
          part: 'crane1',
          from: { x: -60, y: 110 },
          to: { x: SCENE_WIDTH + 80, y: 60 },
          ms: 46_000,
          ease: 'linear',
        },
        {
          part: 'crane2',
          from: { x: -150, y: 130 },
          to: { x: SCENE_WIDTH - 10, y: 84 },
          ms: 46_000,
          ease: 'linear',
        },
      ],
    },
  },
});

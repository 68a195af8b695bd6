/*
 * Draws the plants, the rock and the ground at the edges of the lake. Plants grow upwards from a
 * zero point at their foot, so they have negative y values, while bank and lake bed are measured
 * from their upper left corner.
 */
import type { Art } from '#kit';
import { art, artAt, box, Chance, line, mix, moved, oval, path, times, verticalGradient } from '#kit';

export const reeds = (seed: number): Art => {
  const random = new Chance(seed);
  return artAt(
    -70,
    -130,
    140,
    134,
    times(9, (i) => {
      // Nine stalks, 13 px apart, from -52 to 52 around the zero point.
      const x = (i - 4) * 13;
      // Both values are drawn for each stalk, with or without a head, so the heads don't influence
      // the sequence.
      const [tilt, height] = [random.between(-14, 18), random.between(70, 118)];
      const tip = `${x + tilt} ${-height}`;
      // Stalks with odd numbers, four of the nine, carry a brown head at the tip.
      return (
        line(`M${x} 4 Q${x} ${-height * 0.6} ${tip}`, '#5f6f4a', 4.5) +
        (i % 2 ? moved(x + tilt, -height, box(-4, -8, 8, 26, 4, '#7f5f3c'), tilt * 0.7) : '')
      );
    }),
  );
};

/** The left bank, whose dark rock goes down to the lake bed in steps. The right one is mirrored. */
export const leftBank: Art = art(
  330,
  600,
  path(
    'M-10 40 Q50 22 92 44 Q116 58 118 96 Q126 160 166 206 Q214 262 208 330 Q262 396 262 460 Q300 530 318 610 H-10z',
    verticalGradient('#7f8a72', '#4e6a62', '#2d4a4a', '#1f3638'),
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

export const waterPlants: Art = artAt(
  -60,
  -130,
  120,
  134,
  times(5, (i) => {
    // Fixed numbers instead of random ones: the heights are 70, 107, 94, 81 and 118.
    const [x, height] = [(i - 2) * 20, 70 + ((i * 37) % 50)];
    return line(
      `M${x} 4 q-12 ${-height * 0.3} 0 ${-height * 0.5} t4 ${-height * 0.5}`,
      mix('#2f5a50', '#6fa08a', i / 5),
      8,
    );
  }),
);

/**
 * The ground has the same height, 46, at both ends, so copies placed side by side meet without a
 * step.
 */
export const lakeBed: Art = art(
  400,
  90,
  path('M0 46 Q50 24 100 36 T200 36 T300 36 T400 46 V90 H0z', verticalGradient('#3d5c55', '#22393a')) +
    oval(90, 66, 20, 8, '#2b4544') +
    oval(280, 74, 30, 9, '#2b4544'),
);

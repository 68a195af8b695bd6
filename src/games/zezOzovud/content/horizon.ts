import type { PartSource, StyledPath } from '#kit';
import { Chance, shape } from '#kit';
import { lands } from './lands.ts';

// What is seen far behind the ores: each land has its own, and all of it lies in the evening haze.

/** Something that rises over the horizon: around `x`, so wide to each side and so high. */
type Rise = (x: number, half: number, high: number, foot: number) => readonly StyledPath[];

const hill: Rise = (x, half, high, foot) =>
  [1, 0.62].map((size, i): StyledPath => {
    const [at, wide, top] = [x + i * half * 0.7, half * size, foot - high * size];
    return [
      `M${at - wide} ${foot} C${at - wide * 0.6} ${foot} ${at - wide * 0.5} ${top} ${at} ${top} S${at + wide * 0.6} ${foot} ${at + wide} ${foot}z`,
      i ? '#8a9a78' : '#9ba48a',
    ];
  });

const peak: Rise = (x, half, high, foot) => [
  [`M${x - half} ${foot} L${x} ${foot - high} L${x + half} ${foot}z`, '#a795b8'],
  [`M${x} ${foot - high} L${x + half} ${foot} H${x + half * 0.2}z`, '#9684aa'],
  [
    `M${x} ${foot - high} L${x + half * 0.32} ${foot - high * 0.68} l${-half * 0.16} ${-high * 0.05} l${-half * 0.14} ${high * 0.1} l${-half * 0.16} ${-high * 0.1} l${-half * 0.18} ${high * 0.05}z`,
    '#f3e6ee',
  ],
];

const spike: Rise = (x, half, high, foot) =>
  [-0.55, 0.5, 0].map((side, i): StyledPath => {
    const [at, top] = [x + side * half, high * (i === 2 ? 1 : 0.62)];
    return [
      `M${at - half * 0.34} ${foot} L${at - half * 0.1} ${foot - top} L${at + half * 0.12} ${foot - top * 0.9} L${at + half * 0.36} ${foot}z`,
      i === 2 ? '#8f7bb4' : '#9d88b8',
    ];
  });

const volcano: Rise = (x, half, high, foot) => [
  [
    `M${x - half} ${foot} Q${x - half * 0.4} ${foot - high * 0.4} ${x - half * 0.22} ${foot - high} H${x + half * 0.22} Q${x + half * 0.4} ${foot - high * 0.4} ${x + half} ${foot}z`,
    '#93616e',
  ],
  [
    `M${x - half * 0.22} ${foot - high} H${x + half * 0.22} l${half * 0.04} ${high * 0.26} q${-half * 0.07} ${high * 0.1} ${-half * 0.12} ${-high * 0.04} q${-half * 0.06} ${-high * 0.12} ${-half * 0.12} ${high * 0.14} q${-half * 0.08} ${high * 0.1} ${-half * 0.12} ${-high * 0.1}z`,
    '#ff9a52',
  ],
];

/** The canyon is painted on the sky. */
const horizons: readonly (readonly [rise: Rise, apart: number, half: number, high: number] | null)[] = [
  null,
  [hill, 240, 260, 200],
  [peak, 230, 210, 270],
  [spike, 190, 100, 250],
  [volcano, 330, 220, 240],
];

export function horizon(width: number, foot: number, left: number): PartSource {
  const ways = horizons.flatMap((kind, i) => {
    if (!kind) return [];
    const [rise, apart, half, high] = kind;
    const chance = new Chance(i);
    const [from, to] = [lands[i - 1]!.to - left + half, lands[i]!.to - left - half];
    const count = Math.round((to - from) / apart);
    return Array.from({ length: count + 1 }, (_, n) =>
      rise(
        Math.round(from + ((to - from) * n) / count),
        half,
        // Lower towards the next land.
        Math.round(high * chance.between(0.7, 1) * (n % count ? 1 : 0.62)),
        foot,
      ),
    ).flat();
  });
  const whole = (way: string) => way.replace(/-?\d+\.\d+/g, (number) => `${Math.round(Number(number))}`);
  return shape('drawing', {
    width,
    height: foot,
    paths: ways.map(([way, ...colors]) => [whole(way), ...colors]),
  });
}

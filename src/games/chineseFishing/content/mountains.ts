import type { Art, Color } from '#kit';
import { art, Chance, darker, faded, line, moved, path, smooth, times, verticalGradient } from '#kit';

/** So far their row goes before it begins anew, without a seam. */
export const RANGE = 800;

interface Peak {
  readonly x: number;
  readonly top: number;
  readonly half: number;
}

interface Mountains {
  readonly seed: number;
  readonly height: number;
  readonly count: number;
}

function peaksOf({ seed, height, count }: Mountains): readonly Peak[] {
  const chance = new Chance(seed);
  return Array.from({ length: count }, (_, i) => ({
    x: (i + 0.5 + chance.between(-0.2, 0.2)) * (RANGE / count),
    top: height * chance.between(0.06, 0.42),
    half: (RANGE / count) * chance.between(0.72, 0.98),
  }));
}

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

const row = (mountains: Mountains, draw: (peak: Peak) => string): Art => {
  const drawn = peaksOf(mountains).map(draw).join('');
  return art(
    RANGE,
    mountains.height,
    times(3, (i) => moved((i - 1) * RANGE, 0, drawn)),
  );
};

/** One brush stroke each, lost in the mist at their feet. */
export const range = (mountains: Mountains, color: Color): Art =>
  row(mountains, ({ x, top, half }) => {
    const { height } = mountains;
    const way = smooth(slope.map(([dx, dy]) => [x + dx * half, top + dy * (height - top)]));
    const vein = `M${x - half * 0.05} ${top + 16} q-6 30 -24 ${height * 0.3} M${x + half * 0.12} ${top + 30} q10 26 16 ${height * 0.28}`;
    return (
      path(`${way}z`, verticalGradient(color, faded(color, 0.75), faded(color, 0))) +
      line(vein, darker(color, 0.35), 3.5, 0.28)
    );
  });

/** The snow on the same mountains. */
export const snow = (mountains: Mountains): Art =>
  row(mountains, ({ x, top, half }) => {
    const high = mountains.height - top;
    const at = (dx: number, dy: number) => `${x + dx * half} ${top + dy * high}`;
    return path(
      `M${at(-0.36, 0.27)} Q${at(-0.24, 0.03)} ${at(-0.1, 0)} Q${at(0.02, -0.02)} ${at(0.12, 0.04)} Q${at(0.24, 0.14)} ${at(0.33, 0.34)} L${at(0.2, 0.26)} L${at(0.11, 0.42)} L${at(0, 0.24)} L${at(-0.12, 0.38)} L${at(-0.22, 0.2)}z`,
      verticalGradient('#ffffff', faded('#ffffff', 0.82)),
    );
  });

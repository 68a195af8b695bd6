/*
 * Draws three short effects frame by frame, as functions of a progress value. `effectClip` calls
 * each function once per frame while the module loads and stores the finished pictures, so nothing
 * is computed during play. Radius, opacity and line width are all derived from the same progress,
 * which keeps the shapes of a frame in step.
 */
import type { Art, ClipSource } from '#kit';
import { artAt, faded, lighter, line, moved, oval, path, stroke, times, withOpacity } from '#kit';
import { temple } from './palette.ts';

const FRAME_COUNT = 6;
/**
 * Progress runs from 1/6 to 1 and is never 0, so the first frame already shows the effect under
 * way.
 */
const effectClip = (drawFrame: (progress: number) => Art): ClipSource => ({
  frames: Array.from({ length: FRAME_COUNT }, (_, i) => drawFrame((i + 1) / FRAME_COUNT)),
  interval: 45,
});

const DUST_COLOR = lighter(temple.soil, 0.45);

/** Dust, stones and a growing ring where the staff hits the ground. */
export const smash = effectClip((progress) => {
  // The square root makes the ring start fast and slow down: it is about 61 in the first frame and
  // 100 in the last.
  const radius = 34 + 66 * Math.sqrt(progress);
  // Falls slowly at first: 0.75 at half way, and 0 in the last frame, which is therefore empty.
  const opacity = 1 - progress ** 2;
  const stone = (i: number) => {
    const angle = (i * Math.PI * 2) / 9 + 0.3;
    const distance = radius * 0.9;
    // A stone rises and lands again within the clip, highest at half progress. The index gives
    // three peak heights, 30, 42 and 54, so the stones don't move as one.
    const height = Math.sin(progress * Math.PI) * (30 + (i % 3) * 12);
    // The vertical distance is multiplied by 0.4 to lay the circle on the ground, and then the
    // height is taken off, because y grows downwards.
    return moved(
      Math.cos(angle) * distance,
      Math.sin(angle) * distance * 0.4 - height,
      path('M-7 3 L-3 -6 L6 -4 L7 4z', '#8a6a52', stroke('#4a342a', 3)),
      i * 50 + progress * 200,
    );
  };
  return artAt(
    -112,
    -78,
    224,
    132,
    withOpacity(
      opacity,
      oval(0, 0, radius, radius * 0.42, faded(DUST_COLOR, 0.55), stroke('#ffffff', 3 + 9 * (1 - progress))) +
        (progress < 0.5 ? oval(0, -4, radius * 0.55, radius * 0.24, '#fff6c8') : '') +
        times(5, (i) =>
          line(
            `M${Math.cos(i * 1.3) * 18} ${Math.sin(i * 1.3) * 8} L${Math.cos(i * 1.3) * radius * 0.8} ${Math.sin(i * 1.3) * radius * 0.34}`,
            '#5a4034',
            5 * (1 - progress) + 1,
          ),
        ) +
        times(9, stone),
    ),
  );
});

/** The gust of air in front of a thrust. */
export const gust = effectClip((progress) => {
  // The tip moves from about -1 in the first frame to 100 in the last, while the body behind it
  // shrinks to a length of 75.
  const tipX = -70 + 170 * Math.sqrt(progress);
  const opacity = 1 - progress ** 3;
  return artAt(
    -112,
    -46,
    224,
    92,
    withOpacity(
      opacity,
      path(
        `M${tipX - 150 * (1 - progress * 0.5)} 0 Q${tipX - 40} -${26 * (1 - progress * 0.4)} ${tipX} 0 Q${tipX - 40} ${26 * (1 - progress * 0.4)} ${tipX - 150 * (1 - progress * 0.5)} 0z`,
        '#fff6c8',
      ) +
        line(
          `M${tipX - 60} -26 Q${tipX - 6} -22 ${tipX + 6} 0 Q${tipX - 6} 22 ${tipX - 60} 26`,
          '#ffffff',
          8 * (1 - progress) + 2,
        ) +
        line(`M${tipX - 110} -34 H${tipX - 60} M${tipX - 120} 34 H${tipX - 70}`, '#ffffff', 4, 0.8),
    ),
  );
});

/** Rays that run together at the player when a charge level is reached. */
export const power = effectClip((progress) => {
  // This ring shrinks instead of growing, from about 80 to 18.
  const radius = 92 * (1 - progress * 0.8);
  const ray = (i: number) => {
    const [x, y] = [Math.cos((i * Math.PI) / 5), Math.sin((i * Math.PI) / 5)];
    // The rays move inwards with the ring and get shorter, until both radii are equal in the last
    // frame.
    const [innerRadius, outerRadius] = [radius * 0.8, radius * 0.8 + 26 * (1 - progress)];
    return line(
      `M${x * innerRadius} ${y * innerRadius} L${x * outerRadius} ${y * outerRadius}`,
      '#fff3b8',
      7 * (1 - progress) + 2,
    );
  };
  // Frames 1 to 4 are opaque and the last two have 0.6. Unlike the other clips, this one ends
  // while still visible.
  return artAt(
    -100,
    -100,
    200,
    200,
    withOpacity(
      progress < 0.7 ? 1 : 0.6,
      oval(0, 0, radius, radius, faded('#ffd65c', 0.22), stroke('#ffc83d', 3 + 5 * progress)) +
        times(10, ray),
    ),
  );
});

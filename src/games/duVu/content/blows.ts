/*
 * Draws three short effects for staff fighting, frame by frame, as clips. Each effect is a
 * function from progress to a picture, which `film` samples at six moments; sizes, widths and
 * opacity are all worked out from that one number.
 */
import type { Art, ClipSource } from '#kit';
import { artAt, faded, lighter, line, moved, oval, path, stroke, times, withOpacity } from '#kit';
import { temple } from './palette.ts';

/**
 * Progress runs from 1/6 to 1 and is never 0, so the first frame already shows some movement.
 */
const FRAMES = 6;
const film = (draw: (part: number) => Art): ClipSource => ({
  frames: Array.from({ length: FRAMES }, (_, i) => draw((i + 1) / FRAMES)),
  interval: 45,
});

const DUST = lighter(temple.soil, 0.45);

/** The ground bursts under the staff: a ring runs out, stones fly, dust settles. */
export const smash = film((part) => {
  // The root makes the ring start fast and slow down: about 61 in the first frame, 100 in the
  // last.
  const reach = 34 + 66 * Math.sqrt(part);
  // Reaches 0 at the end, so the last frame is fully transparent.
  const fades = 1 - part ** 2;
  const stone = (i: number) => {
    const angle = (i * Math.PI * 2) / 9 + 0.3;
    const far = reach * 0.9;
    // Stones rise and land again within the clip; the remainder gives three peak heights, 30, 42
    // and 54.
    const up = Math.sin(part * Math.PI) * (30 + (i % 3) * 12);
    return moved(
      Math.cos(angle) * far,
      Math.sin(angle) * far * 0.4 - up,
      path('M-7 3 L-3 -6 L6 -4 L7 4z', '#8a6a52', stroke('#4a342a', 3)),
      i * 50 + part * 200,
    );
  };
  return artAt(
    -112,
    -78,
    224,
    132,
    withOpacity(
      fades,
      oval(0, 0, reach, reach * 0.42, faded(DUST, 0.55), stroke('#ffffff', 3 + 9 * (1 - part))) +
        (part < 0.5 ? oval(0, -4, reach * 0.55, reach * 0.24, '#fff6c8') : '') +
        times(5, (i) =>
          line(
            `M${Math.cos(i * 1.3) * 18} ${Math.sin(i * 1.3) * 8} L${Math.cos(i * 1.3) * reach * 0.8} ${Math.sin(i * 1.3) * reach * 0.34}`,
            '#5a4034',
            5 * (1 - part) + 1,
          ),
        ) +
        times(9, stone),
    ),
  );
});

/** The air that a thrust drives before it. */
export const gust = film((part) => {
  // The tip runs from about -1 in the first frame to 100 in the last.
  const head = -70 + 170 * Math.sqrt(part);
  const fades = 1 - part ** 3;
  return artAt(
    -112,
    -46,
    224,
    92,
    withOpacity(
      fades,
      path(
        `M${head - 150 * (1 - part * 0.5)} 0 Q${head - 40} -${26 * (1 - part * 0.4)} ${head} 0 Q${head - 40} ${26 * (1 - part * 0.4)} ${head - 150 * (1 - part * 0.5)} 0z`,
        '#fff6c8',
      ) +
        line(
          `M${head - 60} -26 Q${head - 6} -22 ${head + 6} 0 Q${head - 6} 22 ${head - 60} 26`,
          '#ffffff',
          8 * (1 - part) + 2,
        ) +
        line(`M${head - 110} -34 H${head - 60} M${head - 120} 34 H${head - 70}`, '#ffffff', 4, 0.8),
    ),
  );
});

/** Runs together around who gathers it. */
export const power = film((part) => {
  // Shrinks from about 80 to 18, which makes the light run inwards.
  const reach = 92 * (1 - part * 0.8);
  const ray = (i: number) => {
    const [x, y] = [Math.cos((i * Math.PI) / 5), Math.sin((i * Math.PI) / 5)];
    // Rays get shorter as they close in and have no length left in the last frame.
    const [near, far] = [reach * 0.8, reach * 0.8 + 26 * (1 - part)];
    return line(`M${x * near} ${y * near} L${x * far} ${y * far}`, '#fff3b8', 7 * (1 - part) + 2);
  };
  return artAt(
    -100,
    -100,
    200,
    200,
    withOpacity(
      part < 0.7 ? 1 : 0.6,
      oval(0, 0, reach, reach, faded('#ffd65c', 0.22), stroke('#ffc83d', 3 + 5 * part)) + times(10, ray),
    ),
  );
});

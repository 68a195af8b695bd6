import type { Art, Color, PartSource, TransitionSource } from '#kit';
import { art, darker, faded, line, path, picture, verticalGradient } from '#kit';

const LENGTH = 160;

/** A crest that goes on to both sides without a seam, with water beneath it. */
function crest(color: Color, height: number, alpha: number, foam: number): Art {
  const way = `M0 12 q${LENGTH / 4} -16 ${LENGTH / 2} 0 t${LENGTH / 2} 0`;
  return art(
    LENGTH,
    height,
    path(`${way} V${height} H0z`, verticalGradient(faded(color, alpha), faded(darker(color, 0.2), 0))) +
      line(way, '#ffffff', 4, foam),
  );
}

interface WaveRow {
  readonly name: string;
  readonly y: number;
  readonly height: number;
  readonly alpha: number;
  readonly foam: number;
  /** Against 1, 2 is twice as large. */
  readonly size?: number;
}

/** A row of waves as wide as a place, and a little more, so that it can drift. */
export function waveRow(
  color: Color,
  width: number,
  { name, y, height, alpha, foam, size = 1 }: WaveRow,
): PartSource {
  return picture(crest(color, height, alpha, foam), {
    name,
    x: -LENGTH * size,
    y,
    width: width / size + LENGTH * 2,
    height,
    scaleX: size,
    scaleY: size,
    tiled: true,
  });
}

/** A wave's length to the right, or to the left, and on and on. */
export const drift = (
  part: string,
  ms: number,
  way: 'right' | 'left' = 'right',
  size = 1,
): TransitionSource => {
  const [from, to] = way === 'right' ? [-LENGTH * size, 0] : [0, -LENGTH * size];
  return { autoplay: -1, steps: [{ part, from: { x: from }, to: { x: to }, ms, ease: 'linear' }] };
};

import type { Art, Color, PartSource, TransitionSource } from '#kit';
import { art, darker, faded, line, path, picture, verticalGradient } from '#kit';

const WAVE_LENGTH = 160;

/** A crest that goes on to both sides without a seam, with water beneath it. */
function waveArt(color: Color, height: number, alpha: number, foam: number): Art {
  const crestPath = `M0 12 q${WAVE_LENGTH / 4} -16 ${WAVE_LENGTH / 2} 0 t${WAVE_LENGTH / 2} 0`;
  return art(
    WAVE_LENGTH,
    height,
    path(`${crestPath} V${height} H0z`, verticalGradient(faded(color, alpha), faded(darker(color, 0.2), 0))) +
      line(crestPath, '#ffffff', 4, foam),
  );
}

interface WaveRow {
  readonly name: string;
  readonly y: number;
  readonly height: number;
  readonly alpha: number;
  readonly foam: number;
  /** Against 1, 2 is twice as large. */
  readonly scale?: number;
}

/** A row of waves as wide as a place, and a little more, so that it can drift. */
export function waveRow(
  color: Color,
  width: number,
  { name, y, height, alpha, foam, scale = 1 }: WaveRow,
): PartSource {
  return picture(waveArt(color, height, alpha, foam), {
    name,
    x: -WAVE_LENGTH * scale,
    y,
    width: width / scale + WAVE_LENGTH * 2,
    height,
    scaleX: scale,
    scaleY: scale,
    tiled: true,
  });
}

/** A wave's length to the right, or to the left, and on and on. */
export const drift = (
  part: string,
  ms: number,
  direction: 'right' | 'left' = 'right',
  scale = 1,
): TransitionSource => {
  const [from, to] = direction === 'right' ? [-WAVE_LENGTH * scale, 0] : [0, -WAVE_LENGTH * scale];
  return { autoplay: -1, steps: [{ part, from: { x: from }, to: { x: to }, ms, ease: 'linear' }] };
};

import type { Art, Color, PartSource, TransitionSource } from '#kit';
import { art, darker, faded, line, path, picture, verticalGradient } from '#kit';

const WAVE_LENGTH = 160;

/** One wave that repeats seamlessly, with water below it. */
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
  /** Opacity of the foam. */
  readonly foam: number;
  /** 2 makes the waves twice as large. */
  readonly scale?: number;
}

/** A row of waves, slightly wider than `width`, so that it can move sideways. */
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

/** Moves a row of waves sideways by one wave length, again and again. `waveScale` is the scale of the row. */
export const waveMotion = (
  part: string,
  ms: number,
  direction: 'right' | 'left' = 'right',
  waveScale = 1,
): TransitionSource => {
  const [from, to] = direction === 'right' ? [-WAVE_LENGTH * waveScale, 0] : [0, -WAVE_LENGTH * waveScale];
  return { autoplay: -1, steps: [{ part, from: { x: from }, to: { x: to }, ms, ease: 'linear' }] };
};

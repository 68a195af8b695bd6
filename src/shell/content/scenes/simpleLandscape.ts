import type { Color } from '#kit';
import { filledPath, shape } from '#kit';
import type { SceneFrame } from './Scene.ts';
import { SceneBackground } from './SceneBackground.ts';

interface Colors {
  readonly sky: Color;
  readonly hills: Color;
  readonly soil: Color;
}

/** A place of three colours that weighs nothing. */
export function simpleLandscape(window: Required<SceneFrame>, { sky, hills, soil }: Colors): SceneBackground {
  const { width, height, corner, groundHeight } = window;
  const horizon = height - groundHeight - 28;
  const round = (top: number, upper: number) =>
    `M0 ${top + upper} Q0 ${top} ${upper} ${top} H${width - upper} Q${width} ${top} ${width} ${top + upper} ` +
    `V${height - corner} Q${width} ${height} ${width - corner} ${height} H${corner} Q0 ${height} 0 ${height - corner}z`;
  const [far, near] = [horizon - 44, horizon - 20];
  const ridge =
    `M0 ${near} Q${width * 0.16} ${far} ${width * 0.34} ${near} Q${width * 0.6} ${far - 16} ${width * 0.8} ${near} ` +
    `Q${width * 0.92} ${far + 10} ${width} ${near} V${horizon + 1} H0z`;
  const place = shape('drawing', {
    width,
    height,
    paths: [filledPath(sky, round(0, corner)), filledPath(hills, ridge), filledPath(soil, round(horizon, 0))],
  });
  return new SceneBackground(place, window);
}

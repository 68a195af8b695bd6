import type { Color } from '#kit';
import { filledPath, shape } from '#kit';
import type { SceneFrame } from './Scene.ts';
import { SceneBackground } from './SceneBackground.ts';

interface Colors {
  readonly sky: Color;
  readonly hills: Color;
  readonly soil: Color;
}

/** A landscape of three plain colours that needs almost no space in the package. */
export function simpleLandscape(frame: Required<SceneFrame>, { sky, hills, soil }: Colors): SceneBackground {
  const { width, height, corner, groundHeight } = frame;
  const horizonY = height - groundHeight - 28;
  const roundedArea = (top: number, topCorner: number) =>
    `M0 ${top + topCorner} Q0 ${top} ${topCorner} ${top} H${width - topCorner} Q${width} ${top} ${width} ${top + topCorner} ` +
    `V${height - corner} Q${width} ${height} ${width - corner} ${height} H${corner} Q0 ${height} 0 ${height - corner}z`;
  const [peakY, valleyY] = [horizonY - 44, horizonY - 20];
  const hillPath =
    `M0 ${valleyY} Q${width * 0.16} ${peakY} ${width * 0.34} ${valleyY} Q${width * 0.6} ${peakY - 16} ${width * 0.8} ${valleyY} ` +
    `Q${width * 0.92} ${peakY + 10} ${width} ${valleyY} V${horizonY + 1} H0z`;
  const landscape = shape('drawing', {
    width,
    height,
    paths: [
      filledPath(sky, roundedArea(0, corner)),
      filledPath(hills, hillPath),
      filledPath(soil, roundedArea(horizonY, 0)),
    ],
  });
  return new SceneBackground(landscape, frame);
}

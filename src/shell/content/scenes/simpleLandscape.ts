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
  const landscape = shape('drawing', {
    width,
    height,
    paths: [
      filledPath(sky, areaInFrame(frame, { top: 0, topCorner: corner })),
      filledPath(hills, hillsPath(width, horizonY)),
      filledPath(soil, areaInFrame(frame, { top: horizonY, topCorner: 0 })),
    ],
  });
  return new SceneBackground(landscape, frame);
}

interface Area {
  readonly top: number;
  /** Radius of the upper corners. */
  readonly topCorner: number;
}

/** Returns the path of an area that reaches down to the lower edge of the frame. */
function areaInFrame({ width, height, corner }: SceneFrame, { top, topCorner }: Area): string {
  const upperLeft = `M0 ${top + topCorner} Q0 ${top} ${topCorner} ${top}`;
  const upperRight = `H${width - topCorner} Q${width} ${top} ${width} ${top + topCorner}`;
  const lowerRight = `V${height - corner} Q${width} ${height} ${width - corner} ${height}`;
  const lowerLeft = `H${corner} Q0 ${height} 0 ${height - corner}z`;
  return `${upperLeft} ${upperRight} ${lowerRight} ${lowerLeft}`;
}

/** Returns the path of three hills above the horizon. */
function hillsPath(width: number, horizonY: number): string {
  const valleyY = horizonY - 20;
  const hillTo = (endX: number, peakX: number, peakY: number) => `Q${peakX} ${peakY} ${endX} ${valleyY}`;
  const leftHill = hillTo(width * 0.34, width * 0.16, horizonY - 44);
  const middleHill = hillTo(width * 0.8, width * 0.6, horizonY - 60);
  const rightHill = hillTo(width, width * 0.92, horizonY - 34);
  return `M0 ${valleyY} ${leftHill} ${middleHill} ${rightHill} V${horizonY + 1} H0z`;
}

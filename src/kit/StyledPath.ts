import type { Color } from './art/color.ts';

/** An SVG path with its fill and stroke. The game draws it at run time, so it adds almost nothing to the package. */
export type StyledPath = readonly [path: string, fill: Color | null, stroke?: Color, strokeWidth?: number];

/** An area without an outline. */
export const filledPath = (color: Color, path: string): StyledPath => [path, color];
/** A line along a path. */
export const strokedPath = (color: Color, width: number, path: string): StyledPath => [
  path,
  null,
  color,
  width,
];
/** An area with an outline. */
export const filledAndStrokedPath = (
  fill: Color,
  stroke: Color,
  strokeWidth: number,
  path: string,
): StyledPath => [path, fill, stroke, strokeWidth];

import type { Color } from './art/color.ts';

/** A path as SVG has it, its filling and the line along it. The game draws it itself: it weighs next to nothing. */
export type StyledPath = readonly [path: string, fill: Color | null, stroke?: Color, strokeWidth?: number];

export const filledPath = (color: Color, path: string): StyledPath => [path, color];
export const strokedPath = (color: Color, width: number, path: string): StyledPath => [
  path,
  null,
  color,
  width,
];

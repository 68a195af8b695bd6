import type { Color } from './art/color.ts';

/** A way as SVG has it, its filling and the line along it. The game draws it itself: it weighs next to nothing. */
export type Way = readonly [way: string, fill: Color | null, rim?: Color, rimWidth?: number];

export const filled = (color: Color, way: string): Way => [way, color];
export const lined = (color: Color, width: number, way: string): Way => [way, null, color, width];

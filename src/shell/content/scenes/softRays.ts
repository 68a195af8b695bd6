import type { PictureSource } from '#kit';
import { picture, rays } from '#kit';

const DRAWING_SIZE_PX = 240;
const raysArt = rays(DRAWING_SIZE_PX, '#ffe9a8', 14);

/** Rays behind an object that should stand out. Because they are blurred, one picture is enough for all sizes. */
export const softRays = (
  x: number,
  y: number,
  size: number,
  options: Parameters<typeof picture>[1] = {},
): PictureSource => picture(raysArt, { x, y, width: size, height: size, ...options });

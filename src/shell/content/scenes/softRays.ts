import type { PictureSource } from '#kit';
import { picture, rays } from '#kit';

const SIZE = 240;
const light = rays(SIZE, '#ffe9a8', 14);

/** Light behind what is worth to be looked at. Soft as it is, one drawing serves for all sizes. */
export const softRays = (
  x: number,
  y: number,
  size: number,
  options: Parameters<typeof picture>[1] = {},
): PictureSource => picture(light, { x, y, width: size, height: size, ...options });

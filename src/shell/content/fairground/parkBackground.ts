import type { Art, PartSource, PictureSource } from '#kit';
import { art, box, mix, picture, pinnedCenter, scaled } from '#kit';
import { park } from '../park.ts';
import { parkScenery } from './parkScenery.ts';

/** A large, soft picture that is stored at a lower resolution to save space. */
export function lowResPicture(
  drawing: Art,
  resolution: number,
  options: Omit<PictureSource, 'part' | 'art'> = {},
): PictureSource {
  const { width, height } = drawing;
  return picture(scaled(resolution, drawing), { width, height, fit: 'stretch', ...options });
}

/** For screens that are wider than the picture of the park. */
const skyAndGrass = art(
  8,
  720,
  box(0, 0, 8, 470, 0, mix(park.sky, park.haze, 0.5)) + box(0, 460, 8, 260, 0, park.ground),
);

/** The background of a screen in the park. It fills wide screens, too. */
export const parkBackground: readonly PartSource[] = [
  picture(skyAndGrass, { width: 1280, height: 720, fit: 'stretch', pin: ['stretch', 'start'] }),
  lowResPicture(parkScenery(), 0.72, { x: -160, ...pinnedCenter }),
];

import type { Art } from '#kit';
import { at, city, dizzyStars, hitStar, line, rays } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { stances } from '#shell/content/cast/stances';
import { sceneDrawing } from '#shell/content/scenes/pieces';
import { actor, backdropView, character, framedScene, PAUSE_FRAME, scene } from '#shell/content/scenes/Scene';
import { night } from './palette.ts';

const resultPictureOptions = {
  width: 680,
  height: 276,
  corner: 20,
  groundHeight: 44,
  visibleWidth: 680,
} as const;

/** The result window shows this picture when the enemy was caught. */
export const caughtScene: Art = framedScene(
  scene(
    [backdropView(city(night), 800, 548), at(110, -90, rays(560, '#ffe08a'))],
    character(cast.superman, 110, stances.cheers),
    character({ ...cast.villain, mood: 'calm' }, 290, {
      lean: 10,
      head: 14,
      face: 'hurt',
      farArm: [30, -20],
    }),
    actor(at(290, -172, dizzyStars()), 0, 0, 'sways'),
    actor(at(200, -90, hitStar(90)), 0, 0, 'sways'),
  ),
  resultPictureOptions,
);

const speedLines = line('M120 -170 h120 M60 -60 h100 M210 -110 h70 M230 -30 h90', '#ffffff', 5, 0.6);

/** The result window shows this picture when the enemy has escaped. */
export const escapedScene: Art = framedScene(
  scene(
    [backdropView(city(night), 1040, 440), sceneDrawing(speedLines)],
    character(cast.superman, 20, stances.flies, { y: -40 }),
    character(cast.villain, 400, { ...stances.flies, face: 'happy' }, { y: -90, size: 0.8 }),
  ),
  resultPictureOptions,
);

/** The pause window shows this picture: the hero and the enemy are both out of breath. */
export const pauseScene: Art = framedScene(
  scene(
    [backdropView(city(night), 800, 548)],
    character(cast.superman, 120, { nearArm: [-20, -30], farArm: [-30, -30], lean: 14, face: 'happy' }),
    character(cast.villain, 290, { nearArm: [-24, -30], farArm: [-34, -30], lean: 18, face: 'shout' }),
  ),
  { ...PAUSE_FRAME, groundHeight: 22, visibleWidth: 700 },
);

import type { ComponentSource, PersonLook } from '#kit';
import { component, picture, place, platform } from '#kit';
import { stances } from '#shell/content/cast/stances';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import type { SceneBackground } from '#shell/content/scenes/SceneBackground';
import type { Environment } from './environments.ts';

const PLANK_WIDTH = 170;
/** Height of the plank above the ground. */
const PLANK_ALTITUDE = 66;
const GROUND_Y = PAUSE_FRAME.height - PAUSE_FRAME.groundHeight;

/**
 * The picture in the checkpoint windows. It shows the player next to a flag. If the player has no checkpoint yet, the
 * flag is on a plank above them. There is no flag if the level has none.
 */
export function checkpointScene(
  background: SceneBackground,
  { palette, plankMaterial }: Environment,
  runner: PersonLook,
  flag: ComponentSource,
): ComponentSource {
  return component('SingleChildPanel', PAUSE_FRAME.width, PAUSE_FRAME.height, {
    clickThrough: true,
    controllers: { c1: ['has', 'none'], flags: ['some', 'none'] },
    parts: [
      place(background.scene('FlagPlace', background.character(runner, stances.waves, 190))),
      place(flag, {
        name: 'sign',
        x: 270,
        y: GROUND_Y - flag.height,
        visibleOn: { flags: ['some'] },
        pages: { c1: { none: { x: 350, y: GROUND_Y - PLANK_ALTITUDE - flag.height } } },
      }),
      picture(platform(palette, plankMaterial, PLANK_WIDTH, 20), {
        x: 285,
        y: GROUND_Y - PLANK_ALTITUDE,
        visibleOn: { c1: ['none'], flags: ['some'] },
      }),
    ],
  });
}

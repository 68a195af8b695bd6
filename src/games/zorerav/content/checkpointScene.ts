import type { ComponentSource, PersonLook } from '#kit';
import { component, picture, place, platform } from '#kit';
import { stances } from '#shell/content/cast/stances';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import type { SceneBackground } from '#shell/content/scenes/SceneBackground';
import type { Environment } from './environments.ts';

/** Size of the wooden platform below a flag. Its height is measured from the ground. */
const [BOARD_WIDTH, BOARD_HEIGHT] = [170, 66] as const;
const GROUND_Y = PAUSE_FRAME.height - PAUSE_FRAME.groundHeight;

/** The player next to a flag, or below one that they have not reached yet. */
export function checkpointScene(
  background: SceneBackground,
  { palette, boardKind }: Environment,
  runner: PersonLook,
  flag: ComponentSource,
): ComponentSource {
  return component('SingleChildPanel', PAUSE_FRAME.width, PAUSE_FRAME.height, {
    clickThrough: true,
    controllers: { c1: ['has', 'none'] },
    parts: [
      place(background.scene('FlagPlace', background.character(runner, stances.waves, 190))),
      place(flag, {
        name: 'sign',
        x: 270,
        y: GROUND_Y - flag.height,
        pages: { c1: { none: { x: 350, y: GROUND_Y - BOARD_HEIGHT - flag.height } } },
      }),
      picture(platform(palette, boardKind, BOARD_WIDTH, 20), {
        x: 285,
        y: GROUND_Y - BOARD_HEIGHT,
        visibleOn: { c1: ['none'] },
      }),
    ],
  });
}

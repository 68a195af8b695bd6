import type { ComponentSource, PersonLook } from '#kit';
import { component, picture, place, platform } from '#kit';
import { stances } from '#shell/content/cast/stances';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import type { SceneBackground } from '#shell/content/scenes/SceneBackground';
import type { Place } from './places.ts';

/** The board on which a flag stands high up in the levels. */
const [BOARD, HIGH] = [170, 66] as const;
const FOOT = PAUSE_FRAME.height - PAUSE_FRAME.groundHeight;

/** The runner at his flag, or beneath one that he has not reached yet. */
export function flagScene(
  ground: SceneBackground,
  { palette, board }: Place,
  runner: PersonLook,
  flag: ComponentSource,
): ComponentSource {
  return component('SingleChildPanel', PAUSE_FRAME.width, PAUSE_FRAME.height, {
    clickThrough: true,
    controllers: { c1: ['has', 'none'] },
    parts: [
      place(ground.scene('FlagPlace', ground.character(runner, stances.waves, 190))),
      place(flag, {
        name: 'sign',
        x: 270,
        y: FOOT - flag.height,
        pages: { c1: { none: { x: 350, y: FOOT - HIGH - flag.height } } },
      }),
      picture(platform(palette, board, BOARD, 20), { x: 285, y: FOOT - HIGH, visibleOn: { c1: ['none'] } }),
    ],
  });
}

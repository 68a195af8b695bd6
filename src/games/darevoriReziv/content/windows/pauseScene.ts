import type { Art } from '#kit';
import { at, campfire, crate, meadow, tent, tower } from '#kit';
import { backdropView, character, framedScene, PAUSE_FRAME, scene } from '#shell/content/scenes/Scene';
import { playerLook } from '../figures.ts';
import { dusk } from '../palette.ts';

/** The player sits at a campfire in the fort. */
export const pauseScene: Art = framedScene(
  scene(
    [
      backdropView(meadow(dusk, 1), 800, 560),
      at(20, 0, tower(dusk)),
      at(330, 0, tent(dusk)),
      at(120, 2, crate(dusk)),
      at(250, 4, campfire(dusk)),
    ],
    character(playerLook, 186, { nearArm: [-78, 0], farArm: [-66, -8], lean: 6, face: 'happy' }, { y: 4 }),
  ),
  { ...PAUSE_FRAME, groundHeight: 24 },
);

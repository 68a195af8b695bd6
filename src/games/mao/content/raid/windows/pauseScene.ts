import type { Art } from '#kit';
import { at, campfire, desert, groundShadow, palettes, scaled } from '#kit';
import { backdropView, framedScene, PAUSE_FRAME, scene } from '#shell/content/scenes/Scene';
import { bigTent, log } from '../../base/camp/campObjects.ts';
import { cat, catPicture } from '../../goods/cat.ts';
import { defaultCat } from '../../goods/skins.ts';
import { camp } from '../../palette.ts';

/** The picture of the pause window: the cat at a campfire. */
export const pauseScene: Art = framedScene(
  scene([
    backdropView(desert(palettes.desert), 800, 590),
    at(40, -6, scaled(0.8, bigTent(camp.main))),
    at(330, 6, log),
    at(226, 8, scaled(0.9, campfire(camp))),
    at(150, 8, catPicture(groundShadow(44, 10) + cat(defaultCat).svg)),
  ]),
  PAUSE_FRAME,
);

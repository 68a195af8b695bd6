/*
 * Composes the picture for the pause window: the first pond view behind a wooden platform with a
 * lamp, a pot and a rod, and the first role sitting in front. It is built once at load and needs
 * the pond views to be finished by then.
 */
import type { Art } from '#kit';
import { at, icon, lamp, platform, pot, scaled } from '#kit';
import { backdropView, character, framedScene, PAUSE_FRAME, scene } from '#shell/content/scenes/Scene';
import { dusk as p } from '../palette.ts';
import { roles } from '../roles.ts';
import { pondViews } from '../views/index.ts';

/**
 * The views are stored at 0.58 of their size, so 1.72 brings this one back to almost full size
 * (0.998).
 */
const villagePond = scaled(1.72, pondViews[0]!);

/** The player sits on the jetty beside the rod. */
export const pauseScene: Art = framedScene(
  scene(
    [
      backdropView(villagePond, 700, 350),
      at(-110, 0, platform(p, 'wood', 360, 44)),
      at(-60, 8, scaled(0.84, lamp())),
      at(20, 6, scaled(0.7, pot('#7f94ad'))),
      at(80, -52, icon('noto:fishing-pole', 56)),
    ],
    character(
      roles.role1!.look,
      196,
      {
        nearArm: [20, -20],
        farArm: [-16, -14],
        nearLeg: [-78, 78],
        farLeg: [-66, 70],
        face: 'happy',
        isAirborne: true,
      },
      { y: 38 },
    ),
  ),
  { ...PAUSE_FRAME, groundHeight: 46 },
);

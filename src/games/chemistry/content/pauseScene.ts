import type { Art } from '#kit';
import { at, labBench, laboratory, smokePuff } from '#kit';
import { stances } from '#shell/content/cast/stances';
import { backdropView, character, framedScene, PAUSE_FRAME, scene } from '#shell/content/scenes/Scene';
import { lab } from './palette.ts';
import { pupil } from './pupil.ts';

/** The illustration of the pause window: the pupil takes a break while the experiment continues. */
export const pauseScene: Art = framedScene(
  scene(
    [
      backdropView(laboratory(lab), 800, 600, 0.5),
      at(262, -138, smokePuff(34, '#ffffff')),
      at(282, -164, smokePuff(46, '#ffffff')),
      at(320, 0, labBench(lab)),
    ],
    character(pupil, 130, stances.waves, { y: 4 }),
  ),
  { ...PAUSE_FRAME, groundHeight: 22 },
);

import { at, chest, line, palettes, room, scaled, schoolyard } from '#kit';
import { cast } from '../cast/cast.ts';
import { stances } from '../cast/stances.ts';
import { centeredIcon, flash, glowAt, goldBars, sceneDrawing, sparkle } from './pieces.ts';
import { actor, backdropView, character, scene } from './Scene.ts';

const shot = (x: number, y: number, length: number) =>
  line(`M${x} ${y} h${length}`, '#ff9a1f', 11) + line(`M${x + 3} ${y} h${length - 6}`, '#fff6c2', 5);

const night = {
  ...palettes.school,
  sky: '#2b3470',
  haze: '#4a5aa8',
  paper: '#4a5694',
  card: '#5a68a8',
  wood: '#4f4a86',
  leaf: '#39508a',
  ground: '#3a4684',
} as const;

/** The hunt for gold in a school, by day. */
export const goldHunt = scene(
  [
    backdropView(schoolyard(palettes.school), 800, 600),
    sceneDrawing(goldBars(322, 4) + sparkle(352, -52, 13) + sparkle(290, -44, 9)),
  ],
  character(cast.girl, 226, stances.waves, { motion: 'hops' }),
  character({ ...cast.boy, held: 'raygun' }, 104, stances.runs),
);

/** The same on a large picture. */
export const goldRush = scene(
  [
    backdropView(schoolyard(palettes.school), 800, 590, 0.9),
    at(318, -10, scaled(1.15, chest(palettes.sea, true))),
    sceneDrawing(sparkle(372, -118, 15, '#fff6c2') + sparkle(262, -112, 11, '#fff6c2')),
  ],
  character(cast.zombie, 58, stances.gropes, { y: -66, size: 0.8, motion: 'sways' }),
  character(cast.girl, 226, stances.waves, { y: -34, size: 1.05, motion: 'hops' }),
  character({ ...cast.boy, held: 'raygun' }, 132, stances.runs, { size: 1.45 }),
);

/** The same hunt as a fight, and who haunts the rooms. */
export const shootOut = scene(
  [
    backdropView(room(palettes.school), 540, 610),
    sceneDrawing(shot(164, -62, 44) + shot(222, -62, 22)),
    flash(282, -70, 66),
  ],
  character(
    cast.zombie,
    330,
    { nearArm: [70, 30], farArm: [-110, 20], lean: 14, nearLeg: [-24, 30], farLeg: [10, 6], face: 'hurt' },
    { motion: 'sways' },
  ),
  character({ ...cast.boy, held: 'raygun' }, 92, stances.aims),
);

/** By torchlight to the treasure. */
export const treasure = scene(
  [
    backdropView(room(night), 540, 610),
    sceneDrawing(glowAt(286, -60, 170, '#ffd65c')),
    at(286, 4, scaled(1.25, chest(palettes.sea, true))),
    sceneDrawing(
      sparkle(340, -120, 14, '#fff6c2') +
        sparkle(236, -134, 11, '#fff6c2') +
        sparkle(292, -160, 9, '#fff6c2'),
    ),
  ],
  character({ ...cast.boy, other: 'torch' }, 104, stances.creeps),
);

/** What is wrong in this school at night? */
export const haunted = scene(
  [backdropView(room(night), 590, 610), sceneDrawing(glowAt(280, -90, 130, '#9fe6ff'))],
  actor(centeredIcon('noto:ghost', 124), 282, -86, 'drifts'),
  character({ ...cast.girl, other: 'lantern' }, 106, { ...stances.creeps, other: 0 }),
);

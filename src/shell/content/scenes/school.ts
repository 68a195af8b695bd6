/*
 * Builds five illustrated scenes as constants while the module loads, so `shotLine` and
 * `nightPalette` have to be defined above the scenes that use them. Each scene passes its
 * background layers as one list, followed by the figures as separate arguments. A figure that
 * carries something is a spread copy of its `cast` entry, so the shared entry stays unchanged for
 * the other scenes. Stances are reused in the same way, with single values replaced where a scene
 * needs it.
 */
import { at, chest, line, palettes, room, scaled, schoolyard } from '#kit';
import { cast } from '../cast/cast.ts';
import { stances } from '../cast/stances.ts';
import { centeredIcon, flash, glowAt, goldBars, sceneDrawing, sparkle } from './pieces.ts';
import { actor, backdropView, character, scene } from './Scene.ts';

/**
 * The pale core starts 3 further right and is 6 shorter, which leaves 3 of orange at both ends:
 * for x 164 and length 44, orange spans 164 to 208 and the core 167 to 205. The length must exceed
 * 6, or the core would run backwards.
 */
const shotLine = (x: number, y: number, length: number) =>
  line(`M${x} ${y} h${length}`, '#ff9a1f', 11) + line(`M${x + 3} ${y} h${length - 6}`, '#fff6c2', 5);

/**
 * The spread has to come first, so that the colours below replace those of the school. Colours not
 * listed here stay as they are by day.
 */
const nightPalette = {
  ...palettes.school,
  sky: '#2b3470',
  haze: '#4a5aa8',
  paper: '#4a5694',
  card: '#5a68a8',
  wood: '#4f4a86',
  leaf: '#39508a',
  ground: '#3a4684',
} as const;

/** A boy and a girl who look for gold at a school. */
export const goldHunt = scene(
  [
    backdropView(schoolyard(palettes.school), 800, 600),
    sceneDrawing(goldBars(322, 4) + sparkle(352, -52, 13) + sparkle(290, -44, 9)),
  ],
  character(cast.girl, 226, stances.waves, { motion: 'hops' }),
  character({ ...cast.boy, held: 'raygun' }, 104, stances.runs),
);

/** A larger version of `goldHunt`, with a treasure chest and a zombie. */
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

/** A boy who shoots at a zombie in a classroom. */
export const zombieShootout = scene(
  [
    backdropView(room(palettes.school), 540, 610),
    sceneDrawing(shotLine(164, -62, 44) + shotLine(222, -62, 22)),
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

/** A boy who finds a treasure by torchlight. */
export const treasureFind = scene(
  [
    backdropView(room(nightPalette), 540, 610),
    sceneDrawing(glowAt(286, -60, 170, '#ffd65c')),
    at(286, 4, scaled(1.25, chest(palettes.sea, true))),
    sceneDrawing(
      sparkle(340, -120, 14, '#fff6c2') +
        sparkle(236, -134, 11, '#fff6c2') +
        sparkle(292, -160, 9, '#fff6c2'),
    ),
  ],
  character({ ...cast.boy, heldInOtherHand: 'torch' }, 104, stances.creeps),
);

/** A girl who meets a ghost at school at night. */
export const hauntedSchool = scene(
  [backdropView(room(nightPalette), 590, 610), sceneDrawing(glowAt(280, -90, 130, '#9fe6ff'))],
  actor(centeredIcon('noto:ghost', 124), 282, -86, 'drifts'),
  character({ ...cast.girl, heldInOtherHand: 'lantern' }, 106, { ...stances.creeps, other: 0 }),
);

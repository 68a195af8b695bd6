import { at, chest, line, palettes, room, scaled, schoolyard } from '#kit';
import { cast } from '../cast/cast.ts';
import { stances } from '../cast/stances.ts';
import { drawn, gleam, goldBars, shine, sign, thing } from './pieces.ts';
import { actor, scene, view, who } from './Scene.ts';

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
    view(schoolyard(palettes.school), 800, 600),
    drawn(goldBars(322, 4) + shine(352, -52, 13) + shine(290, -44, 9)),
  ],
  who(cast.girl, 226, stances.waves, { motion: 'hops' }),
  who({ ...cast.boy, held: 'raygun' }, 104, stances.runs),
);

/** The same on a large picture. */
export const goldRush = scene(
  [
    view(schoolyard(palettes.school), 800, 590, 0.9),
    at(318, -10, scaled(1.15, chest(palettes.sea, true))),
    drawn(shine(372, -118, 15, '#fff6c2') + shine(262, -112, 11, '#fff6c2')),
  ],
  who(cast.zombie, 58, stances.gropes, { y: -66, size: 0.8, motion: 'sways' }),
  who(cast.girl, 226, stances.waves, { y: -34, size: 1.05, motion: 'hops' }),
  who({ ...cast.boy, held: 'raygun' }, 132, stances.runs, { size: 1.45 }),
);

/** The same hunt as a fight, and who haunts the rooms. */
export const shootOut = scene(
  [
    view(room(palettes.school), 540, 610),
    drawn(shot(164, -62, 44) + shot(222, -62, 22)),
    sign('noto:collision', 282, -70, 66),
  ],
  who(
    cast.zombie,
    330,
    { nearArm: [70, 30], farArm: [-110, 20], lean: 14, nearLeg: [-24, 30], farLeg: [10, 6], face: 'hurt' },
    { motion: 'sways' },
  ),
  who({ ...cast.boy, held: 'raygun' }, 92, stances.aims),
);

/** By torchlight to the treasure. */
export const treasure = scene(
  [
    view(room(night), 540, 610),
    drawn(gleam(286, -60, 170, '#ffd65c')),
    at(286, 4, scaled(1.25, chest(palettes.sea, true))),
    drawn(shine(340, -120, 14, '#fff6c2') + shine(236, -134, 11, '#fff6c2') + shine(292, -160, 9, '#fff6c2')),
  ],
  who({ ...cast.boy, other: 'torch' }, 104, stances.creeps),
);

/** What is wrong in this school at night? */
export const haunted = scene(
  [view(room(night), 590, 610), drawn(gleam(280, -90, 130, '#9fe6ff'))],
  actor(thing('noto:ghost', 124), 282, -86, 'drifts'),
  who({ ...cast.girl, other: 'lantern' }, 106, { ...stances.creeps, other: 0 }),
);

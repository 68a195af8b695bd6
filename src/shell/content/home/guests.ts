/*
 * Draws each of three figures over its own shadow, which comes first in the list so that it lies
 * behind, and gives each an endless motion that finds its figure by the part names `guest0` to
 * `guest2`.
 */
import type { TransitionSource } from '#kit';
import { artAt, component, groundShadow, picture } from '#kit';
import { cast } from '../cast/cast.ts';
import { stances } from '../cast/stances.ts';
import { motionLoop } from '../motions.ts';
import { character } from '../scenes/Scene.ts';

/**
 * The motions get this scale too, so that their distances suit the size of the figures.
 */
const GUEST_SCALE = 0.64;
const FEET_Y = 120;

const people = [
  character(cast.blue, 44, stances.cheers, { y: FEET_Y - 4, size: GUEST_SCALE, motion: 'hops' }),
  character(cast.gamer, 118, stances.waves, { y: FEET_Y + 4, size: GUEST_SCALE, motion: 'bobs' }),
  character(cast.red, 192, stances.cheers, { y: FEET_Y - 6, size: GUEST_SCALE, motion: 'hops' }),
];
const shadow = artAt(-40, -10, 80, 20, groundShadow(32, 7));

/** Three cheering visitors of the park. */
export const guests = component('Guests', 236, 130, {
  clickThrough: true,
  parts: people.flatMap(({ art, x, y }, i) => [
    picture(shadow, { x, y: y + 2 }),
    picture(art, { name: `guest${i}`, x, y }),
  ]),
  transitions: Object.fromEntries(
    people.map((guest, i): [string, TransitionSource] => [
      `moves${i}`,
      motionLoop(`guest${i}`, guest.motion, guest, { scale: GUEST_SCALE, seed: i * 2 }),
    ]),
  ),
});

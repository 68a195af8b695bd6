import type { Art } from '#kit';
import { picture } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { stances } from '#shell/content/cast/stances';
import { openAir } from '#shell/content/scenes/openAir';
import { PAUSE } from '#shell/content/scenes/Scene';
import { BEAST_CANVAS, beasts } from '../beasts.ts';

const night = openAir(PAUSE, { sky: '#3a2f74', hills: '#54489a', soil: '#8086c2' });
/** They look to the left; their feet are in the middle of the lower edge. */
const SIZE = 0.8;
const waits = (beast: Art, x: number) =>
  picture(beast, {
    x: x + (BEAST_CANVAS.width / 2) * SIZE,
    y: 152 - BEAST_CANVAS.height * SIZE,
    scaleX: -SIZE,
    scaleY: SIZE,
  });

/** He has a bite, and the first beasts wait in line. */
export const rest = night.scene(
  'NeonRest',
  waits(beasts.gw_1!, 270),
  waits(beasts.gw_2!, 350),
  waits(beasts.gw_3!, 434),
  night.who({ ...cast.gamer, other: 'food' }, stances.eats, 140),
);

import type { ComponentSource } from '#kit';
import { art, box, component, darker, lamp, picture, platform, pot, scaled, times } from '#kit';
import { dusk as p } from './palette.ts';

/** Height of the player's feet, measured from the origin of the jetty. */
const JETTY_TOP_Y = 100;
const [JETTY_X, JETTY_LENGTH] = [-300, 430];

const jettyPost = (i: number) => box(140 + i * 84, 36, 16, 96 - i * 8, 6, darker(p.wood, 0.45));

/** The jetty. Code places the player at its end. */
export const Jetty: ComponentSource = component('Jetty', 10, 10, {
  clickThrough: true,
  parts: [
    picture(art(JETTY_LENGTH, 140, times(4, jettyPost)), { x: JETTY_X, y: JETTY_TOP_Y }),
    picture(platform(p, 'wood', JETTY_LENGTH, 44), { x: JETTY_X, y: JETTY_TOP_Y - 2 }),
    picture(scaled(0.84, lamp()), { x: -76, y: JETTY_TOP_Y + 6 }),
    picture(scaled(0.62, pot('#7f94ad')), { x: -22, y: JETTY_TOP_Y + 10 }),
  ],
});

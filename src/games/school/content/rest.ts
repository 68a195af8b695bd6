import { component, monster, picture, place, shape, still } from '#kit';
import { PAUSE } from '#shell/content/scenes/Scene';
import { SceneGround } from '#shell/content/scenes/SceneGround';
import { dresses } from './figures.ts';
import { nightWindow } from './maps/scenery.ts';

const { width, height, corner } = PAUSE;
const [PAINT_Y, FLOOR_Y] = [88, 130];

/** A piece of the hallway that weighs nothing. */
const hallway = component('RestHallway', width, height, {
  hollow: true,
  parts: [
    shape('rect', { width, height, radius: corner, color: '#46495e' }),
    shape('rect', { width, height: FLOOR_Y, radius: corner, color: '#4c5e81' }),
    shape('rect', { y: PAINT_Y, width, height: FLOOR_Y - PAINT_Y, color: '#2f6a63' }),
  ],
});
const ground = new SceneGround(place(hallway), PAUSE);

/** A bite in the night, and nobody moves meanwhile. */
export const rest = ground.scene(
  'SchoolRest',
  picture(nightWindow(150, 110, 0.6), { x: 60, y: 18, scaleX: 0.6, scaleY: 0.6 }),
  ground.eater(dresses.uniform, 216),
  picture(still(monster('ghost'), { color: '#cfe0f5' }), { x: 340, y: 148, scaleX: -1.1, scaleY: 1.1 }),
);

/*
 * Combines a strip of hallway with a small night window, the eater and a mirrored ghost into a
 * single scene.
 */
import { monster, picture, place, still } from '#kit';
import { PAUSE } from '#shell/content/scenes/Scene';
import { SceneGround } from '#shell/content/scenes/SceneGround';
import { dresses } from './figures.ts';
import { hallway } from './hallwayPiece.ts';
import { nightWindow } from './maps/scenery.ts';

/**
 * `PAUSE` sets the size of the hallway and of the ground around it, so both change together.
 */
const ground = new SceneGround(place(hallway('RestHallway', { ...PAUSE, paint: 88, floor: 130 })), PAUSE);

/** A bite in the night, and nobody moves meanwhile. */
export const rest = ground.scene(
  'SchoolRest',
  picture(nightWindow(150, 110, 0.6), { x: 60, y: 18, scaleX: 0.6, scaleY: 0.6 }),
  ground.eater(dresses.uniform, 216),
  picture(still(monster('ghost'), { color: '#cfe0f5' }), { x: 340, y: 148, scaleX: -1.1, scaleY: 1.1 }),
);

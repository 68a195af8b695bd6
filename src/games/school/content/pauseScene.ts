/*
 * Composes the picture for the pause window from a piece of hallway, a reduced night window, the
 * eating player and a ghost, which the negative `scaleX` mirrors.
 */
import { figureArt, monster, picture, place } from '#kit';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { SceneBackground } from '#shell/content/scenes/SceneBackground';
import { outfits } from './figures.ts';
import { hallwayPiece } from './hallwayPiece.ts';
import { nightWindow } from './maps/scenery.ts';

/**
 * The hallway and the background get the same frame, so their sizes can't drift apart.
 */
const hallwayBackground = new SceneBackground(
  place(hallwayPiece('RestHallway', { ...PAUSE_FRAME, paintY: 88, floorY: 130 })),
  PAUSE_FRAME,
);

/** The scene of the pause window: the player eats while a ghost waits. */
export const pauseScene = hallwayBackground.scene(
  'SchoolRest',
  picture(nightWindow(150, 110, 0.6), { x: 60, y: 18, scaleX: 0.6, scaleY: 0.6 }),
  hallwayBackground.eatingCharacter(outfits.uniform, 216),
  picture(figureArt(monster('ghost'), { color: '#cfe0f5' }), { x: 340, y: 148, scaleX: -1.1, scaleY: 1.1 }),
);

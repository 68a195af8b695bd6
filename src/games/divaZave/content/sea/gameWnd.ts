/*
 * Stacks the main window of the game in order: an empty sky pinned to the top, the scene, then the
 * buttons and counters.
 */
import { component, place } from '#kit';
import { gameUI } from './hud.ts';
import { gameScene } from './scene.ts';

export const gameWnd = component('GameWnd', 1280, 720, {
  id: 'nayu89',
  controllers: { c1: ['none', 'dive', 'cut', 'feed', 'clean'] },
  parts: [
    place(component('Sky', 1280, 720, { clickThrough: true, parts: [] }), {
      name: 'bgComp',
      pin: ['stretch', 'start'],
    }),
    place(gameScene, { name: 'game' }),
    place(gameUI, { name: 'gameUI', pin: ['stretch', 'stretch'] }),
  ],
});

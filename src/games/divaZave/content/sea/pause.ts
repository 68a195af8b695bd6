/*
 * Sets up the shared pause window for this game: fixed names and child indices for its two
 * buttons, and a framed fishing scene with a note.
 */
import { pauseWindow } from '#kit';
import { bigFish } from '#shell/content/scenes/fishing';
import { framedScene, PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { openSea } from '../palette.ts';

export const pauseWnd = pauseWindow('PauseWnd', openSea, {
  homeButtonName: 'homeBtn',
  homeButtonIndex: 2,
  resumeButtonName: 'closeBtn',
  resumeButtonIndex: 3,
  illustration: {
    scene: framedScene(bigFish, { ...PAUSE_FRAME, groundHeight: 20 }),
    note: '海不等人：放出去的钩子还在往下沉',
  },
});

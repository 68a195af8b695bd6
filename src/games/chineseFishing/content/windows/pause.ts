/*
 * Defines the pause window, with its warning that going home now releases the catch, and a loading
 * panel. The landscape is exported because the extra-time window paints its own scene on it.
 */
import { component, cover, darkText, innerPanel, loadingBar, pauseWindow, picture, place, text } from '#kit';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { simpleLandscape } from '#shell/content/scenes/simpleLandscape';
import { boatWithAngler } from '../home.ts';
import { ink } from '../palette.ts';

/**
 * Sized to PAUSE_FRAME, which the extra-time window also uses to centre its scene. A change of
 * colour here shows in both windows.
 */
export const lakeLandscape = simpleLandscape(PAUSE_FRAME, {
  sky: '#ece4cd',
  hills: '#b3b3a3',
  soil: '#86aea5',
});
const pauseScene = lakeLandscape.scene(
  'LakeRest',
  picture(boatWithAngler, { x: 250, y: 142, scaleX: 0.52, scaleY: 0.52 }),
);

export const pauseWnd = pauseWindow('PauseWnd', ink, {
  homeButtonName: 'homeBtn',
  resumeButtonName: 'continueBtn',
  // Both numbers are the positions of the buttons in the list of children.
  homeButtonIndex: 1,
  resumeButtonIndex: 2,
  illustration: { scene: pauseScene, note: '现在回家，这趟钓的鱼就放走了' },
});

/** This game never shows it, but the package must contain it. */
export const unusedLoadingPanel = component('LoadingPanel', 620, 180, {
  parts: [
    cover(innerPanel(ink), 0, 0, 620, 180),
    text('正在划船过来……', {
      name: 'tf',
      index: 1,
      x: 40,
      y: 28,
      width: 540,
      height: 50,
      ...darkText(ink, 30),
    }),
    place(loadingBar('FishingLoadingBar', ink, 540), { name: 'bar', index: 2, x: 40, y: 100 }),
  ],
});

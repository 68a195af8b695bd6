import type { ComponentSource } from '#kit';
import { component, cover, inked, innerPanel, loadingBar, pauseWindow, place, text } from '#kit';
import { ink as p } from '../palette.ts';

const pause = pauseWindow('PauseWnd', p, {
  home: 'homeBtn',
  goOn: 'continueBtn',
  homeIndex: 1,
  goOnIndex: 2,
});

export const PauseWnd: ComponentSource = {
  ...pause,
  parts: [
    ...pause.parts,
    text('现在回家，这趟钓的鱼就放走了', { x: 30, y: 216, width: 500, height: 36, ...inked(p, 22) }),
  ],
};

/** Shown nowhere by this game itself. */
export const LoadingPanel = component('LoadingPanel', 620, 180, {
  parts: [
    cover(innerPanel(p), 0, 0, 620, 180),
    text('正在划船过来……', { name: 'tf', index: 1, x: 40, y: 28, width: 540, height: 50, ...inked(p, 30) }),
    place(loadingBar('FishingLoadingBar', p, 540), { name: 'bar', index: 2, x: 40, y: 100 }),
  ],
});

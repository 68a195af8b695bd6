import { component, shape } from '#kit';

const nothing = (name?: string) => shape('none', { name });
const still = { steps: [] };

export const homeMapComp = component('homeMapComp', 10, 10, {
  parts: ['', 'map', 'n2', 'n3', 'ysBtn', 'tableBtn', 'moreBtn', 'cdBtn', 'zxBtn'].map((name) =>
    nothing(name || undefined),
  ),
});

export const gameItem = component('gameItem', 10, 10, {
  controllers: { c1: ['0'] },
  parts: [],
  transitions: { t0: still },
});

export const homePanel = component('homePanel', 10, 10, {
  id: 'nvtu2q',
  parts: [nothing(), nothing('n1'), nothing('n2'), nothing('n3'), nothing('n4')],
});

export const player = component('Player', 10, 10, {
  controllers: { c1: ['0'] },
  parts: [nothing('mao')],
  transitions: { t0: still },
});

export const maskComp = component('maskComp', 10, 10, {
  id: 'skdt35',
  parts: [nothing('mask')],
  transitions: { mask_Close: still, mask_Open: still },
});

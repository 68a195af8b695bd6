/*
 * Declares five 10 by 10 components from empty shapes, single-page controllers and transitions
 * without steps, so lookups by name succeed although nothing is drawn.
 */
import { component, shape } from '#kit';

// No screen shows these components, but code expects them and their parts to exist.

const emptyPart = (name?: string) => shape('none', { name });
/**
 * One object is enough for all of these transitions, as it holds no steps.
 */
const emptyTransition = { steps: [] };

/**
 * The empty string turns into undefined, so the first part stays unnamed but still takes up a
 * child position.
 */
export const homeMapComp = component('homeMapComp', 10, 10, {
  parts: ['', 'map', 'n2', 'n3', 'ysBtn', 'tableBtn', 'moreBtn', 'cdBtn', 'zxBtn'].map((name) =>
    emptyPart(name || undefined),
  ),
});

export const gameItem = component('gameItem', 10, 10, {
  controllers: { c1: ['0'] },
  parts: [],
  transitions: { t0: emptyTransition },
});

export const homePanel = component('homePanel', 10, 10, {
  id: 'nvtu2q',
  parts: [emptyPart(), emptyPart('n1'), emptyPart('n2'), emptyPart('n3'), emptyPart('n4')],
});

export const player = component('Player', 10, 10, {
  controllers: { c1: ['0'] },
  parts: [emptyPart('mao')],
  transitions: { t0: emptyTransition },
});

export const maskComp = component('maskComp', 10, 10, {
  id: 'skdt35',
  parts: [emptyPart('mask')],
  transitions: { mask_Close: emptyTransition, mask_Open: emptyTransition },
});

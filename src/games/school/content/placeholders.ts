/*
 * Exports components under fixed names, built from empty shapes or without parts.
 */
import { component, label, shape } from '#kit';

// Components that the game doesn't show. Their names are fixed.

const emptyParts = (count: number) =>
  Array.from({ length: count }, (_, i) => shape('none', { name: `part${i + 1}`, index: i + 1 }));

/**
 * Has no parts, but does define the two pages of its `type` controller. `id` may be left out and
 * is then passed on as undefined.
 */
const placeholder = (name: string, id?: string) =>
  component(name, 100, 100, { id, controllers: { type: ['first', 'second'] }, parts: [] });

export const GameLoadingWnd = component('GameLoadingWnd', 1280, 720, {
  parts: [shape('none', { name: 'ground', index: 1 }), shape('none', { name: 'bar', index: 2 })],
});
/**
 * The transition addresses `part1` by name, so `emptyParts` must create at least one part here.
 */
export const SchoolSpareWnd = component('SchoolSpareWnd', 1280, 720, {
  parts: emptyParts(4),
  transitions: { t0: { steps: [{ part: 'part1', to: { alpha: 1 } }] } },
});
export const SchoolSpareLabel = label('SchoolSpareLabel', 100, 40, {
  parts: [shape('none', { name: 'part1', index: 0 })],
});
export const SchoolSpareComp = component('SchoolSpareComp', 100, 100, { parts: emptyParts(1) });
export const SchoolPageComp1 = placeholder('SchoolPageComp1');
export const SchoolPageComp2 = placeholder('SchoolPageComp2');
export const SchoolPageComp3 = placeholder('SchoolPageComp3', 'kcsdrj');
export const SchoolPageComp4 = placeholder('SchoolPageComp4');

/*
 * Exports four minimal components, mostly empty shapes under fixed names and indexes. Only the
 * loading window shows something, a health bar that serves as its progress bar.
 */
import { button, component, hpBar, label, place, shape, text } from '#kit';
import { dusk } from './palette.ts';

// The game doesn't use these components. But the package must contain them.

const emptyPart = (index: number, name?: string) => shape('none', { index, name });

export const LoadingWnd = component('LoadingWnd', 1280, 720, {
  parts: [
    text('', { name: 'tf', index: 1, width: 400, height: 40 }),
    place(hpBar('LoadingLine', dusk, 400), { name: 'bar', index: 2 }),
  ],
});
/**
 * The two pages of c1 look the same, because no part depends on them.
 */
export const SpItem = label('SpItem', 100, 100, {
  controllers: { c1: ['up', 'chosen'] },
  parts: [emptyPart(0)],
});
export const PageButton = button('PageButton', 100, 60, {
  controllers: { c1: ['up', 'chosen'] },
  parts: [emptyPart(0)],
});
export const MainWnd = component('MainWnd', 1280, 720, {
  parts: [emptyPart(0, 'game'), emptyPart(1, 'gameUI')],
});

/*
 * Defines small components with empty or minimal parts, which the pack in `razorora.ts` lists
 * beside those of the game.
 */
import { button, component, hpBar, picture, place, shape, text } from '#kit';
import { palette } from './palette.ts';

// Components that the game doesn't show. Their names are fixed.

const emptyPart = (index: number, name?: string) => shape('none', { index, name });

/**
 * The empty parts take the indexes 0 and 2, around the text at index 1.
 */
export const TextBar = component('TextBar', 200, 40, {
  parts: [emptyPart(0), text('', { name: 'tf', index: 1, width: 200, height: 40 }), emptyPart(2, 'end')],
});
export const IconCard = component('IconCard', 100, 100, {
  controllers: { state: ['up', 'chosen'] },
  parts: [emptyPart(2, 'part2'), picture(null, { name: 'icon1', index: 6 }), emptyPart(7, 'part7')],
});
export const HomeWnd = component('HomeWnd', 1280, 720, {
  parts: [place(hpBar('HomeBar', palette, 200), { name: 'bar', index: 1 })],
  transitions: { show: { steps: [{ part: 'bar', from: { alpha: 0 }, to: { alpha: 1 }, ms: 200 }] } },
});
/**
 * Both buttons share this size, these two pages and the single empty part, so a change here
 * affects `CoinBtn` and `PageBtn` alike.
 */
const placeholderButton = (name: string) =>
  button(name, 100, 60, { controllers: { button: ['up', 'down'] }, parts: [emptyPart(0)] });
export const CoinBtn = placeholderButton('CoinBtn');
export const PageBtn = placeholderButton('PageBtn');

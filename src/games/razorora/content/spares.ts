/*
 * Declares small components that consist largely of empty shapes with fixed indexes, plus one
 * window with a bar.
 */
import { button, component, hpBar, picture, place, shape, text } from '#kit';
import { ring } from './palette.ts';

const none = (index: number, name?: string) => shape('none', { index, name });

export const TextBar = component('TextBar', 200, 40, {
  parts: [none(0), text('', { name: 'tf', index: 1, width: 200, height: 40 }), none(2, 'end')],
});
/**
 * The indexes are explicit and leave gaps: 2, 6 and 7.
 */
export const IconCard = component('IconCard', 100, 100, {
  controllers: { state: ['up', 'chosen'] },
  parts: [none(2, 'part2'), picture(null, { name: 'icon1', index: 6 }), none(7, 'part7')],
});
/**
 * `show` finds its part by name, so renaming `bar` means changing both places. The bar fades in
 * within 200 ms.
 */
export const HomeWnd = component('HomeWnd', 1280, 720, {
  parts: [place(hpBar('HomeBar', ring, 200), { name: 'bar', index: 1 })],
  transitions: { show: { steps: [{ part: 'bar', from: { alpha: 0 }, to: { alpha: 1 }, ms: 200 }] } },
});
const spareButton = (name: string) =>
  button(name, 100, 60, { controllers: { button: ['up', 'down'] }, parts: [none(0)] });
export const CoinBtn = spareButton('CoinBtn');
export const PageBtn = spareButton('PageBtn');

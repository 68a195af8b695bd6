/*
 * Defines labels, buttons and windows whose pictures are empty, apart from a text and a progress
 * bar in the loading window. The named parts keep their names and indexes although they show
 * nothing.
 */
import type { ComponentSource } from '#kit';
import { button, component, hpBar, label, picture, place, text } from '#kit';
import { jade as p } from './palette.ts';

const emptyPicture = picture(null);
const emptyPart = (name: string, index: number) => picture(null, { name, index });

export const BgLabel = label('BgLabel', 100, 100, { parts: [emptyPart('bg', 0)] });
export const BgButton: ComponentSource = {
  ...button('BgButton', 100, 100, { parts: [emptyPart('bg', 0)] }),
  id: 'dfe34f',
};
export const GameLoadingWnd = component('GameLoadingWnd', 1280, 720, {
  parts: [
    emptyPicture,
    text('', { name: 'tf', index: 1, width: 300, height: 40, size: 24 }),
    place(hpBar('GameLoadingBar', p, 400, 20), { name: 'bar', index: 2 }),
  ],
});
/**
 * The transition `aircraftMove` exists by name but has no steps, so playing it moves nothing.
 */
export const StartWnd = component('StartWnd', 1280, 720, {
  parts: [
    emptyPicture,
    emptyPart('ysBtn', 1),
    emptyPart('tableBtn', 2),
    emptyPart('moreBtn', 3),
    emptyPart('startBtn', 4),
  ],
  transitions: { aircraftMove: { steps: [] } },
});

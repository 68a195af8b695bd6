import { component, inMiddle, loudButton, picture, place, schoolyard } from '#kit';
import { campus } from '../palette.ts';

export const modeWnd = component('ModeWnd', 1280, 720, {
  id: 'qgc4r3',
  parts: [
    picture(schoolyard(campus), { x: -160 }),
    ...inMiddle([
      place(loudButton('OneBtn', campus, 300, 120), {
        name: 'oneBtn',
        index: 1,
        x: 300,
        y: 300,
        title: '单人模式',
      }),
      place(loudButton('TwoBtn', campus, 300, 120), {
        name: 'twoBtn',
        index: 2,
        x: 680,
        y: 300,
        title: '双人模式',
      }),
      place(loudButton('CloseBtn', campus, 90, 90), {
        name: 'closeBtn',
        index: 3,
        x: 1150,
        y: 30,
        title: '×',
      }),
    ]),
  ],
});

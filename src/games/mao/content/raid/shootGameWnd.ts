import { around, art, box, component, faded, glow, picture, place, shape } from '#kit';
import { shootGameUI } from './hud/shootGameUI.ts';

const NIGHT = '#0b1030';
/** From the cat outwards. Twice as large as any screen, so that it covers it wherever the cat is. */
const dark = art(
  160,
  160,
  box(
    0,
    0,
    160,
    160,
    0,
    around(...[0, 0, 0.5, 0.8, 0.86, 0.86, 0.86, 0.86, 0.86].map((alpha) => faded(NIGHT, alpha))),
  ),
);
const DARK = 3600;

const layer = component('RaidLayer', 1280, 720, { hollow: true, parts: [] });

/** The dark around the cat: its second part goes with it. */
const yxComp = component('YxComp', 1280, 720, {
  hollow: true,
  parts: [
    shape('none', { index: 0 }),
    picture(dark, { name: 'yxPoint', index: 1, width: DARK, height: DARK, anchor: [0.5, 0.5] }),
  ],
});
const onlyByNight = { touchable: false, only: { yx: ['dark'] } } as const;

export const shootGameWnd = component('ShootGameWnd', 1280, 720, {
  controllers: { yx: ['light', 'dark'], showUI: ['fight', 'drop'] },
  parts: [
    place(layer, { name: 'map', index: 0 }),
    place(yxComp, { name: 'yxComp', index: 1, ...onlyByNight }),
    picture(glow(360, '#ffe9a8'), { name: 'yxMark', index: 2, alpha: 0.35, ...onlyByNight }),
    place(shootGameUI, {
      name: 'gameUI',
      index: 3,
      hold: ['stretch', 'stretch'],
      only: { showUI: ['fight'] },
    }),
  ],
});

import { component, glow, picture, place, shape } from '#kit';
import { shootGameUI } from './hud/shootGameUI.ts';

const NIGHT = '#0b1030';
/** From the edge of the cat's light outwards it gets darker ring by ring, as far as any screen reaches. */
const RINGS = { count: 9, from: 230, step: 30, reach: 2400, alpha: 0.2 } as const;

const CORNERS = 60;
const circle = (r: number) =>
  Array.from({ length: CORNERS + 1 }, (_, i) => {
    const angle = (i / CORNERS) * Math.PI * 2;
    return [Math.round(Math.cos(angle) * r), Math.round(Math.sin(angle) * r)] as const;
  });

/** Around the light and back along the far edge. */
const ring = (i: number) =>
  shape('polygon', {
    points: [...circle(RINGS.from + i * RINGS.step), ...circle(RINGS.reach).reverse()].flat(),
    width: 1,
    height: 1,
    color: NIGHT,
    alpha: RINGS.alpha,
  });

const dark = component('RaidNight', 1, 1, {
  hollow: true,
  parts: Array.from({ length: RINGS.count }, (_, i) => ring(i)),
});

const layer = component('RaidLayer', 1280, 720, { hollow: true, parts: [] });

/** The dark around the cat: its second part goes with it. */
const yxComp = component('YxComp', 1280, 720, {
  hollow: true,
  parts: [shape('none', { index: 0 }), place(dark, { name: 'yxPoint', index: 1 })],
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

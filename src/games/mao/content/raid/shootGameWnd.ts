import { artAt, blurFilter, component, faded, glow, path, picture, place, shape } from '#kit';
import { shootGameUI } from './hud/shootGameUI.ts';

const NIGHT = { color: '#0b1030', alpha: 0.86 } as const;
/** The edge of the cat's light, and how soft it is. The picture is so much smaller than what it covers: all of any screen. */
const LIGHT = { radius: 360, blur: 70, reach: { x: 1700, y: 800 }, scale: 5 } as const;

const [across, down] = [LIGHT.reach.x / LIGHT.scale, LIGHT.reach.y / LIGHT.scale];
const [r, far] = [LIGHT.radius / LIGHT.scale, across * 2];
/** The dark with a round hole. It goes on beyond the picture, whose edges stay dark. */
const dark = artAt(
  -across,
  -down,
  across * 2,
  down * 2,
  path(
    `M${-far} ${-far}H${far}V${far}H${-far}z M${-r} 0a${r} ${r} 0 1 0 ${r * 2} 0a${r} ${r} 0 1 0 ${-r * 2} 0z`,
    faded(NIGHT.color, NIGHT.alpha),
    ` fill-rule="evenodd" filter="${blurFilter(LIGHT.blur / LIGHT.scale)}"`,
  ),
);

const layer = component('RaidLayer', 1280, 720, { clickThrough: true, parts: [] });

/** The dark around the cat: its second part goes with it. */
const yxComp = component('YxComp', 1280, 720, {
  clickThrough: true,
  parts: [
    shape('none', { index: 0 }),
    picture(dark, { name: 'yxPoint', index: 1, scaleX: LIGHT.scale, scaleY: LIGHT.scale }),
  ],
});
const onlyByNight = { touchable: false, visibleOn: { yx: ['dark'] } } as const;

export const shootGameWnd = component('ShootGameWnd', 1280, 720, {
  controllers: { yx: ['light', 'dark'], showUI: ['fight', 'drop'] },
  parts: [
    place(layer, { name: 'map', index: 0 }),
    place(yxComp, { name: 'yxComp', index: 1, ...onlyByNight }),
    picture(glow(360, '#ffe9a8'), { name: 'yxMark', index: 2, alpha: 0.35, ...onlyByNight }),
    place(shootGameUI, {
      name: 'gameUI',
      index: 3,
      pin: ['stretch', 'stretch'],
      visibleOn: { showUI: ['fight'] },
    }),
  ],
});

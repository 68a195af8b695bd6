import { component, icon, picture, rimmed, shape, text } from '#kit';
import { park } from '../park.ts';

/** What twenty taps find. */
export const hiddenPanel = component('hiddenPanel', 1280, 720, {
  id: '88ni1j',
  parts: [
    shape('rect', {
      name: 'bg',
      index: 0,
      color: park.hud,
      width: 1280,
      height: 720,
      hold: ['stretch', 'stretch'],
    }),
    picture(icon('noto:party-popper', 240), { x: 520, y: 180, hold: ['middle', 'middle'] }),
    text('被你发现啦！', {
      y: 450,
      width: 1280,
      height: 70,
      hold: ['stretch', 'middle'],
      ...rimmed(park.hud, 48),
    }),
  ],
});

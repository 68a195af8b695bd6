import { component, picture, seaside } from '#kit';
import { openSea } from '../palette.ts';

export const gameWnd = component('GameWnd', 1280, 720, {
  id: 'nayu89',
  controllers: { c1: ['0'] },
  parts: [picture(seaside(openSea), { name: 'bgComp', x: -160 })],
});

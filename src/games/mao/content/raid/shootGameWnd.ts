import { component, desert, picture, place } from '#kit';
import { camp } from '../palette.ts';

const layer = component('RaidLayer', 1280, 720, { hollow: true, parts: [] });

export const shootGameWnd = component('ShootGameWnd', 1280, 720, {
  parts: [place(layer, { name: 'map', index: 0 }), picture(desert(camp), { x: -160 })],
});

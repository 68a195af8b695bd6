/*
 * Shows a desert picture in the camp colours, shifted 160 units left.
 */
import { component, desert, picture } from '#kit';
import { camp } from '../palette.ts';

export const homeWnd = component('HomeWnd', 1280, 720, {
  parts: [picture(desert(camp), { x: -160 })],
});

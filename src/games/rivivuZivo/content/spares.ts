/*
 * Exports a button without parts and a 1280 by 720 component with two shapes.
 */
import { button, component, shape } from '#kit';

const parts = ['bar', 'tip'].map((name, i) => shape('none', { name, index: i + 1 }));

export const spares = [
  button('btn1', 100, 100, { controllers: { c1: ['on', 'off'] }, parts: [] }),
  component('GameLoadingWnd', 1280, 720, { parts }),
];

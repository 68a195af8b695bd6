import { button, component, shape } from '#kit';

const loadingParts = ['bar', 'tip'].map((name, i) => shape('none', { name, index: i + 1 }));

/** Components that the package has to contain. The game doesn't show them. */
export const placeholders = [
  button('btn1', 100, 100, { controllers: { c1: ['on', 'off'] }, parts: [] }),
  component('GameLoadingWnd', 1280, 720, { parts: loadingParts }),
];

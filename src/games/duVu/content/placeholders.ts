/*
 * Defines four small components from the kit's bars, panel and box in the temple palette, with
 * fixed names and, for three of them, fixed ids.
 */
import type { ComponentSource } from '#kit';
import { art, box, component, cover, darkText, hpBar, innerPanel, picture, place, text } from '#kit';
import { temple as p } from './palette.ts';

// Components that the package has to contain. The game doesn't show them.
export const unusedTextBar = component('BarText', 200, 34, {
  parts: [
    text('', { name: 'title', width: 200, height: 30, ...darkText(p, 24) }),
    place(hpBar('TextBar', p, 200, 14), { name: 'bar', y: 18 }),
  ],
});
/**
 * The spread has to come first, so that this id and these controllers win. The controllers replace
 * those of the bar and aren't merged with them.
 */
export const unusedBar: ComponentSource = {
  ...hpBar('Bar', p, 200, 24),
  id: 'kaysp0',
  controllers: { style: ['plain', 'pale'] },
};
export const unusedPanel = component('BgPanel', 400, 300, {
  id: 'mqoopu',
  parts: [cover(innerPanel(p), 0, 0, 400, 300, { name: 'bg', pin: ['stretch', 'stretch'] })],
});
export const unusedIcon = component('IconComp', 80, 80, {
  id: 'qu8ncg',
  parts: [picture(art(80, 80, box(4, 4, 72, 72, 10, p.card)), { name: 'icon' })],
});

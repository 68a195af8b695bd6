/*
 * Builds bare 10 by 10 components from one shared star icon or an empty text, with just the
 * controllers, part names and indexes they are known by.
 */
import { button, component, label, picture, text, uiIcon } from '#kit';

const dot = uiIcon('star', 10);

export const pageBtn = button('PageBtn', 10, 10, { controllers: { c1: ['0'] }, parts: [picture(dot)] });

export const bgBtn = button('BgBtn', 10, 10, {
  controllers: { c1: ['0'] },
  parts: [picture(dot, { name: 'bg', index: 0 })],
});

export const toggleBtn = button('ToggleBtn', 10, 10, {
  controllers: { c1: ['0'], c2: ['0'] },
  parts: [picture(dot)],
});

export const eatingTag = label('EatingTag', 10, 10, {
  controllers: { c1: ['0'] },
  parts: [text('', { name: 't', index: 0 })],
});

/**
 * Each index equals the part's position in the array, so the two unnamed pictures keep "close" at
 * 3 and "continue" at 4.
 */
export const resultWnd = component('ResultWnd', 10, 10, {
  controllers: { c1: ['0'] },
  parts: [
    picture(dot, { name: 'share', index: 0 }),
    picture(dot),
    picture(dot),
    picture(dot, { name: 'close', index: 3 }),
    picture(dot, { name: 'continue', index: 4 }),
  ],
});

/*
 * Defines tiny components of 10 by 10 that carry little more than child names, child indices and
 * controllers with a single state.
 */
import { button, component, label, picture, text, uiIcon } from '#kit';

const placeholderIcon = uiIcon('star', 10);

export const pageBtn = button('PageBtn', 10, 10, {
  controllers: { c1: ['0'] },
  parts: [picture(placeholderIcon)],
});

export const bgBtn = button('BgBtn', 10, 10, {
  controllers: { c1: ['0'] },
  parts: [picture(placeholderIcon, { name: 'bg', index: 0 })],
});

export const toggleBtn = button('ToggleBtn', 10, 10, {
  controllers: { c1: ['0'], c2: ['0'] },
  parts: [picture(placeholderIcon)],
});

export const eatingTag = label('EatingTag', 10, 10, {
  controllers: { c1: ['0'] },
  parts: [text('', { name: 't', index: 0 })],
});

/**
 * The two unnamed pictures fill indices 1 and 2, so that `close` and `continue` really end up as
 * children 3 and 4.
 */
export const resultWnd = component('ResultWnd', 10, 10, {
  controllers: { c1: ['0'] },
  parts: [
    picture(placeholderIcon, { name: 'share', index: 0 }),
    picture(placeholderIcon),
    picture(placeholderIcon),
    picture(placeholderIcon, { name: 'close', index: 3 }),
    picture(placeholderIcon, { name: 'continue', index: 4 }),
  ],
});

import type { Color, PartSource } from '#kit';
import { darkText, text, whiteTextOn } from '#kit';
import { camp } from '../palette.ts';

/** A controller of goods and of their numbers: whether they do more than what is worn. */
export const than = { than: ['same', 'better', 'worse'] } as const;

const BETTER = '#2f8a3c';
const WORSE = '#c8382a';
const visibleOn = { than: ['better', 'worse'] };

export const thanColors = { than: { better: { color: BETTER }, worse: { color: WORSE } } } as const;

/** Up for what is better, down for what is worse. */
export const thanSign = (x: number, y: number): PartSource =>
  text('▲', {
    x,
    y,
    width: 26,
    height: 32,
    ...darkText(camp, 22),
    color: BETTER,
    visibleOn,
    pages: { than: { worse: { text: '▼', color: WORSE } } },
  });

const filled = (color: Color) => ({
  ...whiteTextOn(color, 24),
  color,
  outlineColor: '#ffffff' as const,
  outlineWidth: 4,
});

/** The same on a coloured ground. */
export const thanMark = (x: number, y: number): PartSource =>
  text('▲', {
    x,
    y,
    width: 30,
    height: 30,
    ...filled(BETTER),
    visibleOn,
    pages: { than: { worse: { text: '▼', color: WORSE } } },
  });

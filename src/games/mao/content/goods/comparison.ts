import type { Color, PartSource } from '#kit';
import { darkText, text, whiteTextOn } from '#kit';
import { camp } from '../palette.ts';

/** A controller that shows whether an item is better or worse than the equipped one. */
export const comparisonController = { than: ['same', 'better', 'worse'] } as const;

const BETTER_COLOR = '#2f8a3c';
const WORSE_COLOR = '#c8382a';
const onlyIfDifferent = { than: ['better', 'worse'] };

export const comparisonColors = {
  than: { better: { color: BETTER_COLOR }, worse: { color: WORSE_COLOR } },
} as const;

/** Points up if the item is better, and down if it is worse. */
export const comparisonArrow = (x: number, y: number): PartSource =>
  text('▲', {
    x,
    y,
    width: 26,
    height: 32,
    ...darkText(camp, 22),
    color: BETTER_COLOR,
    visibleOn: onlyIfDifferent,
    pages: { than: { worse: { text: '▼', color: WORSE_COLOR } } },
  });

const outlinedText = (color: Color) => ({
  ...whiteTextOn(color, 24),
  color,
  outlineColor: '#ffffff' as const,
  outlineWidth: 4,
});

/** The same arrow with a white outline, for coloured backgrounds. */
export const outlinedComparisonArrow = (x: number, y: number): PartSource =>
  text('▲', {
    x,
    y,
    width: 30,
    height: 30,
    ...outlinedText(BETTER_COLOR),
    visibleOn: onlyIfDifferent,
    pages: { than: { worse: { text: '▼', color: WORSE_COLOR } } },
  });

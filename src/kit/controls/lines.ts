import type { Color } from '../art/color.ts';
import type { Palette } from '../art/Palette.ts';
import { hudPanel } from '../art/widgets/panel.ts';
import type { ChildSource, ComponentSource } from '../describe.ts';
import { label, place, text } from '../describe.ts';
import { cover } from './cover.ts';
import { pinnedCenter } from './pinned.ts';
import { whiteTextOn } from './textStyles.ts';

const HINT_HEIGHT_PX = 50;

/** A line of text over the scene that says what to do next. */
export const hintLine = (name: string, palette: Palette, width = 520): ComponentSource =>
  label(name, width, HINT_HEIGHT_PX, {
    clickThrough: true,
    parts: [
      cover(hudPanel(palette), 0, 0, width, HINT_HEIGHT_PX),
      text('', {
        name: 'title',
        x: 14,
        width: width - 28,
        height: HINT_HEIGHT_PX - 2,
        ...whiteTextOn(palette.hud, 26),
      }),
    ],
  });

/** A `hintLine` named "hint" at the top centre of the screen. */
export const topHint = (
  name: string,
  palette: Palette,
  width?: number,
  options: Partial<ChildSource> = {},
): ChildSource => {
  const line = hintLine(name, palette, width);
  const centered = { x: (1280 - line.width) / 2, ...pinnedCenter };
  return place(line, { name: 'hint', y: 14, touchable: false, ...centered, ...options });
};

/**
 * A text that rises and fades out, for example above a player who has received coins: `playEffectOnce(map, words, x, y,
 * words.m_t0)`.
 */
export const floatingText = (name: string, color: Color, backgroundColor: Color): ComponentSource =>
  label(name, 320, 44, {
    anchor: [0.5, 0.5],
    clickThrough: true,
    parts: [text('', { name: 'title', width: 320, height: 44, ...whiteTextOn(backgroundColor, 32), color })],
    transitions: {
      t0: {
        steps: [
          { part: 'title', from: { y: 0, alpha: 1 }, to: { y: -75 }, ms: 1100, ease: 'quadOut' },
          { part: 'title', at: 850, to: { alpha: 0 }, ms: 250 },
        ],
      },
    },
  });

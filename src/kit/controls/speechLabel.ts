import type { Palette } from '../art/Palette.ts';
import { speechBubble } from '../art/widgets/bubbles.ts';
import type { ComponentSource } from '../describe.ts';
import { label, text } from '../describe.ts';
import { cover } from './cover.ts';
import { darkText } from './textStyles.ts';

/** A speech bubble with its anchor at the tip of its tail. */
export function speechLabel(name: string, palette: Palette, width = 280, height = 110): ComponentSource {
  return label(name, width, height, {
    anchor: [36 / width, 1],
    parts: [
      cover(speechBubble(), 0, 0, width, height),
      text('', {
        name: 'title',
        x: 18,
        y: 10,
        width: width - 36,
        height: height - 40,
        ...darkText(palette, 24),
      }),
    ],
  });
}

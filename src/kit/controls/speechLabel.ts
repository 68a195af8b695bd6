import type { Palette } from '../art/Palette.ts';
import { speechBubble } from '../art/widgets/bubbles.ts';
import type { ComponentSource } from '../describe.ts';
import { label, text } from '../describe.ts';
import { cover } from './cover.ts';
import { darkText } from './textStyles.ts';

/** A speech bubble. Its anchor is at the lower edge, where the tail is. */
export function speechLabel(name: string, palette: Palette, width = 280, height = 110): ComponentSource {
  /** The tail is near the left end, however wide the bubble is. */
  const tailX = 36;
  return label(name, width, height, {
    anchor: [tailX / width, 1],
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

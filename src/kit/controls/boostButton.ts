import type { Art } from '../art/Art.ts';
import type { Color } from '../art/color.ts';
import type { Palette } from '../art/Palette.ts';
import { roundButtonFace } from '../art/widgets/buttonFace.ts';
import { uiIcon } from '../art/widgets/uiIcon.ts';
import type { ComponentSource, PartSource } from '../describe.ts';
import { button, picture, shape, text } from '../describe.ts';
import { roundButton } from './buttons.ts';
import { whiteTextOn } from './textStyles.ts';

const SIZE = 84;
const line = { x: -16, width: SIZE + 32, height: 32 } as const;

/** Words on dark glass beneath a small round button: they are read over any scene. */
const wordsBeneath = (palette: Palette, words: string, pages: PartSource['pages'] = {}): PartSource[] => [
  shape('rect', {
    name: 'plate',
    x: -11,
    y: SIZE - 6,
    width: SIZE + 22,
    height: 32,
    radius: 12,
    color: palette.hud,
    alpha: 0.75,
  }),
  text(words, { name: 'name', ...line, y: SIZE - 7, ...whiteTextOn(palette.hud, 24), pages }),
];

/** Beside those that double something, and of their kind. */
export function captionBelowButton(
  name: string,
  palette: Palette,
  color: Color,
  icon: Art,
  words: string,
): ComponentSource {
  const round = roundButton(name, color, SIZE, icon);
  return { ...round, parts: [...round.parts, ...wordsBeneath(palette, words)] };
}

/** A picture of 46 px, and a few words. */
type Boost = readonly [art: Art, words: string];

/**
 * Doubles something for a video. Its controller "what" has a page for each boost; while "running" is on its second page,
 * "title" tells how long it still lasts, and "video" is gone.
 */
export function boostButton(
  name: string,
  palette: Palette,
  boosts: Readonly<Record<string, Boost>>,
): ComponentSource {
  const all = Object.entries(boosts);
  const [art, words] = all[0]![1];
  const onPages = <Look>(look: (boost: Boost) => Look) => ({
    what: Object.fromEntries(all.map(([page, boost]) => [page, look(boost)])),
  });
  return button(name, SIZE, SIZE, {
    anchor: [0.5, 0.5],
    controllers: { what: Object.keys(boosts), running: ['idle', 'running'] },
    parts: [
      picture(roundButtonFace('#e8604f', SIZE), {
        pages: { running: { running: { art: roundButtonFace('#4faf5a', SIZE) } } },
      }),
      picture(art, { x: 19, y: 8, pages: onPages(([art]) => ({ art })) }),
      picture(uiIcon('video', 32), { name: 'video', x: 54, y: -6, visibleOn: { running: ['idle'] } }),
      ...wordsBeneath(
        palette,
        words,
        onPages(([, text]) => ({ text })),
      ),
      text('', {
        name: 'title',
        ...line,
        y: SIZE - 38,
        ...whiteTextOn('#1f4a26', 24),
        visibleOn: { running: ['running'] },
      }),
    ],
  });
}

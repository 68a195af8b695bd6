import type { Art } from '../art/Art.ts';
import type { Color } from '../art/color.ts';
import type { Palette } from '../art/Palette.ts';
import { roundButtonFace } from '../art/widgets/buttonFace.ts';
import { videoBadge } from '../art/widgets/videoBadge.ts';
import type { ComponentSource, PartSource } from '../describe.ts';
import { button, picture, shape, text } from '../describe.ts';
import { roundButton } from './buttons.ts';
import { whiteTextOn } from './textStyles.ts';

const BUTTON_SIZE_PX = 84;
const captionArea = { x: -16, width: BUTTON_SIZE_PX + 32, height: 32 } as const;

/** A caption on a dark plate below a small round button, so that it is readable over any scene. */
const captionParts = (palette: Palette, caption: string, pages: PartSource['pages'] = {}): PartSource[] => [
  shape('rect', {
    name: 'plate',
    x: -11,
    y: BUTTON_SIZE_PX - 6,
    width: BUTTON_SIZE_PX + 22,
    height: 32,
    radius: 12,
    color: palette.hud,
    alpha: 0.75,
  }),
  text(caption, {
    name: 'name',
    ...captionArea,
    y: BUTTON_SIZE_PX - 7,
    ...whiteTextOn(palette.hud, 24),
    pages,
  }),
];

/** A round button that looks like a `boostButton`, for other actions beside it. */
export function buttonWithCaptionBelow(
  name: string,
  palette: Palette,
  color: Color,
  icon: Art,
  caption: string,
): ComponentSource {
  const round = roundButton(name, color, BUTTON_SIZE_PX, icon);
  return { ...round, parts: [...round.parts, ...captionParts(palette, caption)] };
}

/** `art` is 46 px wide. */
type Boost = readonly [art: Art, caption: string];

/**
 * A button that doubles something after a video. Its controller "what" has a page for each boost. On the page "running"
 * of the controller "running", "title" shows the remaining time, and the video icon is hidden.
 */
export function boostButton(
  name: string,
  palette: Palette,
  boosts: Readonly<Record<string, Boost>>,
): ComponentSource {
  const boostEntries = Object.entries(boosts);
  const [firstArt, firstCaption] = boostEntries[0]![1];
  const onBoostPages = <Value>(read: (boost: Boost) => Value) => ({
    what: Object.fromEntries(boostEntries.map(([page, boost]) => [page, read(boost)])),
  });
  return button(name, BUTTON_SIZE_PX, BUTTON_SIZE_PX, {
    anchor: [0.5, 0.5],
    controllers: { what: Object.keys(boosts), running: ['idle', 'running'] },
    parts: [
      picture(roundButtonFace('#e8604f', BUTTON_SIZE_PX), {
        pages: { running: { running: { art: roundButtonFace('#4faf5a', BUTTON_SIZE_PX) } } },
      }),
      picture(firstArt, { x: 19, y: 8, pages: onBoostPages(([art]) => ({ art })) }),
      picture(videoBadge(34), { name: 'video', x: 54, y: -6, visibleOn: { running: ['idle'] } }),
      ...captionParts(
        palette,
        firstCaption,
        onBoostPages(([, text]) => ({ text })),
      ),
      text('', {
        name: 'title',
        ...captionArea,
        y: BUTTON_SIZE_PX - 38,
        ...whiteTextOn('#1f4a26', 24),
        visibleOn: { running: ['running'] },
      }),
    ],
  });
}

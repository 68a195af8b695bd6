import type { Art } from '../art/Art.ts';
import type { Palette } from '../art/Palette.ts';
import { panel } from '../art/widgets/panel.ts';
import { RIBBON_HEIGHT, ribbon } from '../art/widgets/ribbon.ts';
import type { BasePartSource, ChildSource, PartSource } from '../describe.ts';
import { component, picture, place, text } from '../describe.ts';
import { closeButton } from './buttons.ts';
import { cover } from './cover.ts';
import { whiteTextOn } from './textStyles.ts';

/** Backdrops are wider than the design, so they start to the left of it. */
const BACKDROP_X = -160;
/** Distance by which the ribbon rises above the panel. */
export const RIBBON_OVERHANG_PX = 40;

export interface WindowFrameOptions {
  readonly title: string;
  /** Changes of the title on pages of a controller: `{ result: { lost: { text: '落水了！' } } }`. */
  readonly titlePages?: PartSource['pages'];
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** By default, as wide as the title needs. */
  readonly ribbonWidth?: number;
  /** False for windows that require an answer. */
  readonly hasCloseButton?: boolean;
}

/** The basic parts of a window: its panel, a ribbon with "title", and "closeBtn". */
export function windowFrame(palette: Palette, options: WindowFrameOptions): PartSource[] {
  const { title, titlePages, x, y, width, height, hasCloseButton = true } = options;
  const ribbonWidth = options.ribbonWidth ?? ribbonWidthFor(title);
  const titleOnRibbon = ribbonTitle(palette, title, {
    name: 'title',
    x: x + (width - ribbonWidth) / 2,
    y: y - RIBBON_OVERHANG_PX,
    width: ribbonWidth,
    pages: titlePages,
  });
  return [
    cover(panel(palette), x, y, width, height),
    ...titleOnRibbon,
    ...(hasCloseButton ? [windowCloseButton(options)] : []),
  ];
}

/** Returns the width of a ribbon whose title has the normal size. */
function ribbonWidthFor(title: string): number {
  const minWidth = 320;
  const characterWidth = 42;
  const spaceAtEnds = 190;
  return Math.max(minWidth, title.length * characterWidth + spaceAtEnds);
}

interface RibbonTitleOptions extends Pick<BasePartSource, 'name' | 'pages'> {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly size?: number;
}

/** A ribbon with a title, for screens without a window frame. */
export function ribbonTitle(palette: Palette, title: string, options: RibbonTitleOptions): PartSource[] {
  const { name, x, y, width, size = 40, pages } = options;
  // The title is on the front part of the ribbon. Behind it, the two ends hang a little lower.
  const frontHeight = 70;
  const endWidth = 60;
  return [
    cover(ribbon(palette.main, palette.roundness), x, y, width, RIBBON_HEIGHT),
    text(title, {
      x: x + endWidth,
      y,
      width: width - 2 * endWidth,
      height: frontHeight,
      name,
      pages,
      ...whiteTextOn(palette.main, size),
    }),
  ];
}

export interface WindowBackgroundOptions extends Omit<WindowFrameOptions, 'hasCloseButton' | 'titlePages'> {
  /** For a window as large as the screen: one picture or several parts. */
  readonly backdrop?: Art | readonly PartSource[];
}

/** The round button in the upper right corner of a window frame. */
export function windowCloseButton(
  { x, y, width }: Pick<WindowFrameOptions, 'x' | 'y' | 'width'>,
  options: BasePartSource = {},
): ChildSource {
  return place(closeButton('CloseButton'), { name: 'closeBtn', x: x + width - 18, y: y + 18, ...options });
}

/**
 * Puts the whole window frame into one child, for windows whose code relies on the positions of the other children.
 * `extraParts` are drawn on the panel; their coordinates are relative to the window.
 *
 *     const frame = { title: '商店', x: 200, y: 90, width: 880, height: 560, backdrop: seaside(p) };
 *     parts: pinToCenter([
 *       windowBackground('ShopGround', p, frame),
 *       list(goods, { name: 'list', index: 1, … }),
 *       windowCloseButton(frame, { index: 4 }),
 *     ]),
 */
export function windowBackground(
  name: string,
  palette: Palette,
  options: WindowBackgroundOptions,
  extraParts: readonly PartSource[] = [],
): ChildSource {
  const { x, y, width, height, backdrop = [] } = options;
  const parts = [
    ...('svg' in backdrop ? [picture(backdrop, { x: BACKDROP_X })] : backdrop),
    ...windowFrame(palette, { ...options, hasCloseButton: false }),
    ...extraParts,
  ];
  return place(component(name, x + width, y + height, { clickThrough: true, parts }));
}

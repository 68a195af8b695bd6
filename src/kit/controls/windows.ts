import type { Art } from '../art/Art.ts';
import type { Palette } from '../art/Palette.ts';
import { speechBubble } from '../art/widgets/bubbles.ts';
import { innerPanel, panel } from '../art/widgets/panel.ts';
import { RIBBON_HEIGHT, ribbon } from '../art/widgets/ribbon.ts';
import { sign } from '../art/widgets/signs.ts';
import type { ChildSource, ComponentSource, PartSource, PlaceSource } from '../describe.ts';
import { component, label, picture, place, text } from '../describe.ts';
import { closeButton, dangerButton, loudButton, normalButton, quietButton } from './buttons.ts';
import { cover } from './cover.ts';
import { inked, rimmed } from './letters.ts';

/** Backdrops are wider than most screens. */
const BACKDROP_X = -160;
/** How far the ribbon stands above the panel. */
const RIBBON_ABOVE = 40;

export interface WindowSource {
  readonly title: string;
  /** What becomes of the title on other pages: `{ result: { lost: { text: '落水了！' } } }`. */
  readonly titlePages?: PartSource['pages'];
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** Otherwise as long as the title needs. */
  readonly ribbonWidth?: number;
  /** Without the round button in the corner, for windows that ask for an answer. */
  readonly closes?: boolean;
}

/** What every window begins with: its panel, its title on a ribbon ("title") and "closeBtn". */
export function windowFrame(palette: Palette, source: WindowSource): PartSource[] {
  const { title, titlePages: pages, x, y, width, height, closes = true } = source;
  const ribbonWidth = source.ribbonWidth ?? Math.max(320, title.length * 42 + 190);
  const ribbonX = x + (width - ribbonWidth) / 2;
  return [
    cover(panel(palette), x, y, width, height),
    ...ribbonTitle(palette, title, {
      name: 'title',
      x: ribbonX,
      y: y - RIBBON_ABOVE,
      width: ribbonWidth,
      pages,
    }),
    ...(closes ? [windowCloser(source)] : []),
  ];
}

interface RibbonSource extends Pick<PlaceSource, 'name' | 'pages'> {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly size?: number;
}

/** A title on its ribbon, two parts, for windows that have no such frame. */
export function ribbonTitle(palette: Palette, title: string, source: RibbonSource): PartSource[] {
  const { x, y, width, size = 40, ...options } = source;
  return [
    cover(ribbon(palette.main, palette.round), x, y, width, RIBBON_HEIGHT),
    text(title, { x: x + 60, y, width: width - 120, height: 70, ...options, ...rimmed(palette.main, size) }),
  ];
}

export interface GroundSource extends Omit<WindowSource, 'closes' | 'titlePages'> {
  /** For a window as large as the screen: a backdrop, or the parts of one. */
  readonly behind?: Art | readonly PartSource[];
}

/** The round button in the corner of a frame. */
export function windowCloser(
  { x, y, width }: Pick<WindowSource, 'x' | 'y' | 'width'>,
  options: PlaceSource = {},
): ChildSource {
  return place(closeButton('CloseButton'), { name: 'closeBtn', x: x + width - 18, y: y + 18, ...options });
}

/**
 * A frame as one single child, for windows whose other children have places that code relies on. `more` lies on
 * its panel, at places of the window.
 *
 *     const frame = { title: '商店', x: 200, y: 90, width: 880, height: 560, behind: seaside(p) };
 *     parts: inMiddle([
 *       windowGround('ShopGround', p, frame),
 *       list(goods, { name: 'list', index: 1, … }),
 *       windowCloser(frame, { index: 4 }),
 *     ]),
 */
export function windowGround(
  name: string,
  palette: Palette,
  source: GroundSource,
  more: readonly PartSource[] = [],
): ChildSource {
  const { x, y, width, height, behind = [] } = source;
  const parts = [
    ...('svg' in behind ? [picture(behind, { x: BACKDROP_X })] : behind),
    ...windowFrame(palette, { ...source, closes: false }),
    ...more,
  ];
  return place(component(name, x + width, y + height, { hollow: true, parts }));
}

/** Keeps parts in the middle of wide screens, each at its place to the others. */
export const inMiddle = (parts: readonly PartSource[]): PartSource[] =>
  parts.map((part) => ({ hold: ['middle', 'start'], ...part }));

interface PauseSource {
  readonly id?: string;
  /** What the game's code calls the two buttons. */
  readonly home: string;
  readonly goOn: string;
  /** Their places among the children. */
  readonly homeIndex?: number;
  readonly goOnIndex?: number;
}

/** A game's pause: go home, or go on. `PauseWindow` is its code. */
export function pauseWindow(name: string, palette: Palette, source: PauseSource): ComponentSource {
  const { id, home, goOn, homeIndex = 3, goOnIndex = 4 } = source;
  const [width, height] = [560, 270];
  const [buttonWidth, buttonHeight, gap] = [210, 76, 40];
  const top = RIBBON_ABOVE;
  const y = 136;
  const buttons = [
    place(quietButton(`${name}Home`, palette, buttonWidth, buttonHeight, sign('home', 40)), {
      name: home,
      index: homeIndex,
      x: (width - gap) / 2 - buttonWidth,
      y,
      title: '回家',
    }),
    place(loudButton(`${name}GoOn`, palette, buttonWidth, buttonHeight, sign('play', 40)), {
      name: goOn,
      index: goOnIndex,
      x: (width + gap) / 2,
      y,
      title: '继续',
    }),
  ];
  const frame = { title: '休息一下', x: 0, y: top, width, height: height - top };
  return component(name, width, height, {
    id,
    parts: [
      windowGround(`${name}Ground`, palette, frame),
      ...(homeIndex < goOnIndex ? buttons : buttons.reverse()),
    ],
  });
}

interface DialogSource {
  readonly width?: number;
  readonly height?: number;
  readonly title?: string;
  readonly message?: string;
  readonly yes?: string;
  /** What it asks for cannot be undone. */
  readonly warns?: boolean;
}

/** A question with two answers: parts "title", "message", "noBtn" and "yesBtn". */
export function dialog(name: string, palette: Palette, source: DialogSource = {}): ComponentSource {
  const { width = 620, height = 400, title = '提示', message = '', yes = '确定', warns = false } = source;
  const yesButton = warns ? dangerButton : loudButton;
  const [buttonWidth, buttonHeight] = [200, 66];
  const buttons = { y: height - buttonHeight - 36 };
  const top = RIBBON_ABOVE;
  return component(name, width, height, {
    anchor: [0.5, 0.5],
    parts: [
      ...windowFrame(palette, { title, x: 0, y: top, width, height: height - top, closes: false }),
      cover(innerPanel(palette), 36, top + 56, width - 72, buttons.y - top - 80),
      text(message, {
        name: 'message',
        x: 56,
        y: top + 66,
        width: width - 112,
        height: buttons.y - top - 100,
        ...inked(palette, 28),
      }),
      place(normalButton(`${name}No`, palette, buttonWidth, buttonHeight), {
        name: 'noBtn',
        x: width / 2 - buttonWidth - 20,
        title: '取消',
        ...buttons,
      }),
      place(yesButton(`${name}Yes`, palette, buttonWidth, buttonHeight), {
        name: 'yesBtn',
        x: width / 2 + 20,
        title: yes,
        ...buttons,
      }),
    ],
  });
}

/** What somebody says, held by the tip of its tail. */
export function speech(name: string, palette: Palette, width = 280, height = 110): ComponentSource {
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
        ...inked(palette, 24),
      }),
    ],
  });
}

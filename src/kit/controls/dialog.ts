import type { Palette } from '../art/Palette.ts';
import { innerPanel } from '../art/widgets/panel.ts';
import type { ComponentSource } from '../describe.ts';
import { component, place, text } from '../describe.ts';
import { dangerButton, loudButton, normalButton } from './buttons.ts';
import { cover } from './cover.ts';
import { inked } from './letters.ts';
import { RIBBON_ABOVE, windowFrame } from './windowFrame.ts';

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

/*
 * Builds a confirmation window from a shared frame, an inner panel behind the message, and two
 * buttons side by side. The layout is worked out from the lower edge upwards: the button row is
 * fixed first, and the panel and message get the height left above it. Callers that change the
 * height therefore resize only the frame, the panel and the message.
 */
import type { Palette } from '../art/Palette.ts';
import { innerPanel } from '../art/widgets/panel.ts';
import type { ComponentSource } from '../describe.ts';
import { component, place, text } from '../describe.ts';
import { dangerButton, normalButton, primaryButton } from './buttons.ts';
import { cover } from './cover.ts';
import { darkText } from './textStyles.ts';
import { RIBBON_OVERHANG_PX, windowFrame } from './windowFrame.ts';

interface DialogOptions {
  readonly width?: number;
  readonly height?: number;
  readonly title?: string;
  readonly message?: string;
  readonly confirmText?: string;
  /** Shows a red button, because the action can't be undone. */
  readonly isDangerous?: boolean;
}

/** A question with two answers. Its parts are "title", "message", "noBtn" and "yesBtn". */
export function dialog(name: string, palette: Palette, options: DialogOptions = {}): ComponentSource {
  // Defaults replace only missing or undefined options; an empty string is passed on as it is.
  const {
    width = 620,
    height = 400,
    title = '提示',
    message = '',
    confirmText = '确定',
    isDangerous = false,
  } = options;
  const yesButton = isDangerous ? dangerButton : primaryButton;
  // The pair needs 440 px with its 40 px gap. At width 620 it runs from x = 90 to 530.
  const [buttonWidth, buttonHeight] = [200, 66];
  // At height 400, y is 400 - 66 - 36 = 298, so the panel ends at 274 and the message at 264. The
  // height must exceed `panelY` + 202, or the message has no room.
  const buttonPosition = { y: height - buttonHeight - 36 };
  // Moves the frame down and shortens it equally, so its lower edge stays at `height`.
  const panelY = RIBBON_OVERHANG_PX;
  return component(name, width, height, {
    anchor: [0.5, 0.5],
    parts: [
      ...windowFrame(palette, {
        title,
        x: 0,
        y: panelY,
        width,
        height: height - panelY,
        hasCloseButton: false,
      }),
      cover(innerPanel(palette), 36, panelY + 56, width - 72, buttonPosition.y - panelY - 80),
      text(message, {
        name: 'message',
        x: 56,
        y: panelY + 66,
        width: width - 112,
        height: buttonPosition.y - panelY - 100,
        ...darkText(palette, 28),
      }),
      place(normalButton(`${name}No`, palette, buttonWidth, buttonHeight), {
        name: 'noBtn',
        x: width / 2 - buttonWidth - 20,
        title: '取消',
        ...buttonPosition,
      }),
      place(yesButton(`${name}Yes`, palette, buttonWidth, buttonHeight), {
        name: 'yesBtn',
        x: width / 2 + 20,
        title: confirmText,
        ...buttonPosition,
      }),
    ],
  });
}

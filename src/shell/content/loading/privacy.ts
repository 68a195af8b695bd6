/*
 * Builds the privacy dialog from a window frame, a sheet with the text and two buttons. The mode
 * controller selects its use: asks shows both buttons, while reads hides the declining one and
 * centres the other. The platform controller has the same pages in the dialog and in the sheet,
 * where the pages without consent swap in the other wording.
 */
import {
  component,
  cover,
  innerPanel,
  place,
  primaryButton,
  shape,
  subtleButton,
  text,
  windowFrame,
} from '#kit';
import { park } from '../park.ts';
import { pagesWithoutConsent, platformPages } from '../platforms.ts';
import { privacyText, privacyTextWithoutConsent } from './privacyText.ts';

const [WIDTH, HEIGHT] = [1060, 700];
/**
 * Leaves 44 free on both sides, so the paper is 972 wide, and ends at y 580, which is 20 above the
 * buttons.
 */
const PAPER_AREA = { x: 44, y: 96, width: WIDTH - 88, height: 484 } as const;
const BUTTON_AREA = { width: 230, height: 72, y: 600 } as const;

/**
 * Has no close button, so the frame itself offers no way around the question.
 */
const frame = component('PrivacyFrame', WIDTH, HEIGHT, {
  parts: [
    ...windowFrame(park, {
      title: '隐私保护提示',
      x: 0,
      y: 42,
      width: WIDTH,
      height: HEIGHT - 42,
      hasCloseButton: false,
    }),
    cover(innerPanel(park), PAPER_AREA.x, PAPER_AREA.y, PAPER_AREA.width, PAPER_AREA.height),
  ],
});

/** The complete privacy text. It fits without scrolling. */
const ysComp = component('ysComp', PAPER_AREA.width, PAPER_AREA.height, {
  id: 'n7w1p',
  controllers: { c1: ['0'], platform: platformPages },
  parts: [
    text(privacyText, {
      name: 'content',
      index: 0,
      x: 24,
      y: 10,
      width: PAPER_AREA.width - 48,
      height: PAPER_AREA.height - 20,
      size: 24,
      leading: 9,
      color: park.ink,
      valign: 'middle',
      autoSize: 'shrink',
      pages: {
        platform: Object.fromEntries(
          pagesWithoutConsent.map((page) => [page, { text: privacyTextWithoutConsent }]),
        ),
      },
    }),
  ],
});

/**
 * While asking, the buttons start at x 280 and 550, which leaves a gap of 40 around the centre at
 * 530. While reading, the remaining button moves to 415, the middle of the dialog.
 */
export const privacyComp = component('privacyComp', WIDTH, HEIGHT, {
  controllers: { platform: platformPages, mode: ['asks', 'reads'] },
  parts: [
    place(frame),
    place(ysComp, { name: 'ys', index: 1, x: PAPER_AREA.x, y: PAPER_AREA.y }),
    place(primaryButton('AgreeButton', park, BUTTON_AREA.width, BUTTON_AREA.height), {
      name: 'Btnyes',
      index: 2,
      x: WIDTH / 2 + 20,
      y: BUTTON_AREA.y,
      title: '同意',
      pages: { mode: { reads: { x: (WIDTH - BUTTON_AREA.width) / 2 } } },
    }),
    shape('none', { name: 'n3', index: 3 }),
    place(subtleButton('DeclineButton', park, BUTTON_AREA.width, BUTTON_AREA.height), {
      name: 'Btnno',
      index: 4,
      x: WIDTH / 2 - 20 - BUTTON_AREA.width,
      y: BUTTON_AREA.y,
      title: '不同意',
      visibleOn: { mode: ['asks'] },
    }),
  ],
});

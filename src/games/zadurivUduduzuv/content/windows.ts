/*
 * Builds the pause window and the result window. The result window serves both endings: `result`
 * switches the title and the picture, while `revive` independently switches between two rows of
 * buttons.
 */
import {
  component,
  normalButton,
  pauseWindow,
  picture,
  place,
  primaryButton,
  subtleButton,
  uiIcon,
  windowFrame,
} from '#kit';
import { caughtScene, escapedScene, pauseScene } from './endings.ts';
import { night } from './palette.ts';

const homeIcon = uiIcon('home', 40);

export const PauseWnd = pauseWindow('PauseWnd', night, {
  homeButtonName: 'backBtn',
  resumeButtonName: 'continue',
  illustration: { scene: pauseScene, note: '他也跑不动了，等你继续追' },
});

/**
 * Shared by all buttons of the result window, so that both arrangements stay in one line.
 */
const buttonRow = { y: 408 } as const;

/**
 * Without an offer, home and retry take x 150 to 360 and 380 to 610. With one, `homeBtn2` replaces
 * `homeBtn` at 30, the revive button appears at 255, and retry moves to 500 and ends at 730. Both
 * rows are centred in the width of 760.
 */
export const resultComp = component('resultComp', 760, 520, {
  id: 'n2cddh',
  controllers: { result: ['beaten', 'escaped'], revive: ['none', 'offered'] },
  parts: [
    ...windowFrame(night, {
      title: '抓住他了！',
      titlePages: { result: { escaped: { text: '让他跑了！' } } },
      x: 0,
      y: 40,
      width: 760,
      height: 480,
      hasCloseButton: false,
    }),
    place(subtleButton('HomeButton', night, 210, 76, homeIcon), {
      name: 'homeBtn',
      index: 3,
      x: 150,
      ...buttonRow,
      title: '回家',
      visibleOn: { revive: ['none'] },
    }),
    place(normalButton('AgainButton', night, 230, 76, uiIcon('again', 40)), {
      name: 'retryBtn',
      index: 4,
      x: 380,
      ...buttonRow,
      title: '再来',
      pages: { revive: { offered: { x: 500 } } },
    }),
    picture(caughtScene, {
      index: 5,
      x: 40,
      y: 108,
      pages: { result: { escaped: { art: escapedScene } } },
    }),
    picture(null, { index: 6 }),
    place(subtleButton('HomeButton', night, 210, 76, homeIcon), {
      name: 'homeBtn2',
      index: 7,
      x: 30,
      ...buttonRow,
      title: '回家',
      visibleOn: { revive: ['offered'] },
    }),
    place(primaryButton('VideoButton', night, 230, 76, uiIcon('video', 40)), {
      name: 'reviveBtn',
      index: 8,
      x: 255,
      ...buttonRow,
      title: '继续追',
      visibleOn: { revive: ['offered'] },
    }),
  ],
});

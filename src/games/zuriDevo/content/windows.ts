/*
 * Builds the pause window and the window that appears after a level is won or lost. The result
 * window contains its buttons and texts for all outcomes, and three controllers choose what is
 * visible, where it stands and what it says. `result` swaps the title and the picture, `goesOn`
 * covers the end of the last level, and `revive` switches between a row of two buttons and a row
 * of three.
 */
import {
  component,
  darkText,
  normalButton,
  pauseWindow,
  picture,
  place,
  primaryButton,
  subtleButton,
  text,
  uiIcon,
  windowFrame,
} from '#kit';
import { islands } from './palette.ts';
import { lostScene, pauseScene, wonScene } from './scenes.ts';

const homeIcon = uiIcon('home', 40);
const retryIcon = uiIcon('again', 40);

export const PauseWnd = pauseWindow('PauseWnd', islands, {
  id: 'ete41k',
  homeButtonName: 'homeBtn',
  resumeButtonName: 'continueBtn',
  illustration: { scene: pauseScene, note: '绳子松一松，歇好了再跳' },
});

/**
 * The text about the finished game covers y 392 to 434, so buttons at their usual 422 would
 * overlap it. At 446 they end at 522, still inside the frame, which ends at 556.
 */
const buttonBelowText = { y: 446 } as const;

/**
 * Without a revive offer, two buttons fill x 150 to 610; with one, three buttons fill 30 to 730.
 * Both rows are centred in the width of 760.
 */
export const ResultWnd = component('ResultWnd', 760, 556, {
  controllers: { result: ['won', 'lost'], goesOn: ['next', 'fromFirst'], revive: ['none', 'offered'] },
  parts: [
    ...windowFrame(islands, {
      title: '过关啦！',
      titlePages: {
        result: { lost: { text: '落水了！' } },
        goesOn: { fromFirst: { text: '全部通关！' } },
      },
      x: 0,
      y: 40,
      width: 760,
      height: 516,
      hasCloseButton: false,
    }),
    place(subtleButton('HomeButton', islands, 210, 76, homeIcon), {
      name: 'homeBtn',
      index: 3,
      x: 30,
      y: 422,
      title: '回家',
      visibleOn: { revive: ['offered'] },
    }),
    place(primaryButton('VideoButton', islands, 230, 76, uiIcon('video', 40)), {
      name: 'reviveBtn',
      index: 4,
      x: 255,
      y: 422,
      title: '复活',
      visibleOn: { revive: ['offered'] },
    }),
    picture(wonScene, {
      index: 5,
      x: 40,
      y: 108,
      pages: { result: { lost: { art: lostScene } } },
    }),
    place(subtleButton('HomeButton', islands, 210, 76, homeIcon), {
      name: 'exitBtn',
      index: 6,
      x: 150,
      y: 422,
      title: '回家',
      visibleOn: { revive: ['none'] },
      pages: { goesOn: { fromFirst: buttonBelowText } },
    }),
    place(normalButton('NextButton', islands, 230, 76, uiIcon('forward', 40)), {
      name: 'nextBtn',
      index: 7,
      x: 380,
      y: 422,
      title: '下一关',
      pages: {
        result: { lost: { text: '重来', art: retryIcon } },
        goesOn: { fromFirst: { ...buttonBelowText, text: '从头玩', art: retryIcon } },
        revive: { offered: { x: 500 } },
      },
    }),
    text('三关都闯过了！再玩就从第一关开始', {
      x: 40,
      y: 392,
      width: 680,
      height: 42,
      visibleOn: { goesOn: ['fromFirst'] },
      ...darkText(islands, 26),
    }),
  ],
});

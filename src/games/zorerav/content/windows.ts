/*
 * Builds four pop-up windows from one palette and a few scenes with their texts: the result, the
 * offer to save at a checkpoint, the way back to it, and the pause. The windows hold no logic. The
 * result window and the one for the way back have controllers, and whoever opens them has to
 * select the pages, which then choose texts, icons, scenes and buttons. The two checkpoint windows
 * share one frame and one scene.
 */
import type { ComponentSource, Palette } from '#kit';
import {
  component,
  darkText,
  normalButton,
  pauseWindow,
  place,
  primaryButton,
  subtleButton,
  text,
  uiIcon,
  windowBackground,
  windowCloseButton,
} from '#kit';

interface SceneWithText {
  readonly text: string;
  readonly scene: ComponentSource;
}

interface WindowSource {
  readonly palette: Palette;
  /**
   * Also the base for the result window: its scene gives the size for all three endings, and its
   * text shows unless a page replaces it.
   */
  readonly won: SceneWithText;
  /** Shown instead of `won` after the last level. */
  readonly wonLastLevel: SceneWithText;
  readonly lost: SceneWithText;
  readonly pause: SceneWithText;
  /**
   * The player next to a checkpoint or, on the page `none` of `c1`, below one that they don't have yet. On the page
   * `none` of `flags`, there is no checkpoint.
   */
  readonly checkpointScene: ComponentSource;
  /**
   * Becomes the id of `SaveWnd`; the other windows get none here.
   */
  readonly offerWindowId?: string;
}

const [BUTTON_WIDTH, BUTTON_HEIGHT] = [220, 76];

/** Creates the pop-up windows of a game. */
export function windows({
  palette,
  won,
  wonLastLevel,
  lost,
  pause,
  checkpointScene,
  offerWindowId,
}: WindowSource) {
  const homeIcon = uiIcon('home', 40);
  const retryIcon = uiIcon('again', 40);
  const resultWindow = { title: '', x: 0, y: 40, width: 720, height: 490, ribbonWidth: 420 };
  // The two controllers are independent. With `won` and `fromFirst`, both the scene of `won` and
  // that of `wonLastLevel` are visible, so the latter has to come last in `parts` to lie on top.
  // The names and pages must match those of `ResultWnd`, which this component follows.
  const resultScenes = component('Endings', won.scene.width, won.scene.height, {
    clickThrough: true,
    controllers: { result: ['won', 'lost'], goesOn: ['next', 'fromFirst'] },
    parts: [
      place(won.scene, { visibleOn: { result: ['won'] } }),
      place(lost.scene, { visibleOn: { result: ['lost'] } }),
      place(wonLastLevel.scene, { visibleOn: { goesOn: ['fromFirst'] } }),
    ],
  });
  const checkpointWindow = { title: '存档点', x: 0, y: 40, width: 600, height: 440 };
  // The options are spread last so that a caller can override the defaults, though the windows
  // below only add a `visibleOn`. The text ends at 288 + 76 = 364, just above the buttons at 372.
  const message = (content: string, options = {}) =>
    text(content, { x: 40, y: 288, width: 520, height: 76, ...darkText(palette, 26), ...options });
  // Centers the scene whatever its width: one of 400 in the window of 600 would start at x = 100.
  const scenePosition = { x: (checkpointWindow.width - checkpointScene.width) / 2, y: 110 };
  const buttonPlacement = { y: 372, width: BUTTON_WIDTH, height: BUTTON_HEIGHT };

  // The height is the window's offset plus its own height, 40 + 490 = 530. Both buttons keep their
  // name and place on all pages; only the title and icon of `closeBtn` change, so the code behind
  // it has to tell from the result what a press means.
  const ResultWnd = component('ZoreravResultWnd', 720, 530, {
    controllers: { result: ['won', 'lost'], goesOn: ['next', 'fromFirst'] },
    parts: [
      windowBackground('ResultGround', palette, resultWindow),
      text('闯关成功！', {
        name: 'title',
        x: 210,
        width: 300,
        height: 70,
        size: 40,
        color: '#ffffff',
        align: 'center',
        valign: 'middle',
        pages: {
          result: { lost: { text: '被追上啦！' } },
          goesOn: { fromFirst: { text: '全部通关！' } },
        },
      }),
      place(resultScenes, { x: 50, y: 108, followsParent: ['result', 'goesOn'] }),
      place(subtleButton('HomeButton', palette, BUTTON_WIDTH, BUTTON_HEIGHT, homeIcon), {
        name: 'homeBtn',
        index: 3,
        x: 120,
        y: 424,
        title: '回家',
      }),
      place(primaryButton('NextButton', palette, BUTTON_WIDTH, BUTTON_HEIGHT, uiIcon('forward', 40)), {
        name: 'closeBtn',
        index: 4,
        x: 380,
        y: 424,
        title: '下一关',
        pages: {
          result: { lost: { text: '再来', art: retryIcon } },
          goesOn: { fromFirst: { text: '从头再来', art: retryIcon } },
        },
      }),
      text(won.text, {
        name: 'feat',
        x: 60,
        y: 366,
        width: 600,
        height: 46,
        ...darkText(palette, 26),
        pages: {
          result: { lost: { text: lost.text } },
          goesOn: { fromFirst: { text: wonLastLevel.text } },
        },
      }),
    ],
  });

  // The scene has no `followsParent` here, as this window has no controllers to follow. The button
  // is wider than the others, and x = 170 centers it: 170 + 260 + 170 = 600.
  const SaveWnd = component('SaveWnd', checkpointWindow.width, checkpointWindow.y + checkpointWindow.height, {
    id: offerWindowId,
    parts: [
      windowBackground('SaveGround', palette, checkpointWindow, [
        place(checkpointScene, scenePosition),
        message('在这里插上你的旗子？\n被追上之前，随时可以回到这里。'),
      ]),
      windowCloseButton(checkpointWindow, { index: 1 }),
      place(primaryButton('BuyButton', palette, 260, BUTTON_HEIGHT, uiIcon('video', 40)), {
        name: 'saveBtn',
        index: 2,
        x: 170,
        y: buttonPlacement.y,
        title: '存档',
      }),
    ],
  });

  // `goBtn` and `okBtn` lie on the same spot, and `c1` shows exactly one of them. The last message
  // depends on `flags` alone, so `flags` should be `none` only together with `c1` on `none`;
  // otherwise two messages would overlap.
  const ToSaveWnd = component(
    'ZoreravToSaveWnd',
    checkpointWindow.width,
    checkpointWindow.y + checkpointWindow.height,
    {
      controllers: { c1: ['has', 'none'], flags: ['some', 'none'] },
      parts: [
        windowBackground('ToSaveGround', palette, checkpointWindow),
        windowCloseButton(checkpointWindow, { index: 1 }),
        place(primaryButton('GoButton', palette, BUTTON_WIDTH, BUTTON_HEIGHT, uiIcon('flag', 40)), {
          name: 'goBtn',
          index: 2,
          x: 190,
          y: buttonPlacement.y,
          title: '回去',
          visibleOn: { c1: ['has'] },
        }),
        place(normalButton('OkButton', palette, BUTTON_WIDTH, BUTTON_HEIGHT), {
          name: 'okBtn',
          index: 3,
          x: 190,
          y: buttonPlacement.y,
          title: '知道了',
          visibleOn: { c1: ['none'] },
        }),
        place(checkpointScene, { ...scenePosition, followsParent: ['c1', 'flags'] }),
        message('回到你插旗子的地方？', { visibleOn: { c1: ['has'] } }),
        message('还没有旗子。\n第1关高处的绿旗能存档。', { visibleOn: { c1: ['none'], flags: ['some'] } }),
        message('这一关没有旗子，\n一口气跑到终点！', { visibleOn: { flags: ['none'] } }),
      ],
    },
  );

  const PauseWnd = pauseWindow('PauseWnd', palette, {
    homeButtonName: 'homeBtn',
    resumeButtonName: 'closeBtn',
    homeButtonIndex: 1,
    resumeButtonIndex: 2,
    illustration: { scene: pause.scene, note: pause.text },
  });
  // `satisfies` checks that each value is a component but keeps the exact keys in the return type,
  // so callers can destructure the windows by name.
  return { ResultWnd, SaveWnd, ToSaveWnd, PauseWnd } satisfies Record<string, ComponentSource>;
}

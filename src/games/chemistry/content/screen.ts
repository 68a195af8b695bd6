import {
  art,
  box,
  Chance,
  component,
  darkText,
  disc,
  faded,
  hintLine,
  hudButton,
  label,
  pauseWindow,
  picture,
  place,
  pointingHand,
  primaryButton,
  radialGradient,
  shake,
  subtleButton,
  text,
  times,
  uiIcon,
  whiteTextOn,
  windowFrame,
} from '#kit';
import { labTableTop } from './bench.ts';
import { explosionScene } from './explosionScene.ts';
import { labMenu, MENU_WIDTH } from './menu.ts';
import { lab } from './palette.ts';
import { pauseScene } from './pauseScene.ts';
import { pictures } from './pictures.ts';

/** The buttons are at the bottom, where they don't cover the bulb of a dropper that is in a tube or bottle. */
const bottomLeftSlot = (i: number) => ({ x: 22 + i * 86, y: 650, pin: ['start', 'end'] }) as const;

/** Narrow enough not to cover the two droppers at the start of a lesson. */
const STEP_HINT_WIDTH = 344;
/** The menu, the hint and the buttons: pause, clear the table (`czBtn`) and the unused `tsBtn`. */
export const labControls = component('GameUI', 1280, 720, {
  clickThrough: true,
  parts: [
    place(hudButton('PauseButton', lab, 'pause', 64), { name: 'pauseBtn', ...bottomLeftSlot(0) }),
    place(labMenu, { name: 'menu', x: 1280 - MENU_WIDTH, pin: ['end', 'stretch'] }),
    place(hudButton('HintButton', lab, 'question', 64), { name: 'tsBtn', ...bottomLeftSlot(2) }),
    place(hudButton('ClearButton', lab, 'again', 64), { name: 'czBtn', ...bottomLeftSlot(1) }),
    place(hintLine('StepHint', lab, STEP_HINT_WIDTH), {
      name: 'hint',
      x: 182,
      y: 12,
    }),
  ],
});

const random = new Chance(9);
const sootColor = '#1d1416';
/** Soot around the edge of the screen after an explosion. */
const sootyScreenEdge = art(
  640,
  360,
  box(
    0,
    0,
    640,
    360,
    0,
    radialGradient(faded(sootColor, 0), faded(sootColor, 0), faded(sootColor, 0.5), faded(sootColor, 0.8)),
  ) +
    times(26, (i) => {
      const angle = (i / 26) * Math.PI * 2;
      const radiusShare = random.between(0.86, 1.05);
      const [x, y] = [320 + Math.cos(angle) * 320 * radiusShare, 180 + Math.sin(angle) * 180 * radiusShare];
      return disc(
        +x.toFixed(0),
        +y.toFixed(0),
        +random.between(20, 52).toFixed(0),
        sootColor,
        ' opacity=".22"',
      );
    }),
);

const emptyLayer = (name: string) => component(name, 1280, 720, { clickThrough: true, parts: [] });

/** The laboratory. After an explosion, there is soot around the edge of the screen. */
export const labScreen = component('ChemistryWnd', 1280, 720, {
  controllers: { bz: ['whole', 'exploded'] },
  parts: [
    place(labTableTop, { name: 'bench', pin: ['stretch', 'stretch'] }),
    place(emptyLayer('LabTable'), { name: 'game' }),
    place(labControls, { name: 'gameUI', pin: ['stretch', 'stretch'] }),
    place(emptyLayer('DragLayer'), { name: 'dragLayer' }),
    picture(null, {
      name: 'explosion',
      x: 640,
      y: 360,
      width: 900,
      height: 900,
      anchor: [0.5, 0.5],
      pin: ['middle', 'middle'],
      visible: false,
    }),
    picture(sootyScreenEdge, {
      name: 'scorch',
      width: 1280,
      height: 720,
      fit: 'stretch',
      pin: ['stretch', 'stretch'],
      visibleOn: { bz: ['exploded'] },
    }),
    picture(null, {
      name: 'load',
      width: 120,
      height: 120,
      anchor: [0.5, 0.4],
      alpha: 0.6,
      touchable: false,
      visible: false,
    }),
    place(pointingHand('LabHand'), { name: 'hand', visible: false }),
  ],
  transitions: { quake: shake('', 0, 16) },
});

/** The entry that is being dragged out of the menu. It is above the finger, so that the player can see it. */
export const draggedMenuEntry = label('MoveItem', 150, 190, {
  anchor: [0.5, 1.05],
  parts: [
    picture(null, { name: 'icon', width: 150, height: 150 }),
    text('', { name: 'title', y: 150, width: 150, height: 36, ...whiteTextOn(lab.frame, 26) }),
  ],
});

export const pauseWnd = pauseWindow('PauseWnd', lab, {
  id: 'n2cde8',
  resumeButtonName: 'continueBtn',
  homeButtonName: 'homeBtn',
  resumeButtonIndex: 2,
  illustration: { scene: pauseScene, note: '桌上的实验不会停，别走太久' },
});

/** Asks before the results of an experiment are thrown away. */
export const clearTableWindow = component('ClearWnd', 560, 450, {
  parts: [
    ...windowFrame(lab, { title: '清空桌子？', x: 0, y: 40, width: 560, height: 410, hasCloseButton: false }),
    picture(pictures.test2!, { x: 205, y: 116 }),
    text('做好的实验会一起倒掉。', { x: 40, y: 272, width: 480, height: 50, ...darkText(lab, 32) }),
    place(subtleButton('ClearYes', lab, 236, 78, uiIcon('again', 40)), {
      name: 'yesBtn',
      x: 30,
      y: 340,
      title: '清空',
    }),
    place(primaryButton('ClearNo', lab, 236, 78, uiIcon('play', 40)), {
      name: 'noBtn',
      x: 294,
      y: 340,
      title: '留着',
    }),
  ],
});

/** Opens after an explosion. */
export const explosionWindow = component('FailWnd', 640, 460, {
  parts: [
    ...windowFrame(lab, {
      title: '轰！炸开了！',
      x: 0,
      y: 40,
      width: 640,
      height: 420,
      hasCloseButton: false,
    }),
    place(primaryButton('NewButton', lab, 236, 78, uiIcon('again', 40)), {
      name: 'newBtn',
      index: 3,
      x: 344,
      y: 352,
      title: '新实验',
    }),
    place(subtleButton('LabHomeButton', lab, 236, 78, uiIcon('home', 40)), {
      name: 'homeBtn',
      index: 4,
      x: 60,
      y: 352,
      title: '回家',
    }),
    picture(explosionScene, { x: 40, y: 116 }),
    text('桌子没了，好奇心还在。换张新桌子？', {
      x: 40,
      y: 300,
      width: 560,
      height: 46,
      ...darkText(lab, 30),
    }),
  ],
});

/*
 * Builds four small components that use one shared star picture as filler, two of them through a
 * common button factory.
 */
import { button, component, picture, place, primaryButton, ribbonTitle, uiIcon } from '#kit';
import { lab } from './palette.ts';

// Components that the package has to contain. The game doesn't show them.
const dot = uiIcon('star', 10);

export const unusedBar = component('Bar', 10, 10, {
  parts: [picture(dot), picture(dot), picture(dot, { name: 'bar' })],
});

/**
 * Index 4 for `startBtn` fits only while `ribbonTitle` yields two parts: one picture, two title
 * parts and another picture take slots 0 to 3.
 */
export const unusedStartWindow = component('StartWnd', 1280, 720, {
  parts: [
    picture(dot),
    ...ribbonTitle(lab, '化学实验室', { x: 440, y: 200, width: 400 }),
    picture(dot),
    place(primaryButton('StartButton', lab, 236, 78), {
      name: 'startBtn',
      index: 4,
      x: 522,
      y: 420,
      title: '开始',
    }),
  ],
  transitions: { appear: { steps: [{ part: 'startBtn', from: { alpha: 0 }, to: { alpha: 1 }, ms: 300 }] } },
});

const placeholderButton = (name: string) =>
  button(name, 10, 10, { controllers: { c1: ['0'] }, parts: [picture(dot)] });

export const unusedLabButton = placeholderButton('LabBtn');
export const unusedTipButton = placeholderButton('TipBtn');

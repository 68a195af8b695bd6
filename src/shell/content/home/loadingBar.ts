/*
 * Builds the 1280 by 720 loading cover from the animated park, a cat bar, a status line, two
 * buttons, the guests and a bobbing logo. The state controller drives it: on the page loads the
 * bar is visible, and on failed the bar gives way to the two buttons while the same text field
 * swaps its message. The park stretches with the screen, whereas the controls are pinned near its
 * lower edge.
 */
import {
  component,
  picture,
  pinnedCenter,
  place,
  primaryButton,
  scaled,
  subtleButton,
  text,
  whiteTextOn,
} from '#kit';
import { logo } from '../logo.ts';
import { motionLoop } from '../motions.ts';
import { park } from '../park.ts';
import { runningCatBar } from '../runningCatBar.ts';
import { guests } from './guests.ts';
import { parkView } from './parkView.ts';

/**
 * Spread into both buttons, so they share one pin and appear on the opposite page to the bar.
 */
const shownIfFailed = { visibleOn: { state: ['failed'] }, pin: ['middle', 'end'] } as const;
/**
 * Goes to the logo picture and to its motion loop, so both start from the same spot.
 */
const LOGO_POSITION = { x: 640, y: 190 } as const;

/** Covers the screen while a game is loading. If that fails, the player can retry or go back. */
export const loadingBarComp = component('loadingBarComp', 1280, 720, {
  controllers: { state: ['loads', 'failed'] },
  parts: [
    place(parkView, { width: 1280, height: 720, pin: ['stretch', 'stretch'] }),
    place(runningCatBar('GameBar', 700), {
      name: 'bar',
      index: 1,
      x: 230,
      y: 566,
      touchable: false,
      visibleOn: { state: ['loads'] },
      pin: ['middle', 'end'],
    }),
    text('游戏马上开始…', {
      name: 'tf',
      index: 2,
      y: 624,
      width: 1280,
      height: 50,
      pin: ['stretch', 'end'],
      pages: { state: { failed: { text: '加载失败，请检查网络后重试' } } },
      ...whiteTextOn(park.frame, 32),
    }),
    place(subtleButton('BackButton', park, 220, 76), {
      name: 'backBtn',
      x: 400,
      y: 528,
      title: '返回',
      ...shownIfFailed,
    }),
    place(primaryButton('AgainButton', park, 240, 76), {
      name: 'againBtn',
      x: 650,
      y: 528,
      title: '重新加载',
      ...shownIfFailed,
    }),
    place(guests, { x: 950, y: 470, pin: ['middle', 'end'] }),
    picture(scaled(0.5, logo()), {
      name: 'logo',
      ...LOGO_POSITION,
      scaleX: 1.5,
      scaleY: 1.5,
      ...pinnedCenter,
    }),
  ],
  transitions: { logoMoves: motionLoop('logo', 'bobs', LOGO_POSITION, { scale: 1.6 }) },
});

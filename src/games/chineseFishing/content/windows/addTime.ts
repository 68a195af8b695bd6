/*
 * Lays out the window that offers 30 more seconds when 10 are left. The background holds a lake
 * scene and the question; the two buttons are separate named children above it, one to decline and
 * one with a video icon to accept.
 */
import {
  component,
  darkText,
  icon,
  picture,
  place,
  primaryButton,
  subtleButton,
  text,
  uiIcon,
  windowBackground,
} from '#kit';
import { PAUSE_FRAME } from '#shell/content/scenes/Scene';
import { boatWithAngler } from '../home.ts';
import { ink } from '../palette.ts';
import { lakeLandscape } from './pause.ts';

const videoIcon = uiIcon('video', 44);

const WINDOW_FRAME = { title: '时间快到了', x: 0, y: 40, width: 620, height: 440 };

/**
 * The boat sits 60 px further left than in the pause window's scene, which frees the right side
 * for the hourglass.
 */
const hourglassScene = lakeLandscape.scene(
  'LakeExtraTime',
  picture(boatWithAngler, { x: 190, y: 142, scaleX: 0.52, scaleY: 0.52 }),
  picture(icon('noto:hourglass-not-done', 92), { x: 376, y: 40 }),
);

export const extraTimeWindow = component('AddTimeWnd', 620, 480, {
  parts: [
    windowBackground('AddTimeGround', ink, WINDOW_FRAME, [
      place(hourglassScene, { x: (620 - PAUSE_FRAME.width) / 2, y: 116 }),
      text('只剩 10 秒，再钓 30 秒？', { x: 40, y: 294, width: 540, height: 60, ...darkText(ink, 32) }),
    ]),
    place(subtleButton('AddTimeClose', ink, 220, 78), {
      name: 'closeBtn',
      index: 1,
      x: 64,
      y: 364,
      title: '不用了',
    }),
    place(primaryButton('AddTimeVideo', ink, 240, 78, videoIcon), {
      name: 'videoBtn',
      index: 2,
      x: 316,
      y: 364,
      title: '加时间',
    }),
  ],
});

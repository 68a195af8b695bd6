import { pauseWindow } from '#kit';
import { campusPalette } from '../palette.ts';
import { pauseScene } from './pauseScene.ts';

/** The menu of both home screens. */
export const menuWnd = pauseWindow('MenuWnd', campusPalette, {
  homeButtonName: 'homeBtn',
  resumeButtonName: 'goOnbtn',
  homeButtonIndex: 2,
  resumeButtonIndex: 3,
  illustration: { scene: pauseScene, note: '宝箱不会跑，歇好了再去' },
});

import { pauseWindow } from '#kit';
import { campusPalette } from '../palette.ts';
import { pauseScene } from './pauseScene.ts';

/** The menu of both home screens. */
export const menuWnd = pauseWindow('MenuWnd', campusPalette, {
  home: 'homeBtn',
  resume: 'goOnbtn',
  homeIndex: 2,
  resumeIndex: 3,
  illustration: { scene: pauseScene, note: '宝箱不会跑，歇好了再去' },
});

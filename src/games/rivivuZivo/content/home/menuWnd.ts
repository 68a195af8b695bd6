import { pauseWindow } from '#kit';
import { campus } from '../palette.ts';
import { rest } from './rest.ts';

export const menuWnd = pauseWindow('MenuWnd', campus, {
  home: 'homeBtn',
  resume: 'goOnbtn',
  homeIndex: 2,
  resumeIndex: 3,
  illustration: { scene: rest, note: '宝箱不会跑，歇好了再去' },
});

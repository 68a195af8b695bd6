import { pauseWindow } from '#kit';
import { campus } from '../palette.ts';
import { rest } from './rest.ts';

export const menuWnd = pauseWindow('MenuWnd', campus, {
  home: 'homeBtn',
  goOn: 'goOnbtn',
  homeIndex: 2,
  goOnIndex: 3,
  shows: { scene: rest, note: '宝箱不会跑，歇好了再去' },
});

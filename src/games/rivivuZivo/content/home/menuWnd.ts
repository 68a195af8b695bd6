import { pauseWindow } from '#kit';
import { campus } from '../palette.ts';

export const menuWnd = pauseWindow('MenuWnd', campus, {
  home: 'homeBtn',
  goOn: 'goOnbtn',
  homeIndex: 2,
  goOnIndex: 3,
});

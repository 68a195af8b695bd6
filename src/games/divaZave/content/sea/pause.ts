import { pauseWindow } from '#kit';
import { bigFish } from '#shell/content/scenes/fishing';
import { cut, PAUSE } from '#shell/content/scenes/Scene';
import { openSea } from '../palette.ts';

export const pauseWnd = pauseWindow('PauseWnd', openSea, {
  home: 'homeBtn',
  homeIndex: 2,
  goOn: 'closeBtn',
  goOnIndex: 3,
  shows: {
    scene: cut(bigFish, { ...PAUSE, ground: 30 }),
    note: '海不等人：放出去的钩子还在往下沉',
  },
});

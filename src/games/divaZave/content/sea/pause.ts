import { pauseWindow } from '#kit';
import { bigFish } from '#shell/content/scenes/fishing';
import { cut, still } from '#shell/content/scenes/Scene';
import { openSea } from '../palette.ts';

export const pauseWnd = pauseWindow('PauseWnd', openSea, {
  home: 'homeBtn',
  homeIndex: 2,
  goOn: 'closeBtn',
  goOnIndex: 3,
  shows: {
    scene: cut(still(bigFish), { width: 500, height: 170, corner: 16, ground: 30, span: 620 }),
    note: '海不等人：放出去的钩子还在往下沉',
  },
});

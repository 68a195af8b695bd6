import { component, icon, loadingBar, loudButton, pack, picture, place, rimmed, shape, text } from '#kit';
import { park } from './park.ts';

const boxWindow = component('BoxVideoWnd', 1280, 720, {
  id: 'f6vh8',
  controllers: { box: ['closed', 'open'] },
  parts: [
    shape('rect', { color: '#17385c', width: 1280, height: 720, hold: ['stretch', 'stretch'] }),
    text('快速点击，打开宝箱！', {
      y: 80,
      width: 1280,
      height: 70,
      hold: ['stretch', 'start'],
      ...rimmed(park.hud, 44),
    }),
    shape('none', {}),
    picture(icon('noto:wrapped-gift', 240), { x: 520, y: 190, hold: ['middle', 'start'] }),
    place(loadingBar('BoxBar', park, 520, 34), {
      name: 'bar',
      index: 4,
      x: 380,
      y: 480,
      hold: ['middle', 'start'],
    }),
    place(loudButton('OpenButton', park, 300, 92), {
      name: 'openBtn',
      index: 5,
      x: 490,
      y: 550,
      title: '打开',
      hold: ['middle', 'start'],
    }),
  ],
});

export default pack({ name: 'VideoBox', id: '8m7h4ssx', folder: 'res/fgui', components: [boxWindow] });

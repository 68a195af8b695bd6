import {
  closeButton,
  component,
  cover,
  inked,
  loudButton,
  pack,
  palettes,
  panel,
  place,
  rimmed,
  shape,
  slot,
  text,
} from '#kit';

const palette = palettes.sea;
const [WIDTH, HEIGHT] = [640, 520];
const PICTURE = { x: 40, y: 84, width: 560, height: 296 };
const CLOSE_SIZE = 30;

/** The field that the ad's picture fills; a press on it counts as one on the ad. */
const adPicture = component('adPicture', PICTURE.width, PICTURE.height, {
  clips: true,
  parts: [cover(slot(palette), 0, 0, PICTURE.width, PICTURE.height)],
});

const adPanel = component('adPanel', WIDTH, HEIGHT, {
  parts: [
    cover(panel(palette), 0, 0, WIDTH, HEIGHT),
    text('', { name: 'title', x: 100, y: 24, width: 440, height: 50, ...inked(palette, 32) }),
    place(adPicture, { name: 'image', x: PICTURE.x, y: PICTURE.y }),
    shape('rect', { x: 40, y: 84, width: 64, height: 32, color: palette.hud, alpha: 0.7, touchable: false }),
    text('广告', { x: 40, y: 84, width: 64, height: 32, ...rimmed(palette.hud, 22) }),
    text('', {
      name: 'source',
      x: 48,
      y: 406,
      width: 300,
      height: 60,
      ...inked(palette, 24),
      align: 'left',
    }),
    place(loudButton('AdButton', palette, 230, 68), { name: 'actionBtn', x: 370, y: 402 }),
    place(closeButton('AdCloseButton', CLOSE_SIZE), { name: 'closeBtn', x: WIDTH - 34, y: 34 }),
  ],
});

export default pack({
  name: 'NativeAd',
  id: 'n4t1v3ad',
  folder: 'res/fgui',
  components: [
    component('NativeWin', 1280, 720, {
      parts: [
        shape('rect', {
          width: 1280,
          height: 720,
          color: '#000000',
          alpha: 0.5,
          hold: ['stretch', 'stretch'],
        }),
        place(adPanel, {
          name: 'panel',
          x: (1280 - WIDTH) / 2,
          y: (720 - HEIGHT) / 2,
          hold: ['middle', 'middle'],
        }),
      ],
    }),
  ],
});

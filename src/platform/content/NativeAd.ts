import {
  closeButton,
  colorPanel,
  component,
  cover,
  darkText,
  hudPanel,
  pack,
  palettes,
  panel,
  place,
  primaryButton,
  ribbonTitle,
  shape,
  text,
  whiteTextOn,
} from '#kit';

const palette = palettes.sea;
const [WIDTH, HEIGHT] = [660, 560];
/** The ribbon stands above the panel. */
const TOP = 40;
const PICTURE = { x: 42, y: 122, width: 576, height: 324 };
const TAG = { x: 52, y: 402, width: 72, height: 34 };
/** Small beside the picture, as the player is to look at that first. */
const CLOSE_SIZE = 30;

/** The field that the ad's picture fills; a press on it counts as one on the ad. */
const adPicture = component('adPicture', PICTURE.width, PICTURE.height, {
  clipsContent: true,
  parts: [cover(colorPanel(palette.hud), 0, 0, PICTURE.width, PICTURE.height)],
});

const adPanel = component('adPanel', WIDTH, HEIGHT, {
  parts: [
    cover(panel(palette), 0, TOP, WIDTH, HEIGHT - TOP),
    ...ribbonTitle(palette, '', { name: 'title', x: 75, y: 0, width: 510, size: 36 }),
    place(adPicture, { name: 'image', x: PICTURE.x, y: PICTURE.y }),
    cover(hudPanel(palette), TAG.x, TAG.y, TAG.width, TAG.height),
    text('广告', { ...TAG, ...whiteTextOn(palette.hud, 22) }),
    text('', {
      name: 'source',
      x: 44,
      y: 458,
      width: 320,
      height: 68,
      ...darkText(palette, 24),
      align: 'left',
    }),
    place(primaryButton('AdButton', palette, 236, 72), { name: 'actionBtn', x: 386, y: 456 }),
    place(closeButton('AdCloseButton', CLOSE_SIZE), { name: 'closeBtn', x: WIDTH - 32, y: TOP + 34 }),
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
          pin: ['stretch', 'stretch'],
        }),
        place(adPanel, {
          name: 'panel',
          x: (1280 - WIDTH) / 2,
          y: (720 - HEIGHT) / 2,
          pin: ['middle', 'middle'],
        }),
      ],
    }),
  ],
});

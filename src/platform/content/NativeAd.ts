/*
 * Builds the package for the window that shows a native ad drawn by the game itself. The layout is
 * nested: the picture is placed in the panel, and the panel in a 1280 × 720 window over a
 * half-transparent black sheet. Each level has its own coordinates.
 */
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
/**
 * The height includes the strip above `PANEL_TOP`, so the background itself is 560 - 40 = 520
 * high.
 */
const [PANEL_WIDTH, PANEL_HEIGHT] = [660, 560];
/** Top edge of the panel. The ribbon with the title starts above it. */
const PANEL_TOP = 40;
/**
 * In panel coordinates. Leaves 42 on both sides: 660 - 42 - 576 = 42. It ends at 122 + 324 = 446,
 * just above the source text and the button.
 */
const PICTURE_AREA = { x: 42, y: 122, width: 576, height: 324 };
/**
 * Also in panel coordinates. Lies inside the picture's lower left corner, 10 from its left and
 * bottom edges (446 - 402 - 34 = 10).
 */
const AD_LABEL_AREA = { x: 52, y: 402, width: 72, height: 34 };
/** Small, because the ad should get more attention than the button. */
const CLOSE_BUTTON_SIZE = 30;

/** The area for the ad's picture. Pressing it opens the ad. */
const adPicture = component('adPicture', PICTURE_AREA.width, PICTURE_AREA.height, {
  clipsContent: true,
  parts: [cover(colorPanel(palette.hud), 0, 0, PICTURE_AREA.width, PICTURE_AREA.height)],
});

const adPanel = component('adPanel', PANEL_WIDTH, PANEL_HEIGHT, {
  parts: [
    cover(panel(palette), 0, PANEL_TOP, PANEL_WIDTH, PANEL_HEIGHT - PANEL_TOP),
    ...ribbonTitle(palette, '', { name: 'title', x: 75, y: 0, width: 510, size: 36 }),
    place(adPicture, { name: 'image', x: PICTURE_AREA.x, y: PICTURE_AREA.y }),
    cover(hudPanel(palette), AD_LABEL_AREA.x, AD_LABEL_AREA.y, AD_LABEL_AREA.width, AD_LABEL_AREA.height),
    text('广告', { ...AD_LABEL_AREA, ...whiteTextOn(palette.hud, 22) }),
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
    place(closeButton('AdCloseButton', CLOSE_BUTTON_SIZE), {
      name: 'closeBtn',
      x: PANEL_WIDTH - 32,
      y: PANEL_TOP + 34,
    }),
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
          x: (1280 - PANEL_WIDTH) / 2,
          y: (720 - PANEL_HEIGHT) / 2,
          pin: ['middle', 'middle'],
        }),
      ],
    }),
  ],
});

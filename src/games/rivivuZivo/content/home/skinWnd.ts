/*
 * Lays out the window for changing clothes: the current skin in a panel on the left, the list of
 * skins on the right. The window's controller "c1" decides whether the button for wearing or the
 * one for unlocking is shown in the same spot, the latter with a price above it. The items have
 * controllers of their own for selection, ownership and the worn skin.
 */
import {
  artAt,
  button,
  card,
  colorPanel,
  component,
  cover,
  darkText,
  groundShadow,
  innerPanel,
  list,
  picture,
  pinToCenter,
  place,
  primaryButton,
  text,
  uiIcon,
} from '#kit';
import { campusPalette } from '../palette.ts';
import { screenBackground, screenCloseButton, windowContentArea } from './frame.ts';
import { priceTag } from './money.ts';

/**
 * Five items fit into a row of the list, since 5 * 152 + 4 * 14 = 816 is within its width of 824.
 */
const [WIDTH, HEIGHT] = [152, 212];
/**
 * The box is centred on the origin, so the shadow is placed by its middle. The picture of the skin
 * ends 6 units below that point, which makes the feet stand on the shadow.
 */
const skinShadow = artAt(-60, -16, 120, 32, groundShadow(54, 13));

/**
 * The price and the ownership text share the strip below the picture, which works because they are
 * visible on different pages of "lock". The page of "worn" changes that text, so it has no visible
 * effect on a locked skin.
 */
const skinItem = button('SkinItem', WIDTH, HEIGHT, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'], lock: ['owned', 'locked'], worn: ['no', 'yes'] },
  parts: [
    cover(card(campusPalette), 0, 0, WIDTH, HEIGHT, { pages: { button: { selected: { tint: '#ffe08a' } } } }),
    cover(colorPanel('#bfe6ff'), 10, 10, WIDTH - 20, 152, {
      pages: { lock: { locked: { art: colorPanel('#dde3ee') } } },
    }),
    picture(null, { name: 'icon', x: 18, y: 14, width: 116, height: 145, fit: 'contain' }),
    picture(uiIcon('lock', 40, '#5d6878'), { x: 14, y: 14, visibleOn: { lock: ['locked'] } }),
    place(priceTag, { name: 'pay', x: 12, y: 168, visibleOn: { lock: ['locked'] } }),
    text('已拥有', {
      x: 0,
      y: 168,
      width: WIDTH,
      height: 34,
      ...darkText(campusPalette, 22),
      color: '#3d8f6a',
      visibleOn: { lock: ['owned'] },
      pages: { worn: { yes: { text: '穿着中', color: '#d8602c' } } },
    }),
  ],
});

/**
 * The buttons are 226 wide and start 18 units in, which centres them: 18 + 226 + 18 = 262. The
 * list's x is a fixed number, so a wider panel would need the list to be moved too.
 */
const currentSkinArea = { x: windowContentArea.x, width: 262 };
const currentSkinX = currentSkinArea.x + currentSkinArea.width / 2;
/**
 * Kept as a constant because the window places a copy with an additional controller, and the copy
 * must repeat the button's existing controllers to keep them. That "c1" has other pages than the
 * "c1" of the window, which controls the visibility.
 */
const unlockButton = primaryButton('UnlockButton', campusPalette, 226, 80, uiIcon('lock', 40));

/** Lists all skins next to a picture of the player in the worn skin. */
export const skinWnd = component('SkinWnd', 1280, 720, {
  controllers: { c1: ['owned', 'locked'] },
  parts: pinToCenter([
    screenBackground('SkinGround', '换装', [
      cover(
        innerPanel(campusPalette),
        currentSkinArea.x,
        windowContentArea.y,
        currentSkinArea.width,
        windowContentArea.height,
      ),
      picture(skinShadow, { x: currentSkinX, y: windowContentArea.y + 300 }),
      text('当前造型', {
        x: currentSkinArea.x,
        y: windowContentArea.y + 12,
        width: currentSkinArea.width,
        height: 36,
        ...darkText(campusPalette, 24),
      }),
    ]),
    screenCloseButton(2),
    list(skinItem, {
      name: 'list',
      index: 6,
      x: 372,
      y: windowContentArea.y,
      width: 824,
      height: windowContentArea.height,
      layout: 'flow',
      gap: 14,
      lineGap: 12,
      select: 'single',
    }),
    picture(null, {
      name: 'skinNow',
      index: 7,
      x: currentSkinX,
      y: windowContentArea.y + 306,
      anchor: [0.5, 1],
      width: 200,
      height: 250,
      fit: 'contain',
    }),
    place(primaryButton('WearButton', campusPalette, 226, 80), {
      name: 'useSkinBtn',
      index: 9,
      x: currentSkinArea.x + 18,
      y: 574,
      title: '穿上',
      visibleOn: { c1: ['owned'] },
    }),
    place(
      { ...unlockButton, controllers: { ...unlockButton.controllers, c1: ['cash', 'diamond', 'unlock'] } },
      {
        name: 'unLockSkinBtn',
        index: 10,
        x: currentSkinArea.x + 18,
        y: 574,
        title: '解锁',
        visibleOn: { c1: ['locked'] },
      },
    ),
    place(priceTag, {
      name: 'payLabel',
      index: 11,
      x: currentSkinX - 66,
      y: 526,
      visibleOn: { c1: ['locked'] },
    }),
  ]),
});

/*
 * Lays out the game's windows as component descriptions: the shop, the bag, the details of an
 * item, two questions that offer a video, and the pause window. Nothing here reacts to input.
 * Parts carry names such as `videoBtn`, and window classes like DlAddCoinWnd reach them as
 * `m_videoBtn`, so a renamed part has to be renamed there too. Changing looks are pages of
 * controllers: shopItem's `purse`, for example, is passed on to its buttons through followsParent.
 * The constants are evaluated from top to bottom at load, so a part has to be defined before the
 * window that uses it.
 */
import type { Color, ComponentSource, PartSource } from '#kit';
import {
  artByQuality,
  button,
  buttonColor,
  buyButton,
  card,
  closeButton,
  coinWindfall,
  colorPanel,
  colorsByQuality,
  component,
  cover,
  dangerButton,
  darkerShade,
  darkText,
  emptySlots,
  filledPath,
  forest,
  icon,
  innerPanel,
  label,
  list,
  normalButton,
  pauseWindow,
  picture,
  pinnedRight,
  pinToCenter,
  place,
  pointingHand,
  primaryButton,
  requirementButton,
  roundButtonFace,
  SHORTAGE_COLOR,
  selectionFrame,
  shape,
  slot,
  subtleButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { DEFEAT_SCENE_SIZE, defeatScene } from './defeatScene.ts';
import { bagSlotButton, coinLabel } from './hud.ts';
import { valley as p } from './palette.ts';
import { pauseScene } from './pauseScene.ts';

/**
 * Only for the sum offered in coinVideoWindow, where it is written after the darkText spread so
 * that it replaces the dark colour.
 */
const PRICE_COLOR = '#b0691a';
/**
 * Shared by the accept buttons of all question windows; the shop's video button has its own
 * smaller icon.
 */
const videoIcon = uiIcon('video', 44);

// ---- The shop

/** A third row is partly visible, so that the player notices that the list can be scrolled. */
const SHOP_ITEM_SIZE = { width: 206, height: 216 } as const;
/**
 * Centred on the card: (206 - 66) / 2 gives x 70. From y 12 the picture reaches 78, so it stays
 * inside the coloured panel, which spans 10 to 82.
 */
const GOODS_PICTURE_SIZE = 66;
/**
 * Spans x 8 to 198 on the 206 wide card. The name and the description share it and add their own y
 * and height.
 */
const cardTextArea = { x: 8, width: SHOP_ITEM_SIZE.width - 16 } as const;

/**
 * Fixes the roundness, so that what remains is a function of the colour alone, which artByQuality
 * is given to make the page for each quality.
 */
const coloredPanel = (color: Color) => colorPanel(color, p.roundness);
/** The background and picture of an item in the shop. Names and buttons are placed on top. */
const shopItemCard = label('ItemCard', SHOP_ITEM_SIZE.width, SHOP_ITEM_SIZE.height, {
  controllers: { worth: Object.keys(colorsByQuality) },
  parts: [
    cover(card(p), 0, 0, SHOP_ITEM_SIZE.width, SHOP_ITEM_SIZE.height),
    cover(coloredPanel(colorsByQuality.green), 12, 10, SHOP_ITEM_SIZE.width - 24, 72, {
      pages: artByQuality(coloredPanel),
    }),
    picture(null, {
      name: 'icon',
      x: (SHOP_ITEM_SIZE.width - GOODS_PICTURE_SIZE) / 2,
      y: 12,
      width: GOODS_PICTURE_SIZE,
      height: GOODS_PICTURE_SIZE,
      fit: 'contain',
    }),
  ],
});

/**
 * Comes to x 14, y 152, 178 by 50, which leaves a margin of 14 at both sides and below. Both buy
 * buttons, the coin and the price take their positions from it, so they move together.
 */
const BUY_BUTTON = {
  x: 14,
  y: SHOP_ITEM_SIZE.height - 64,
  width: SHOP_ITEM_SIZE.width - 28,
  height: 50,
} as const;
/**
 * The size is left out because it is already fixed when coinButton and videoButton are built.
 */
const buyButtonPosition = { x: BUY_BUTTON.x, y: BUY_BUTTON.y } as const;
/**
 * Used for the price and for the title of the video button, which keeps the two kinds of card
 * alike.
 */
const BUY_BUTTON_FONT_SIZE = 27;
/** The price is grey if the player can't pay, or if a second weapon of this kind would be useless. */
const shopButton = requirementButton({
  controller: 'purse',
  titlesByPage: { enough: undefined, short: undefined, owned: undefined },
});
/**
 * Only primaryButton differs from the valley palette. The price text is given the same buy colour,
 * so a change here has to be made there too.
 */
const shopButtonPalette = { ...p, primaryButton: buttonColor(p, 'buy') };
/**
 * Gets no icon, unlike the video button: shopItem adds the coin and the price as parts of its own,
 * because the price needs a different outline on each `purse` page.
 */
const coinButton = shopButton('CoinBuy', shopButtonPalette, BUY_BUTTON.width, BUY_BUTTON.height);
/**
 * An intermediate step: videoButton copies it and changes the size of its text parts, while the
 * other parts pass through as they are.
 */
const plainVideoButton = shopButton(
  'VideoBuy',
  shopButtonPalette,
  BUY_BUTTON.width,
  BUY_BUTTON.height,
  uiIcon('video', 34),
);
/** Its title is as large as the prices on the other buttons. */
const videoButton: ComponentSource = {
  ...plainVideoButton,
  parts: plainVideoButton.parts.map((part) =>
    part.part === 'text' ? { ...part, size: BUY_BUTTON_FONT_SIZE } : part,
  ),
};
/** An item in the shop. The recommended one has a frame. */
export const shopItem = component('ShopItem', SHOP_ITEM_SIZE.width, SHOP_ITEM_SIZE.height, {
  controllers: {
    payType: ['coins', 'video'],
    purse: ['enough', 'short', 'owned'],
    has: ['no', 'yes'],
    advised: ['no', 'yes'],
  },
  parts: [
    place(shopItemCard, { name: 'icon', index: 0 }),
    text('', {
      name: 'aboutTF',
      index: 1,
      ...cardTextArea,
      y: 114,
      height: 32,
      ...darkText(p, 22),
      alpha: 0.8,
    }),
    place(coinButton, {
      name: 'coinBtn',
      index: 2,
      ...buyButtonPosition,
      visibleOn: { payType: ['coins'] },
      followsParent: ['purse'],
    }),
    place(videoButton, {
      name: 'videoBtn',
      index: 3,
      ...buyButtonPosition,
      title: '免费拿',
      visibleOn: { payType: ['video'] },
      followsParent: ['purse'],
    }),
    // The coin and the price are where the other button has its icon and its title.
    picture(icon('noto:coin', 34), {
      index: 4,
      x: BUY_BUTTON.x + 8,
      y: BUY_BUTTON.y + 5,
      visibleOn: { payType: ['coins'] },
    }),
    text('', { name: 'nameTF', index: 5, ...cardTextArea, y: 81, height: 36, ...darkText(p, 27) }),
    text('', {
      name: 'priceTF',
      index: 6,
      x: BUY_BUTTON.x + 44,
      y: BUY_BUTTON.y,
      width: BUY_BUTTON.width - 55,
      height: 44,
      ...whiteTextOn(buttonColor(p, 'buy'), BUY_BUTTON_FONT_SIZE),
      visibleOn: { payType: ['coins'] },
      pages: {
        purse: {
          short: { outlineColor: SHORTAGE_COLOR },
          owned: { outlineColor: darkerShade(buttonColor(p, 'grey')) },
        },
      },
    }),
    picture(uiIcon('check', 40, '#3fae5a'), {
      x: SHOP_ITEM_SIZE.width - 54,
      y: 12,
      visibleOn: { has: ['yes'] },
    }),
    cover(selectionFrame(p), 0, 0, SHOP_ITEM_SIZE.width, SHOP_ITEM_SIZE.height - 5, {
      visibleOn: { advised: ['yes'] },
    }),
  ],
});

/** Leaves space for a short message above the title, which appears after a purchase. */
const SHOP_FRAME = { title: '武器铺', x: 70, y: 134, width: 1140, height: 570 } as const;
/**
 * Built once and placed behind both the shop and the bag.
 */
const backdrop = forest(p, 3);
/**
 * The list is exactly five cards wide: 5 * 206 + 4 * 8 = 1062, so a wider card or gap would push
 * the fifth one to the next line. Two rows and their gaps take 2 * (216 + 8) = 448 of the 478 in
 * height, and the remaining 30 show the top of the third row. The hand starts invisible and has to
 * be switched on by code.
 */
export const shopWindow = component('DlShopWnd', 1280, 720, {
  id: 'xi8mmu',
  parts: pinToCenter([
    windowBackground('ShopGround', p, { ...SHOP_FRAME, backdrop }, [
      cover(innerPanel(p), 96, 184, 1088, 498),
    ]),
    windowCloseButton(SHOP_FRAME, { index: 1 }),
    list(shopItem, {
      name: 'list',
      index: 2,
      x: 112,
      y: 194,
      width: 1062,
      height: 478,
      layout: 'flow',
      gap: 8,
      lineGap: 8,
      scroll: 'y',
      select: 'none',
    }),
    place(coinLabel, { x: 86, y: 66 }),
    place(pointingHand('ShopHand'), { name: 'hand', visible: false }),
  ]),
});

// ---- The bag

const BAG_FRAME = { title: '背包', x: 190, y: 90, width: 900, height: 560 } as const;
/** The player's figure stands here, next to the items. */
const HERO_AREA = { x: 220, y: 156, width: 236, height: 424 } as const;
/**
 * Coordinates are relative to HERO_AREA, because the shape is placed at that position. The top of
 * the hill runs from y 330 at the left edge to 316 at the right, pulled upwards by the control
 * point at 270; the rest follows the sides and the bottom of the area.
 */
const HILL_PATH = `M0 330 Q${HERO_AREA.width * 0.55} 270 ${HERO_AREA.width} 316 V${HERO_AREA.height - p.roundness} q0 ${p.roundness} -${p.roundness} ${p.roundness} H${p.roundness} q-${p.roundness} 0 -${p.roundness} -${p.roundness}z`;
/**
 * A constant of its own because bagWindow needs it twice: as the list itself and as the model for
 * emptySlots, so that a change of size or gap reaches both. It sits in the middle of the inner
 * panel, with 22 free at each side and 23 above and below.
 */
const bagItems = list(bagSlotButton, {
  name: 'list',
  index: 3,
  x: 492,
  y: 179,
  width: 548,
  height: 378,
  layout: 'flow',
  gap: 8,
  lineGap: 14,
  scroll: 'y',
  select: 'none',
});
/**
 * The part `hero` is an empty shape that only marks a point: x 220 + 118 = 338, the middle of
 * HERO_AREA, and y 156 + 366 = 522, which lies on the hill. The tip starts at 588, just below the
 * panels, which end at 580.
 */
export const bagWindow = component('DlBagWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('BagGround', p, { ...BAG_FRAME, backdrop }, [
      cover(colorPanel('#cfe0fa', p.roundness), HERO_AREA.x, HERO_AREA.y, HERO_AREA.width, HERO_AREA.height),
      shape('drawing', { ...HERO_AREA, paths: [filledPath('#8fd3b0', HILL_PATH)] }),
      cover(innerPanel(p), 470, HERO_AREA.y, 590, HERO_AREA.height),
      emptySlots(slot(p), bagItems),
    ]),
    text('', { name: 'tipTF', index: 1, x: 470, y: 588, width: 590, height: 44, ...darkText(p, 26) }),
    windowCloseButton(BAG_FRAME, { index: 2 }),
    bagItems,
    shape('none', { name: 'hero', x: HERO_AREA.x + HERO_AREA.width / 2, y: HERO_AREA.y + 366 }),
  ]),
});

/**
 * The 40 above the frame belongs to the component, which is therefore 380 high. Mind the names in
 * this window: `noBtn` throws the item away, whereas in the question windows it refuses the offer.
 */
const DETAILS_FRAME = { title: '物品', x: 0, y: 40, width: 600, height: 340 } as const;
/** Shows an item of the bag. The button that throws the item away is far from the one that selects it. */
export const itemDetailsWindow = component(
  'DlPropTipsWnd',
  DETAILS_FRAME.width,
  DETAILS_FRAME.y + DETAILS_FRAME.height,
  {
    id: 'sj0lp9',
    parts: [
      windowBackground('TipsGround', p, DETAILS_FRAME, [
        cover(colorPanel('#cfd6ff', p.roundness), 40, 104, 140, 140),
      ]),
      picture(null, { name: 'icon', index: 1, x: 58, y: 120, width: 104, height: 104, fit: 'contain' }),
      place(dangerButton('TipsDrop', p, 150, 70), { name: 'noBtn', index: 2, x: 36, y: 284, title: '丢弃' }),
      place(primaryButton('TipsUse', p, 240, 78), {
        name: 'useBtn',
        index: 3,
        x: 326,
        y: 278,
        title: '拿在手上',
      }),
      text('', { name: 'descTF', index: 4, x: 200, y: 160, width: 370, height: 90, ...darkText(p, 24) }),
      windowCloseButton(DETAILS_FRAME, { index: 5 }),
      text('', { name: 'nameTF', x: 200, y: 108, width: 370, height: 48, ...darkText(p, 34) }),
    ],
  },
);

// ---- Windows that ask a question

interface QuestionWindow {
  /**
   * Also the prefix for the background and the two buttons, such as DlResultWndGround and
   * DlResultWndNo.
   */
  readonly name: string;
  readonly title: string;
  /**
   * Height of the frame alone, without the 40 above it. The default is 340; revivalWindow needs
   * 436 to fit its picture, which makes the component 476 high.
   */
  readonly height?: number;
  /**
   * Becomes part of the background. Text that code fills in later, like `descTF` of
   * coinVideoWindow, is passed in the second argument of questionWindow instead.
   */
  readonly content: readonly PartSource[];
  /**
   * Goes on `noBtn`. Refusing means doing without the video, not always getting nothing: in
   * revivalWindow this caption offers revival in the village.
   */
  readonly refuseCaption: string;
  /**
   * Goes on `videoBtn`, next to the video icon.
   */
  readonly acceptCaption: string;
}
const QUESTION_FRAME = { x: 0, y: 40, width: 600, height: 340 } as const;
/**
 * The buttons follow the height: they start at height - 66 and are 82 high, so they end 24 above
 * the lower edge of the frame, which is at height + 40. With 340 that is 274 to 356, and the edge
 * is at 380. Indices 2 and 3 are taken by the buttons, so extra parts need others, as `descTF`
 * does with 4.
 */
const questionWindow = (
  {
    name,
    title,
    height = QUESTION_FRAME.height,
    content: more,
    refuseCaption: no,
    acceptCaption: yes,
  }: QuestionWindow,
  parts: readonly PartSource[] = [],
): ComponentSource =>
  component(name, QUESTION_FRAME.width, QUESTION_FRAME.y + height, {
    parts: [
      windowBackground(`${name}Ground`, p, { ...QUESTION_FRAME, height, title }, more),
      place(subtleButton(`${name}No`, p, 220, 82), {
        name: 'noBtn',
        index: 2,
        x: 48,
        y: height - 66,
        title: no,
      }),
      place(buyButton(`${name}Yes`, p, 250, 82, videoIcon), {
        name: 'videoBtn',
        index: 3,
        x: 306,
        y: height - 66,
        title: yes,
      }),
      ...parts,
    ],
  });
/**
 * Leaves 40 free on both sides of the 600 wide frame; each text adds its own y.
 */
const windowTextArea = { x: 40, width: QUESTION_FRAME.width - 80, height: 44 } as const;

/** Opens when the player dies. */
export const revivalWindow = questionWindow({
  name: 'DlResultWnd',
  title: '倒下了',
  height: 436,
  content: [
    picture(defeatScene, { x: (QUESTION_FRAME.width - DEFEAT_SCENE_SIZE.width) / 2, y: 100 }),
    text('两种都满血；原地复活不用再走回来', { ...windowTextArea, y: 304, ...darkText(p, 27) }),
  ],
  refuseCaption: '回村复活',
  acceptCaption: '原地复活',
});

/** Offers coins for a video. */
export const coinVideoWindow = questionWindow(
  {
    name: 'DlAddCoinWnd',
    title: '领金币',
    content: [picture(coinWindfall(480, 112), { x: (QUESTION_FRAME.width - 480) / 2, y: 88 })],
    refuseCaption: '不用了',
    acceptCaption: '领取',
  },
  [text('', { name: 'descTF', index: 4, ...windowTextArea, y: 204, ...darkText(p, 30), color: PRICE_COLOR })],
);

/**
 * The kit builds the whole window; only the button names, their indices and the illustration are
 * chosen here. The note promises that the monsters wait where they are, so it is true only as long
 * as pausing stops them.
 */
export const pauseWnd = pauseWindow('PauseWnd', p, {
  homeButtonName: 'homeBtn',
  resumeButtonName: 'goOnBtn',
  homeButtonIndex: 2,
  resumeButtonIndex: 3,
  illustration: { scene: pauseScene, note: '火边歇一会儿，怪物在原地等你' },
});

// ---- Not shown anywhere, but the package has to contain them

export const unusedStateButton = button('StateBtn', 84, 84, {
  id: 'sj0lp7',
  controllers: { state: ['off', 'on'] },
  parts: [
    picture(roundButtonFace(p.secondary, 84), {
      pages: { state: { on: { art: roundButtonFace(p.primaryButton, 84) } } },
    }),
  ],
});
/**
 * Serves both as the exported unusedButton and as the three buttons of unusedHomeWindow.
 */
const smallButton = normalButton('Btn2', p, 200, 70);
export const unusedButton: ComponentSource = { ...smallButton, name: 'Btn2' };

/**
 * The `show` transition finds its target by the name `startBtn` and fades it in over 300 ms, so
 * the part and the step have to be renamed together.
 */
export const unusedHomeWindow = component('DlHomeWnd', 1280, 720, {
  parts: [
    picture(null),
    place(smallButton, { name: 'startBtn', index: 1, x: 540, y: 400, title: '开始' }),
    place(smallButton, { name: 'ysBtn', index: 2, x: 540, y: 490, title: '隐私' }),
    place(smallButton, { name: 'moreBtn', index: 3, x: 540, y: 580, title: '更多' }),
    place(closeButton('HomeClose'), { name: 'backBtn', index: 4, x: 1216, y: 60, ...pinnedRight }),
  ],
  transitions: { show: { steps: [{ part: 'startBtn', from: { alpha: 0 }, to: { alpha: 1 }, ms: 300 }] } },
});

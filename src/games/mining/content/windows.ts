/*
 * Defines the windows for selling ore, buying and inspecting items, choosing a mine and pausing.
 * Full-screen windows pin their parts to the centre, while the smaller ones are only as large as
 * their frame plus a strip above it. The buying and item windows share a background, a picture and
 * a set of texts, and controller pages decide which buttons they show. The lift window places one
 * door for each mine and takes its pictures from the landscapes of the map.
 */
import type { PartSource } from '#kit';
import {
  button,
  buttonColor,
  buttonFace,
  buyButton,
  card,
  coinWindfall,
  colorPanel,
  component,
  cover,
  darkText,
  icon,
  normalButton,
  ownedMark,
  pauseWindow,
  picture,
  pinToCenter,
  place,
  primaryButton,
  subtleButton,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { landscapes } from './map.ts';
import { mine } from './palette.ts';
import { pauseScene } from './pauseScene.ts';

/**
 * Used by both video buttons, the one that doubles the reward and the one that gets a tool.
 */
const videoIcon = uiIcon('video', 44);
/**
 * Has to come after the spread of `darkText` wherever it is used, so that it isn't overridden by a
 * colour from there.
 */
const PRICE_COLOR = '#b0691a';

// ---- Selling

const coinHeap = coinWindfall(440, 96);

/**
 * Centred on the 1280 × 720 window: (1280 - 520) / 2 = 380 and (720 - 300) / 2 = 210.
 */
const SELL_FRAME = { title: '收矿铺', x: 380, y: 210, width: 520, height: 300 } as const;
/**
 * Positions count from the corner of the screen-sized window, not of the frame, so moving the
 * frame means moving the parts too. The buttons span 420 to 620 and 660 to 860, which is
 * symmetrical around the middle at 640.
 */
export const SellWnd = component('SellWnd', 1280, 720, {
  clickThrough: true,
  parts: pinToCenter([
    windowBackground('SellGround', mine, SELL_FRAME, [
      picture(coinHeap, { x: 420, y: 250 }),
      text('把背包里的矿石全部卖掉？', { x: 400, y: 340, width: 480, height: 50, ...darkText(mine, 30) }),
    ]),
    place(primaryButton('SellYes', mine, 200, 76), {
      name: 'yesBtn',
      index: 2,
      x: 660,
      y: 408,
      title: '全卖',
    }),
    place(subtleButton('SellNo', mine, 200, 76), {
      name: 'noBtn',
      index: 3,
      x: 420,
      y: 408,
      title: '先不卖',
    }),
  ]),
});

/**
 * The y of 40 leaves a strip above the frame, so the component is 40 + 350 = 390 high.
 */
const REWARD_FRAME = { title: '成交', x: 0, y: 40, width: 600, height: 350 } as const;
/**
 * The amount is aligned to the left beside the coin, so a longer number grows to the right and the
 * coin can stay in place. Its field ends at 268 + 270 = 538, within the frame of 600.
 */
export const SellRewardWnd = component(
  'SellRewardWnd',
  REWARD_FRAME.width,
  REWARD_FRAME.y + REWARD_FRAME.height,
  {
    parts: [
      windowBackground('RewardGround', mine, REWARD_FRAME, [picture(coinHeap, { x: 80, y: 96 })]),
      windowCloseButton(REWARD_FRAME, { index: 2 }),
      place(normalButton('RewardOk', mine, 200, 80), {
        name: 'okBtn',
        index: 4,
        x: 70,
        y: 280,
        title: '收钱',
      }),
      place(buyButton('RewardVideo', mine, 240, 80, videoIcon), {
        name: 'videoBtn',
        index: 5,
        x: 294,
        y: 280,
        title: '双倍收钱',
      }),
      picture(icon('noto:coin', 56), { index: 6, x: 196, y: 206 }),
      text('', {
        name: 'coin',
        index: 7,
        x: 268,
        y: 200,
        width: 270,
        height: 68,
        ...darkText(mine, 52),
        color: PRICE_COLOR,
        align: 'left',
      }),
    ],
  },
);

// ---- Tools and other items

const ITEM_FRAME = { x: 0, y: 40, width: 620, height: 360 } as const;
/**
 * Buttons of both item windows stand on this line. They are 80 high and end at 376, which is 24
 * above the bottom of the frame at 400.
 */
const BUTTON_Y = 296;

/**
 * Each window passes its own component name, because the title is built into the background.
 */
function itemWindowBackground(name: string, title: string): PartSource {
  // The coloured plate behind the item's picture. It spans 40 to 216 horizontally, and the texts
  // start at 240.
  return windowBackground(name, mine, { title, ...ITEM_FRAME }, [
    cover(colorPanel('#ffdf9a', mine.roundness), 40, 100, 176, 176),
  ]);
}
/**
 * Leaves a border of 18 on every side of the plate: 58 - 40 = 18, and 18 + 140 + 18 = 176. If the
 * plate moves, this has to move with it.
 */
const itemPicture = picture(null, {
  name: 'Icon',
  index: 1,
  x: 58,
  y: 118,
  width: 140,
  height: 140,
  fit: 'contain',
});
/**
 * Creates the name, the price and the description with consecutive indices. `firstIndex` differs
 * because the windows have different parts before the texts: 7 gives 7, 8 and 9 in the buying
 * window, and 6 gives 6, 7 and 8 in the item window. Both ranges must stay above 5, the index of
 * the close button.
 */
const itemTexts = (firstIndex: number): PartSource[] => [
  text('', {
    name: 'nameTF',
    index: firstIndex,
    x: 240,
    y: 98,
    width: 350,
    height: 56,
    ...darkText(mine, 36),
    align: 'left',
  }),
  text('', {
    name: 'priceTF',
    index: firstIndex + 1,
    x: 240,
    y: 158,
    width: 350,
    height: 44,
    ...darkText(mine, 30),
    color: PRICE_COLOR,
    align: 'left',
  }),
  text('', {
    name: 'infoTF',
    index: firstIndex + 2,
    x: 240,
    y: 208,
    width: 350,
    height: 70,
    ...darkText(mine, 28),
    align: 'left',
  }),
];

/** The pages of "PayType" have the same numbers as in the table of tools. */
export const BuyToolWnd = component('BuyToolWnd', ITEM_FRAME.width, ITEM_FRAME.y + ITEM_FRAME.height, {
  controllers: { PayType: ['none', 'coins', 'video'], owned: ['no', 'yes'] },
  parts: [
    itemWindowBackground('BuyGround', '购买'),
    itemPicture,
    place(buyButton('BuyTool', mine, 240, 80, icon('noto:coin', 44)), {
      name: 'buyBtn',
      index: 3,
      x: 190,
      y: BUTTON_Y,
      title: '购买',
      visibleOn: { PayType: ['coins'] },
    }),
    place(buyButton('VideoTool', mine, 240, 80, videoIcon), {
      name: 'videoBtn',
      index: 4,
      x: 190,
      y: BUTTON_Y,
      title: '免费领',
      visibleOn: { PayType: ['video'] },
    }),
    windowCloseButton(ITEM_FRAME, { index: 5 }),
    ...itemTexts(7),
    ...ownedMark(44, 104),
  ],
});

/** Shows an item of the bag. The player can equip tools everywhere, but sell items only in the shop. */
export const ToolInfoWnd = component('ToolInfoWnd', ITEM_FRAME.width, ITEM_FRAME.y + ITEM_FRAME.height, {
  controllers: { page: ['tool', 'toolAtShop', 'goodsAtShop', 'ore'] },
  parts: [
    itemWindowBackground('InfoGround', '物品'),
    itemPicture,
    place(normalButton('SellTool', mine, 200, 80, icon('noto:coin', 44)), {
      name: 'cellBtn',
      index: 3,
      x: 90,
      y: BUTTON_Y,
      title: '卖掉',
      visibleOn: { page: ['toolAtShop', 'goodsAtShop'] },
      pages: { page: { goodsAtShop: { x: 210 } } },
    }),
    place(primaryButton('EquipTool', mine, 200, 80), {
      name: 'equipBtn',
      index: 4,
      x: 330,
      y: BUTTON_Y,
      title: '拿在手上',
      visibleOn: { page: ['tool', 'toolAtShop'] },
      pages: { page: { tool: { x: 210 } } },
    }),
    windowCloseButton(ITEM_FRAME, { index: 5 }),
    ...itemTexts(6),
  ],
});

// ---- The lift

const DOOR_SIZE = { width: 320, height: 300 } as const;
/**
 * Keeps the landscape and the title 14 away from both sides of the door, which leaves 320 - 28 =
 * 292 for them.
 */
const doorContentArea = { x: 14, width: DOOR_SIZE.width - 28 } as const;
/** The whole door can be pressed, but this part looks like a button. */
const ACTION_AREA = { x: 24, y: 210, width: DOOR_SIZE.width - 48, height: 68 } as const;

/** A mine to choose in the lift, with a picture of its landscape. */
export const MineDoor = button('MineDoor', DOOR_SIZE.width, DOOR_SIZE.height, {
  controllers: { c1: ['open', 'locked'] },
  parts: [
    cover(card(mine), 0, 0, DOOR_SIZE.width, DOOR_SIZE.height),
    picture(landscapes[0]!, {
      name: 'icon',
      ...doorContentArea,
      y: 14,
      height: 132,
      anchor: [0, 0],
      pages: { c1: { locked: { alpha: 0.45 } } },
    }),
    picture(uiIcon('lock', 84, '#5b6470'), { x: 118, y: 36, visibleOn: { c1: ['locked'] } }),
    text('', { name: 'title', ...doorContentArea, y: 152, height: 54, ...darkText(mine, 34) }),
    cover(
      buttonFace(mine.primaryButton, ACTION_AREA.height, mine.roundness),
      ACTION_AREA.x,
      ACTION_AREA.y,
      ACTION_AREA.width,
      ACTION_AREA.height,
      {
        pages: {
          c1: { locked: { art: buttonFace(buttonColor(mine, 'grey'), ACTION_AREA.height, mine.roundness) } },
        },
      },
    ),
    text('坐电梯下去', {
      ...ACTION_AREA,
      height: ACTION_AREA.height - 6,
      ...whiteTextOn(mine.primaryButton, 30),
      pages: { c1: { locked: { text: '去商店拿通行证', outlineColor: '#5b6470' } } },
    }),
  ],
});

/**
 * Has to hold the row of doors. It spans 90 to 1190 horizontally and ends at 600, which is 30
 * below the doors.
 */
const LIFT_FRAME = { title: '坐电梯', x: 90, y: 150, width: 1100, height: 450 } as const;
/**
 * The order must match `landscapes`, because the same position selects the title and the picture
 * of a door. The 120 levels of the last mine agree with the 120 lines below the surface in the
 * height of the shaft.
 */
const mineTitles = ['一号矿场 60层', '二号矿场 90层', '三号矿场 120层'] as const;

/**
 * Doors are 320 wide with gaps of 30, so they start at 130, 480 and 830. The last one ends at
 * 1150, which leaves 40 to the frame on both sides. They take the indices 2 to 4 and the names
 * "lvBtn1" to "lvBtn3". A fourth door would collide with index 5 of the close button and reach
 * beyond the frame.
 */
export const LevelWnd = component('LevelWnd', 1280, 720, {
  clickThrough: true,
  parts: pinToCenter([
    windowBackground('LiftGround', mine, LIFT_FRAME, [
      text('每次下去都是新的矿，背包里的东西还在', {
        x: 120,
        y: 214,
        width: 1040,
        height: 44,
        ...darkText(mine, 26),
      }),
    ]),
    ...mineTitles.map((title, i) =>
      place(MineDoor, {
        name: `lvBtn${i + 1}`,
        index: i + 2,
        x: 130 + i * (DOOR_SIZE.width + 30),
        y: 270,
        title,
        icon: landscapes[i]!,
      }),
    ),
    windowCloseButton(LIFT_FRAME, { index: 5 }),
  ]),
});

/**
 * The layout comes from `pauseWindow`. This game supplies its palette, the names of the two
 * buttons, the scene and the note.
 */
export const PauseWnd = pauseWindow('PauseWnd', mine, {
  homeButtonName: 'homeBtn',
  resumeButtonName: 'goOnBtn',
  illustration: { scene: pauseScene, note: '矿石跑不掉，背包里的东西都在' },
});

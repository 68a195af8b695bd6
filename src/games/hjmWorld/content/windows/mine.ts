/*
 * Builds the three windows of mining: the shaft itself, the lift that offers three mines, and the
 * result with the ores that are kept. The table `mineDescriptions` drives the lift window, and the
 * position of a mine in it also decides the name of its button and which entry of
 * `HJMW_ORE_KEEP_KINDS` it shows, so the order of the table matters. The shaft and the result
 * window change through controllers: "level" tints the background, and "result" rearranges the
 * buttons once the coins are doubled.
 */
import type { ComponentSource, PartSource } from '#kit';
import {
  button,
  component,
  cover,
  darkText,
  emptySlots,
  icon,
  innerPanel,
  list,
  mineCart,
  picture,
  pinToCenter,
  place,
  primaryButton,
  scaled,
  shape,
  slot,
  text,
  uiIcon,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { HJMW_ORE_KEEP_KINDS } from '../../constants.ts';
import { itemPictures } from '../goods/itemPictures.ts';
import { mineEntrances } from '../goods/mineEntrances.ts';
import { itemSlot, SLOT_SIZE } from '../goods/slots.ts';
import { mineControls } from '../hud/oreUI.ts';
import { wild } from '../palette.ts';
import { SHAFT_WIDTH, shaftBack, shaftMap } from '../world/shaft.ts';
import {
  darkTextStyle,
  dialogBackground,
  dialogFrame,
  largeWindow,
  plainButton,
  textBlock,
  videoButton,
} from './windowParts.ts';

/**
 * Centres the shaft on the screen. Background, blocks and map all take this one position, since
 * they would no longer line up if one of them were moved alone.
 */
const shaftPosition = { x: (1280 - SHAFT_WIDTH) / 2, pin: ['middle', 'start'] } as const;
const blockLayer = component('ShaftHolder', SHAFT_WIDTH, 720, { clickThrough: true, parts: [] });

/** "back" is behind the blocks. It scrolls together with "game" and "map". */
export const oreGameWnd = component('OreGameWnd', 1280, 720, {
  controllers: { level: ['1', '2', '3'] },
  parts: [
    shape('rect', { width: 1280, height: 720, color: wild.hud, pin: ['stretch', 'stretch'] }),
    place(shaftBack, {
      name: 'back',
      index: 1,
      ...shaftPosition,
      // Deeper mines have an evening or night sky.
      pages: { level: { 2: { tint: '#ffdcc0' }, 3: { tint: '#a9a4e0' } } },
    }),
    place(blockLayer, { name: 'game', index: 3, ...shaftPosition }),
    place(shaftMap, { name: 'map', index: 4, ...shaftPosition }),
    place(mineControls, { name: 'gameUI', index: 5, pin: ['stretch', 'stretch'] }),
  ],
});

/**
 * Picture, name, depth and ores of each mine. The ores are shown next to the entrance. Larger mines have more of them.
 */
const mineDescriptions = [
  ['kd_1', '小型矿洞', '60 层', ['ks_4', 'ks_6']],
  ['kd_2', '中级矿洞', '90 层', ['ks_8', 'ks_7', 'ks_8', 'ks_9']],
  ['kd_3', '高级矿洞', '120 层', ['ks_10', 'ks_12', 'ks_11', 'ks_10', 'ks_9', 'ks_12']],
] as const;
/**
 * Three cards of 300 at intervals of 340 fill 150 to 1130, which is centred on 640. Another width
 * needs another start and interval in `oreMapWnd`.
 */
const [CARD_WIDTH, CARD_HEIGHT] = [300, 420] as const;
/** Places the ores to the left and right of the entrance in turn, from the inside to the outside. */
const oresAroundEntrance = (ores: readonly string[]): PartSource[] =>
  ores.map((ore, i) => {
    // Even positions go left and odd ones right, and `step` counts the pairs outward. The fourth
    // ore (i = 3) gets side 1 and step 1, so it stands at x = 150 + 106 = 256 and y = 206 - 30 =
    // 176.
    const [side, step] = [i % 2 ? 1 : -1, Math.floor(i / 2)];
    // Each ore in the table needs an entry in `itemPictures`, because the `!` silences the type
    // check. Every second pair is raised by 30, so that neighbours only 26 apart hide less of each
    // other.
    return picture(itemPictures[ore]!, {
      x: CARD_WIDTH / 2 + side * (80 + step * 26),
      y: 206 - (step % 2) * 30,
      scaleX: 0.62,
      scaleY: 0.62,
      anchor: [0.5, 0.5],
    });
  });

/**
 * The whole card is the button. The "GoDown" button on it is not touchable, so a press there
 * counts for the card instead of being caught by the inner button. `i` starts at 0 and picks the
 * number of kinds, while the names of the cards start at 1.
 */
const mineCard = (
  [name, title, depth, ores]: (typeof mineDescriptions)[number],
  i: number,
): ComponentSource =>
  button(`MineCard${i + 1}`, CARD_WIDTH, CARD_HEIGHT, {
    parts: [
      cover(innerPanel(wild), 0, 0, CARD_WIDTH, CARD_HEIGHT),
      picture(scaled(1.6, mineEntrances[name]), { x: (CARD_WIDTH - 240) / 2, y: 30 }),
      ...oresAroundEntrance(ores),
      text(title, { y: 240, width: CARD_WIDTH, height: 44, ...darkText(wild, 32) }),
      text(`${depth}　随机带回${HJMW_ORE_KEEP_KINDS[i]}种`, {
        y: 286,
        width: CARD_WIDTH,
        height: 36,
        ...darkText(wild, 26),
        alpha: 0.8,
      }),
      place(primaryButton('GoDown', wild, 200, 66, uiIcon('down', 36)), {
        x: 50,
        y: 336,
        title: '下去',
        touchable: false,
      }),
    ],
  });

/**
 * The background and the close button both take this frame, which keeps the button in place on the
 * window when the size changes.
 */
const liftFrame = largeWindow('升降梯');

export const oreMapWnd = component('OreMapWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('OreMapGround', wild, liftFrame),
    ...mineDescriptions.map(
      (mine, i): PartSource =>
        place(mineCard(mine, i), { name: `lvBtn${i + 1}`, index: i + 2, x: 150 + i * 340, y: 190 }),
    ),
    windowCloseButton(liftFrame),
  ]),
});

/**
 * Five slots with four gaps; the last gap is subtracted. The list is used twice below:
 * `emptySlots` draws the empty places on the panel from it, and the real list lies exactly over
 * them. It doesn't scroll, so there is room for five kinds.
 */
const keptOreList = list(itemSlot, {
  name: 'list',
  x: 104,
  y: 170,
  width: 5 * (SLOT_SIZE + 8) - 8,
  height: SLOT_SIZE,
  layout: 'row',
  gap: 8,
  scroll: 'none',
  select: 'none',
});

/**
 * Starts on "counted" with both buttons. On "doubled" the video button disappears, so the coins
 * can't be doubled again from here, and "okBtn" moves from 90 to 225, the middle for a button of
 * 230 in a window of 680.
 */
export const oreResultWnd = component('OreResultWnd', 680, 500, {
  controllers: { result: ['counted', 'doubled'] },
  parts: [
    {
      ...dialogBackground('OreResultGround', dialogFrame('挖矿结算', 680, 500), [
        textBlock('随机留几种，每种最多5个，其余换成金币', 40, 112, 600, 36),
        emptySlots(slot(wild), keptOreList),
        picture(mineCart(wild, '#e2854a'), { x: 170, y: 372 }),
        picture(icon('noto:coin', 48), { x: 284, y: 304 }),
      ]),
      name: 'panel',
    },
    text('0', {
      name: 'coinTF',
      index: 3,
      x: 342,
      y: 304,
      width: 200,
      height: 48,
      ...darkTextStyle(36),
      align: 'left',
    }),
    { ...keptOreList, index: 4 },
    place(videoButton, {
      name: 'videoBtn',
      index: 5,
      x: 360,
      y: 396,
      title: '双倍',
      visibleOn: { result: ['counted'] },
    }),
    place(plainButton, {
      name: 'okBtn',
      index: 6,
      x: 90,
      y: 396,
      title: '收下',
      pages: { result: { doubled: { x: 225 } } },
    }),
  ],
});

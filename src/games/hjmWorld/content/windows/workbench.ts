/*
 * Lays out the workbench as a full window and as a smaller panel for the split screen.
 * `workbenchParts` builds what both have in common, namely the materials, the result with its
 * price and button, and the recipes, from a few positions and a first index. The two components
 * add their own frame, heading and hidden hand around it. Since names and relative indexes come
 * from one place, a change there affects both layouts.
 */
import type { ComponentSource, PartSource } from '#kit';
import {
  component,
  list,
  picture,
  pinToCenter,
  place,
  pointingHand,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { itemSlot, largeItemSlot, SLOT_SIZE } from '../goods/slots.ts';
import { soloMoneyLabel } from '../hud/money.ts';
import { wild } from '../palette.ts';
import { anvil } from './anvil.ts';
import { panelCraftButton, windowCraftButton } from './craftButton.ts';
import { textLine } from './itemTexts.ts';
import {
  coinIcon,
  darkTextStyle,
  innerPanelAt,
  largeWindow,
  priceBackground,
  priceText,
} from './windowParts.ts';

const GAP = 6;
/**
 * There is one gap fewer than slots: three slots need 3 * `SLOT_SIZE` + 12. It serves for the
 * height of a square grid, too.
 */
const widthOfSlots = (slotCount: number) => slotCount * (SLOT_SIZE + GAP) - GAP;

/**
 * What differs between the window and the panel.
 */
interface WorkbenchSource {
  // All positions are those of the upper left corner.
  readonly materials: readonly [x: number, y: number];
  /**
   * The texts, the price and the button hang below this y at fixed distances, the lowest at y +
   * 290.
   */
  readonly result: readonly [x: number, y: number, width: number];
  /**
   * The width follows from the columns, but the height is given in pixels and needn't be a whole
   * number of rows.
   */
  readonly recipes: readonly [x: number, y: number, columns: number, height: number];
  /**
   * Its own width is used to centre it, so the two buttons may differ in size.
   */
  readonly craftButton: ComponentSource;
  /** Index of the first list among the children. */
  readonly firstIndex: number;
}

/** The materials are on the left, the result is in the middle, and all recipes are on the right. */
function workbenchParts({
  materials,
  result,
  recipes,
  craftButton,
  firstIndex,
}: WorkbenchSource): PartSource[] {
  const [x, y, width] = result;
  const [left, top, columns, height] = recipes;
  // The axis of the middle column: 456 + 368 / 2 = 640 in the window and 300 + 196 / 2 = 398 in
  // the panel. The 90 subtracted from it below is half the width of the price background.
  const middleX = x + width / 2;
  const resultWidth = { x, width };
  // The price and its background must get the same x and y, or the number slips off. "atkTF" and
  // "hpTF" share a line, and "hpTF" starts hidden. The index `firstIndex` + 6 is not used here.
  return [
    list(itemSlot, {
      name: 'leftList',
      index: firstIndex,
      x: materials[0],
      y: materials[1],
      width: widthOfSlots(3),
      height: widthOfSlots(3),
      layout: 'flow',
      gap: GAP,
      lineGap: GAP,
      scroll: 'none',
      select: 'none',
      count: 9,
    }),
    place(largeItemSlot, { name: 'jgLabel', index: firstIndex + 1, x: middleX - 64, y }),
    list(itemSlot, {
      name: 'rightList',
      index: firstIndex + 2,
      x: left,
      y: top,
      width: widthOfSlots(columns),
      height,
      layout: 'flow',
      gap: GAP,
      lineGap: GAP,
    }),
    priceBackground(coinIcon, middleX - 90, y + 222, { index: firstIndex + 3 }),
    place(craftButton, {
      name: 'hcBtn',
      index: firstIndex + 4,
      x: middleX - craftButton.width / 2,
      y: y + 290,
    }),
    priceText(firstIndex + 5, middleX - 90, y + 222),
    textLine('nameTF', firstIndex + 7, { ...resultWidth, y: y + 138 }, '', 28),
    textLine('atkTF', firstIndex + 8, { ...resultWidth, y: y + 178 }, '攻击 +{value}'),
    { ...textLine('hpTF', firstIndex + 9, { ...resultWidth, y: y + 178 }, '{value}'), visible: false },
  ];
}

const workbenchHand = place(pointingHand('BenchHand'), { name: 'hand', visible: false });
const workbenchFrame = largeWindow('工作台');

/**
 * Each list starts 12 inside its panel: 142 in the one at 130, and 862 in the one at 850. The
 * middle panel is centred on 640, like the result.
 */
export const workbenchWnd = component('WorkbenchWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('WorkbenchGround', wild, workbenchFrame, [
      innerPanelAt(130, 150, 300, 500),
      innerPanelAt(446, 150, 388, 500),
      innerPanelAt(850, 150, 300, 500),
      picture(anvil, { x: 280, y: 636 }),
    ]),
    windowCloseButton(workbenchFrame, { index: 1 }),
    ...workbenchParts({
      materials: [142, 226],
      result: [456, 216, 368],
      recipes: [862, 166, 3, 468],
      craftButton: windowCraftButton,
      firstIndex: 4,
    }),
    place(soloMoneyLabel, { name: 'coin', x: 20, y: 16 }),
    text('材料', { x: 142, y: 166, width: 276, height: 40, ...darkTextStyle(28) }),
    workbenchHand,
  ]),
});

/** The size of panels in the split screen. */
export const PANEL_SIZE = { width: 600, height: 600 } as const;
const panelFrame = { title: '工作台', x: 0, y: 40, width: PANEL_SIZE.width, height: PANEL_SIZE.height - 40 };

/**
 * Has room for only one column of recipes. It has no money label either, as `sharedDuoControls`
 * shows the coins for both players.
 */
export const workbenchPanel = component('WorkbenchPanel', PANEL_SIZE.width, PANEL_SIZE.height, {
  parts: [
    windowBackground('WorkbenchPanelGround', wild, panelFrame),
    windowCloseButton(panelFrame, { index: 1 }),
    ...workbenchParts({
      materials: [22, 176],
      result: [300, 130, 196],
      recipes: [492, 130, 1, 440],
      craftButton: panelCraftButton,
      firstIndex: 3,
    }),
    text('材料', { x: 22, y: 126, width: 276, height: 40, ...darkTextStyle(28) }),
    workbenchHand,
  ],
});

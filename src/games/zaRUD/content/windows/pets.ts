/*
 * Describes the cell for a pet and the bag window built from it. PetItem shows quality, lock and
 * selection through three independent controllers, so their states can be combined freely. The
 * window lists carried pets above and the rest below, and its own c1 controller swaps the bottom
 * row between a tip and the matching buttons.
 */
import {
  button,
  coloredSlot,
  colorsByQuality,
  component,
  cover,
  dangerButton,
  darkText,
  emptySlots,
  icon,
  innerPanel,
  list,
  normalButton,
  picture,
  place,
  pointingHand,
  primaryButton,
  selectionFrame,
  slot,
  text,
  uiIcon,
  videoBadge,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { sweets as p } from '../palette.ts';

/**
 * The odds window depends on this width too: its list is 908 wide, exactly six cells with five
 * gaps of 16. One pixel more would leave five per row there, and also in the bag, where six cells
 * take 878 of 880.
 */
export const PET_CELL = { width: 138, height: 130 } as const;
const qualityColors = [
  colorsByQuality.green,
  colorsByQuality.blue,
  colorsByQuality.purple,
  colorsByQuality.orange,
  colorsByQuality.gold,
] as const;
/**
 * One entry longer than qualityColors, because 'none' comes first without a colour. PetItem
 * therefore reads i + 1: colour 0 goes to 'green'.
 */
const QUALITY_PAGES = ['none', 'green', 'blue', 'purple', 'orange', 'gold'] as const;

/**
 * A cell with quality 'none' has no page and keeps the plain slot. The paw print needs 'none' and
 * 'open' together, so it never lies under the lock.
 */
export const PetItem = button('PetItem', PET_CELL.width, PET_CELL.height, {
  button: { mode: 'radio' },
  controllers: { Quality: QUALITY_PAGES, lock: ['open', 'locked'], button: ['up', 'selected'] },
  parts: [
    cover(slot(p), 0, 0, PET_CELL.width, PET_CELL.height, {
      index: 0,
      pages: {
        Quality: Object.fromEntries(
          qualityColors.map((color, i) => [
            QUALITY_PAGES[i + 1]!,
            { art: coloredSlot(color, undefined, p.roundness) },
          ]),
        ),
      },
    }),
    picture(null, { name: 'icon', index: 1, x: 26, y: 6, width: 86, height: 86, fit: 'contain' }),
    text('', {
      name: 'title',
      index: 2,
      x: 4,
      y: 90,
      width: PET_CELL.width - 8,
      height: 34,
      ...whiteTextOn(p.hud, 22),
    }),
    cover(selectionFrame(p), 0, 0, PET_CELL.width, PET_CELL.height, {
      index: 3,
      visibleOn: { button: ['selected'] },
    }),
    picture(uiIcon('check', 38, '#3fae5a'), {
      name: 'tag',
      index: 4,
      x: PET_CELL.width - 42,
      y: 4,
      visible: false,
    }),
    picture(uiIcon('lock', 60, '#a98bb0'), { x: 39, y: 18, visibleOn: { lock: ['locked'] } }),
    picture(videoBadge(30), { x: 16, y: 90, visibleOn: { lock: ['locked'] } }),
    // An empty slot for a carried pet shows a paw print.
    picture(icon('game-icons:paw-print', 76, p.frame), {
      x: 31,
      y: 27,
      alpha: 0.3,
      visibleOn: { Quality: ['none'], lock: ['open'] },
    }),
    text('开一格', {
      x: 46,
      y: 88,
      width: 86,
      height: 34,
      ...whiteTextOn(p.hud, 22),
      visibleOn: { lock: ['locked'] },
    }),
  ],
});

const BAG_WINDOW = { title: '宠物', x: 0, y: 40, width: 960, height: 660 } as const;
const ACTION_BUTTON = { y: 606, width: 240 } as const;
/** A third row of pets is partly visible, so that the player notices that the bag can be scrolled. */
const bagList = list(PetItem, {
  name: 'bagList',
  index: 4,
  x: 40,
  y: 284,
  width: BAG_WINDOW.width - 80,
  height: 308,
  layout: 'flow',
  gap: 10,
  lineGap: 8,
  scroll: 'y',
});
/**
 * bagList serves twice: emptySlots takes it to draw slots in the background, and the same object
 * is the real list, so a change to its layout reaches both. Its rows are 138 apart, so the third
 * starts at 276 and shows 32 of its 130. In the upper row the seventh cell starts at 6 * 144 = 864
 * and shows 30 of its 138. Changing a gap or cell size alters these glimpses.
 */
export const PetBagWnd = component('PetBagWnd', BAG_WINDOW.width, BAG_WINDOW.y + BAG_WINDOW.height, {
  controllers: { c1: ['none', 'carried', 'bag'] },
  parts: [
    windowBackground('PetBagGround', p, BAG_WINDOW, [
      text('带在身边的宠物都给你加攻击', {
        // On the right, because the pointing hand covers the left side.
        x: BAG_WINDOW.width - 434,
        y: 92,
        width: 400,
        height: 36,
        ...darkText(p, 26),
        align: 'right',
      }),
      cover(innerPanel(p), 26, 274, BAG_WINDOW.width - 52, 322),
      emptySlots(slot(p), bagList),
    ]),
    text('', {
      name: 'tipTF',
      index: 1,
      x: 30,
      y: ACTION_BUTTON.y + 8,
      width: 900,
      height: 50,
      ...darkText(p, 28),
      visibleOn: { c1: ['none'] },
    }),
    list(PetItem, {
      name: 'xdList',
      index: 3,
      x: 40,
      y: 132,
      // Ends within the seventh slot, so that the player notices that the list can be scrolled.
      width: BAG_WINDOW.width - 66,
      height: PET_CELL.height,
      layout: 'row',
      gap: 6,
      scroll: 'x',
    }),
    bagList,
    windowCloseButton(BAG_WINDOW, { index: 5 }),
    place(normalButton('UnequipButton', p, ACTION_BUTTON.width, 72), {
      name: 'unequipBtn',
      index: 6,
      x: 360,
      y: ACTION_BUTTON.y,
      title: '放回背包',
      visibleOn: { c1: ['carried'] },
    }),
    place(dangerButton('SellButton', p, ACTION_BUTTON.width, 72), {
      name: 'csBtn',
      index: 7,
      x: 150,
      y: ACTION_BUTTON.y,
      title: '卖掉',
      visibleOn: { c1: ['bag'] },
    }),
    place(primaryButton('CarryButton', p, ACTION_BUTTON.width, 72), {
      name: 'carryBtn',
      index: 8,
      x: 570,
      y: ACTION_BUTTON.y,
      title: '带上',
      visibleOn: { c1: ['bag'] },
    }),
    place(pointingHand('BagHand'), { name: 'hand', visible: false }),
  ],
});

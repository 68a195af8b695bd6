/*
 * Builds the bag window and the card that its list repeats. The controller `menu` switches between
 * fish, rods and skills, and `showInfo` between the details of a selected item and a resting scene
 * with advice. Parts that share a place on the right or above the list are tied to different
 * pages, so that they take turns.
 */
import type { ComponentSource } from '#kit';
import {
  button,
  component,
  cover,
  darkText,
  emptySlots,
  innerPanel,
  list,
  picture,
  pinToCenter,
  place,
  pointingHand,
  slot,
  tab,
  text,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { coinCounter } from '../hud/parts.ts';
import { jade as p } from '../palette.ts';
import { qualityFilter, skillTypeFilter } from './bagFilters.ts';
import {
  itemCardParts,
  qualityPages,
  restingAnglerScene,
  selectedCardFrame,
  windowBackdrop,
} from './frames.ts';
import { PANEL_SIZE, selectedFishPanel, selectedRodPanel, selectedSkillPanel } from './selectedItemPanels.ts';

/**
 * Pages of both the card's `type` and the window's `menu`. The tab names are built from them,
 * giving `fishTab`, and the tab titles in `BagWnd` are matched by position, so both lists need the
 * same order.
 */
const TAB_PAGES = ['fish', 'rods', 'skills'] as const;

const CARD_SIZE = { width: 134, height: 150 } as const;
/**
 * The number is for fish only and lies from y 72 to 106, on the coloured panel that ends at 110.
 * The frame of a selected card depends on the page `selected` of the controller `button`, so that
 * name must stay.
 */
export const BagListItem: ComponentSource = {
  ...button('BagListItem', CARD_SIZE.width, CARD_SIZE.height, {
    button: { mode: 'radio' },
    controllers: { Quality: qualityPages, button: ['up', 'selected'], type: TAB_PAGES },
    parts: [
      ...itemCardParts(CARD_SIZE.width, CARD_SIZE.height),
      text('', {
        name: 'numTF',
        index: 4,
        x: 8,
        y: CARD_SIZE.height - 78,
        width: CARD_SIZE.width - 20,
        height: 34,
        ...whiteTextOn(p.hud, 24),
        align: 'right',
        visibleOn: { type: ['fish'] },
      }),
      selectedCardFrame(CARD_SIZE.width, CARD_SIZE.height),
    ],
  }),
  id: 'dfe31w',
};

/**
 * Shared by the background and the close button, so that the button follows when the frame moves.
 */
const bagWindowFrame = {
  title: '背包',
  x: 70,
  y: 76,
  width: 1140,
  height: 620,
  backdrop: windowBackdrop,
} as const;
const INFO_PANEL_POSITION = { x: 768, y: 190 } as const;
/**
 * Below the icon, which ends at y 322, and the name, which ends at 372: 190 + 192 = 382.
 */
const itemPanelPosition = { x: INFO_PANEL_POSITION.x, y: INFO_PANEL_POSITION.y + 192 } as const;
const pagesWithSelectedItem = { showInfo: ['shown'] } as const;

/**
 * Four cards fit in a row: 4 × 134 + 3 × 20 = 596 of 608. Two rows and their gaps take 328 of the
 * height, so 76 of the third row shows, a hint that the list scrolls.
 */
const itemList = list(BagListItem, {
  name: 'list',
  index: 8,
  x: 108,
  y: 258,
  width: 608,
  height: 404,
  layout: 'flow',
  gap: 20,
  lineGap: 14,
});

/**
 * `showInfo` starts its pages with `hidden`. The empty slots are laid out from `itemList` itself,
 * so they stay behind the cards when the list changes. The height of the resting scene follows
 * from the panel's width, which keeps its proportions.
 */
export const BagWnd: ComponentSource = {
  ...component('BagWnd', 1280, 720, {
    controllers: { menu: TAB_PAGES, showInfo: ['hidden', 'shown'] },
    parts: pinToCenter([
      windowBackground('BagGround', p, bagWindowFrame, [
        cover(innerPanel(p), 96, 248, 630, 424),
        // Shows the upper part of the next row, like the list.
        { ...emptySlots(slot(p), itemList), height: itemList.height, alpha: 0.4 },
        cover(
          innerPanel(p),
          INFO_PANEL_POSITION.x - 20,
          INFO_PANEL_POSITION.y - 8,
          PANEL_SIZE.width + 40,
          490,
        ),
      ]),
      ...['渔获', '鱼竿', '技能'].map((title, i) =>
        place(tab('BagTab', p, 150), {
          name: `${TAB_PAGES[i]}Tab`,
          index: i + 1,
          x: 100 + i * 158,
          y: 124,
          title,
          selectsPage: ['menu', TAB_PAGES[i]!],
        }),
      ),
      windowCloseButton(bagWindowFrame, { index: 4 }),
      place(qualityFilter, {
        name: 'clComp',
        index: 5,
        x: 104,
        y: 192,
        visibleOn: { menu: ['fish', 'rods'] },
      }),
      place(skillTypeFilter, { name: 'dfComp', index: 6, x: 104, y: 190, visibleOn: { menu: ['skills'] } }),
      place(coinCounter, { name: 'cashLabel', index: 7, x: 940, y: 116 }),
      itemList,
      picture(null, {
        name: 'icon',
        index: 9,
        x: INFO_PANEL_POSITION.x + 90,
        y: INFO_PANEL_POSITION.y + 8,
        width: 216,
        height: 124,
        visibleOn: pagesWithSelectedItem,
      }),
      place(selectedFishPanel, {
        name: 'fishComp',
        index: 10,
        ...itemPanelPosition,
        visibleOn: { ...pagesWithSelectedItem, menu: ['fish'] },
      }),
      place(selectedRodPanel, {
        name: 'rodComp',
        index: 11,
        ...itemPanelPosition,
        visibleOn: { ...pagesWithSelectedItem, menu: ['rods'] },
      }),
      place(selectedSkillPanel, {
        name: 'skillComp',
        index: 12,
        ...itemPanelPosition,
        visibleOn: { ...pagesWithSelectedItem, menu: ['skills'] },
      }),
      text('', {
        name: 'nameTF',
        index: 13,
        x: INFO_PANEL_POSITION.x,
        y: INFO_PANEL_POSITION.y + 136,
        width: PANEL_SIZE.width,
        height: 46,
        ...darkText(p, 32),
        visibleOn: pagesWithSelectedItem,
      }),
      text('', {
        name: 'adviceTF',
        x: INFO_PANEL_POSITION.x,
        y: 452,
        width: PANEL_SIZE.width,
        height: 100,
        ...darkText(p, 26),
        visibleOn: { showInfo: ['hidden'] },
      }),
      picture(restingAnglerScene, {
        x: INFO_PANEL_POSITION.x,
        y: 300,
        width: PANEL_SIZE.width,
        height: (PANEL_SIZE.width * restingAnglerScene.height) / restingAnglerScene.width,
        visibleOn: { showInfo: ['hidden'] },
      }),
      place(pointingHand('Hand'), { name: 'pointer', visible: false }),
    ]),
  }),
  id: 'dfe33',
};

/*
 * Builds the window for changing clothes: a scrolling list of cards on the left, and the selected
 * skin with its action on the right. A card has separate pages for its quality, for being
 * selected, and for being locked, owned or worn. The page of "showInfo" decides whether the right
 * side shows the action panel or a hint to pick something. The panel in turn offers one of three
 * things, depending on whether the skin is unlocked and worn.
 */
import type { ComponentSource } from '#kit';
import {
  art,
  box,
  button,
  buyButton,
  component,
  cover,
  darkText,
  innerPanel,
  list,
  normalButton,
  picture,
  pinToCenter,
  place,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { jade as p } from '../palette.ts';
import { itemCardParts, qualityPages, selectedCardFrame, windowBackdrop } from './frames.ts';

/**
 * Five cards fit in a row of the list: 5 * 140 + 4 * 6 = 724 of 736. Two rows with their gaps take
 * 2 * (226 + 4) = 460 of 486, so 26 of the third row stay visible. A change of this size has to
 * keep that.
 */
const CARD_SIZE = { width: 140, height: 226 } as const;
/**
 * It leaves 6 free on each side of the card: 140 - 12 = 128. The text on it has the same position
 * and size and comes later in the list of parts, so it lies on top.
 */
const wornRibbon = art(CARD_SIZE.width - 12, 34, box(0, 0, CARD_SIZE.width - 12, 34, 0, p.main));
/** A set of clothes in the list. */
export const skinCard: ComponentSource = {
  ...button('QualityItem', CARD_SIZE.width, CARD_SIZE.height, {
    button: { mode: 'radio' },
    controllers: { Quality: qualityPages, button: ['up', 'selected'], state: ['locked', 'owned', 'worn'] },
    parts: [
      ...itemCardParts(CARD_SIZE.width, CARD_SIZE.height),
      picture(uiIcon('lock', 36, '#7a8a86'), {
        x: CARD_SIZE.width - 46,
        y: 12,
        visibleOn: { state: ['locked'] },
      }),
      picture(wornRibbon, { x: 6, y: CARD_SIZE.height - 80, visibleOn: { state: ['worn'] } }),
      text('穿着', {
        x: 6,
        y: CARD_SIZE.height - 80,
        width: CARD_SIZE.width - 12,
        height: 34,
        ...whiteTextOn(p.main, 24),
        visibleOn: { state: ['worn'] },
      }),
      selectedCardFrame(CARD_SIZE.width, CARD_SIZE.height),
    ],
  }),
  id: 'h8t2o2',
};

/**
 * The bonus text ends at 40 and a button takes 46 to 122.
 */
const PANEL_SIZE = { width: 270, height: 130 } as const;
/**
 * Both buttons and the text share one place, so their pages must not overlap: "locked" shows the
 * video button, "owned" with "no" the button to put it on, and "owned" with "yes" the text. The
 * controller is spelled "unLock" here, unlike in the rod and skill panels, and the conditions need
 * the same spelling.
 */
export const selectedSkinPanel = component('SkinComp', PANEL_SIZE.width, PANEL_SIZE.height, {
  controllers: { unLock: ['locked', 'owned'], inUse: ['no', 'yes'] },
  parts: [
    text('', { name: 'addTF', index: 0, width: PANEL_SIZE.width, height: 40, ...darkText(p, 28) }),
    place(normalButton('SkinUse', p, PANEL_SIZE.width, 76), {
      name: 'useBtn',
      index: 1,
      y: 46,
      title: '穿上',
      visibleOn: { unLock: ['owned'], inUse: ['no'] },
    }),
    place(buyButton('SkinUnlock', p, PANEL_SIZE.width, 76, uiIcon('video', 44)), {
      name: 'unlockBtn',
      index: 2,
      y: 46,
      title: '免费得到',
      visibleOn: { unLock: ['locked'] },
    }),
    text('正穿着', {
      y: 56,
      width: PANEL_SIZE.width,
      height: 50,
      ...darkText(p, 28),
      visibleOn: { unLock: ['owned'], inUse: ['yes'] },
    }),
  ],
});

/**
 * The background and the close button both use this frame, so they move together. It is centered
 * across the window: 70 + 1140 + 70 = 1280.
 */
const skinWindowFrame = {
  title: '换装',
  x: 70,
  y: 84,
  width: 1140,
  height: 600,
  backdrop: windowBackdrop,
} as const;
/**
 * Everything on the right is centered on x = 1029, the middle of the inner panel: 874 + 310 / 2.
 * For example, the action panel gives 894 + 270 / 2. The list keeps its selection, unlike the
 * lists with select "none", because the cards are radio buttons with a "selected" page.
 */
export const SkinWnd = component('SkinWnd', 1280, 720, {
  controllers: { showInfo: ['hidden', 'shown'] },
  parts: pinToCenter([
    windowBackground('SkinGround', p, skinWindowFrame, [
      cover(innerPanel(p), 96, 146, 760, 510),
      cover(innerPanel(p), 874, 146, 310, 510),
      text('每多一身，拉力都会涨', {
        x: 884,
        y: 590,
        width: 290,
        height: 40,
        ...darkText(p, 24),
        alpha: 0.7,
      }),
    ]),
    windowCloseButton(skinWindowFrame, { index: 1 }),
    list(skinCard, {
      name: 'list',
      index: 2,
      x: 110,
      y: 158,
      width: 736,
      height: 486,
      layout: 'flow',
      gap: 6,
      // The third row is partly visible, so that the player notices that the list can be scrolled.
      lineGap: 4,
    }),
    place(selectedSkinPanel, {
      name: 'skinComp',
      index: 3,
      x: 894,
      y: 462,
      visibleOn: { showInfo: ['shown'] },
    }),
    text('', {
      name: 'bonusTF',
      index: 4,
      x: 884,
      y: 166,
      width: 290,
      height: 50,
      ...darkText(p, 28),
      color: '#b0691a',
    }),
    text('选一身看看', {
      x: 884,
      y: 490,
      width: 290,
      height: 50,
      ...darkText(p, 28),
      visibleOn: { showInfo: ['hidden'] },
    }),
    // The selected skin, or the worn one
    picture(null, { name: 'look', x: 929, y: 224, width: 200, height: 226, fit: 'contain' }),
  ]),
});

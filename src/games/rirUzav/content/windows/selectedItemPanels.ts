/*
 * Lays out what the bag shows for the selected rod, skill or fish. Small helpers create the parts
 * that the rod and skill panels have in common, and each panel adds its own index to them where
 * needed. Two controllers drive the result: "unlock" picks the parts for an owned, locked or fully
 * upgraded item, and "purse" changes the color of the cost. The texts with names start empty,
 * while fixed labels have no name.
 */
import type { PartSource } from '#kit';
import {
  buyButton,
  component,
  darkText,
  normalButton,
  place,
  primaryButton,
  SHORTAGE_COLOR,
  text,
  uiIcon,
} from '#kit';
import { jade as p } from '../palette.ts';
import { captionText, valueText } from './frames.ts';

// Panels for the rod, skill or fish that is selected in the bag.

export const PANEL_SIZE = { width: 396, height: 276 } as const;
/**
 * Two of these buttons fit below each other: the upgrade button takes 140 to 204 and the lower one
 * 212 to 276, with a gap of 8.
 */
const BUTTON_SIZE = { width: PANEL_SIZE.width, height: 64 } as const;
/** "top" means that the rod or skill has the highest level. */
const ownershipPages = ['owned', 'locked', 'top'] as const;
/**
 * On "short", the cost text switches to the shortage color, and the upgrade button follows the
 * same page.
 */
const affordabilityPages = ['enough', 'short'] as const;
const upgradeButton = (name: string) =>
  buyButton(name, p, BUTTON_SIZE.width, BUTTON_SIZE.height, uiIcon('up', 40));
/**
 * Only "owned" shows this button, because a locked item has to be unlocked first and one at the
 * highest level can't be upgraded. The button has no controller value of its own to set: it
 * follows "purse" of the panel.
 */
const upgradeButtonOptions = {
  name: 'upBtn',
  y: 140,
  title: '升级',
  visibleOn: { unlock: ['owned'] },
  followsParent: ['purse'],
} as const;
/**
 * Used at y = 212. In the rod panel this is also the place of the use button, which is hidden
 * while the rod is locked.
 */
const unlockButton = (name: string) =>
  primaryButton(name, p, BUTTON_SIZE.width, BUTTON_SIZE.height, uiIcon('lock', 40));
/**
 * A value that starts at x = 62 ends at 62 + 116 = 178, before the second caption at 200.
 */
const VALUE_WIDTH = 116;

/**
 * Both panels use this same object, which works because it has no index. It ends at 92 + 112 =
 * 204, 8 above the unlock button.
 */
const requirementsText: PartSource = text('', {
  name: 'needTF',
  x: 0,
  y: 92,
  width: PANEL_SIZE.width,
  height: 112,
  ...darkText(p, 23),
  visibleOn: { unlock: ['locked'] },
});
/**
 * Ends at 136, just above the upgrade button at 140. The index is a parameter because the panels
 * have different numbers of parts before it.
 */
const upgradeCostText = (index: number): PartSource =>
  text('', {
    name: 'costTF',
    index,
    x: 0,
    y: 100,
    width: PANEL_SIZE.width,
    height: 36,
    ...darkText(p, 24),
    color: '#b0691a',
    visibleOn: { unlock: ['owned'] },
    pages: { purse: { short: { color: SHORTAGE_COLOR } } },
  });
/**
 * Takes the line of the cost, which is hidden on the "top" page.
 */
const maxLevelText: PartSource = text('已经是最高等级', {
  y: 100,
  width: PANEL_SIZE.width,
  height: 36,
  ...darkText(p, 24),
  visibleOn: { unlock: ['top'] },
});

/**
 * For example, an owned rod that isn't in use shows the cost, the upgrade button and the use
 * button. Once it is in use, a text replaces the use button. At the highest level the upgrade
 * button goes away, but the rod can still be put to use. A locked rod shows only its values, the
 * requirements and the unlock button.
 */
export const selectedRodPanel = component('RodComp', PANEL_SIZE.width, PANEL_SIZE.height, {
  controllers: { unlock: ownershipPages, inUse: ['no', 'yes'], purse: affordabilityPages },
  parts: [
    place(upgradeButton('RodUp'), { ...upgradeButtonOptions, index: 0 }),
    place(normalButton('RodUse', p, BUTTON_SIZE.width, BUTTON_SIZE.height), {
      name: 'useBtn',
      index: 1,
      y: 212,
      title: '换上这根',
      visibleOn: { unlock: ['owned', 'top'], inUse: ['no'] },
    }),
    place(unlockButton('RodUnlock'), {
      name: 'unlockBtn',
      index: 2,
      y: 212,
      title: '解锁',
      visibleOn: { unlock: ['locked'] },
    }),
    captionText('等级', 0, 2, 60),
    captionText('拉力', 200, 2, 60),
    captionText('鱼线', 0, 46, 60),
    valueText('levelTF', 6, 62, 2, VALUE_WIDTH),
    valueText('atkTF', 7, 262, 2, VALUE_WIDTH + 20),
    valueText('valueTF', 8, 62, 46, VALUE_WIDTH),
    upgradeCostText(9),
    requirementsText,
    maxLevelText,
    text('正在用', {
      y: 218,
      width: BUTTON_SIZE.width,
      height: 48,
      ...darkText(p, 26),
      visibleOn: { unlock: ['owned', 'top'], inUse: ['yes'] },
    }),
  ],
});

/**
 * Indices follow the position in the list: two buttons, two captions at 2 and 3, the values at 4
 * and 5, then the cost at 6. The parts after that have no index.
 */
export const selectedSkillPanel = component('SkillComp', PANEL_SIZE.width, PANEL_SIZE.height, {
  controllers: { unlock: ownershipPages, purse: affordabilityPages },
  parts: [
    place(upgradeButton('SkillUp'), { ...upgradeButtonOptions, index: 0 }),
    place(unlockButton('SkillUnlock'), {
      name: 'unlockBtn',
      index: 1,
      y: 212,
      title: '学会',
      visibleOn: { unlock: ['locked'] },
    }),
    captionText('等级', 0, 2, 60),
    captionText('威力', 200, 2, 60),
    valueText('levelTF', 4, 62, 2, VALUE_WIDTH),
    valueText('atkTF', 5, 262, 2, VALUE_WIDTH),
    upgradeCostText(6),
    text('', { name: 'aboutTF', y: 46, width: PANEL_SIZE.width, height: 36, ...darkText(p, 22) }),
    requirementsText,
    maxLevelText,
  ],
});

/**
 * There are no controllers, so the sell button can't be hidden by a page here. Both texts set
 * their color after darkText, otherwise the dark color would win.
 */
export const selectedFishPanel = component('FishComp', PANEL_SIZE.width, PANEL_SIZE.height, {
  parts: [
    place(primaryButton('FishSell', p, BUTTON_SIZE.width, BUTTON_SIZE.height, uiIcon('cart', 40)), {
      name: 'sellBtn',
      index: 0,
      y: 140,
      title: '卖掉',
    }),
    text('', {
      name: 'coinTF',
      index: 1,
      y: 60,
      width: PANEL_SIZE.width,
      height: 44,
      ...darkText(p, 28),
      color: '#b0691a',
    }),
    text('', {
      name: 'keepTF',
      y: 12,
      width: PANEL_SIZE.width,
      height: 40,
      ...darkText(p, 24),
      color: '#c8402a',
    }),
  ],
});

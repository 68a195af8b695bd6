/*
 * Builds the panels with the actions for a picked rod, skill or fish, all of the same size. The
 * rod and skill panels share their upgrade button, cost, requirements and top-level note, and the
 * page of "unlock" decides which of these appear. The page of "purse" marks a cost that the player
 * can't pay. The fish panel has no pages, so its parts are always visible.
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
import { caption, value } from './frames.ts';

// What can be done with the rod, the skill or the fish that was picked in the bag.

export const PANEL = { width: 396, height: 276 } as const;
/**
 * A button at y = 212 ends at 212 + 64 = 276, exactly at the bottom of the panel.
 */
const full = { width: PANEL.width, height: 64 } as const;
/**
 * "owned" still offers an upgrade, while "top" replaces it with a note.
 */
const unlockPages = ['owned', 'locked', 'top'] as const;
const purse = ['enough', 'short'] as const;
/**
 * Each panel passes its own component name, such as "RodUp" or "SkillUp".
 */
const up = (name: string) => buyButton(name, p, full.width, full.height, uiIcon('up', 40));
/**
 * The button takes its "purse" page from the panel around it, so that panel needs a controller
 * with this name.
 */
const upgrade = {
  name: 'upBtn',
  y: 140,
  title: '升级',
  visibleOn: { unlock: ['owned'] },
  followsParent: ['purse'],
} as const;
const unlock = (name: string) => primaryButton(name, p, full.width, full.height, uiIcon('lock', 40));
const COLUMN = 116;

/**
 * It reaches from 92 to 204 and so covers the place of the cost and the upgrade button. Both are
 * hidden on the "locked" page.
 */
const need: PartSource = text('', {
  name: 'needTF',
  x: 0,
  y: 92,
  width: PANEL.width,
  height: 112,
  ...darkText(p, 23),
  visibleOn: { unlock: ['locked'] },
});
/**
 * This is a function because the index differs: 9 for rods, 6 for skills. The color has to come
 * after darkText to replace the dark one.
 */
const cost = (index: number): PartSource =>
  text('', {
    name: 'costTF',
    index,
    x: 0,
    y: 100,
    width: PANEL.width,
    height: 36,
    ...darkText(p, 24),
    color: '#b0691a',
    visibleOn: { unlock: ['owned'] },
    pages: { purse: { short: { color: SHORTAGE_COLOR } } },
  });
const best: PartSource = text('已经是最高等级', {
  y: 100,
  width: PANEL.width,
  height: 36,
  ...darkText(p, 24),
  visibleOn: { unlock: ['top'] },
});

/**
 * The written indices equal the positions in this list, and the three captions fill 3 to 5, so
 * inserting a part means renumbering. The use button, the unlock button and the "in use" text
 * share the bottom, and their pages keep them apart.
 */
export const RodComp = component('RodComp', PANEL.width, PANEL.height, {
  controllers: { unlock: unlockPages, inUse: ['no', 'yes'], purse },
  parts: [
    place(up('RodUp'), { ...upgrade, index: 0 }),
    place(normalButton('RodUse', p, full.width, full.height), {
      name: 'useBtn',
      index: 1,
      y: 212,
      title: '换上这根',
      visibleOn: { unlock: ['owned', 'top'], inUse: ['no'] },
    }),
    place(unlock('RodUnlock'), {
      name: 'unlockBtn',
      index: 2,
      y: 212,
      title: '解锁',
      visibleOn: { unlock: ['locked'] },
    }),
    caption('等级', 0, 2, 60),
    caption('拉力', 200, 2, 60),
    caption('鱼线', 0, 46, 60),
    value('levelTF', 6, 62, 2, COLUMN),
    value('atkTF', 7, 262, 2, COLUMN + 20),
    value('valueTF', 8, 62, 46, COLUMN),
    cost(9),
    need,
    best,
    text('正在用', {
      y: 218,
      width: full.width,
      height: 48,
      ...darkText(p, 26),
      visibleOn: { unlock: ['owned', 'top'], inUse: ['yes'] },
    }),
  ],
});

/**
 * Skills have no "inUse" pages, so the unlock button moves up to index 1, although its name is the
 * same as in the rod panel. The second line holds a description across the full width instead of a
 * third value.
 */
export const SkillComp = component('SkillComp', PANEL.width, PANEL.height, {
  controllers: { unlock: unlockPages, purse },
  parts: [
    place(up('SkillUp'), { ...upgrade, index: 0 }),
    place(unlock('SkillUnlock'), {
      name: 'unlockBtn',
      index: 1,
      y: 212,
      title: '学会',
      visibleOn: { unlock: ['locked'] },
    }),
    caption('等级', 0, 2, 60),
    caption('威力', 200, 2, 60),
    value('levelTF', 4, 62, 2, COLUMN),
    value('atkTF', 5, 262, 2, COLUMN),
    cost(6),
    text('', { name: 'aboutTF', y: 46, width: PANEL.width, height: 36, ...darkText(p, 22) }),
    need,
    best,
  ],
});

/**
 * From top to bottom: the red note ends at 52, the coins take 60 to 104, and the button starts at
 * 140.
 */
export const FishComp = component('FishComp', PANEL.width, PANEL.height, {
  parts: [
    place(primaryButton('FishSell', p, full.width, full.height, uiIcon('cart', 40)), {
      name: 'sellBtn',
      index: 0,
      y: 140,
      title: '卖掉',
    }),
    text('', {
      name: 'coinTF',
      index: 1,
      y: 60,
      width: PANEL.width,
      height: 44,
      ...darkText(p, 28),
      color: '#b0691a',
    }),
    text('', { name: 'keepTF', y: 12, width: PANEL.width, height: 40, ...darkText(p, 24), color: '#c8402a' }),
  ],
});

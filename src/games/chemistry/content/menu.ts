import type { ComponentSource } from '#kit';
import {
  button,
  card,
  component,
  cover,
  darker,
  field,
  inked,
  list,
  panel,
  picture,
  place,
  rimmed,
  roundFace,
  sign,
  tab,
  tabFace,
  text,
} from '#kit';
import { lab } from './palette.ts';

export const MENU_WIDTH = 256;

/** A thing to drag onto the table. */
function entry(
  name: string,
  id: string | undefined,
  width: number,
  height: number,
  color: `#${string}`,
): ComponentSource {
  const iconSize = Math.min(width - 22, height - 52);
  return button(name, width, height, {
    id,
    button: { give: 'none' },
    controllers: { button: ['up', 'down'], lock: ['free', 'locked'] },
    parts: [
      cover(card(lab), 0, 0, width, height),
      cover(field(color, lab.round), 7, 7, width - 14, height - 50, {
        pages: { lock: { locked: { art: field('#b9c6cd', lab.round) } } },
      }),
      picture(null, {
        name: 'icon',
        x: (width - iconSize) / 2,
        y: 9,
        width: iconSize,
        height: iconSize,
        pages: { button: { down: { y: 4 } }, lock: { locked: { alpha: 0.5 } } },
      }),
      text('', { name: 'title', x: 5, y: height - 42, width: width - 10, height: 34, ...inked(lab, 22) }),
      picture(roundFace(lab.loud, 46), { x: width - 50, y: 2, only: { lock: ['locked'] } }),
      picture(sign('video', 28), { x: width - 41, y: 10, only: { lock: ['locked'] } }),
    ],
  });
}

export const ItemQcBtn = entry('ItemQcBtn', undefined, 107, 128, '#a9dcd6');
export const ItemYpBtn = entry('ItemYpBtn', undefined, 107, 128, '#cfc2f5');
export const ItemMbBtn = entry('ItemMbBtn', 'q42goh', 222, 186, '#ffd79a');

/** Two beside each other, as wide as a thumb. */
const TAB = { width: 112, height: 54 } as const;
export const Menu1 = button('Menu1', TAB.width, TAB.height, {
  button: { mode: 'radio' },
  controllers: { c1: ['0'], button: ['up', 'selected'] },
  parts: [
    cover(tabFace(lab, TAB.height, false), 0, 0, TAB.width, TAB.height, {
      pages: { button: { selected: { art: tabFace(lab, TAB.height, true) } } },
    }),
    text('', {
      name: 'title',
      y: 4,
      width: TAB.width,
      height: 44,
      ...rimmed(lab.frame, 26),
      pages: { button: { selected: { y: 1 } } },
    }),
  ],
});
const ModeTab = tab('ModeTab', lab, 112, 56);

/** Pulls the menu out of the table's way, or back. */
const handle = (name: string, what: 'left' | 'right'): ComponentSource =>
  button(name, 54, 92, {
    parts: [cover(card(lab), 0, 0, 54, 92), picture(sign(what, 40, darker(lab.frame, 0.1)), { x: 8, y: 26 })],
  });
const tabs = { glass: '仪器', heat: '加热', solids: '固体', liquids: '液体' } as const;
const items = { menuMode: ['items'] } as const;
const listPlace = { x: 19, width: 224, hold: ['start', 'stretch'] } as const;

export const MenuComp = component('MenuComp', MENU_WIDTH, 720, {
  controllers: {
    menuMode: ['items', 'templates'],
    menu1: Object.keys(tabs),
    inout: ['in', 'out'],
  },
  parts: [
    cover(panel(lab), 0, 0, MENU_WIDTH + 20, 720, { hold: ['start', 'stretch'] }),
    place(ModeTab, { name: 'freeTab', x: 18, y: 16, title: '自己做', turns: ['menuMode', 'items'] }),
    place(ModeTab, { name: 'guidedTab', x: 130, y: 16, title: '跟着做', turns: ['menuMode', 'templates'] }),
    ...Object.entries(tabs).map(([page, title], i) =>
      place(Menu1, {
        name: `tab${i}`,
        x: 18 + (i % 2) * TAB.width,
        y: 82 + Math.floor(i / 2) * (TAB.height + 4),
        title,
        turns: ['menu1', page],
        only: items,
      }),
    ),
    list(ItemQcBtn, {
      name: 'qcList',
      index: 7,
      ...listPlace,
      y: 202,
      height: 500,
      layout: 'flow',
      gap: 8,
      lineGap: 8,
      select: 'none',
      only: { ...items, menu1: ['glass', 'heat'] },
    }),
    list(ItemYpBtn, {
      name: 'ypList',
      ...listPlace,
      y: 202,
      height: 500,
      layout: 'flow',
      gap: 8,
      lineGap: 8,
      select: 'none',
      only: { ...items, menu1: ['solids', 'liquids'] },
    }),
    list(ItemMbBtn, {
      name: 'mbList',
      ...listPlace,
      y: 84,
      height: 618,
      layout: 'column',
      gap: 12,
      select: 'none',
      only: { menuMode: ['templates'] },
    }),
    place(handle('InButton', 'left'), { name: 'inBtn', x: -50, y: 314, only: { inout: ['out'] } }),
    place(handle('OutButton', 'right'), { name: 'outBtn', x: -50, y: 314, only: { inout: ['in'] } }),
  ],
});

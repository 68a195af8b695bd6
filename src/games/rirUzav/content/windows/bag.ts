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
import { CashLabel } from '../hud/parts.ts';
import { jade as p } from '../palette.ts';
import { ClComp, DfComp } from './bagFilters.ts';
import { atRest, chosenFrame, goods, qualities, view } from './frames.ts';
import { FishComp, PANEL, RodComp, SkillComp } from './pickedPanels.ts';

const TABS = ['fish', 'rods', 'skills'] as const;

const ITEM = { width: 134, height: 150 } as const;
export const BagListItem: ComponentSource = {
  ...button('BagListItem', ITEM.width, ITEM.height, {
    button: { mode: 'radio' },
    controllers: { Quality: qualities, button: ['up', 'selected'], type: TABS },
    parts: [
      ...goods(ITEM.width, ITEM.height),
      text('', {
        name: 'numTF',
        index: 4,
        x: 8,
        y: ITEM.height - 78,
        width: ITEM.width - 20,
        height: 34,
        ...whiteTextOn(p.hud, 24),
        align: 'right',
        visibleOn: { type: ['fish'] },
      }),
      chosenFrame(ITEM.width, ITEM.height),
    ],
  }),
  id: 'dfe31w',
};

const frame = { title: '背包', x: 70, y: 76, width: 1140, height: 620, backdrop: view } as const;
const INFO = { x: 768, y: 190 } as const;
const info = { x: INFO.x, y: INFO.y + 192 } as const;
const picked = { showInfo: ['shown'] } as const;

const things = list(BagListItem, {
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

export const BagWnd: ComponentSource = {
  ...component('BagWnd', 1280, 720, {
    controllers: { menu: TABS, showInfo: ['hidden', 'shown'] },
    parts: pinToCenter([
      windowBackground('BagGround', p, frame, [
        cover(innerPanel(p), 96, 248, 630, 424),
        // The next row looks in, as that of the list does.
        { ...emptySlots(slot(p), things), height: things.height, alpha: 0.4 },
        cover(innerPanel(p), INFO.x - 20, INFO.y - 8, PANEL.width + 40, 490),
      ]),
      ...['渔获', '鱼竿', '技能'].map((title, i) =>
        place(tab('BagTab', p, 150), {
          name: `${TABS[i]}Tab`,
          index: i + 1,
          x: 100 + i * 158,
          y: 124,
          title,
          selectsPage: ['menu', TABS[i]!],
        }),
      ),
      windowCloseButton(frame, { index: 4 }),
      place(ClComp, { name: 'clComp', index: 5, x: 104, y: 192, visibleOn: { menu: ['fish', 'rods'] } }),
      place(DfComp, { name: 'dfComp', index: 6, x: 104, y: 190, visibleOn: { menu: ['skills'] } }),
      place(CashLabel, { name: 'cashLabel', index: 7, x: 940, y: 116 }),
      things,
      picture(null, {
        name: 'icon',
        index: 9,
        x: INFO.x + 90,
        y: INFO.y + 8,
        width: 216,
        height: 124,
        visibleOn: picked,
      }),
      place(FishComp, { name: 'fishComp', index: 10, ...info, visibleOn: { ...picked, menu: ['fish'] } }),
      place(RodComp, { name: 'rodComp', index: 11, ...info, visibleOn: { ...picked, menu: ['rods'] } }),
      place(SkillComp, { name: 'skillComp', index: 12, ...info, visibleOn: { ...picked, menu: ['skills'] } }),
      text('', {
        name: 'nameTF',
        index: 13,
        x: INFO.x,
        y: INFO.y + 136,
        width: PANEL.width,
        height: 46,
        ...darkText(p, 32),
        visibleOn: picked,
      }),
      text('', {
        name: 'adviceTF',
        x: INFO.x,
        y: 452,
        width: PANEL.width,
        height: 100,
        ...darkText(p, 26),
        visibleOn: { showInfo: ['hidden'] },
      }),
      picture(atRest, {
        x: INFO.x,
        y: 300,
        width: PANEL.width,
        height: (PANEL.width * atRest.height) / atRest.width,
        visibleOn: { showInfo: ['hidden'] },
      }),
      place(pointingHand('Hand'), { name: 'pointer', visible: false }),
    ]),
  }),
  id: 'dfe33',
};

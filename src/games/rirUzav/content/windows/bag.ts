import type { ComponentSource, PartSource } from '#kit';
import {
  art,
  button,
  buyButton,
  component,
  cover,
  disc,
  fineline,
  freePlaces,
  icon,
  inked,
  inMiddle,
  innerPanel,
  list,
  loudButton,
  normalButton,
  picture,
  place,
  pointingHand,
  rimmed,
  SHORT_OF_MONEY,
  sign,
  slot,
  tab,
  text,
  windowCloser,
  windowGround,
} from '#kit';
import { CashLabel } from '../hud/parts.ts';
import { jade as p } from '../palette.ts';
import { caption, chosenFrame, goods, qualities, qualityColors, value, view } from './frames.ts';

const TABS = ['fish', 'rods', 'skills'] as const;

// ---- The list and what is shown of it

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
        ...rimmed(p.hud, 24),
        align: 'right',
        only: { type: ['fish'] },
      }),
      chosenFrame(ITEM.width, ITEM.height),
    ],
  }),
  id: 'dfe31w',
};

const DOT = 50;
/** As far apart as the list beneath is wide: a finger needs the room. */
const DOT_STEP = 78;
const dot = (name: string, color: string, all = false): ComponentSource =>
  button(name, DOT, DOT, {
    button: { mode: 'radio' },
    controllers: { button: ['up', 'selected'] },
    parts: [
      picture(art(DOT, DOT, disc(DOT / 2, DOT / 2, 19, color, fineline)), {
        pages: {
          button: {
            selected: {
              art: art(DOT, DOT, disc(DOT / 2, DOT / 2, 23, p.main) + disc(DOT / 2, DOT / 2, 17, color)),
            },
          },
        },
      }),
      ...(all ? [text('全', { width: DOT, height: DOT, ...inked(p, 22) })] : []),
    ],
  });

const filters = [...qualityColors, '#ffffff'];
/** Which qualities are shown: one of seven, or all. */
export const ClComp = component('ClComp', filters.length * DOT_STEP, DOT, {
  controllers: { cl: [...qualities, 'all'] },
  parts: filters.map((color, i) => {
    const isAll = i === qualities.length;
    return place(dot(isAll ? 'AllDot' : `QualityDot${i}`, color, isAll), {
      // All come first to the eye.
      x: (isAll ? 0 : i + 1) * DOT_STEP,
      turns: ['cl', isAll ? 'all' : `${i}`],
    });
  }),
});

const TYPES = ['星陨', '雷电', '剑诀', '海灵'] as const;
export const DfComp = component('DfComp', 500, 50, {
  controllers: { df: ['0', '1', '2', '3'] },
  parts: TYPES.map((title, i) =>
    place(tab('SkillTab', p, 118, 50), { x: i * 124, title, turns: ['df', `${i}`] }),
  ),
});

// ---- What can be done with what was picked

const PANEL = { width: 396, height: 276 } as const;
const full = { width: PANEL.width, height: 64 } as const;
const unlockPages = ['owned', 'locked', 'top'] as const;
const purse = ['enough', 'short'] as const;
const up = (name: string) => buyButton(name, p, full.width, full.height, sign('up', 40));
const upgrade = {
  name: 'upBtn',
  y: 140,
  title: '升级',
  only: { unlock: ['owned'] },
  follows: ['purse'],
} as const;
const unlock = (name: string) => loudButton(name, p, full.width, full.height, sign('lock', 40));
const COLUMN = 116;

const need: PartSource = text('', {
  name: 'needTF',
  x: 0,
  y: 92,
  width: PANEL.width,
  height: 112,
  ...inked(p, 23),
  only: { unlock: ['locked'] },
});
const cost = (index: number): PartSource =>
  text('', {
    name: 'costTF',
    index,
    x: 0,
    y: 100,
    width: PANEL.width,
    height: 36,
    ...inked(p, 24),
    color: '#b0691a',
    only: { unlock: ['owned'] },
    pages: { purse: { short: { color: SHORT_OF_MONEY } } },
  });
const best: PartSource = text('已经是最高等级', {
  y: 100,
  width: PANEL.width,
  height: 36,
  ...inked(p, 24),
  only: { unlock: ['top'] },
});

export const RodComp = component('RodComp', PANEL.width, PANEL.height, {
  controllers: { unlock: unlockPages, inUse: ['no', 'yes'], purse },
  parts: [
    place(up('RodUp'), { ...upgrade, index: 0 }),
    place(normalButton('RodUse', p, full.width, full.height), {
      name: 'useBtn',
      index: 1,
      y: 212,
      title: '换上这根',
      only: { unlock: ['owned', 'top'], inUse: ['no'] },
    }),
    place(unlock('RodUnlock'), {
      name: 'unlockBtn',
      index: 2,
      y: 212,
      title: '解锁',
      only: { unlock: ['locked'] },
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
      ...inked(p, 26),
      only: { unlock: ['owned', 'top'], inUse: ['yes'] },
    }),
  ],
});

export const SkillComp = component('SkillComp', PANEL.width, PANEL.height, {
  controllers: { unlock: unlockPages, purse },
  parts: [
    place(up('SkillUp'), { ...upgrade, index: 0 }),
    place(unlock('SkillUnlock'), {
      name: 'unlockBtn',
      index: 1,
      y: 212,
      title: '学会',
      only: { unlock: ['locked'] },
    }),
    caption('等级', 0, 2, 60),
    caption('威力', 200, 2, 60),
    value('levelTF', 4, 62, 2, COLUMN),
    value('atkTF', 5, 262, 2, COLUMN),
    cost(6),
    text('', { name: 'aboutTF', y: 46, width: PANEL.width, height: 36, ...inked(p, 22) }),
    need,
    best,
  ],
});

export const FishComp = component('FishComp', PANEL.width, PANEL.height, {
  parts: [
    place(loudButton('FishSell', p, full.width, full.height, sign('cart', 40)), {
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
      ...inked(p, 28),
      color: '#b0691a',
    }),
    text('', { name: 'keepTF', y: 12, width: PANEL.width, height: 40, ...inked(p, 24), color: '#c8402a' }),
  ],
});

// ---- The window

const frame = { title: '渔具包', x: 70, y: 76, width: 1140, height: 620, behind: view } as const;
const INFO = { x: 768, y: 190 } as const;
/** What is seen there before something is picked. */
const ASIDE = 150;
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
    parts: inMiddle([
      windowGround('BagGround', p, frame, [
        cover(innerPanel(p), 96, 248, 630, 424),
        // The next row looks in, as that of the list does.
        { ...freePlaces(slot(p), things), height: things.height, alpha: 0.4 },
        cover(innerPanel(p), INFO.x - 20, INFO.y - 8, PANEL.width + 40, 490),
      ]),
      ...['鱼获', '鱼竿', '技能'].map((title, i) =>
        place(tab('BagTab', p, 150), {
          name: `${TABS[i]}Tab`,
          index: i + 1,
          x: 100 + i * 158,
          y: 124,
          title,
          turns: ['menu', TABS[i]!],
        }),
      ),
      windowCloser(frame, { index: 4 }),
      place(ClComp, { name: 'clComp', index: 5, x: 104, y: 192, only: { menu: ['fish', 'rods'] } }),
      place(DfComp, { name: 'dfComp', index: 6, x: 104, y: 190, only: { menu: ['skills'] } }),
      place(CashLabel, { name: 'cashLabel', index: 7, x: 940, y: 116 }),
      things,
      picture(null, {
        name: 'icon',
        index: 9,
        x: INFO.x + 90,
        y: INFO.y + 8,
        width: 216,
        height: 124,
        only: picked,
      }),
      place(FishComp, { name: 'fishComp', index: 10, ...info, only: { ...picked, menu: ['fish'] } }),
      place(RodComp, { name: 'rodComp', index: 11, ...info, only: { ...picked, menu: ['rods'] } }),
      place(SkillComp, { name: 'skillComp', index: 12, ...info, only: { ...picked, menu: ['skills'] } }),
      text('', {
        name: 'nameTF',
        index: 13,
        x: INFO.x,
        y: INFO.y + 136,
        width: PANEL.width,
        height: 46,
        ...inked(p, 32),
        only: picked,
      }),
      text('', {
        name: 'adviceTF',
        x: INFO.x,
        y: 410,
        width: PANEL.width,
        height: 100,
        ...inked(p, 26),
        only: { showInfo: ['hidden'] },
      }),
      picture(icon('noto:fishing-pole', ASIDE), {
        x: INFO.x + (PANEL.width - ASIDE) / 2,
        y: 262,
        only: { showInfo: ['hidden'] },
      }),
      place(pointingHand('Hand'), { name: 'pointer', visible: false }),
    ]),
  }),
  id: 'dfe33',
};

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
import { entrances } from '../goods/entrances.ts';
import { goods } from '../goods/goods.ts';
import { SLOT, toolBtn } from '../goods/slots.ts';
import { oreGameUI } from '../hud/oreUI.ts';
import { wild } from '../palette.ts';
import { mapOre, SHAFT_WIDTH, shaftBack } from '../world/shaft.ts';
import { asked, ink, large, plainButton, smallPanel, videoButton, words } from './frame.ts';

const beside = { x: (1280 - SHAFT_WIDTH) / 2, pin: ['middle', 'start'] } as const;
const holder = component('ShaftHolder', SHAFT_WIDTH, 720, { clickThrough: true, parts: [] });

/** "back" lies behind the blocks and moves with "game" and "map". */
export const oreGameWnd = component('OreGameWnd', 1280, 720, {
  controllers: { level: ['1', '2', '3'] },
  parts: [
    shape('rect', { width: 1280, height: 720, color: wild.hud, pin: ['stretch', 'stretch'] }),
    place(shaftBack, {
      name: 'back',
      index: 1,
      ...beside,
      // The deeper the mine, the later the day.
      pages: { level: { 2: { tint: '#ffdcc0' }, 3: { tint: '#a9a4e0' } } },
    }),
    place(holder, { name: 'game', index: 3, ...beside }),
    place(mapOre, { name: 'map', index: 4, ...beside }),
    place(oreGameUI, { name: 'gameUI', index: 5, pin: ['stretch', 'stretch'] }),
  ],
});

/** Beside each door lies some of its ore: there is more of it in the larger mines. */
const mines = [
  ['kd_1', '小型矿洞', '60 层', ['ks_4', 'ks_6']],
  ['kd_2', '中级矿洞', '90 层', ['ks_8', 'ks_7', 'ks_8', 'ks_9']],
  ['kd_3', '高级矿洞', '120 层', ['ks_10', 'ks_12', 'ks_11', 'ks_10', 'ks_9', 'ks_12']],
] as const;
const [CARD, HIGH] = [300, 420] as const;
/** From the door outwards, to both sides in turn. */
const heap = (ores: readonly string[]): PartSource[] =>
  ores.map((ore, i) => {
    const [side, step] = [i % 2 ? 1 : -1, Math.floor(i / 2)];
    return picture(goods[ore]!, {
      x: CARD / 2 + side * (80 + step * 26),
      y: 206 - (step % 2) * 30,
      scaleX: 0.62,
      scaleY: 0.62,
      anchor: [0.5, 0.5],
    });
  });

const mineCard = ([name, title, depth, ores]: (typeof mines)[number], i: number): ComponentSource =>
  button(`MineCard${i + 1}`, CARD, HIGH, {
    parts: [
      cover(innerPanel(wild), 0, 0, CARD, HIGH),
      picture(scaled(1.6, entrances[name]), { x: (CARD - 240) / 2, y: 30 }),
      ...heap(ores),
      text(title, { y: 240, width: CARD, height: 44, ...darkText(wild, 32) }),
      text(`${depth}　随机带回${HJMW_ORE_KEEP_KINDS[i]}种`, {
        y: 286,
        width: CARD,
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

const lift = large('升降梯');

export const oreMapWnd = component('OreMapWnd', 1280, 720, {
  parts: pinToCenter([
    windowBackground('OreMapGround', wild, lift),
    ...mines.map(
      (mine, i): PartSource =>
        place(mineCard(mine, i), { name: `lvBtn${i + 1}`, index: i + 2, x: 150 + i * 340, y: 190 }),
    ),
    windowCloseButton(lift),
  ]),
});

/** What he takes home. */
const kept = list(toolBtn, {
  name: 'list',
  x: 104,
  y: 170,
  width: 5 * (SLOT + 8) - 8,
  height: SLOT,
  layout: 'row',
  gap: 8,
  scroll: 'none',
  select: 'none',
});

export const oreResultWnd = component('OreResultWnd', 680, 500, {
  controllers: { result: ['counted', 'doubled'] },
  parts: [
    {
      ...smallPanel('OreResultGround', asked('挖矿结算', 680, 500), [
        words('随机留几种，每种最多5个，其余换成金币', 40, 112, 600, 36),
        emptySlots(slot(wild), kept),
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
      ...ink(36),
      align: 'left',
    }),
    { ...kept, index: 4 },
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

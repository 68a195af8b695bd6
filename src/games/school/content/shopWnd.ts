/*
 * Lays out the shop window: a background, one goods list and one tab for each kind, a close button
 * and the coin label. The lists lie at the same position, and the `type` controller decides which
 * one is visible. A tab selects the page of its kind.
 */
import {
  component,
  cover,
  innerPanel,
  list,
  pinToCenter,
  place,
  tab,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { ShopItem } from './goods.ts';
import { CoinLabel } from './hud.ts';
import { palette } from './palette.ts';
import { pointer } from './pointer.ts';

const SHOP_FRAME = { title: '小卖部', x: 110, y: 145, width: 1060, height: 510 } as const;
const tabTitles = { gun: '枪', dress: '衣服', drug: '吃的' } as const;
const listNames = { gun: 'gunList', dress: 'dressList', drug: 'DrugList' } as const;
/**
 * The order sets the controller pages, the list indexes 1 to 3 and the tab positions, x = 160, 342
 * and 524. A fourth kind would collide with the close button's index 4.
 */
const kindNames = ['gun', 'dress', 'drug'] as const;

export const ShopWnd = component('ShopWnd', 1280, 720, {
  clickThrough: true,
  controllers: { type: kindNames },
  parts: pinToCenter([
    windowBackground('ShopGround', palette, SHOP_FRAME, [cover(innerPanel(palette), 142, 290, 996, 338)]),
    ...kindNames.map((kind, i) =>
      list(ShopItem, {
        name: listNames[kind],
        index: i + 1,
        x: 160,
        y: 321,
        width: 972,
        height: 284,
        layout: 'row',
        gap: 14,
        scroll: 'x',
        select: 'none',
        visibleOn: { type: [kind] },
      }),
    ),
    windowCloseButton(SHOP_FRAME, { index: 4 }),
    ...kindNames.map((kind, i) =>
      place(tab('ShopTab', palette, 170), {
        name: `${kind}Tab`,
        x: 160 + i * 182,
        y: 230,
        title: tabTitles[kind],
        selectsPage: ['type', kind],
      }),
    ),
    place(CoinLabel, { x: 920, y: 226 }),
    pointer,
  ]),
});

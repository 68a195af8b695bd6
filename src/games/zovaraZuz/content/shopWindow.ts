import type { ComponentSource, GoodsCardOptions, Palette, PartSource } from '#kit';
import {
  bagSlot,
  closeButton,
  component,
  cover,
  darkText,
  emptySlots,
  goodsCard,
  innerPanel,
  list,
  panel,
  pinToCenter,
  place,
  ribbonTitle,
  slot,
  text,
  withRenamedParts,
} from '#kit';

/** Width of the area for goods, and the gap between them. */
const GOODS_AREA = { width: 818, gap: 12 } as const;

/**
 * A card for one of the goods in a shop, sized for the given number of columns. The code relies on the order of the
 * states and on the index of the buy button.
 */
export function shopItemCard(
  name: string,
  palette: Palette,
  columns: number,
  options: Pick<GoodsCardOptions, 'currencyIcon' | 'buttonTitle' | 'buttonIcon'> = {},
): ComponentSource {
  const item = goodsCard(name, palette, null, {
    width: Math.floor((GOODS_AREA.width - (columns - 1) * GOODS_AREA.gap) / columns),
    height: 258,
    ...options,
    hasDescription: true,
    states: ['locked', 'sale', 'owned'],
  });
  return withRenamedParts(item, { state: 'active', buyBtn: 'btn' });
}

export interface ShopSource {
  readonly title: string;
  readonly palette: Palette;
  readonly backdrop: PartSource;
  readonly goods: ComponentSource;
  /** Component name of the list of goods. */
  readonly goodsList: string;
  readonly hint: string;
  readonly extraParts?: readonly PartSource[];
}

/** A shop with its goods on the left and the player's bag on the right. */
export function shopWindow(name: string, source: ShopSource): ComponentSource {
  const { title, palette, backdrop, goods, goodsList, hint, extraParts = [] } = source;
  const bagList = list(bagSlot(`${name}Slot`, palette, 74), {
    name: 'list',
    index: 5,
    x: 943,
    y: 155,
    width: 234,
    // Ends within the sixth row, so that the player notices that the bag can be scrolled.
    height: 402,
    layout: 'flow',
    gap: 6,
    lineGap: 2,
  });
  return component(name, 1280, 720, {
    parts: pinToCenter([
      backdrop,
      cover(panel(palette), 58, 96, 1164, 602),
      ...ribbonTitle(palette, title, { x: 460, y: 52, width: 360 }),
      place(
        component(`${name}Bag`, 268, 524, {
          parts: [
            cover(innerPanel(palette), 0, 0, 268, 524),
            emptySlots(slot(palette), { ...bagList, x: 17, y: 11 }),
          ],
        }),
        { x: 926, y: 144 },
      ),
      bagList,
      list(goods, {
        name: goodsList,
        index: 6,
        x: 86,
        y: 144,
        width: 828,
        height: 524,
        layout: 'flow',
        gap: GOODS_AREA.gap,
        lineGap: 8,
        select: 'none',
      }),
      place(closeButton('CloseButton'), { name: 'pauseBtn', index: 7, x: 1204, y: 114 }),
      text(hint, {
        name: 'title',
        index: 8,
        x: 942,
        y: 558,
        width: 236,
        height: 98,
        ...darkText(palette),
      }),
      ...extraParts,
    ]),
  });
}

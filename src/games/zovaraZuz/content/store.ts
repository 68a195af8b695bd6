/*
 * Lays out a store from a palette, a backdrop and a component for its goods. A caller builds a
 * card with shopItem and hands it to storeWindow as the goods, which becomes the item of the left
 * list; the bag slot for the right list is made inside. Both lists are only set up here, not
 * filled.
 */
import type { Art, ComponentSource, Palette, PartSource } from '#kit';
import {
  bagSlot,
  buyButton,
  card,
  closeButton,
  component,
  cover,
  field,
  inked,
  inMiddle,
  innerPanel,
  label,
  list,
  panel,
  picture,
  place,
  ribbonTitle,
  sign,
  text,
} from '#kit';

/** A backdrop as wide as the widest phone. */
export const behind = (backdrop: Art): PartSource =>
  picture(backdrop, { x: -160, width: 1600, height: 720, fit: 'stretch' });

/** Goods of a store: locked, for sale, or owned. "btn" gets them. */
export function shopItem(name: string, palette: Palette, act: string, video: boolean): ComponentSource {
  // The x positions below are worked out by hand for this width: the button at 12 is 126 wide and
  // leaves 12 on the right, and the 44 wide signs at 53 leave 53. Another width needs new
  // positions.
  const [width, height] = [150, 222];
  const get = buyButton(`${name}Get`, palette, 126, 46, video ? sign('video', 30) : undefined);
  // Button, lock and check share the space at the bottom. Each is limited to one page of "active",
  // so exactly one of them shows; "locked" also fades the icon.
  return label(name, width, height, {
    controllers: { active: ['locked', 'sale', 'owned'] },
    parts: [
      cover(card(palette), 0, 0, width, height),
      cover(field('#bcd9f0', palette.round), 14, 12, 122, 84),
      place(get, { name: 'btn', index: 2, x: 12, y: 166, title: act, only: { active: ['sale'] } }),
      picture(null, {
        name: 'icon',
        x: 36,
        y: 15,
        width: 78,
        height: 78,
        pages: { active: { locked: { alpha: 0.45 } } },
      }),
      text('', { name: 'title', x: 8, y: 98, width: 134, height: 66, ...inked(palette, 22) }),
      picture(sign('lock', 44, '#8d99a8'), { x: 53, y: 167, only: { active: ['locked'] } }),
      picture(sign('check', 44, '#3fae5a'), { x: 53, y: 167, only: { active: ['owned'] } }),
    ],
  });
}

export interface StoreSource {
  readonly title: string;
  readonly palette: Palette;
  readonly backdrop: Art;
  readonly goods: ComponentSource;
  /** The name of the list of goods. */
  readonly goodsList: string;
  readonly hint: string;
  /**
   * Extra parts, added after all the others. None if left out.
   */
  readonly more?: readonly PartSource[];
}

/** A store: its goods to the left, the player's bag to the right. */
export function storeWindow(name: string, source: StoreSource): ComponentSource {
  const { title, palette, backdrop, goods, goodsList, hint, more = [] } = source;
  // Three slots of 74 with two gaps of 6 take 234 of the list's 236, so slots of 75 (237) would no
  // longer fit three to a line.
  const slot = bagSlot(`${name}Slot`, palette, 74);
  return component(name, 1280, 720, {
    parts: inMiddle([
      behind(backdrop),
      cover(panel(palette), 162, 96, 950, 590),
      ...ribbonTitle(palette, title, { x: 460, y: 52, width: 360 }),
      cover(innerPanel(palette), 824, 150, 262, 508),
      list(slot, {
        name: 'list',
        index: 5,
        x: 838,
        y: 164,
        width: 236,
        height: 376,
        layout: 'flow',
        gap: 6,
        lineGap: 6,
      }),
      list(goods, {
        name: goodsList,
        index: 6,
        x: 192,
        y: 150,
        width: 624,
        height: 508,
        layout: 'flow',
        gap: 6,
        lineGap: 10,
        select: 'none',
      }),
      place(closeButton('CloseButton'), { name: 'pauseBtn', index: 7, x: 1088, y: 114 }),
      text(hint, {
        name: 'title',
        index: 8,
        x: 838,
        y: 548,
        width: 236,
        height: 100,
        ...inked(palette),
      }),
      ...more,
    ]),
  });
}

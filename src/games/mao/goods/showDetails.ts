import type { MaoGoods } from '#core/rows/dav';
import type { Controller, Picture, TextField } from '#toolkit';
import { pictureOf } from './goods.ts';

/** A window about a single thing. */
interface Details {
  readonly m_quality: Controller;
  readonly m_icon: Picture;
  readonly m_name: TextField;
  readonly m_price: TextField;
  readonly m_weight: TextField;
  readonly m_info: TextField;
}

/** Tells all about some goods, with what they bring. */
export function showDetails(
  view: Details,
  { Quality, Icon, Name, Weight, info }: MaoGoods,
  price: number,
): void {
  view.m_quality.selectedIndex = Quality;
  view.m_icon.icon = pictureOf(Icon);
  view.m_name.text = Name;
  view.m_price.text = String(price);
  view.m_weight.text = String(Weight);
  view.m_info.text = info;
}

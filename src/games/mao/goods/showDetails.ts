import type { MaoGoods } from '#core/rows/dav';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { Controller, Picture, TextField } from '#toolkit';
import { pictureOf } from './goods.ts';
import { showMainTrait } from './traits.ts';

/** A window about a single thing. */
interface Details {
  readonly m_quality: Controller;
  readonly m_icon: Picture;
  readonly m_name: TextField;
  readonly m_price: TextField;
  readonly m_weight: TextField;
  readonly m_info: TextField;
  readonly m_about: TextField;
  readonly m_than: Controller;
}

/** Tells all about some goods, with what they bring. */
export function showDetails(
  view: Details,
  type: MaoGoodsType,
  { ID, Quality, Icon, Name, Weight, info }: MaoGoods,
  price: number,
): void {
  view.m_quality.selectedIndex = Quality;
  view.m_icon.icon = pictureOf(Icon);
  view.m_name.text = Name;
  view.m_price.text = String(price);
  view.m_weight.text = String(Weight);
  view.m_info.text = info;
  showMainTrait(view, type, ID);
}

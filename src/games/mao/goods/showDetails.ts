import type { MaoGoods } from '#core/rows/dav';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { Controller, Picture, TextField } from '#toolkit';
import { pictureUrl } from './goods.ts';
import { showMainStat } from './stats.ts';

/** A window that shows the details of an item. */
interface DetailView {
  readonly m_quality: Controller;
  readonly m_icon: Picture;
  readonly m_name: TextField;
  readonly m_price: TextField;
  readonly m_weight: TextField;
  readonly m_info: TextField;
  /** The item's main stat, and whether it is better than that of the equipped item. */
  readonly m_about: TextField;
  readonly m_than: Controller;
}

/** Shows an item's data, its main stat and a price. */
export function showDetails(
  view: DetailView,
  type: MaoGoodsType,
  { ID, Quality, Icon, Name, Weight, info }: MaoGoods,
  price: number,
): void {
  view.m_quality.selectedIndex = Quality;
  view.m_icon.icon = pictureUrl(Icon);
  view.m_name.text = Name;
  view.m_price.text = String(price);
  view.m_weight.text = String(Weight);
  view.m_info.text = info;
  showMainStat(view, type, ID);
}

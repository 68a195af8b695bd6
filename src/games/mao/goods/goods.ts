import type { MaoGoods } from '#core/rows/dav';
import type { DisplayObject } from '#engine';
import { floorToDecimals } from '#savedata/floorToDecimals';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { UIHelper } from '#shell/UIHelper';
import type { Controller } from '#toolkit';

/** What others pay for one piece: trade goods keep their price, all else has been used. */
export function sellPrice(type: MaoGoodsType, { Price }: MaoGoods): number {
  return type === MaoGoodsType.Goods_bm ? Price : Math.floor(Price / 5);
}

/** How full the raid package is: "35.5/200". */
export function packageLoad(): string {
  const { weightHas, weightMax } = GameData.inst.Package;
  return `${floorToDecimals(weightHas, 1)}/${weightMax}`;
}

/** The address of a picture of this game; nothing shows nothing. */
export const pictureOf = (name = ''): string => UIHelper.getItemURL('DovaVev', name);

/** Whatever shows goods: the kinds of items, and windows about a single thing. */
interface GoodsFace extends DisplayObject {
  readonly m_quality: Controller;
}

/** Shows goods on an item of a list, or an empty place for null. */
export function showGoods(
  item: GoodsFace,
  goods: MaoGoods | null | undefined,
  title = goods?.Name ?? '',
): void {
  item.text = title;
  item.icon = pictureOf(goods?.Icon);
  item.m_quality.selectedIndex = goods?.Quality ?? 0;
}

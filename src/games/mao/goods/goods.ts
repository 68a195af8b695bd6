import type { MaoGoods } from '#core/rows/dav';
import type { DisplayObject } from '#engine';
import { floorToDecimals } from '#savedata/floorToDecimals';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { UIHelper } from '#shell/UIHelper';
import type { Controller } from '#toolkit';

/** The types that have a slot in the cat's equipment. */
export const EQUIPMENT_TYPES: readonly MaoGoodsType[] = [
  MaoGoodsType.Goods_qx,
  MaoGoodsType.Goods_yf,
  MaoGoodsType.Goods_tk,
  MaoGoodsType.Goods_bb,
];

export const isEquipment = (type: MaoGoodsType): boolean => EQUIPMENT_TYPES.includes(type);

/** Used goods are worth their price divided by this. */
export const USED_PRICE_DIVISOR = 5;

/** Selling price of one piece. Trade goods keep their full price, all other goods lose most of it. */
export function sellPriceOf(type: MaoGoodsType, { Price }: MaoGoods): number {
  return type === MaoGoodsType.Goods_bm ? Price : Math.floor(Price / USED_PRICE_DIVISOR);
}

/** Weight and capacity of the raid package, for example "35.5/200". */
export function formatPackageWeight(): string {
  const { weightHas, weightMax } = GameData.inst.Package;
  return `${floorToDecimals(weightHas, 1)}/${weightMax}`;
}

/** Address of a picture of this game. An empty name shows no picture. */
export const pictureUrl = (name = ''): string => UIHelper.getItemURL('DovaVev', name);

/** A list item or a window that shows an item. */
interface GoodsView extends DisplayObject {
  readonly m_quality: Controller;
}

/** Shows an item's name, picture and quality; null shows an empty slot. */
export function showGoodsItem(
  item: GoodsView,
  goods: MaoGoods | null | undefined,
  title = goods?.Name ?? '',
): void {
  item.text = title;
  item.icon = pictureUrl(goods?.Icon);
  item.m_quality.selectedIndex = goods?.Quality ?? 0;
}

import type { MaoGoods } from '#core/rows/dav';
import type { DisplayObject } from '#engine';
import { floorToDecimals } from '#savedata/floorToDecimals';
import { GameData } from '#savedata/GameData';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { UIHelper } from '#shell/UIHelper';
import type { Controller } from '#toolkit';
import { GoodsType } from './GoodsType.ts';

/** The types that have a slot in the cat's equipment. */
export const EQUIPMENT_TYPES: readonly MaoGoodsType[] = [
  GoodsType.Weapon,
  GoodsType.Armour,
  GoodsType.Helmet,
  GoodsType.Backpack,
];

export const isEquipment = (type: MaoGoodsType): boolean => EQUIPMENT_TYPES.includes(type);

/** Whether the player can equip goods of this type, or attach them to a gun. */
export const isWearable = (type: MaoGoodsType): boolean => isEquipment(type) || type === GoodsType.Accessory;

/** Used goods are worth their price divided by this. */
export const RESALE_PRICE_DIVISOR = 5;

/** Selling price of one piece. Trade goods keep their full price, all other goods lose most of it. */
export function sellPriceOf(type: MaoGoodsType, { Price }: MaoGoods): number {
  return type === GoodsType.TradeGood ? Price : Math.floor(Price / RESALE_PRICE_DIVISOR);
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

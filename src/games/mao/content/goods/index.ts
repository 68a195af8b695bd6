/*
 * Collects what the neighbouring modules build into two exports: a list of components and a table
 * of pictures. Nothing is drawn here. The list takes in the components that aren't shown through a
 * spread at its end, and the table merges one record of pictures per kind of goods. A new
 * component or picture set is only part of these exports once it is added here.
 */
import type { Art, ComponentSource } from '#kit';
import { accessoryPictures } from './accessories.ts';
import { bagGoodsItem } from './bagGoodsItem.ts';
import { coinLabel, coinVideoWnd } from './coin.ts';
import { benefitWnd } from './collection/benefitWnd.ts';
import { catalogueWnd } from './collection/catalogueWnd.ts';
import { kanTanInfoWnd, kanTanResult, kanTanWnd } from './collection/exploration.ts';
import { jiJiaWnd, pieceTipWnd } from './collection/mecha.ts';
import { skinShopWnd } from './collection/skinShopWnd.ts';
import { equippedCat } from './equippedCat.ts';
import { goodsNumWnd } from './goodsNumWnd.ts';
import { gunPictures } from './guns.ts';
import { itemPictures } from './itemPictures.ts';
import {
  catalogueItem,
  equipmentLabel,
  equipmentSlot,
  gunCard,
  selectedShopItem,
  shopListItem,
  storedItem,
} from './items.ts';
import { bagItemWnd, goodsActionWnd, packageWnd } from './itemWnds.ts';
import { messageToast } from './messageToast.ts';
import { unusedGoodsComponents } from './placeholders.ts';
import { skinPictures } from './skins.ts';
import { meleePictures } from './weapons/meleeWeapons.ts';
import { wornPictures } from './worn.ts';

/** List items and windows for goods, and the equipped cat. */
export const goodsComponents: ComponentSource[] = [
  equippedCat,
  messageToast,
  coinLabel,
  coinVideoWnd,
  shopListItem,
  equipmentSlot,
  equipmentLabel,
  storedItem,
  catalogueItem,
  selectedShopItem,
  gunCard,
  bagGoodsItem,
  goodsNumWnd,
  goodsActionWnd,
  bagItemWnd,
  packageWnd,
  catalogueWnd,
  skinShopWnd,
  benefitWnd,
  kanTanWnd,
  kanTanInfoWnd,
  kanTanResult,
  jiJiaWnd,
  pieceTipWnd,
  ...unusedGoodsComponents,
];

/**
 * Keys are picture names, such as `qx0-1-0` for a gun or `bm-1` for a trade good. If two of the
 * records share a key, the one spread later wins silently, so each needs its own prefix.
 */
export const goodsPictures: Readonly<Record<string, Art>> = {
  ...gunPictures,
  ...meleePictures,
  ...accessoryPictures,
  ...wornPictures,
  ...skinPictures,
  ...itemPictures,
};

import type { HjmWorldTool } from '#core/rows/hjmWorld';

/** The `Type` column of objects in the world. */
export enum HjmwMapItemType {
  /** Flowers, grass, trees and heaps of ore. Players can destroy them and place them again. */
  Normal = 1,
  Monster = 2,
  Boss = 3,
  Mine = 4,
}

/** The `Type` column of items in a bag. */
export enum HjmwItemType {
  /** Can be placed in the world. */
  MapItem = 1,
  Ore = 2,
  /** A weapon from the workbench. */
  Wp = 3,
  Meat = 4,
  /** A weapon from the shop. */
  ShopWp = 5,
}

/** Returns false if there is no item. */
export const isWeapon = (item: HjmWorldTool | null | undefined): boolean =>
  item?.Type === HjmwItemType.Wp || item?.Type === HjmwItemType.ShopWp;

/** The types of items in the bag for mining trips. */
export enum HjmwOreKind {
  Tools = 0,
  Ore = 1,
}

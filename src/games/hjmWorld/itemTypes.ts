/** What can stand in a world. */
export enum HjmwMapItemType {
  /** Flowers, grass, trees and heaps: all that can be struck down and put up again. */
  Normal = 1,
  Monster = 2,
  Boss = 3,
  Mine = 4,
}

/** What can be in a bag. */
export enum HjmwItemType {
  /** It can be put up in the world. */
  MapItem = 1,
  Ore = 2,
  /** A crafted weapon. */
  Wp = 3,
  Meat = 4,
  /** A bought weapon. */
  ShopWp = 5,
}

export const isWeapon = (type: number): boolean => type === HjmwItemType.Wp || type === HjmwItemType.ShopWp;

/** What the bag of a mine can hold. */
export enum HjmwOreKind {
  Tools = 0,
  Ore = 1,
}

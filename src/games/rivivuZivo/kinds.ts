/** The side that fired a bullet. Bullets only hurt the other side. */
export enum RivivuZivoCamp {
  No = 0,
  Player = 1,
  Enemy = 2,
}

/** Pages of the controller `type` of a box. */
export enum RivivuZivoBoxType {
  No = 0,
  /** Closed, with goods inside. */
  Goods = 1,
  Looted = 2,
  /** A player is looking into it. */
  Open = 3,
}

/** Type of a bag entry. The tables of goods and weapons use the same numbers. */
export enum RivivuZivoItemType {
  No = 0,
  /** A healing item, which has no effect in this game. */
  HP = 1,
  /** A melee weapon. */
  JZ = 2,
  /** A gun, which aims and shoots. */
  YC = 3,
  /** Not used. */
  YS = 4,
  Sell = 5,
}

/** Whom a bullet belongs to: it hurts only the others. */
export enum RivivuZivoCamp {
  No = 0,
  Player = 1,
  Enemy = 2,
}

/** The pages of a box. */
export enum RivivuZivoBoxType {
  No = 0,
  /** Closed, with goods in it. */
  Goods = 1,
  Looted = 2,
  /** Somebody is looking into it. */
  Open = 3,
}

/** What a bag entry is, and a row of the goods and equipment tables. */
export enum RivivuZivoItemType {
  No = 0,
  HP = 1,
  /** A melee weapon. */
  JZ = 2,
  /** A ranged weapon: it aims and shoots. */
  YC = 3,
  YS = 4,
  Sell = 5,
}

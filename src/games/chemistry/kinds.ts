/** Kinds of lab items. For items in the equipment menu, the value is the id in the data table. */
export enum EquipmentKind {
  /** None of these kinds, for example a loose cap. */
  No = 0,
  AlcoholLamp = 1,
  BottleLiquid = 2,
  BottleSolid = 3,
  Candle = 4,
  /** The match box in the menu, and the single match on the table. */
  Match = 5,
  MedicineSpoon = 6,
  RubberDropper = 7,
  TestTube = 8,
  Tweezers = 9,
}

/** Kinds of loose bottle caps. */
export const CapKind = { Stopper: 1, ScrewCap: 2 } as const;

/** The tabs of the menu, by their position. */
export const MenuTab = { Glass: 0, Heat: 1, Solids: 2, Liquids: 3 } as const;

/** Ids of the guided experiments. */
export enum Lesson {
  DustExplosion = 1,
  /** Copper forms deep blue crystals. */
  Complexes = 2,
}

/** Ids of chemicals. */
export enum ChemicalKind {
  /** No chemical. */
  No = 0,
  /** Sodium. */
  Na = 1,
  /** Added to a vessel together with every liquid. */
  Water = 2,
  /** The only liquid in which sodium does not explode. */
  Ethanol = 5,
  FeCl3 = 6,
  NaCl = 8,
  NH3·H2O = 9,
  /** Iodine. Gives off violet vapour when it is hot. */
  I2 = 14,
  Mg = 15,
  Al = 16,
  BlueCrystals = 19,
  IodineWater = 36,
}

/** Values of the column `State`. They also determine which tool takes the chemical. */
export const State = { Liquid: 0, Lump: 1, Powder: 2 } as const;

/** Highest heat of a tube. The lowest is 0. */
export const MAX_HEAT = 10;

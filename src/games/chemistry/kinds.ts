/** The things on the table. What stands in the menu has its id there. */
export enum EquipmentKind {
  No = 0,
  AlcoholLamp = 1,
  BottleLiquid = 2,
  BottleSolid = 3,
  Candle = 4,
  /** In the menu the box; on the table the matches from it. */
  Match = 5,
  MedicineSpoon = 6,
  RubberDropper = 7,
  TestTube = 8,
  Tweezers = 9,
}

/** The menu's tabs. */
export const Tab = { Glass: 0, Heat: 1, Solids: 2, Liquids: 3 } as const;

/** The experiments that one can follow, by their ids. */
export enum Lesson {
  DustExplosion = 1,
  Complexes = 2,
}

/** Chemicals by their ids. */
export enum ChemicalKind {
  No = 0,
  Na = 1,
  /** Comes into a vessel with every liquid. */
  Water = 2,
  /** The one liquid in which sodium does not go off. */
  Ethanol = 5,
  FeCl3 = 6,
  NaCl = 8,
  NH3·H2O = 9,
  /** Goes up in violet smoke when it grows hot. */
  I2 = 14,
  Mg = 15,
  Al = 16,
  BlueCrystals = 19,
  IodineWater = 36,
}

/** What a chemical's `State` means, and with which tool it is taken. */
export const State = { Liquid: 0, Lump: 1, Powder: 2 } as const;

/** A vessel is between 0 and so hot. */
export const MAX_HEAT = 10;

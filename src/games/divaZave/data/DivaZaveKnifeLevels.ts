export interface DivaZaveKnifeRecord {
  readonly Level: number;
  /** Damage to a scale or barnacle per stroke. */
  readonly Atk: number;
  /** Price of the next level, or -1 for the last level. */
  readonly NextCoin: number;
  /** Component of the knife in the player's hand: its picture, then points along the blade. */
  readonly res: string;
  /** Name of the knife's picture for windows. */
  readonly img: string;
}

/** Price of the next level, for each level. */
const upgradePrices = [
  60, 110, 225, 450, 900, 1070, 1240, 1410, 1580, 1750, 1920, 2090, 2260, 2430, 3600, 2770, 3940, 3110, 3280,
  3450, -1,
];

/** The last two levels look the same. */
const LAST_KNIFE_INDEX = upgradePrices.length - 2;

/** The knives that the player can buy, one after the other. */
export const DivaZaveKnifeLevels: readonly DivaZaveKnifeRecord[] = upgradePrices.map((NextCoin, Level) => {
  const knifeIndex = Math.min(Level, LAST_KNIFE_INDEX);
  return { Level, Atk: 10 + 5 * Level, NextCoin, res: `Knife${knifeIndex}`, img: `d${knifeIndex + 1}` };
});

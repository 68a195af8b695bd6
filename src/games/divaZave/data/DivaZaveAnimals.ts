export interface DivaZaveAnimalRecord {
  /** Row in the table. */
  readonly Level: number;
  readonly Name: string;
  /** Meat that the animal eats before it is full. */
  readonly Hunger: number;
  /** Coins that the full animal pays. */
  readonly Coin: number;
}

/** Hungry animals that come to the boat. The component of each is 'Animal' + its row. */
export const DivaZaveAnimals: readonly DivaZaveAnimalRecord[] = [
  { Level: 0, Name: '鸬鹚', Hunger: 100, Coin: 100 },
  { Level: 1, Name: '鱼鹰', Hunger: 250, Coin: 200 },
  { Level: 2, Name: '苍鹭', Hunger: 500, Coin: 410 },
  { Level: 3, Name: '水獭', Hunger: 900, Coin: 625 },
  { Level: 4, Name: '海豹', Hunger: 1600, Coin: 850 },
  { Level: 5, Name: '马形水怪', Hunger: 2400, Coin: 1100 },
  { Level: 6, Name: '尼斯湖水怪', Hunger: 5000, Coin: 2000 },
];

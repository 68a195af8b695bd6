export interface DivaZaveRodRecord {
  readonly Level: number;
  /** Length of the fishing line in pieces of 5 m. */
  readonly Length: number;
  /** Price of the next level, or -1 for the last level. */
  readonly NextCoin: number;
  /** Name of the rod's picture. */
  readonly res: string;
}

/** The rods that the player can buy, one after the other. */
export const DivaZaveRodLevels: readonly DivaZaveRodRecord[] = [
  { Level: 0, Length: 400, NextCoin: 100, res: 'yx1' },
  { Level: 1, Length: 500, NextCoin: 200, res: 'yx2' },
  { Level: 2, Length: 600, NextCoin: 300, res: 'yx2' },
  { Level: 3, Length: 700, NextCoin: 600, res: 'yx3' },
  { Level: 4, Length: 800, NextCoin: 900, res: 'yx5' },
  { Level: 5, Length: 1000, NextCoin: 1200, res: 'yx6' },
  { Level: 6, Length: 1200, NextCoin: 1500, res: 'yx4' },
  { Level: 7, Length: 1400, NextCoin: 1800, res: 'yx4' },
  { Level: 8, Length: 1600, NextCoin: 2100, res: 'yx7' },
  { Level: 9, Length: 1800, NextCoin: 2400, res: 'yx7' },
  { Level: 10, Length: 2000, NextCoin: -1, res: 'yx7' },
];

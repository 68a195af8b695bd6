export interface DivaZaveHookRecord {
  readonly Level: number;
  /** Damage to a fish per hit. */
  readonly Attack: number;
  /** Price of the next level, or -1 for the last level. */
  readonly NextCoin: number;
  /** Name of the hook's picture. */
  readonly res: string;
}

/** The hooks that the player can buy, one after the other. */
export const DivaZaveHookLevels: readonly DivaZaveHookRecord[] = [
  { Level: 0, Attack: 10, NextCoin: 300, res: 'yg1' },
  { Level: 1, Attack: 20, NextCoin: 500, res: 'yg2' },
  { Level: 2, Attack: 30, NextCoin: 700, res: 'yg4' },
  { Level: 3, Attack: 40, NextCoin: 1050, res: 'yg3' },
  { Level: 4, Attack: 50, NextCoin: 1400, res: 'yg5' },
  { Level: 5, Attack: 60, NextCoin: -1, res: 'yg5' },
];

/** Coins in the five boxes of each sea's collection. */
export const DivaZaveBoxCoins: readonly { readonly Coin: number }[] = [
  { Coin: 100 },
  { Coin: 200 },
  { Coin: 300 },
  { Coin: 400 },
  { Coin: 600 },
];

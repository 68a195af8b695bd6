/** What the five boxes of a collection hold. */
export const DivaZaveBoxCoins: readonly { readonly Coin: number }[] = [
  { Coin: 100 },
  { Coin: 200 },
  { Coin: 300 },
  { Coin: 400 },
  { Coin: 600 },
];

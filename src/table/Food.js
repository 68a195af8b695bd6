// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// CoinNum alone doesn't rank prices, as each row takes another CoinType: 1000 of type 1 buys the
// least Hp.
globalThis.sdata.Food = [
  { ID: 1, Name: '一个烂苹果', Hp: 0.001, CoinNum: 1000, CoinType: 1, icon: 'food0' },
  { ID: 2, Name: '一个苹果', Hp: 10, CoinNum: 100, CoinType: 2, icon: 'food1' },
  { ID: 3, Name: '一袋苹果', Hp: 1000, CoinNum: 100, CoinType: 3, icon: 'food2' },
];

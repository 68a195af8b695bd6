// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Every trade returns 60%, so no chain of trades can gain. A full round through types 0, 1, 2, 3,
// 4 and back to 0 turns 100000 into 7776. Row 5 goes straight from type 3 to 0 and gives 60%,
// where the way through type 4 leaves 36%. `icon` shows the coin received.
globalThis.sdata.Exchange = [
  { ID: 0, Name: '60银币', icon: 'coin1', CoinType: 0, CoinNum: 100, GetCoinType: 1, GetCoinNum: 60 },
  { ID: 1, Name: '60金币', icon: 'coin2', CoinType: 1, CoinNum: 100, GetCoinType: 2, GetCoinNum: 60 },
  { ID: 2, Name: '60玉币', icon: 'coin3', CoinType: 2, CoinNum: 100, GetCoinType: 3, GetCoinNum: 60 },
  { ID: 3, Name: '60晶币', icon: 'coin4', CoinType: 3, CoinNum: 100, GetCoinType: 4, GetCoinNum: 60 },
  { ID: 4, Name: '60铜币', icon: 'coin0', CoinType: 4, CoinNum: 100, GetCoinType: 0, GetCoinNum: 60 },
  { ID: 5, Name: '6万铜币', icon: 'coin0', CoinType: 3, CoinNum: 100000, GetCoinType: 0, GetCoinNum: 60000 },
  { ID: 6, Name: '6万银币', icon: 'coin1', CoinType: 0, CoinNum: 100000, GetCoinType: 1, GetCoinNum: 60000 },
  { ID: 7, Name: '6万金币', icon: 'coin2', CoinType: 1, CoinNum: 100000, GetCoinType: 2, GetCoinNum: 60000 },
];

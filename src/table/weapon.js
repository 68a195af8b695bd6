// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Weapon = [
  { ID: 1, Name: '木镐', icon: 'wp1', CoinType: 0, CoinNum: 0, Atk: 1, AtkDis: 100, CD: 0.5 },
];

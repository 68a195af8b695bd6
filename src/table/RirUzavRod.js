// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RirUzavRod = [
  { ID: 1, Name: '青竹竿', Icon: 'rod1', Quality: 0, Atk: 1, Coin: 100, Line1: 100, Line2: 10, MaxLevel: 10, UnlockFish: [] },
];

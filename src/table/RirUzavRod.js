// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// At level 1, a rod is slightly stronger than the previous rod at its maximum level. Rod 2 costs fish from map 1, rod 3
// fish from map 2, and so on.
globalThis.sdata.RirUzavRod = [
  { ID: 1, Name: '青竹竿', Icon: 'yg1', Quality: 0, Atk: 100, Coin: 80000, Line1: 17, Line2: 1, MaxLevel: 5, UnlockFish: [] },
  { ID: 2, Name: '碧玉竿', Icon: 'yg2', Quality: 1, Atk: 600, Coin: 240000, Line1: 18, Line2: 1, MaxLevel: 5, UnlockFish: [1, 2, 2, 2, 4, 3, 5, 3] },
  { ID: 3, Name: '桃木灵竿', Icon: 'yg3', Quality: 2, Atk: 3600, Coin: 600000, Line1: 19, Line2: 1, MaxLevel: 5, UnlockFish: [6, 2, 7, 2, 9, 7, 10, 7] },
  { ID: 4, Name: '赤枫竿', Icon: 'yg4', Quality: 3, Atk: 21600, Coin: 1500000, Line1: 20, Line2: 1, MaxLevel: 5, UnlockFish: [11, 2, 12, 2, 14, 11, 15, 11] },
  { ID: 5, Name: '鎏金竿', Icon: 'yg5', Quality: 4, Atk: 130000, Coin: 3600000, Line1: 21, Line2: 1, MaxLevel: 5, UnlockFish: [16, 2, 17, 2, 19, 15, 20, 15] },
  { ID: 6, Name: '玄冰竿', Icon: 'yg6', Quality: 5, Atk: 778000, Coin: 8000000, Line1: 22, Line2: 1, MaxLevel: 5, UnlockFish: [21, 2, 22, 2, 24, 19, 25, 19] },
  { ID: 7, Name: '龙骨神竿', Icon: 'yg7', Quality: 6, Atk: 4670000, Coin: 60000000, Line1: 20, Line2: 1, MaxLevel: 20, UnlockFish: [26, 2, 27, 2, 29, 23, 30, 23] },
];

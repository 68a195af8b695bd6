// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RivivuZivoGameLevel = [
  { ID: 1, SmallHp: 40, SmallAtk: 5 },
  { ID: 2, SmallHp: 150, SmallAtk: 6 },
  { ID: 3, SmallHp: 400, SmallAtk: 8 },
  { ID: 4, SmallHp: 900, SmallAtk: 10 },
  { ID: 5, SmallHp: 2200, SmallAtk: 12 },
  { ID: 6, SmallHp: 5000, SmallAtk: 15 },
  { ID: 7, SmallHp: 11000, SmallAtk: 18 },
  { ID: 8, SmallHp: 24000, SmallAtk: 22 },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Hp grows much faster than Atk: from row 1 to row 8, SmallHp rises 500-fold (40 to 20000),
// SmallAtk 30-fold (5 to 150).
globalThis.sdata.RivivuZivoGameLevel = [
  { ID: 1, SmallHp: 40, SmallAtk: 5 },
  { ID: 2, SmallHp: 150, SmallAtk: 8 },
  { ID: 3, SmallHp: 400, SmallAtk: 18 },
  { ID: 4, SmallHp: 600, SmallAtk: 32 },
  { ID: 5, SmallHp: 1900, SmallAtk: 50 },
  { ID: 6, SmallHp: 4200, SmallAtk: 60 },
  { ID: 7, SmallHp: 10000, SmallAtk: 110 },
  { ID: 8, SmallHp: 20000, SmallAtk: 150 },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RivivuZivoGameLevel = [
  { ID: 1, SmallHp: 40, SmallAtk: 5 },
  { ID: 2, SmallHp: 110, SmallAtk: 8 },
  { ID: 3, SmallHp: 260, SmallAtk: 12 },
  { ID: 4, SmallHp: 600, SmallAtk: 17 },
  { ID: 5, SmallHp: 1300, SmallAtk: 23 },
  { ID: 6, SmallHp: 2800, SmallAtk: 30 },
  { ID: 7, SmallHp: 6000, SmallAtk: 38 },
  { ID: 8, SmallHp: 12000, SmallAtk: 48 },
];

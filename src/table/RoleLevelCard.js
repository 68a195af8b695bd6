// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RoleLevelCard = [
  { Level: 1, Hp: 100, Exp: 10 },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RirUzav = [
  { ID: 41, Name: '草鱼', Hp1: 20, Hp2: 40, Price: 10, Quality: 0 },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.FishMethods = [
  { ID: 1, Name: '快速收线', Desc: '连续收线，持续伤害鱼儿', Coin: 100, order: [0, 1], CD: 5000, AtkTime: 1000, Attribute: 1 },
];

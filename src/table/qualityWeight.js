// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.qualityWeight = [
  { ID: 0, quality: '绿', weight: 1000 },
  { ID: 1, quality: '蓝', weight: 500 },
  { ID: 2, quality: '紫', weight: 100 },
  { ID: 3, quality: '橙', weight: 30 },
];

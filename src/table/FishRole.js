// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.FishRole = [
  { ID: 1, Name: '小渔夫', icon: 'role1', Power: 0, SkName: 'role1' },
];

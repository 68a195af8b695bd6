// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.FishRod = [
  { ID: 1, Name: '竹竿', Power: 0 },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.UiWorldWp = [
  { ID: 1, Name: '木剑', Type: 1, Res: 'wp1', Coin: 0, Atk: 10, Width: 100, Height: 80 },
];

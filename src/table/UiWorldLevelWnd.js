// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.UiWorldLevelWnd = [
  { ID: 1, Show: ['13&2'], Drop: ['13&1&15', '0&15&80'], BossDrop: ['0&150&100', '13&2&100'] },
  { ID: 2, Show: ['14&3', '15&1'], Drop: ['14&1&20', '0&40&80'], BossDrop: ['0&500&100', '14&3&100', '15&1&100'] },
  { ID: 3, Show: ['16&1', '15&1'], Drop: ['14&1&10', '0&60&80'], BossDrop: ['0&1000&100', '16&1&100', '15&1&60'] },
];

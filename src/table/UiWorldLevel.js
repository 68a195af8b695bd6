// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.UiWorldLevel = [
  { ID: 1, Level: 1, Monster: ['1&3'], Time: 24 },
  { ID: 2, Level: 1, Monster: ['1&5'], Time: 30 },
  { ID: 3, Level: 1, Monster: ['1&3', '4&1'], Time: 27 },
  { ID: 4, Level: 2, Monster: ['2&4'], Time: 27 },
  { ID: 5, Level: 2, Monster: ['2&6'], Time: 33 },
  { ID: 6, Level: 2, Monster: ['2&8'], Time: 39 },
  { ID: 7, Level: 2, Monster: ['2&4', '5&1'], Time: 30 },
  { ID: 8, Level: 3, Monster: ['3&5'], Time: 30 },
  { ID: 9, Level: 3, Monster: ['3&7'], Time: 36 },
  { ID: 10, Level: 3, Monster: ['3&9'], Time: 42 },
  { ID: 11, Level: 3, Monster: ['3&5', '6&1'], Time: 33 },
];

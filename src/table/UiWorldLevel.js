// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Each Monster entry is a UiWorldMonster ID and a number, so '1&2' with '4&1' means two of monster
// 1 and one of monster 4. The last row of each Level brings a single Type 2 monster. In the other
// rows, Time is 15 plus 3 for each monster: eight monsters in row 13 give 39. Rows with a Type 2
// monster get more.
globalThis.sdata.UiWorldLevel = [
  { ID: 1, Level: 1, Monster: ['1&3'], Time: 24 },
  { ID: 2, Level: 1, Monster: ['1&5'], Time: 30 },
  { ID: 3, Level: 1, Monster: ['1&2', '4&1'], Time: 27 },
  { ID: 4, Level: 2, Monster: ['2&4'], Time: 27 },
  { ID: 5, Level: 2, Monster: ['2&6'], Time: 33 },
  { ID: 6, Level: 2, Monster: ['2&8'], Time: 39 },
  { ID: 7, Level: 2, Monster: ['2&2', '5&1'], Time: 30 },
  { ID: 8, Level: 3, Monster: ['3&5'], Time: 30 },
  { ID: 9, Level: 3, Monster: ['3&7'], Time: 36 },
  { ID: 10, Level: 3, Monster: ['3&9'], Time: 42 },
  { ID: 11, Level: 3, Monster: ['3&2', '6&1'], Time: 33 },
  { ID: 12, Level: 4, Monster: ['7&5'], Time: 30 },
  { ID: 13, Level: 4, Monster: ['3&3', '7&5'], Time: 39 },
  { ID: 14, Level: 4, Monster: ['7&9'], Time: 42 },
  { ID: 15, Level: 4, Monster: ['7&2', '9&1'], Time: 33 },
  { ID: 16, Level: 5, Monster: ['8&5'], Time: 30 },
  { ID: 17, Level: 5, Monster: ['7&3', '8&5'], Time: 39 },
  { ID: 18, Level: 5, Monster: ['8&10'], Time: 45 },
  { ID: 19, Level: 5, Monster: ['8&2', '10&1'], Time: 36 },
];

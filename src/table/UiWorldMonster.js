// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// UiWorldLevel refers to these rows by ID. Type 2 monsters (4, 5, 6, 9 and 10) appear there one at
// a time, in the last row of a Level. They are taller than Type 1 and have a longer AtkTime, 2000
// instead of 1500. IDs don't follow strength: monster 7 has Hp 450, far below the 2700 of monster
// 6.
globalThis.sdata.UiWorldMonster = [
  { ID: 1, Type: 1, Hp: 30, Atk: 5, AtkTime: 1500, Width: 60, Height: 140, Scale: 1, Sk: 'zombie' },
  { ID: 2, Type: 1, Hp: 75, Atk: 10, AtkTime: 1500, Width: 60, Height: 140, Scale: 1, Sk: 'bones' },
  { ID: 3, Type: 1, Hp: 180, Atk: 20, AtkTime: 1500, Width: 60, Height: 140, Scale: 1, Sk: 'goblin' },
  { ID: 4, Type: 2, Hp: 345, Atk: 34, AtkTime: 2000, Width: 66, Height: 230, Scale: 1, Sk: 'giant' },
  { ID: 5, Type: 2, Hp: 960, Atk: 61, AtkTime: 2000, Width: 66, Height: 270, Scale: 1, Sk: 'king' },
  { ID: 6, Type: 2, Hp: 2700, Atk: 98, AtkTime: 2000, Width: 66, Height: 330, Scale: 1, Sk: 'dragon' },
  { ID: 7, Type: 1, Hp: 450, Atk: 40, AtkTime: 1500, Width: 60, Height: 150, Scale: 1, Sk: 'yeti' },
  { ID: 8, Type: 1, Hp: 1100, Atk: 75, AtkTime: 1500, Width: 60, Height: 150, Scale: 1, Sk: 'shade' },
  { ID: 9, Type: 2, Hp: 6200, Atk: 175, AtkTime: 2000, Width: 66, Height: 290, Scale: 1, Sk: 'bull' },
  { ID: 10, Type: 2, Hp: 15600, Atk: 315, AtkTime: 2000, Width: 66, Height: 330, Scale: 1, Sk: 'lord' },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.MapEnemy = [
  { ID: 1, Name: '蘑菇精', Map: 0, Type: 0, MinLevel: 1, Hp: 18, Atk: 9, Exp: 9, resId: 'e0_0' },
  { ID: 2, Name: '竹叶蛇', Map: 0, Type: 0, MinLevel: 3, Hp: 38, Atk: 18, Exp: 13, resId: 'e0_1' },
  { ID: 3, Name: '野狼', Map: 0, Type: 0, MinLevel: 5, Hp: 63, Atk: 27, Exp: 18, resId: 'e0_2' },
  { ID: 4, Name: '树妖', Map: 0, Type: 0, MinLevel: 8, Hp: 118, Atk: 44, Exp: 26, resId: 'e0_3' },
  { ID: 5, Name: '熊妖', Map: 0, Type: 0, MinLevel: 11, Hp: 199, Atk: 62, Exp: 36, resId: 'e0_4' },
  { ID: 101, Name: '毒蝎', Map: 1, Type: 0, MinLevel: 1, Hp: 118, Atk: 44, Exp: 30, resId: 'e1_0' },
  { ID: 102, Name: '石怪', Map: 1, Type: 0, MinLevel: 10, Hp: 168, Atk: 56, Exp: 42, resId: 'e1_1' },
  { ID: 103, Name: '赤蛛', Map: 1, Type: 0, MinLevel: 12, Hp: 231, Atk: 69, Exp: 55, resId: 'e1_2' },
  { ID: 104, Name: '火灵', Map: 1, Type: 0, MinLevel: 14, Hp: 307, Atk: 83, Exp: 72, resId: 'e1_3' },
  { ID: 105, Name: '沙虫', Map: 1, Type: 0, MinLevel: 17, Hp: 451, Atk: 106, Exp: 95, resId: 'e1_4' },
  { ID: 201, Name: '幽魂', Map: 2, Type: 0, MinLevel: 1, Hp: 307, Atk: 83, Exp: 80, resId: 'e2_0' },
  { ID: 202, Name: '魔眼', Map: 2, Type: 0, MinLevel: 16, Hp: 398, Atk: 99, Exp: 105, resId: 'e2_1' },
  { ID: 203, Name: '骨妖', Map: 2, Type: 0, MinLevel: 18, Hp: 505, Atk: 115, Exp: 135, resId: 'e2_2' },
  { ID: 204, Name: '夜叉', Map: 2, Type: 0, MinLevel: 21, Hp: 700, Atk: 142, Exp: 175, resId: 'e2_3' },
  { ID: 205, Name: '魔龙', Map: 2, Type: 0, MinLevel: 24, Hp: 935, Atk: 172, Exp: 230, resId: 'e2_4' },
];

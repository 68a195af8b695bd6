// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// The ID encodes the map and the position in it: Map times 100 plus a number from 1 to 5. resId
// counts from 0 instead, so ID 203 is the third enemy of map 2 and uses e2_2. MinLevel rises
// within a map but starts again at 1 in each map, so it can't be compared between maps. Enemy 101
// has the Hp 157 and Atk 51 of enemy 4, but MinLevel 1 instead of 8 and Exp 34 instead of 26.
globalThis.sdata.MapEnemy = [
  { ID: 1, Name: '蘑菇精', Map: 0, Type: 0, MinLevel: 1, Hp: 18, Atk: 10, Exp: 9, resId: 'e0_0' },
  { ID: 2, Name: '竹叶蛇', Map: 0, Type: 0, MinLevel: 3, Hp: 41, Atk: 20, Exp: 13, resId: 'e0_1' },
  { ID: 3, Name: '野狼', Map: 0, Type: 0, MinLevel: 5, Hp: 76, Atk: 31, Exp: 18, resId: 'e0_2' },
  { ID: 4, Name: '树妖', Map: 0, Type: 0, MinLevel: 8, Hp: 157, Atk: 51, Exp: 26, resId: 'e0_3' },
  { ID: 5, Name: '熊妖', Map: 0, Type: 0, MinLevel: 11, Hp: 284, Atk: 73, Exp: 36, resId: 'e0_4' },
  { ID: 101, Name: '毒蝎', Map: 1, Type: 0, MinLevel: 1, Hp: 157, Atk: 51, Exp: 34, resId: 'e1_0' },
  { ID: 102, Name: '石怪', Map: 1, Type: 0, MinLevel: 10, Hp: 235, Atk: 66, Exp: 48, resId: 'e1_1' },
  { ID: 103, Name: '赤蛛', Map: 1, Type: 0, MinLevel: 12, Hp: 337, Atk: 82, Exp: 62, resId: 'e1_2' },
  { ID: 104, Name: '火灵', Map: 1, Type: 0, MinLevel: 14, Hp: 464, Atk: 99, Exp: 80, resId: 'e1_3' },
  { ID: 105, Name: '沙虫', Map: 1, Type: 0, MinLevel: 17, Hp: 711, Atk: 123, Exp: 105, resId: 'e1_4' },
  { ID: 201, Name: '幽魂', Map: 2, Type: 0, MinLevel: 1, Hp: 464, Atk: 99, Exp: 115, resId: 'e2_0' },
  { ID: 202, Name: '魔眼', Map: 2, Type: 0, MinLevel: 16, Hp: 620, Atk: 115, Exp: 155, resId: 'e2_1' },
  { ID: 203, Name: '骨妖', Map: 2, Type: 0, MinLevel: 18, Hp: 808, Atk: 132, Exp: 200, resId: 'e2_2' },
  { ID: 204, Name: '血蝠', Map: 2, Type: 0, MinLevel: 21, Hp: 1156, Atk: 160, Exp: 260, resId: 'e2_3' },
  { ID: 205, Name: '魔龙', Map: 2, Type: 0, MinLevel: 24, Hp: 1589, Atk: 191, Exp: 340, resId: 'e2_4' },
];

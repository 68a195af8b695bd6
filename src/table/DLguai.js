// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// MapId is ID - 1 except in the last row: map 8 has two monsters, so a search by MapId that stops
// at the first match never reaches 赤焰龙王. That one has 4.5 times the Hp of 紫晶魔龙 and gives 4 times
// the Coin.
globalThis.sdata.DLguai = [
  { ID: 1, MapId: 0, Name: '软泥怪', Icon: 'g1', Hp: 30, Atk: 4, Coin: 10 },
  { ID: 2, MapId: 1, Name: '毒蘑菇', Icon: 'g2', Hp: 400, Atk: 4, Coin: 20 },
  { ID: 3, MapId: 2, Name: '大嘴蛙', Icon: 'g3', Hp: 1600, Atk: 7, Coin: 35 },
  { ID: 4, MapId: 3, Name: '毒尾蝎', Icon: 'g4', Hp: 4500, Atk: 11, Coin: 60 },
  { ID: 5, MapId: 4, Name: '洞窟蛛', Icon: 'g5', Hp: 11000, Atk: 22, Coin: 100 },
  { ID: 6, MapId: 5, Name: '雪原狼', Icon: 'g6', Hp: 25000, Atk: 42, Coin: 150 },
  { ID: 7, MapId: 6, Name: '守墓幽魂', Icon: 'g7', Hp: 50000, Atk: 75, Coin: 230 },
  { ID: 8, MapId: 7, Name: '焦土火灵', Icon: 'g8', Hp: 100000, Atk: 110, Coin: 380 },
  { ID: 9, MapId: 8, Name: '紫晶魔龙', Icon: 'g9', Hp: 200000, Atk: 180, Coin: 600 },
  { ID: 10, MapId: 8, Name: '赤焰龙王', Icon: 'g10', Hp: 900000, Atk: 400, Coin: 2400 },
];

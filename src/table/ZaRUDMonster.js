// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// `Coin` and `Exp` rise with each row, but `Hp` does not: rows 7 and 8 both have 3500.
// `DeathSound` exists in row 3 only, so a reader must accept `undefined`. `Time` is 3 except in
// the last row, which has 15.
globalThis.sdata.ZaRUDMonster = [
  { ID: 1, Name: '尖叫苹果', Icon: 'gw_1', Hp: 5, Atk: 0, Coin: 1, Exp: 1, Time: 3 },
  { ID: 2, Name: '金苹果', Icon: 'gw_2', Hp: 20, Atk: 0, Coin: 5, Exp: 2, Time: 3 },
  { ID: 3, Name: '坤鸡', Icon: 'gw_3', Hp: 100, Atk: 5, Coin: 10, Exp: 3, DeathSound: 'do', Time: 3 },
  { ID: 4, Name: '橘子', Icon: 'gw_4', Hp: 200, Atk: 0, Coin: 15, Exp: 4, Time: 3 },
  { ID: 5, Name: '大牛', Icon: 'gw_5', Hp: 350, Atk: 20, Coin: 20, Exp: 5, Time: 3 },
  { ID: 6, Name: '大脚树怪', Icon: 'gw_6', Hp: 2000, Atk: 30, Coin: 25, Exp: 6, Time: 3 },
  { ID: 7, Name: '栗子', Icon: 'gw_7', Hp: 3500, Atk: 0, Coin: 30, Exp: 7, Time: 3 },
  { ID: 8, Name: '鸡牛怪', Icon: 'gw_8', Hp: 3500, Atk: 90, Coin: 35, Exp: 8, Time: 3 },
  { ID: 9, Name: 'BOSS', Icon: 'gw_9', Hp: 5000, Atk: 45, Coin: 40, Exp: 10, Time: 15 },
];

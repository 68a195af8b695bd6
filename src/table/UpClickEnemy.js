// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// `PropID` equals `ID`, and `Res` ends with the same number, so a new row needs all three in step.
// `Hp` and `Attack` rise from row to row, but not at one rate: `Hp` is about 2.7 times `Attack` in
// row 1 (120 / 45) and about 6.4 times in row 20. From row 18 on, `Hp` is above 2 ** 31, so
// bitwise operators such as `| 0` would wrap it, while ordinary arithmetic on these whole numbers
// stays exact.
globalThis.sdata.UpClickEnemy = [
  { ID: 1, Name: '1级怪', Res: 'gw_1', Hp: 120, Attack: 45, PropID: 1 },
  { ID: 2, Name: '2级怪', Res: 'gw_2', Hp: 350, Attack: 120, PropID: 2 },
  { ID: 3, Name: '3级怪', Res: 'gw_3', Hp: 1250, Attack: 450, PropID: 3 },
  { ID: 4, Name: '4级怪', Res: 'gw_4', Hp: 3850, Attack: 1000, PropID: 4 },
  { ID: 5, Name: '5级怪', Res: 'gw_5', Hp: 7750, Attack: 3650, PropID: 5 },
  { ID: 6, Name: '6级怪', Res: 'gw_6', Hp: 30000, Attack: 7000, PropID: 6 },
  { ID: 7, Name: '7级怪', Res: 'gw_7', Hp: 73500, Attack: 20000, PropID: 7 },
  { ID: 8, Name: '8级怪', Res: 'gw_8', Hp: 200000, Attack: 75000, PropID: 8 },
  { ID: 9, Name: '9级怪', Res: 'gw_9', Hp: 800000, Attack: 180000, PropID: 9 },
  { ID: 10, Name: '10级怪', Res: 'gw_10', Hp: 2700000, Attack: 475000, PropID: 10 },
  { ID: 11, Name: '11级怪', Res: 'gw_11', Hp: 8570000, Attack: 1000000, PropID: 11 },
  { ID: 12, Name: '12级怪', Res: 'gw_12', Hp: 17500000, Attack: 2400000, PropID: 12 },
  { ID: 13, Name: '13级怪', Res: 'gw_13', Hp: 36300000, Attack: 6800000, PropID: 13 },
  { ID: 14, Name: '14级怪', Res: 'gw_14', Hp: 86990000, Attack: 14200000, PropID: 14 },
  { ID: 15, Name: '15级怪', Res: 'gw_15', Hp: 210000000, Attack: 38500000, PropID: 15 },
  { ID: 16, Name: '16级怪', Res: 'gw_16', Hp: 435000000, Attack: 62500000, PropID: 16 },
  { ID: 17, Name: '17级怪', Res: 'gw_17', Hp: 1500000000, Attack: 180000000, PropID: 17 },
  { ID: 18, Name: '18级怪', Res: 'gw_18', Hp: 3200000000, Attack: 450000000, PropID: 18 },
  { ID: 19, Name: '19级怪', Res: 'gw_19', Hp: 6000000000, Attack: 850000000, PropID: 19 },
  { ID: 20, Name: '20级怪', Res: 'gw_20', Hp: 11500000000, Attack: 1800000000, PropID: 20 },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// `ID`, `PropID`, `Coin` and the number in `Res` are the same in each row, so they must be changed
// together. The rank in `Name` is not the ID: it starts again after ten rows, so row 11 is the
// first rank of the second series. `Hp` exceeds 2 ** 31 from row 14 on and `Attack` from row 17
// on, which rules out bitwise operators and 32-bit arrays for them. The largest value,
// 500000000000, is still far below 2 ** 53, so whole numbers of this size stay exact.
globalThis.sdata.ZovaraZuzEnemy = [
  { ID: 1, Name: '一阶灵兽', Res: 'gw_1', Hp: 100, Attack: 10, PropID: 1, Coin: 1 },
  { ID: 2, Name: '二阶灵兽', Res: 'gw_2', Hp: 500, Attack: 20, PropID: 2, Coin: 2 },
  { ID: 3, Name: '三阶灵兽', Res: 'gw_3', Hp: 5000, Attack: 200, PropID: 3, Coin: 3 },
  { ID: 4, Name: '四阶灵兽', Res: 'gw_4', Hp: 20000, Attack: 800, PropID: 4, Coin: 4 },
  { ID: 5, Name: '五阶灵兽', Res: 'gw_5', Hp: 100000, Attack: 5000, PropID: 5, Coin: 5 },
  { ID: 6, Name: '六阶灵兽', Res: 'gw_6', Hp: 500000, Attack: 50000, PropID: 6, Coin: 6 },
  { ID: 7, Name: '七阶灵兽', Res: 'gw_7', Hp: 1000000, Attack: 100000, PropID: 7, Coin: 7 },
  { ID: 8, Name: '八阶灵兽', Res: 'gw_8', Hp: 5000000, Attack: 500000, PropID: 8, Coin: 8 },
  { ID: 9, Name: '九阶灵兽', Res: 'gw_9', Hp: 10000000, Attack: 1000000, PropID: 9, Coin: 9 },
  { ID: 10, Name: '十阶灵兽', Res: 'gw_10', Hp: 20000000, Attack: 2000000, PropID: 10, Coin: 10 },
  { ID: 11, Name: '一阶兽王', Res: 'gw_11', Hp: 50000000, Attack: 4000000, PropID: 11, Coin: 11 },
  { ID: 12, Name: '二阶兽王', Res: 'gw_12', Hp: 100000000, Attack: 8000000, PropID: 12, Coin: 12 },
  { ID: 13, Name: '三阶兽王', Res: 'gw_13', Hp: 1000000000, Attack: 80000000, PropID: 13, Coin: 13 },
  { ID: 14, Name: '四阶兽王', Res: 'gw_14', Hp: 5000000000, Attack: 400000000, PropID: 14, Coin: 14 },
  { ID: 15, Name: '五阶兽王', Res: 'gw_15', Hp: 10000000000, Attack: 800000000, PropID: 15, Coin: 15 },
  { ID: 16, Name: '六阶兽王', Res: 'gw_16', Hp: 20000000000, Attack: 1600000000, PropID: 16, Coin: 16 },
  { ID: 17, Name: '七阶兽王', Res: 'gw_17', Hp: 50000000000, Attack: 3200000000, PropID: 17, Coin: 17 },
  { ID: 18, Name: '八阶兽王', Res: 'gw_18', Hp: 100000000000, Attack: 6400000000, PropID: 18, Coin: 18 },
  { ID: 19, Name: '九阶兽王', Res: 'gw_19', Hp: 200000000000, Attack: 12800000000, PropID: 19, Coin: 19 },
  { ID: 20, Name: '十阶兽王', Res: 'gw_20', Hp: 500000000000, Attack: 25600000000, PropID: 20, Coin: 20 },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// The key is `Weapon` with a capital W, unlike the name of the file, so `sdata.weapon` is
// `undefined`. `Atk` doubles with each row and equals 2 ** (ID - 1): row 11 has 2 ** 10 = 1024.
// `CoinNum` rises with each row, but `CoinType` switches between 0 and 4, so the amounts of two
// rows are comparable only if their types match. `AtkDis` and `CD` are the same in all rows.
globalThis.sdata.Weapon = [
  { ID: 1, Name: '木镐', icon: 'wp1', CoinType: 0, CoinNum: 0, Atk: 1, AtkDis: 200, CD: 1 },
  { ID: 2, Name: '石镐', icon: 'wp2', CoinType: 0, CoinNum: 30, Atk: 2, AtkDis: 200, CD: 1 },
  { ID: 3, Name: '铁锤', icon: 'wp3', CoinType: 3, CoinNum: 68, Atk: 4, AtkDis: 200, CD: 1 },
  { ID: 4, Name: '铜斧', icon: 'wp4', CoinType: 4, CoinNum: 200, Atk: 8, AtkDis: 200, CD: 1 },
  { ID: 5, Name: '钢铲', icon: 'wp5', CoinType: 1, CoinNum: 500, Atk: 16, AtkDis: 200, CD: 1 },
  { ID: 6, Name: '狼牙棒', icon: 'wp6', CoinType: 2, CoinNum: 1200, Atk: 32, AtkDis: 200, CD: 1 },
  { ID: 7, Name: '银枪', icon: 'wp7', CoinType: 3, CoinNum: 3000, Atk: 64, AtkDis: 200, CD: 1 },
  { ID: 8, Name: '黄金镐', icon: 'wp8', CoinType: 0, CoinNum: 8600, Atk: 128, AtkDis: 200, CD: 1 },
  { ID: 9, Name: '玄铁剑', icon: 'wp9', CoinType: 1, CoinNum: 20000, Atk: 256, AtkDis: 200, CD: 1 },
  { ID: 10, Name: '紫电刀', icon: 'wp10', CoinType: 4, CoinNum: 40000, Atk: 512, AtkDis: 200, CD: 1 },
  { ID: 11, Name: '翡翠杖', icon: 'wp11', CoinType: 2, CoinNum: 80000, Atk: 1024, AtkDis: 200, CD: 1 },
  { ID: 12, Name: '烈焰锤', icon: 'wp12', CoinType: 3, CoinNum: 160000, Atk: 2048, AtkDis: 200, CD: 1 },
  { ID: 13, Name: '海神叉', icon: 'wp13', CoinType: 0, CoinNum: 400000, Atk: 4096, AtkDis: 200, CD: 1 },
  { ID: 14, Name: '雷霆斧', icon: 'wp14', CoinType: 1, CoinNum: 850000, Atk: 8192, AtkDis: 200, CD: 1 },
  { ID: 15, Name: '开天镐', icon: 'wp15', CoinType: 2, CoinNum: 2000000, Atk: 16384, AtkDis: 200, CD: 1 },
];

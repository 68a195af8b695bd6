// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// AtkDis and CD are equal in all rows, so pets differ in strength only by Atk. It doubles and
// quadruples in turn: 2, 4, 16, 32, 128 and so on. Prices use different coins, so compare CoinNum
// only between rows with the same CoinType.
globalThis.sdata.GodPet = [
  { ID: 1, Name: '小黄鸡', icon: 'pet1', CoinType: 1, CoinNum: 410, Atk: 2, AtkDis: 219, CD: 1 },
  { ID: 2, Name: '橘猫', icon: 'pet2', CoinType: 2, CoinNum: 850, Atk: 4, AtkDis: 219, CD: 1 },
  { ID: 3, Name: '粉猪', icon: 'pet3', CoinType: 0, CoinNum: 4300, Atk: 16, AtkDis: 219, CD: 1 },
  { ID: 4, Name: '小猴', icon: 'pet4', CoinType: 1, CoinNum: 6500, Atk: 32, AtkDis: 219, CD: 1 },
  { ID: 5, Name: '小牛', icon: 'pet5', CoinType: 2, CoinNum: 30000, Atk: 128, AtkDis: 219, CD: 1 },
  { ID: 6, Name: '骷髅', icon: 'pet6', CoinType: 3, CoinNum: 60000, Atk: 256, AtkDis: 219, CD: 1 },
  { ID: 7, Name: '外星宝', icon: 'pet7', CoinType: 1, CoinNum: 250000, Atk: 1024, AtkDis: 219, CD: 1 },
  { ID: 8, Name: '机器宝', icon: 'pet8', CoinType: 2, CoinNum: 560000, Atk: 2048, AtkDis: 219, CD: 1 },
];

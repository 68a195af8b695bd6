// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Levels refer to these rows by ID through FishIds, and ID isn't the position: IDs 1 to 16 sit at
// index ID - 1, but 100 is at index 16 and 1001 at index 17. DepthUp and DepthDown are fractions
// from 0 to 1, with DepthUp the smaller in every row. Price -1 for 标鱼 is no amount: its reward
// differs per level and stands in TargetReward of ChineseLevel. Price 0 for 中华鲟 fits the text of
// level 3, which says to release it. From ID 100 on, both weights are 0, so dividing by MaxWeight
// - MinWeight gives NaN or Infinity there.
globalThis.sdata.ChineseFish = [
  { ID: 1, Name: '标鱼', Price: -1, DepthUp: 0.6, DepthDown: 0.85, Num: 1, MinWeight: 1500, MaxWeight: 3000 },
  { ID: 2, Name: '白条', Price: 4, DepthUp: 0.02, DepthDown: 0.24, Num: 4, MinWeight: 100, MaxWeight: 250 },
  { ID: 3, Name: '鲫鱼', Price: 4, DepthUp: 0.05, DepthDown: 0.3, Num: 4, MinWeight: 200, MaxWeight: 500 },
  { ID: 4, Name: '鳊鱼', Price: 6, DepthUp: 0.36, DepthDown: 0.58, Num: 3, MinWeight: 500, MaxWeight: 1100 },
  { ID: 5, Name: '鲤鱼', Price: 8, DepthUp: 0.62, DepthDown: 0.9, Num: 4, MinWeight: 1200, MaxWeight: 2600 },
  { ID: 6, Name: '鲢鱼', Price: 2, DepthUp: 0.04, DepthDown: 0.3, Num: 4, MinWeight: 1500, MaxWeight: 3500 },
  { ID: 7, Name: '草鱼', Price: 10, DepthUp: 0.36, DepthDown: 0.58, Num: 3, MinWeight: 1500, MaxWeight: 4000 },
  { ID: 8, Name: '鲶鱼', Price: 60, DepthUp: 0.64, DepthDown: 0.88, Num: 3, MinWeight: 1500, MaxWeight: 3500 },
  { ID: 9, Name: '鲈鱼', Price: 60, DepthUp: 0.36, DepthDown: 0.58, Num: 3, MinWeight: 800, MaxWeight: 1800 },
  { ID: 10, Name: '黑鱼', Price: 100, DepthUp: 0.6, DepthDown: 0.88, Num: 3, MinWeight: 1500, MaxWeight: 3500 },
  { ID: 11, Name: '鳜鱼', Price: 340, DepthUp: 0.64, DepthDown: 0.88, Num: 3, MinWeight: 1000, MaxWeight: 2200 },
  { ID: 12, Name: '翘嘴', Price: 15, DepthUp: 0.02, DepthDown: 0.3, Num: 6, MinWeight: 1500, MaxWeight: 3500 },
  { ID: 13, Name: '青鱼', Price: 60, DepthUp: 0.6, DepthDown: 0.85, Num: 2, MinWeight: 4000, MaxWeight: 9000 },
  { ID: 14, Name: '虹鳟', Price: 100, DepthUp: 0.4, DepthDown: 0.6, Num: 3, MinWeight: 1500, MaxWeight: 3500 },
  { ID: 15, Name: '金鳟', Price: 1300, DepthUp: 0.66, DepthDown: 0.88, Num: 2, MinWeight: 2000, MaxWeight: 4000 },
  { ID: 16, Name: '中华鲟', Price: 0, DepthUp: 0.45, DepthDown: 0.8, Num: 3, MinWeight: 9000, MaxWeight: 20000 },
  { ID: 100, Name: '百宝葫芦', Price: 0, DepthUp: 0.3, DepthDown: 0.7, Num: 1, MinWeight: 0, MaxWeight: 0 },
  { ID: 1001, Name: '破草鞋', Price: 0, DepthUp: 0.94, DepthDown: 1, Num: 1, MinWeight: 0, MaxWeight: 0 },
  { ID: 1002, Name: '烂树枝', Price: 0, DepthUp: 0.92, DepthDown: 1, Num: 1, MinWeight: 0, MaxWeight: 0 },
  { ID: 1003, Name: '旧瓦罐', Price: 0, DepthUp: 0.92, DepthDown: 1, Num: 1, MinWeight: 0, MaxWeight: 0 },
];

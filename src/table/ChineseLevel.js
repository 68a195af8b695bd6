// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// TargetReward is written out again in Info, so change both together: 200 in level 1 appears there
// as 悬赏200元. FishIds holds ID values, not positions. ID 1, the fish with the reward, is in every
// list.
globalThis.sdata.ChineseLevel = [
  { Level: 1, Price: 0, FishIds: [1, 2, 3, 4, 5, 100, 1002], TargetReward: 200, Info: '村口芦苇荡，水浅鱼多，先来练练手！标鱼悬赏200元' },
  { Level: 2, Price: 1500, FishIds: [1, 2, 3, 6, 7, 8, 100, 1001, 1002], TargetReward: 800, Info: '柳溪水库，草鱼个头大，深处藏着鲶鱼。标鱼悬赏800元' },
  { Level: 3, Price: 7000, FishIds: [1, 2, 6, 7, 9, 10, 11, 16, 100, 1001, 1003], TargetReward: 3000, Info: '烟波大湖，鳜鱼值钱，中华鲟要放生！标鱼悬赏3000元' },
  { Level: 4, Price: 30000, FishIds: [1, 11, 12, 13, 14, 15, 16, 100, 1002], TargetReward: 12000, Info: '雪山深潭，金鳟最贵，躲在最黑的水底。标鱼悬赏12000元' },
  { Level: 5, Price: 180000, FishIds: [1, 12, 14, 15, 16, 17, 18, 100, 1001], TargetReward: 80000, Info: '月下龙潭，天下钓翁的最后一站，有金龙鱼！标鱼悬赏80000元' },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// The rows go from weak to strong: Atk rises with every row and Quality never falls, from 1 to 7.
// Type 2 is for weapons that strike by hand, Type 3 for those that shoot. Compare prices only
// within one PayType: weapon 3009 costs 600 with PayType 2, while the weaker 3008 costs 650000
// with PayType 1. Casing is set only on some Type 3 rows. The toy pistol, the ray gun and the
// rocket launcher lack it, so it reads as undefined there, not false. The icon number is the ID
// minus 3000, so 3012 uses wq_12.
globalThis.sdata.RivivuZivoEq = [
  { ID: 3001, Name: '值日扫帚', Icon: 'wq_1', Quality: 1, Type: 2, Atk: 25, PayType: 1, Price: 3000 },
  { ID: 3002, Name: '食堂铁锅', Icon: 'wq_2', Quality: 1, Type: 2, Atk: 45, PayType: 1, Price: 9000 },
  { ID: 3003, Name: '玩具手枪', Icon: 'wq_3', Quality: 1, Type: 3, Atk: 60, PayType: 1, Price: 24000 },
  { ID: 3004, Name: '校队球棒', Icon: 'wq_4', Quality: 2, Type: 2, Atk: 110, PayType: 1, Price: 60000 },
  { ID: 3005, Name: '左轮手枪', Icon: 'wq_5', Quality: 2, Type: 3, Atk: 150, PayType: 1, Price: 140000, Casing: true },
  { ID: 3006, Name: '消防斧', Icon: 'wq_6', Quality: 2, Type: 2, Atk: 260, PayType: 1, Price: 260000 },
  { ID: 3007, Name: '冲锋枪', Icon: 'wq_7', Quality: 3, Type: 3, Atk: 360, PayType: 1, Price: 520000, Casing: true },
  { ID: 3008, Name: '武士刀', Icon: 'wq_8', Quality: 3, Type: 2, Atk: 620, PayType: 1, Price: 650000 },
  { ID: 3009, Name: '实验室射线枪', Icon: 'wq_9', Quality: 4, Type: 3, Atk: 900, PayType: 2, Price: 600 },
  { ID: 3010, Name: '霰弹枪', Icon: 'wq_10', Quality: 4, Type: 3, Atk: 1100, PayType: 1, Price: 950000, Casing: true },
  { ID: 3011, Name: '骑士巨剑', Icon: 'wq_11', Quality: 4, Type: 2, Atk: 1900, PayType: 1, Price: 1450000 },
  { ID: 3012, Name: '突击步枪', Icon: 'wq_12', Quality: 4, Type: 3, Atk: 2500, PayType: 1, Price: 2200000, Casing: true },
  { ID: 3013, Name: '海神三叉戟', Icon: 'wq_13', Quality: 5, Type: 2, Atk: 4200, PayType: 1, Price: 3200000 },
  { ID: 3014, Name: '雷霆战锤', Icon: 'wq_14', Quality: 5, Type: 2, Atk: 5600, PayType: 2, Price: 2400 },
  { ID: 3015, Name: '狙击步枪', Icon: 'wq_15', Quality: 5, Type: 3, Atk: 6000, PayType: 1, Price: 4400000, Casing: true },
  { ID: 3016, Name: '烈焰弯刀', Icon: 'wq_16', Quality: 6, Type: 2, Atk: 10000, PayType: 1, Price: 5600000 },
  { ID: 3017, Name: '加特林机枪', Icon: 'wq_17', Quality: 6, Type: 3, Atk: 14000, PayType: 1, Price: 6200000, Casing: true },
  { ID: 3018, Name: '火箭筒', Icon: 'wq_18', Quality: 6, Type: 3, Atk: 20000, PayType: 1, Price: 8500000 },
  { ID: 3019, Name: '黄金巨剑', Icon: 'wq_19', Quality: 7, Type: 2, Atk: 34000, PayType: 1, Price: 10000000 },
  { ID: 3020, Name: '黄金加特林', Icon: 'wq_20', Quality: 7, Type: 3, Atk: 50000, PayType: 2, Price: 6000, Casing: true },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// How to read Value depends on Type. By the texts, 0.5 and 1 of Type 5 are additions (half as fast
// again, twice as fast), but 1.8 of Type 7 is a factor (nearly twice as fast). Rows that share a
// Type are steps of one prop, numbered by `level`.
globalThis.sdata.ChineseProp = [
  { ID: 1, Type: 2, Value: 0.3, level: 1, Icon: 'lantern', Name: '水下灯笼', Info: '照亮深水，水底的鱼看得更清楚' },
  { ID: 2, Type: 2, Value: 0.6, level: 2, Icon: 'pearl', Name: '夜明珠', Info: '一直照到水底，大鱼无处可藏' },
  { ID: 3, Type: 3, Value: 0.05, level: 1, Icon: 'hourglass', Name: '沙漏', Info: '时间走慢半成' },
  { ID: 4, Type: 3, Value: 0.1, level: 2, Icon: 'incense', Name: '定时香', Info: '时间走慢一成' },
  { ID: 5, Type: 4, Value: 0.6, level: 1, Icon: 'bait', Name: '醉鱼饵', Info: '鱼儿晕乎乎，游得慢多了' },
  { ID: 6, Type: 5, Value: 0.5, level: 1, Icon: 'reel', Name: '快线轮', Info: '放线收线都快一半' },
  { ID: 7, Type: 5, Value: 1, level: 2, Icon: 'silk', Name: '天蚕丝', Info: '放线收线快一倍' },
  { ID: 8, Type: 6, Value: 1, level: 1, Icon: 'hook', Name: '聪明钩', Info: '鱼钩会避开水里的杂物' },
  { ID: 9, Type: 7, Value: 1.8, level: 1, Icon: 'oar', Name: '龙舟桨', Info: '小船快了将近一倍' },
];

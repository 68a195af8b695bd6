// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Symbols in `order`: 0 left, 1 right, 2 up, 3 down, 4 circle, 5 flash. Times are in milliseconds.
globalThis.sdata.FishMethods = [
  { ID: 1, Name: '快速收线', Desc: '一口气收线，连拉五下', Coin: 100, order: [0, 1], CD: 5000, AtkTime: 1000, Attribute: 1 },
  { ID: 2, Name: '提竿', Desc: '猛地扬竿，重重一击', Coin: 200, order: [2, 3], CD: 5000, AtkTime: 400, Attribute: 3 },
  { ID: 3, Name: '左右遛鱼', Desc: '左牵右引，慢慢耗力', Coin: 500, order: [0, 1, 0], CD: 6000, AtkTime: 2000, Attribute: 0.9 },
  { ID: 4, Name: '点水', Desc: '竿尖点水，惊得鱼儿乱窜', Coin: 900, order: [3, 3, 2], CD: 6000, AtkTime: 1200, Attribute: 1.8 },
  { ID: 5, Name: '画圈', Desc: '竿尖画圈，转晕大鱼', Coin: 1600, order: [4, 0, 4], CD: 7000, AtkTime: 1600, Attribute: 1.7 },
  { ID: 6, Name: '沉钩', Desc: '沉下去，再一把拽上来', Coin: 2500, order: [3, 2, 3, 2], CD: 7000, AtkTime: 800, Attribute: 4 },
  { ID: 7, Name: '飞线', Desc: '鱼线如飞，连拉十下', Coin: 3800, order: [1, 1, 0, 2], CD: 8000, AtkTime: 2000, Attribute: 1.9 },
  { ID: 8, Name: '回旋收线', Desc: '借着水流，越收越快', Coin: 5500, order: [4, 4, 2, 0], CD: 8000, AtkTime: 2400, Attribute: 1.8 },
  { ID: 9, Name: '弓步拉', Desc: '扎稳马步，拉得又重又稳', Coin: 7500, order: [3, 0, 0, 2], CD: 9000, AtkTime: 1600, Attribute: 3.1 },
  { ID: 10, Name: '惊雷竿', Desc: '一竿如雷，震住大鱼', Coin: 10000, order: [5, 2, 5, 3, 2], CD: 9000, AtkTime: 800, Attribute: 7 },
  { ID: 11, Name: '缠龙线', Desc: '鱼线缠身，越挣越紧', Coin: 16000, order: [4, 1, 4, 0, 4], CD: 10000, AtkTime: 3000, Attribute: 2.2 },
  { ID: 12, Name: '破浪', Desc: '劈开水面，直取大鱼', Coin: 25000, order: [2, 5, 1, 5, 2], CD: 10000, AtkTime: 1600, Attribute: 5 },
  { ID: 13, Name: '钓龙诀', Desc: '失传的绝技，连龙王也拉得动', Coin: 60000, order: [5, 4, 5, 2, 4, 5], CD: 12000, AtkTime: 3000, Attribute: 4 },
];

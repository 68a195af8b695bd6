// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Fish IDs run in fives: map 3 has 11 to 15, with Fish1 as first and last ID and Fish2 as a list.
// Fish 41 on map 1 is outside this pattern.
globalThis.sdata.RirUzavMap = [
  { ID: 1, Name: '竹溪', Fish1: [1, 3], Fish2: [4, 5, 41] },
  { ID: 2, Name: '荷塘', Fish1: [6, 8], Fish2: [9, 10] },
  { ID: 3, Name: '桃花渡', Fish1: [11, 13], Fish2: [14, 15] },
  { ID: 4, Name: '枫湖', Fish1: [16, 18], Fish2: [19, 20] },
  { ID: 5, Name: '沙海绿洲', Fish1: [21, 23], Fish2: [24, 25] },
  { ID: 6, Name: '雪岭寒潭', Fish1: [26, 28], Fish2: [29, 30] },
  { ID: 7, Name: '赤炎熔湖', Fish1: [31, 33], Fish2: [34, 35] },
  { ID: 8, Name: '灵蛇岛', Fish1: [36, 38], Fish2: [39, 40] },
];

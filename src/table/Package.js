// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Package = [
  { ID: 1, Name: '小布包', Icon: 'bb-1', Img: 'bbw-1', Quality: 0, Capacity: 30, Price: 6000, Weight: 4, info: '负重+30' },
  { ID: 2, Name: '书包', Icon: 'bb-2', Img: 'bbw-2', Quality: 1, Capacity: 50, Price: 20000, Weight: 5, info: '负重+50' },
  { ID: 3, Name: '登山包', Icon: 'bb-3', Img: 'bbw-3', Quality: 2, Capacity: 80, Price: 60000, Weight: 7, info: '负重+80' },
  { ID: 4, Name: '突击背包', Icon: 'bb-4', Img: 'bbw-4', Quality: 3, Capacity: 110, Price: 150000, Weight: 8, info: '负重+110' },
  { ID: 5, Name: '野战背包', Icon: 'bb-5', Img: 'bbw-5', Quality: 4, Capacity: 150, Price: 350000, Weight: 10, info: '负重+150' },
  { ID: 6, Name: '铁甲背箱', Icon: 'bb-6', Img: 'bbw-6', Quality: 5, Capacity: 200, Price: 800000, Weight: 14, info: '负重+200' },
  { ID: 7, Name: '喷气背包', Icon: 'bb-7', Img: 'bbw-7', Quality: 5, Capacity: 180, Price: 760000, Weight: 9, info: '负重+180' },
  { ID: 8, Name: '黄金背包', Icon: 'bb-8', Img: 'bbw-8', Quality: 6, Capacity: 300, Price: 2500000, Weight: 15, info: '负重+300' },
];

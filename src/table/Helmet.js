// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Helmet = [
  { ID: 1, Name: '毛线帽', Icon: 'tk-1', Img: 'tkw-1', Quality: 0, Hp: 50, Defense: 0.03, Price: 5000, Weight: 3, info: '生命+50 防御+3%' },
  { ID: 2, Name: '奔尼帽', Icon: 'tk-2', Img: 'tkw-2', Quality: 1, Hp: 100, Defense: 0.05, Price: 15000, Weight: 3, info: '生命+100 防御+5%' },
  { ID: 3, Name: '钢盔', Icon: 'tk-3', Img: 'tkw-3', Quality: 2, Hp: 150, Defense: 0.08, Price: 45000, Weight: 6, info: '生命+150 防御+8%' },
  { ID: 4, Name: '摩托头盔', Icon: 'tk-4', Img: 'tkw-4', Quality: 3, Hp: 250, Defense: 0.11, Price: 120000, Weight: 7, info: '生命+250 防御+11%' },
  { ID: 5, Name: '战术头盔', Icon: 'tk-5', Img: 'tkw-5', Quality: 4, Hp: 350, Defense: 0.15, Price: 280000, Weight: 8, info: '生命+350 防御+15%' },
  { ID: 6, Name: '防爆头盔', Icon: 'tk-6', Img: 'tkw-6', Quality: 5, Hp: 500, Defense: 0.2, Price: 600000, Weight: 11, info: '生命+500 防御+20%' },
  { ID: 7, Name: '夜视头盔', Icon: 'tk-7', Img: 'tkw-7', Quality: 5, Hp: 700, Defense: 0.14, Price: 640000, Weight: 8, info: '生命+700 防御+14%' },
  { ID: 8, Name: '黄金头盔', Icon: 'tk-8', Img: 'tkw-8', Quality: 6, Hp: 900, Defense: 0.28, Price: 2000000, Weight: 12, info: '生命+900 防御+28%' },
];

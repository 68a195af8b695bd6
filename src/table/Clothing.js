// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Clothing = [
  { ID: 1, Name: '旧棉背心', Icon: 'yf-1', Img: 'yfw-1', Quality: 0, Hp: 100, Defense: 0.05, Price: 8000, Weight: 8, info: '生命+100 防御+5%' },
  { ID: 2, Name: '牛仔马甲', Icon: 'yf-2', Img: 'yfw-2', Quality: 1, Hp: 200, Defense: 0.08, Price: 25000, Weight: 9, info: '生命+200 防御+8%' },
  { ID: 3, Name: '侦察背心', Icon: 'yf-3', Img: 'yfw-3', Quality: 2, Hp: 300, Defense: 0.12, Price: 70000, Weight: 11, info: '生命+300 防御+12%' },
  { ID: 4, Name: '防弹衣', Icon: 'yf-4', Img: 'yfw-4', Quality: 3, Hp: 450, Defense: 0.17, Price: 180000, Weight: 14, info: '生命+450 防御+17%' },
  { ID: 5, Name: '突击护甲', Icon: 'yf-5', Img: 'yfw-5', Quality: 4, Hp: 650, Defense: 0.23, Price: 420000, Weight: 17, info: '生命+650 防御+23%' },
  { ID: 6, Name: '重装护甲', Icon: 'yf-6', Img: 'yfw-6', Quality: 5, Hp: 900, Defense: 0.3, Price: 900000, Weight: 22, info: '生命+900 防御+30%' },
  { ID: 7, Name: '飞行员夹克', Icon: 'yf-7', Img: 'yfw-7', Quality: 5, Hp: 1300, Defense: 0.2, Price: 950000, Weight: 12, info: '生命+1300 防御+20%' },
  { ID: 8, Name: '黄金战甲', Icon: 'yf-8', Img: 'yfw-8', Quality: 6, Hp: 1500, Defense: 0.4, Price: 3000000, Weight: 24, info: '生命+1500 防御+40%' },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Type: 0 gun, 1 clothes, 2 medicine, 3 goods to sell, 4 other goods.
// Containers hold random goods of types 0 to 3, but guns and clothes only below quality 3. The last row of type 3 is a
// placeholder, because the game never picks the last of the possible rows.
// CD: seconds between shots. They are so short that holding the fire button is as fast as tapping it.
globalThis.sdata.ShoolGoods = [
  { ID: 1, Type: 0, Res: 'pistol', Name: '强光手枪', Quality: 3, Price: 4500, Atk: 8, CD: 0.15 },
  { ID: 2, Type: 0, Res: 'revolver', Name: '双倍强光', Quality: 4, Price: 15000, Atk: 12, CD: 0.15 },
  { ID: 3, Type: 0, Res: 'shotgun', Name: '探照长枪', Quality: 5, Price: 30000, Atk: 18, CD: 0.15 },
  { ID: 4, Type: 0, Res: 'smg', Name: '连闪快枪', Quality: 6, Price: 62000, Atk: 30, CD: 0.15 },
  { ID: 6, Type: 0, Res: 'launcher', Name: '舞台追光', Quality: 6, Price: 85000, Atk: 60, CD: 0.15 },
  { ID: 5, Type: 0, Res: 'raygun', Name: '极光射线', Quality: 7, Price: 118000, Atk: 90, CD: 0.15 },
  { ID: 1001, Type: 1, Res: 'sport', Name: '运动服', Quality: 1, Price: 100, Def: 1, skSkinString: 'sport' },
  { ID: 1002, Type: 1, Res: 'rain', Name: '黄雨衣', Quality: 3, Price: 1500, Def: 2, skSkinString: 'rain' },
  { ID: 1003, Type: 1, Res: 'guard', Name: '保安制服', Quality: 4, Price: 6000, Def: 3, skSkinString: 'guard' },
  { ID: 1004, Type: 1, Res: 'knight', Name: '戏剧社盔甲', Quality: 5, Price: 25000, Def: 4, skSkinString: 'knight' },
  { ID: 1006, Type: 1, Res: 'ninja', Name: '武术社夜行衣', Quality: 5, Price: 38000, Def: 5, skSkinString: 'ninja' },
  { ID: 1007, Type: 1, Res: 'wizard', Name: '魔术社长袍', Quality: 6, Price: 76000, Def: 6, skSkinString: 'wizard' },
  { ID: 1005, Type: 1, Res: 'space', Name: '科技节宇航服', Quality: 7, Price: 110000, Def: 8, skSkinString: 'space' },
  { ID: 2001, Type: 2, Res: 'candy', Name: '水果糖', Quality: 1, Price: 40, Hp: 0.1 },
  { ID: 2002, Type: 2, Res: 'milk', Name: '热牛奶', Quality: 2, Price: 80, Hp: 0.25 },
  { ID: 2003, Type: 2, Res: 'cocoa', Name: '热可可', Quality: 3, Price: 160, Hp: 0.5 },
  { ID: 2004, Type: 2, Res: 'kit', Name: '急救包', Quality: 4, Price: 300, Hp: 1 },
  { ID: 3001, Type: 3, Res: 'ribbon', Name: '蝴蝶结', Quality: 1, Price: 30 },
  { ID: 3002, Type: 3, Res: 'yoyo', Name: '溜溜球', Quality: 1, Price: 40 },
  { ID: 3003, Type: 3, Res: 'badge', Name: '旧校牌', Quality: 2, Price: 55 },
  { ID: 3004, Type: 3, Res: 'bell', Name: '铜铃铛', Quality: 2, Price: 65 },
  { ID: 3005, Type: 3, Res: 'doll', Name: '套娃', Quality: 3, Price: 85 },
  { ID: 3006, Type: 3, Res: 'watch', Name: '停住的手表', Quality: 4, Price: 110 },
  { ID: 3007, Type: 3, Res: 'cup', Name: '褪色的奖杯', Quality: 5, Price: 145 },
  { ID: 3008, Type: 3, Res: 'pen', Name: '秃钢笔', Quality: 1, Price: 5 },
  { ID: 4001, Type: 4, Res: 'diary', Name: '日记残页', Quality: 7, Price: 0 },
];

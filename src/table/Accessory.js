// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Each AccessoryType from 0 to 4 has three rows, with Quality 1, 3 and 5, and the price rises with
// the quality. The bonuses are fractions, and a row leaves out the columns that it doesn't change,
// so code that reads them must expect undefined. ReloadR is positive although it shortens the
// reload: 0.25 in row 7 is the "-25%" of its text. MagazineR is what is added, so 1 in row 9 means
// +100%, twice the magazine. The info text is written by hand and not derived from the numbers, so
// change both together.
globalThis.sdata.Accessory = [
  { ID: 1, Name: '机械瞄具', Icon: 'pj0-1', Quality: 1, AccessoryType: 0, AtkR: 0.06, Price: 8000, Weight: 1, info: '伤害+6%' },
  { ID: 2, Name: '红点瞄准镜', Icon: 'pj0-2', Quality: 3, AccessoryType: 0, AtkR: 0.12, Price: 40000, Weight: 1, info: '伤害+12%' },
  { ID: 3, Name: '八倍镜', Icon: 'pj0-3', Quality: 5, AccessoryType: 0, AtkR: 0.2, Price: 150000, Weight: 2, info: '伤害+20%' },
  { ID: 4, Name: '消焰器', Icon: 'pj1-1', Quality: 1, AccessoryType: 1, AtkR: 0.04, Price: 6000, Weight: 1, info: '伤害+4%' },
  { ID: 5, Name: '枪口补偿器', Icon: 'pj1-2', Quality: 3, AccessoryType: 1, AtkR: 0.05, ShootS: 0.08, Price: 40000, Weight: 1, info: '伤害+5% 射速+8%' },
  { ID: 6, Name: '消音器', Icon: 'pj1-3', Quality: 5, AccessoryType: 1, AtkR: 0.15, ShootS: 0.05, Price: 140000, Weight: 2, info: '伤害+15% 射速+5%' },
  { ID: 7, Name: '快速弹匣', Icon: 'pj2-1', Quality: 1, AccessoryType: 2, ReloadR: 0.25, Price: 8000, Weight: 1, info: '换弹时间-25%' },
  { ID: 8, Name: '扩容弹匣', Icon: 'pj2-2', Quality: 3, AccessoryType: 2, MagazineR: 0.4, Price: 45000, Weight: 2, info: '弹匣容量+40%' },
  { ID: 9, Name: '快速弹鼓', Icon: 'pj2-3', Quality: 5, AccessoryType: 2, ReloadR: 0.2, MagazineR: 1, Price: 160000, Weight: 4, info: '弹匣容量+100% 换弹时间-20%' },
  { ID: 10, Name: '直角握把', Icon: 'pj3-1', Quality: 1, AccessoryType: 3, ShootS: 0.05, Price: 6000, Weight: 1, info: '射速+5%' },
  { ID: 11, Name: '垂直握把', Icon: 'pj3-2', Quality: 3, AccessoryType: 3, ShootS: 0.1, Price: 38000, Weight: 1, info: '射速+10%' },
  { ID: 12, Name: '激光握把', Icon: 'pj3-3', Quality: 5, AccessoryType: 3, AtkR: 0.05, ShootS: 0.15, Price: 140000, Weight: 1, info: '射速+15% 伤害+5%' },
  { ID: 13, Name: '木质枪托', Icon: 'pj4-1', Quality: 1, AccessoryType: 4, ReloadR: 0.1, Price: 6000, Weight: 2, info: '换弹时间-10%' },
  { ID: 14, Name: '托腮板', Icon: 'pj4-2', Quality: 3, AccessoryType: 4, AtkR: 0.06, ReloadR: 0.1, Price: 38000, Weight: 2, info: '伤害+6% 换弹时间-10%' },
  { ID: 15, Name: '战术枪托', Icon: 'pj4-3', Quality: 5, AccessoryType: 4, AtkR: 0.1, ReloadR: 0.2, Price: 140000, Weight: 2, info: '伤害+10% 换弹时间-20%' },
];

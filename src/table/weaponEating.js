// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// `Attack` is a share that is added, not a factor: 0 in the first row means no bonus, 0.2 means
// +20%, and 1 in row 6 means +100%, which is double damage. `Info` repeats the share in percent,
// so both must be edited together.
globalThis.sdata.weaponEating = [
  { ID: 1, Name: '一阶长剑', Res: 'wq1', coinCount: 0, Attack: 0, Info: '无加成' },
  { ID: 2, Name: '二阶长剑', Res: 'wq2', coinCount: 100, Attack: 0.2, Info: '伤害+20%' },
  { ID: 3, Name: '三阶长剑', Res: 'wq3', coinCount: 500, Attack: 0.4, Info: '伤害+40%' },
  { ID: 4, Name: '四阶长剑', Res: 'wq4', coinCount: 1000, Attack: 0.6, Info: '伤害+60%' },
  { ID: 5, Name: '五阶长剑', Res: 'wq5', coinCount: 3000, Attack: 0.8, Info: '伤害+80%' },
  { ID: 6, Name: '六阶长剑', Res: 'wq6', coinCount: 8000, Attack: 1, Info: '伤害+100%' },
  { ID: 7, Name: '七阶长剑', Res: 'wq7', coinCount: 10000, Attack: 1.5, Info: '伤害+150%' },
  { ID: 8, Name: '八阶长剑', Res: 'wq8', coinCount: 30000, Attack: 2, Info: '伤害+200%' },
  { ID: 9, Name: '九阶长剑', Res: 'wq9', coinCount: 50000, Attack: 2.5, Info: '伤害+250%' },
  { ID: 10, Name: '十阶长剑', Res: 'wq10', coinCount: 100000, Attack: 3, Info: '伤害+300%' },
];

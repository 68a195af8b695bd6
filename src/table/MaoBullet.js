// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.MaoBullet = [
  { ID: 1, Name: '子弹', Quality: 3, BulletType: 1, Icon: 'zd5.56-1', Price: 350, Weight: 0, Hurts: 0.5, info: '伤害加成+50%' },
];

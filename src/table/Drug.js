// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Each row has either Hp, in points, or HpR, as a fraction of full health, never both. The absent
// one is undefined and turns a sum into NaN, so test which is present. HpR 0.3 restores 30%.
globalThis.sdata.Drug = [
  { ID: 1, Name: '绷带', Quality: 0, Hp: 100, Icon: 'yp-6', Price: 25, Weight: 5, info: '恢复100点血量' },
  { ID: 2, Name: '饮料', Quality: 0, Hp: 200, Icon: 'yp-5', Price: 30, Weight: 5, info: '恢复200点血量' },
  { ID: 3, Name: '医疗包', Quality: 2, HpR: 0.3, Icon: 'yp-4', Price: 1500, Weight: 15, info: '恢复30%血量' },
  { ID: 4, Name: '肾上腺素', Quality: 1, HpR: 0.1, Icon: 'yp-3', Price: 300, Weight: 5, info: '恢复10%血量' },
  { ID: 5, Name: '组合医疗包', Quality: 4, HpR: 1, Icon: 'yp-2', Price: 5000, Weight: 20, info: '恢复100%血量' },
  { ID: 6, Name: '抗干扰剂', Quality: 1, HpR: 0.25, Icon: 'yp-1', Price: 1000, Weight: 5, info: '恢复25%血量' },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Skin 1 is the baseline with atk 0. Skins 2 to 11 share the value 0.05, so within this table they
// differ only in ID and name.
globalThis.sdata.RirUzavSkin = [
  { ID: 1, Name: '青衫钓客', atk: 0 },
  { ID: 2, Name: '蓑衣渔翁', atk: 0.05 },
  { ID: 3, Name: '红鲤少年', atk: 0.05 },
  { ID: 4, Name: '荷塘仙子', atk: 0.05 },
  { ID: 5, Name: '沧海剑客', atk: 0.05 },
  { ID: 6, Name: '月下书生', atk: 0.05 },
  { ID: 7, Name: '赤焰道人', atk: 0.05 },
  { ID: 8, Name: '寒江雪客', atk: 0.05 },
  { ID: 9, Name: '金甲龙将', atk: 0.05 },
  { ID: 10, Name: '云中鹤仙', atk: 0.05 },
  { ID: 11, Name: '四海龙王', atk: 0.05 },
];

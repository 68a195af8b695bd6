// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.TestTemplate = [
  { ID: 1, Name: '粉尘爆炸实验', Lock: 1, icon: 'test1' },
  { ID: 2, Name: '简单配合物的形成', Lock: 1, icon: 'test2' },
];

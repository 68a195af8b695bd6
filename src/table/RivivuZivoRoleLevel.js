// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// The order is the career itself, from primary school pupil to academician, so a new title in the
// middle shifts all later IDs.
globalThis.sdata.RivivuZivoRoleLevel = [
  { ID: 1, Name: '小学生' },
  { ID: 2, Name: '初中生' },
  { ID: 3, Name: '高中生' },
  { ID: 4, Name: '大专生' },
  { ID: 5, Name: '学士' },
  { ID: 6, Name: '硕士' },
  { ID: 7, Name: '博士' },
  { ID: 8, Name: '博士后' },
  { ID: 9, Name: '讲师' },
  { ID: 10, Name: '副教授' },
  { ID: 11, Name: '教授' },
  { ID: 12, Name: '院士' },
];

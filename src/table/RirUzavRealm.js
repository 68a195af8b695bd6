// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// The titles form a ladder from beginner to master, and the ID is the rank, at index ID minus 1. A
// row holds only a title, so moving one changes nothing but the name of a rank.
globalThis.sdata.RirUzavRealm = [
  { ID: 1, Name: '钓童' },
  { ID: 2, Name: '钓徒' },
  { ID: 3, Name: '溪边钓客' },
  { ID: 4, Name: '竹林钓客' },
  { ID: 5, Name: '烟波钓叟' },
  { ID: 6, Name: '听雨钓师' },
  { ID: 7, Name: '踏浪钓师' },
  { ID: 8, Name: '观云钓师' },
  { ID: 9, Name: '渔侠' },
  { ID: 10, Name: '渔隐' },
  { ID: 11, Name: '渔仙' },
  { ID: 12, Name: '碧波真人' },
  { ID: 13, Name: '沧浪真人' },
  { ID: 14, Name: '玄水真人' },
  { ID: 15, Name: '太湖散仙' },
  { ID: 16, Name: '东海散仙' },
  { ID: 17, Name: '北冥钓尊' },
  { ID: 18, Name: '四海钓尊' },
  { ID: 19, Name: '钓神' },
  { ID: 20, Name: '万水之主' },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// `ID` grows by 100 and `place` by 1 per row, and `resId` is 'prop' followed by the ID.
globalThis.sdata.XianProp = [
  { ID: 7000, Name: '御剑诀', place: 7, Type: 3, Quality: 0, resId: 'prop7000', Price: 0 },
  { ID: 7100, Name: '烈火诀', place: 8, Type: 3, Quality: 0, resId: 'prop7100', Price: 0 },
  { ID: 7200, Name: '回春诀', place: 9, Type: 3, Quality: 0, resId: 'prop7200', Price: 0 },
];

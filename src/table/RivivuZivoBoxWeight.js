// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RivivuZivoBoxWeight = [
  { ID: 1, Lv1: 600, Lv2: 400, Lv3: 250, Lv4: 150, Lv5: 80, Lv6: 30 },
  { ID: 2, Lv1: 300, Lv2: 320, Lv3: 280, Lv4: 200, Lv5: 120, Lv6: 60 },
  { ID: 3, Lv1: 96, Lv2: 220, Lv3: 270, Lv4: 260, Lv5: 200, Lv6: 120 },
  { ID: 4, Lv1: 4, Lv2: 56, Lv3: 165, Lv4: 270, Lv5: 310, Lv6: 260 },
  { ID: 5, Lv1: 0, Lv2: 4, Lv3: 34, Lv4: 105, Lv5: 225, Lv6: 310 },
  { ID: 6, Lv1: 0, Lv2: 0, Lv3: 1, Lv4: 14, Lv5: 56, Lv6: 165 },
  { ID: 7, Lv1: 0, Lv2: 0, Lv3: 0, Lv4: 1, Lv5: 9, Lv6: 55 },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Lv1 to Lv6: how often boxes of these levels contain goods of the quality grade `ID`.
globalThis.sdata.RivivuZivoBoxWeight = [
  { ID: 1, Lv1: 850, Lv2: 500, Lv3: 330, Lv4: 200, Lv5: 100, Lv6: 40 },
  { ID: 2, Lv1: 140, Lv2: 330, Lv3: 300, Lv4: 230, Lv5: 150, Lv6: 80 },
  { ID: 3, Lv1: 10, Lv2: 150, Lv3: 250, Lv4: 290, Lv5: 240, Lv6: 150 },
  { ID: 4, Lv1: 0, Lv2: 20, Lv3: 115, Lv4: 230, Lv5: 330, Lv6: 300 },
  { ID: 5, Lv1: 0, Lv2: 0, Lv3: 5, Lv4: 48, Lv5: 160, Lv6: 320 },
  { ID: 6, Lv1: 0, Lv2: 0, Lv3: 0, Lv4: 2, Lv5: 18, Lv6: 90 },
  { ID: 7, Lv1: 0, Lv2: 0, Lv3: 0, Lv4: 0, Lv5: 2, Lv6: 20 },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Lv1 to Lv6: how often boxes of these levels appear. Boxes of level 6 are the best.
globalThis.sdata.RivivuZivoBox = [
  { ID: 11, School: 1, Difficulty: 1, Lv1: 100, Lv2: 21, Lv3: 0, Lv4: 0, Lv5: 0, Lv6: 0 },
  { ID: 12, School: 1, Difficulty: 2, Lv1: 36, Lv2: 94, Lv3: 11, Lv4: 0, Lv5: 0, Lv6: 0 },
  { ID: 13, School: 1, Difficulty: 3, Lv1: 8, Lv2: 89, Lv3: 44, Lv4: 1, Lv5: 0, Lv6: 0 },
  { ID: 21, School: 2, Difficulty: 1, Lv1: 40, Lv2: 92, Lv3: 9, Lv4: 0, Lv5: 0, Lv6: 0 },
  { ID: 22, School: 2, Difficulty: 2, Lv1: 2, Lv2: 60, Lv3: 75, Lv4: 4, Lv5: 0, Lv6: 0 },
  { ID: 23, School: 2, Difficulty: 3, Lv1: 0, Lv2: 18, Lv3: 100, Lv4: 24, Lv5: 0, Lv6: 0 },
  { ID: 31, School: 3, Difficulty: 1, Lv1: 6, Lv2: 84, Lv3: 51, Lv4: 1, Lv5: 0, Lv6: 0 },
  { ID: 32, School: 3, Difficulty: 2, Lv1: 0, Lv2: 13, Lv3: 97, Lv4: 32, Lv5: 0, Lv6: 0 },
  { ID: 33, School: 3, Difficulty: 3, Lv1: 0, Lv2: 2, Lv3: 55, Lv4: 80, Lv5: 5, Lv6: 0 },
  { ID: 41, School: 4, Difficulty: 1, Lv1: 1, Lv2: 36, Lv3: 95, Lv4: 11, Lv5: 0, Lv6: 0 },
  { ID: 42, School: 4, Difficulty: 2, Lv1: 0, Lv2: 2, Lv3: 55, Lv4: 80, Lv5: 5, Lv6: 0 },
  { ID: 43, School: 4, Difficulty: 3, Lv1: 0, Lv2: 0, Lv3: 16, Lv4: 99, Lv5: 27, Lv6: 0 },
  { ID: 51, School: 5, Difficulty: 1, Lv1: 0, Lv2: 6, Lv3: 84, Lv4: 50, Lv5: 1, Lv6: 0 },
  { ID: 52, School: 5, Difficulty: 2, Lv1: 0, Lv2: 0, Lv3: 13, Lv4: 97, Lv5: 31, Lv6: 0 },
  { ID: 53, School: 5, Difficulty: 3, Lv1: 0, Lv2: 0, Lv3: 2, Lv4: 56, Lv5: 79, Lv6: 5 },
  { ID: 61, School: 6, Difficulty: 1, Lv1: 0, Lv2: 1, Lv3: 36, Lv4: 94, Lv5: 11, Lv6: 0 },
  { ID: 62, School: 6, Difficulty: 2, Lv1: 0, Lv2: 0, Lv3: 2, Lv4: 55, Lv5: 79, Lv6: 5 },
  { ID: 63, School: 6, Difficulty: 3, Lv1: 0, Lv2: 0, Lv3: 0, Lv4: 16, Lv5: 99, Lv6: 27 },
  { ID: 71, School: 7, Difficulty: 1, Lv1: 0, Lv2: 0, Lv3: 8, Lv4: 89, Lv5: 43, Lv6: 1 },
  { ID: 72, School: 7, Difficulty: 2, Lv1: 0, Lv2: 0, Lv3: 0, Lv4: 16, Lv5: 99, Lv6: 26 },
  { ID: 73, School: 7, Difficulty: 3, Lv1: 0, Lv2: 0, Lv3: 0, Lv4: 2, Lv5: 63, Lv6: 72 },
  { ID: 81, School: 8, Difficulty: 1, Lv1: 0, Lv2: 0, Lv3: 0, Lv4: 36, Lv5: 86, Lv6: 20 },
  { ID: 82, School: 8, Difficulty: 2, Lv1: 0, Lv2: 0, Lv3: 0, Lv4: 3, Lv5: 65, Lv6: 71 },
  { ID: 83, School: 8, Difficulty: 3, Lv1: 0, Lv2: 0, Lv3: 0, Lv4: 0, Lv5: 21, Lv6: 100 },
];

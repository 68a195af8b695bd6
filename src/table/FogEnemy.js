// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// W and H belong to the picture in `sk` and leave out Scale: all scorpions have 110 by 70, from
// Scale 0.9 to 1.8, and at 1.8 that comes to 198 by 126. A new row for a known `sk` needs the same
// W and H. Maps 0 and 1 have no boss, maps 2 and 3 have one each, and map 4 has two, so a search
// for the boss of a map can find none or several. FastAtk is 1 only for the last ordinary enemy of
// maps 1 to 4.
globalThis.sdata.FogEnemy = [
  { ID: 1, Map: 0, Boss: 0, lv: 1, Hp: 3, Atk: 2, W: 78, H: 62, Scale: 1, sk: 'game/slime', alert: 0.8, Speed: 80, FastAtk: 0, Exp: 3 },
  { ID: 2, Map: 0, Boss: 0, lv: 2, Hp: 5, Atk: 3, W: 78, H: 62, Scale: 1.25, sk: 'game/slime', alert: 0.8, Speed: 90, FastAtk: 0, Exp: 5 },
  { ID: 3, Map: 0, Boss: 0, lv: 3, Hp: 8, Atk: 4, W: 74, H: 76, Scale: 1.2, sk: 'game/mushroom', alert: 0.9, Speed: 110, FastAtk: 0, Exp: 7 },
  { ID: 4, Map: 1, Boss: 0, lv: 4, Hp: 20, Atk: 7, W: 74, H: 76, Scale: 1.3, sk: 'game/mushroom', alert: 0.9, Speed: 120, FastAtk: 0, Exp: 16 },
  { ID: 5, Map: 1, Boss: 0, lv: 5, Hp: 28, Atk: 8, W: 74, H: 76, Scale: 1.5, sk: 'game/mushroom', alert: 0.9, Speed: 120, FastAtk: 0, Exp: 19 },
  { ID: 6, Map: 1, Boss: 0, lv: 6, Hp: 40, Atk: 9, W: 110, H: 96, Scale: 0.9, sk: 'game/wolf', alert: 1, Speed: 170, FastAtk: 0, Exp: 23 },
  { ID: 7, Map: 1, Boss: 0, lv: 7, Hp: 55, Atk: 9, W: 110, H: 96, Scale: 1, sk: 'game/wolf', alert: 1, Speed: 180, FastAtk: 1, Exp: 27 },
  { ID: 8, Map: 2, Boss: 0, lv: 8, Hp: 100, Atk: 7, W: 110, H: 70, Scale: 0.9, sk: 'game/scorpion', alert: 0.9, Speed: 130, FastAtk: 0, Exp: 32 },
  { ID: 9, Map: 2, Boss: 0, lv: 9, Hp: 125, Atk: 7, W: 110, H: 70, Scale: 1, sk: 'game/scorpion', alert: 0.9, Speed: 140, FastAtk: 0, Exp: 36 },
  { ID: 10, Map: 2, Boss: 0, lv: 10, Hp: 150, Atk: 8, W: 110, H: 70, Scale: 1.15, sk: 'game/scorpion', alert: 0.9, Speed: 150, FastAtk: 1, Exp: 40 },
  { ID: 11, Map: 2, Boss: 1, lv: 12, Hp: 700, Atk: 14, W: 110, H: 70, Scale: 1.8, sk: 'game/scorpion', alert: 0.7, Speed: 140, FastAtk: 0, Exp: 180 },
  { ID: 12, Map: 3, Boss: 0, lv: 13, Hp: 180, Atk: 8, W: 76, H: 92, Scale: 1.1, sk: 'game/ghost', alert: 0.9, Speed: 150, FastAtk: 0, Exp: 58 },
  { ID: 13, Map: 3, Boss: 0, lv: 14, Hp: 210, Atk: 9, W: 76, H: 92, Scale: 1.25, sk: 'game/ghost', alert: 0.9, Speed: 160, FastAtk: 0, Exp: 64 },
  { ID: 14, Map: 3, Boss: 0, lv: 15, Hp: 240, Atk: 9, W: 110, H: 96, Scale: 1.15, sk: 'game/wolf', alert: 1, Speed: 200, FastAtk: 1, Exp: 70 },
  { ID: 15, Map: 3, Boss: 1, lv: 18, Hp: 1000, Atk: 18, W: 110, H: 96, Scale: 1.8, sk: 'game/wolf', alert: 0.7, Speed: 180, FastAtk: 0, Exp: 400 },
  { ID: 16, Map: 4, Boss: 0, lv: 20, Hp: 290, Atk: 9, W: 76, H: 92, Scale: 1.4, sk: 'game/ghost', alert: 0.9, Speed: 170, FastAtk: 0, Exp: 125 },
  { ID: 17, Map: 4, Boss: 0, lv: 21, Hp: 320, Atk: 10, W: 110, H: 70, Scale: 1.4, sk: 'game/scorpion', alert: 0.9, Speed: 170, FastAtk: 0, Exp: 135 },
  { ID: 18, Map: 4, Boss: 0, lv: 22, Hp: 350, Atk: 11, W: 150, H: 150, Scale: 0.7, sk: 'game/dragon', alert: 0.9, Speed: 180, FastAtk: 1, Exp: 150 },
  { ID: 19, Map: 4, Boss: 1, lv: 25, Hp: 1600, Atk: 18, W: 150, H: 150, Scale: 1.1, sk: 'game/dragon', alert: 0.7, Speed: 170, FastAtk: 0, Exp: 900 },
  { ID: 20, Map: 4, Boss: 1, lv: 30, Hp: 2000, Atk: 16, W: 150, H: 150, Scale: 1.5, sk: 'game/dragon', alert: 0.7, Speed: 180, FastAtk: 0, Exp: 1800 },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Fish with an ID above 100 don't swim in the pond. Players see them only on the hook. Weights are in jin (500 g).
globalThis.sdata.Fish = [
  { ID: 1, Name: '白条', icon: '1', MinWeight: 10, MaxWeight: 22 },
  { ID: 2, Name: '鲫鱼', icon: '2', MinWeight: 14, MaxWeight: 34 },
  { ID: 3, Name: '泥鳅', icon: '3', MinWeight: 12, MaxWeight: 28 },
  { ID: 4, Name: '鲤鱼', icon: '4', MinWeight: 30, MaxWeight: 62 },
  { ID: 5, Name: '黄颡鱼', icon: '5', MinWeight: 56, MaxWeight: 96 },
  { ID: 6, Name: '鳊鱼', icon: '6', MinWeight: 70, MaxWeight: 120 },
  { ID: 7, Name: '草鱼', icon: '7', MinWeight: 90, MaxWeight: 160 },
  { ID: 8, Name: '鳜鱼', icon: '8', MinWeight: 120, MaxWeight: 190 },
  { ID: 9, Name: '鲢鱼', icon: '9', MinWeight: 140, MaxWeight: 230 },
  { ID: 10, Name: '鲶鱼', icon: '10', MinWeight: 180, MaxWeight: 280 },
  { ID: 11, Name: '黑鱼', icon: '11', MinWeight: 210, MaxWeight: 330 },
  { ID: 12, Name: '翘嘴', icon: '12', MinWeight: 240, MaxWeight: 380 },
  { ID: 13, Name: '青鱼', icon: '13', MinWeight: 300, MaxWeight: 460 },
  { ID: 14, Name: '鲟鱼', icon: '14', MinWeight: 350, MaxWeight: 540 },
  { ID: 15, Name: '锦鲤', icon: '15', MinWeight: 400, MaxWeight: 600 },
  { ID: 16, Name: '鳡鱼', icon: '16', MinWeight: 480, MaxWeight: 720 },
  { ID: 17, Name: '巨骨舌鱼', icon: '17', MinWeight: 800, MaxWeight: 1400 },
  { ID: 101, Name: '老甲鱼', icon: '101', MinWeight: 200, MaxWeight: 320 },
  { ID: 102, Name: '凤尾锦鲤', icon: '102', MinWeight: 520, MaxWeight: 760 },
  { ID: 103, Name: '深潭龙王', icon: '103', MinWeight: 1500, MaxWeight: 2200 },
];

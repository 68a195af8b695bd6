// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Pro: probability that the boss drops its reward. The list of bosses announces the empty rows as "coming soon".
globalThis.sdata.MaoBoss = [
  { ID: 1, Name: '火之喜悦', Icon: 'guanqia2', SkName: 'boss12', RewardsID: 349, Pro: 0.05 },
  { ID: 2, Name: '冰河指挥官', Icon: 'guanqia4', SkName: 'boss9', RewardsID: 344, Pro: 0.05 },
  { ID: 3, Name: '雨中卡嘉', Icon: 'guanqia5', SkName: 'boss8', RewardsID: 1, Pro: 0.05 },
  { ID: 4, Name: '冰雪风暴', Icon: 'guanqia7', SkName: 'boss3', RewardsID: 94, Pro: 0.05 },
  { ID: 5, Name: '狂暴修勾', Icon: 'guanqia8', SkName: 'boss1', RewardsID: 142, Pro: 0.05 },
  { ID: 6, Name: '机械修勾', Icon: 'guanqia10', SkName: 'boss4', RewardsID: 351, Pro: 0.05 },
  {},
  {},
];

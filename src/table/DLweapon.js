// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Type decides what Result means. For Type 0 it is extra damage as a fraction, so 0.3 is +30% and
// 10 is +1000%. For Type 1 it is the share of life restored, so 0.4 is 40% and 1 is all of it;
// these rows have CD 0, so don't divide by CD. Info repeats Result as text and must change with
// it. Price 0 has two meanings, told apart by Video: false for 木棒, true for 翡翠长刀. Neither ID nor
// position ranks the weapons: row 9 is weaker than row 5.
globalThis.sdata.DLweapon = [
  { ID: 1, Name: '木棒', Icon: 'wq1', Price: 0, Video: false, Type: 0, CD: 0.8, Result: 0, Info: '谁都拿得动' },
  { ID: 2, Name: '铁匕首', Icon: 'wq2', Price: 200, Video: false, Type: 0, CD: 0.75, Result: 0.3, Info: '伤害+30%' },
  { ID: 3, Name: '赤铜斧', Icon: 'wq3', Price: 1200, Video: false, Type: 0, CD: 0.75, Result: 0.8, Info: '伤害+80%' },
  { ID: 4, Name: '精钢弯刀', Icon: 'wq4', Price: 4000, Video: false, Type: 0, CD: 0.7, Result: 1.5, Info: '伤害+150%' },
  { ID: 5, Name: '银枪', Icon: 'wq5', Price: 10000, Video: false, Type: 0, CD: 0.7, Result: 2.2, Info: '伤害+220%' },
  { ID: 6, Name: '熔岩锤', Icon: 'wq6', Price: 20000, Video: false, Type: 0, CD: 0.65, Result: 3, Info: '伤害+300%' },
  { ID: 7, Name: '碧海叉', Icon: 'wq7', Price: 40000, Video: false, Type: 0, CD: 0.65, Result: 4, Info: '伤害+400%' },
  { ID: 8, Name: '紫晶巨剑', Icon: 'wq8', Price: 60000, Video: false, Type: 0, CD: 0.6, Result: 5, Info: '伤害+500%' },
  { ID: 9, Name: '翡翠长刀', Icon: 'wq9', Price: 0, Video: true, Type: 0, CD: 0.7, Result: 1.2, Info: '伤害+120%' },
  { ID: 10, Name: '烤肉', Icon: 'wq10', Price: 50, Video: false, Type: 1, CD: 0, Result: 0.4, Info: '回复40%生命' },
  { ID: 11, Name: '大红药', Icon: 'wq11', Price: 120, Video: false, Type: 1, CD: 0, Result: 1, Info: '回满生命' },
  { ID: 12, Name: '碎星锤', Icon: 'wq12', Price: 100000, Video: false, Type: 0, CD: 0.6, Result: 6.5, Info: '伤害+650%' },
  { ID: 13, Name: '赤焰战斧', Icon: 'wq13', Price: 140000, Video: false, Type: 0, CD: 0.55, Result: 8, Info: '伤害+800%' },
  { ID: 14, Name: '龙王剑', Icon: 'wq14', Price: 165000, Video: false, Type: 0, CD: 0.55, Result: 10, Info: '伤害+1000%' },
];

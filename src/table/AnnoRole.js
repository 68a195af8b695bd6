// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// The numbers in Skills, ZhSkill and BossSkills are IDs of rows in AnnoSkill, so a skill can't be
// renumbered there without changing these lists. The first entry of each list is a skill of Type
// 0, the basic attack. The lists may give one role different strengths: role 1 hits with skill 1
// (Atk 15) in Skills, but with skill 21 (Atk 27) in BossSkills. Rows are sorted by price, and
// comments in AnnoSkill refer to roles by that order.
globalThis.sdata.AnnoRole = [
  { ID: 1, Name: '阿烈', Icon: 'boxer', Price: 0, Hp: 1000, W: 116, H: 158, Sk: 'boxer', Head: 'boxerHead', Skills: [1, 16, 2], ZhHp: 160, ZhSkill: [1, 2], BossSkills: [21, 2] },
  { ID: 2, Name: '棍僧', Icon: 'monk', Price: 2000, Hp: 1000, W: 118, H: 158, Sk: 'monk', Head: 'monkHead', Skills: [10, 20, 5, 4], ZhHp: 160, ZhSkill: [10, 20], BossSkills: [22, 20] },
  { ID: 3, Name: '影忍', Icon: 'ninja', Price: 13500, Hp: 860, W: 114, H: 152, Sk: 'ninja', Head: 'ninjaHead', Skills: [11, 3, 14, 8], ZhHp: 140, ZhSkill: [11, 3], BossSkills: [23, 3, 14] },
  { ID: 4, Name: '蛮牛', Icon: 'ox', Price: 16500, Hp: 1180, W: 130, H: 164, Sk: 'ox', Head: 'oxHead', Skills: [15, 18, 5, 6], ZhHp: 200, ZhSkill: [15, 18], BossSkills: [15, 6, 18] },
  { ID: 5, Name: '铁臂', Icon: 'robot', Price: 17000, Hp: 1100, W: 126, H: 162, Sk: 'robot', Head: 'robotHead', Skills: [26, 12, 7, 2, 6], ZhHp: 180, ZhSkill: [26, 12], BossSkills: [25, 7, 12] },
  { ID: 6, Name: '喵船长', Icon: 'cat', Price: 20500, Hp: 960, W: 118, H: 158, Sk: 'cat', Head: 'catHead', Skills: [27, 16, 14, 12, 4], ZhHp: 160, ZhSkill: [11, 16], BossSkills: [24, 14, 12] },
  { ID: 7, Name: '骨王', Icon: 'bones', Price: 25000, Hp: 900, W: 116, H: 162, Sk: 'bones', Head: 'bonesHead', Skills: [27, 17, 14, 5, 9], ZhHp: 140, ZhSkill: [11, 17], BossSkills: [24, 14, 9] },
  { ID: 8, Name: '霸王', Icon: 'champion', Price: 25500, Hp: 1200, W: 130, H: 166, Sk: 'champion', Head: 'championHead', Skills: [28, 8, 5, 19, 9], ZhHp: 200, ZhSkill: [15, 5], BossSkills: [15, 5, 19] },
];

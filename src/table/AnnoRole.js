// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.AnnoRole = [
  { ID: 1, Name: '修勾', Icon: 'role1', Price: 0, Hp: 100, W: 80, H: 120, Sk: 'role1', Head: 'head1', Skills: [], ZhHp: 50, ZhSkill: [], BossSkills: [] },
];

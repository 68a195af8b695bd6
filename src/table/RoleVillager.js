// Defines seven villagers, each with a size, Hp and three or four skills packed into strings. For
// example, duelSkill5-0-1-3-5 is picture duelSkill5, count 0, aimed, 3 seconds, id 5. The seconds
// belong to the villager, not to the skill: skill 5 takes 3 seconds for the smith, 4 for the
// hunter and 5 for the witch. Only the smith and the witch have skill4, so it is undefined for the
// others. IDs start at 0, so a truth test on an ID would miss the smith.
globalThis.sdata = globalThis.sdata || {};
// A skill is "picture-count-aimed-seconds to cool down-id".
globalThis.sdata.RoleVillager = [
  { ID: 0, name: '铁匠', icon: 'villager_smith', sk: 'smith', Scale: 0.9, W: 96, H: 150, Hp: 560, skill1: 'duelSkill4-0-0-5-4', skill2: 'duelSkill5-0-1-3-5', skill3: 'duelSkill8-0-0-20-8', skill4: 'duelSkill1-0-1-6-1' },
  { ID: 1, name: '农夫', icon: 'villager_farmer', sk: 'farmer', Scale: 0.9, W: 90, H: 146, Hp: 500, skill1: 'duelSkill7-0-1-4-7', skill2: 'duelSkill15-0-0-6-15', skill3: 'duelSkill11-0-1-7-11' },
  { ID: 2, name: '猎人', icon: 'villager_hunter', sk: 'hunter', Scale: 0.9, W: 86, H: 154, Hp: 440, skill1: 'duelSkill2-0-1-2-2', skill2: 'duelSkill16-0-0-8-16', skill3: 'duelSkill5-0-1-4-5' },
  { ID: 3, name: '厨师', icon: 'villager_cook', sk: 'cook', Scale: 0.9, W: 100, H: 146, Hp: 540, skill1: 'duelSkill12-0-1-4-12', skill2: 'duelSkill9-0-0-5-9', skill3: 'duelSkill8-0-0-20-8' },
  { ID: 4, name: '女巫', icon: 'villager_witch', sk: 'witch', Scale: 0.9, W: 86, H: 146, Hp: 420, skill1: 'duelSkill10-0-1-4-10', skill2: 'duelSkill13-0-1-9-13', skill3: 'duelSkill9-0-0-6-9', skill4: 'duelSkill5-0-1-5-5' },
  { ID: 5, name: '卫兵', icon: 'villager_guard', sk: 'guard', Scale: 0.9, W: 92, H: 146, Hp: 520, skill1: 'duelSkill14-0-1-4-14', skill2: 'duelSkill3-0-0-5-3', skill3: 'duelSkill1-0-1-6-1' },
  { ID: 6, name: '蛋宝', icon: 'villager_chick', sk: 'chick', Scale: 0.9, W: 80, H: 120, Hp: 460, skill1: 'duelSkill6-0-1-1-6', skill2: 'duelSkill5-0-1-3-5', skill3: 'duelSkill3-0-0-6-3' },
];

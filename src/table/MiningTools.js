// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Find rows by ID, not by position: the rows 1001 to 1003 come first, so ID 1 is at index 3. Type
// 1 rows are tools. Type 2 rows are passes without Atk, AtkRadius, Scale, Transition and Sound, so
// these read as undefined. Both passes exist twice, with the same name and icon: 1002 and 1003
// have PayType 2 and price 0, while 16 and 17 have PayType 1 and cost 50000 and 500000. From ID 1
// to 15, Price and AtkRadius never fall, but Atk can: tool 4 has Atk 6 with radius 1, tool 5 has
// Atk 5 with radius 2.
globalThis.sdata.MiningTools = [
  { ID: 1001, Name: '纯钻石镐', Atk: 10, AtkRadius: 2, Type: 1, Icon: 't119', PayType: 2, Price: 0, Scale: 1.5, Transition: 0, Sound: 'atkGao' },
  { ID: 1002, Name: '二号矿场通行证', Type: 2, Icon: 't116', PayType: 2, Price: 0 },
  { ID: 1003, Name: '三号矿场通行证', Type: 2, Icon: 't118', PayType: 2, Price: 0 },
  { ID: 1, Name: '木镐', Atk: 1, AtkRadius: 1, Type: 1, Icon: 't101', PayType: 1, Price: 0, Scale: 1, Transition: 0, Sound: 'atkGao' },
  { ID: 2, Name: '石镐', Atk: 2, AtkRadius: 1, Type: 1, Icon: 't102', PayType: 1, Price: 200, Scale: 1.1, Transition: 0, Sound: 'atkGao' },
  { ID: 3, Name: '铜镐', Atk: 3, AtkRadius: 1, Type: 1, Icon: 't103', PayType: 1, Price: 400, Scale: 1.2, Transition: 0, Sound: 'atkGao' },
  { ID: 4, Name: '铁镐', Atk: 6, AtkRadius: 1, Type: 1, Icon: 't104', PayType: 1, Price: 800, Scale: 1.3, Transition: 0, Sound: 'atkGao' },
  { ID: 5, Name: '金镐', Atk: 5, AtkRadius: 2, Type: 1, Icon: 't105', PayType: 1, Price: 1000, Scale: 1.4, Transition: 0, Sound: 'atkGao' },
  { ID: 6, Name: '绿宝石镐', Atk: 8, AtkRadius: 2, Type: 1, Icon: 't106', PayType: 1, Price: 1500, Scale: 1.5, Transition: 0, Sound: 'atkGao' },
  { ID: 7, Name: '红宝石镐', Atk: 10, AtkRadius: 2, Type: 1, Icon: 't107', PayType: 1, Price: 2500, Scale: 1.6, Transition: 0, Sound: 'atkGao' },
  { ID: 8, Name: '钻石镐', Atk: 12, AtkRadius: 2, Type: 1, Icon: 't108', PayType: 1, Price: 5000, Scale: 1.7, Transition: 0, Sound: 'atkGao' },
  { ID: 9, Name: '穿透三叉戟', Atk: 8, AtkRadius: 3, Type: 1, Icon: 't109', PayType: 1, Price: 8000, Scale: 1.8, Transition: 1, Sound: 'atkJian' },
  { ID: 10, Name: '下界合金镐', Atk: 15, AtkRadius: 3, Type: 1, Icon: 't110', PayType: 1, Price: 8000, Scale: 1.9, Transition: 0, Sound: 'atkGao' },
  { ID: 11, Name: '黑曜石镐', Atk: 20, AtkRadius: 3, Type: 1, Icon: 't111', PayType: 1, Price: 10000, Scale: 1.9, Transition: 0, Sound: 'atkGao' },
  { ID: 12, Name: '战神之刃', Atk: 18, AtkRadius: 4, Type: 1, Icon: 't112', PayType: 1, Price: 25000, Scale: 2, Transition: 0, Sound: 'atkJian' },
  { ID: 13, Name: '天顶剑', Atk: 25, AtkRadius: 4, Type: 1, Icon: 't113', PayType: 1, Price: 50000, Scale: 2, Transition: 0, Sound: 'atkJian' },
  { ID: 14, Name: '电钻运输机', Atk: 30, AtkRadius: 5, Type: 1, Icon: 't114', PayType: 1, Price: 100000, Scale: 1.5, Transition: 1, Sound: 'atkQt' },
  { ID: 15, Name: '幻影弓', Atk: 40, AtkRadius: 5, Type: 1, Icon: 't115', PayType: 1, Price: 500000, Scale: 2, Transition: 1, Sound: 'atkQt' },
  { ID: 16, Name: '二号矿场通行证', Type: 2, Icon: 't116', PayType: 1, Price: 50000 },
  { ID: 17, Name: '三号矿场通行证', Type: 2, Icon: 't118', PayType: 1, Price: 500000 },
];

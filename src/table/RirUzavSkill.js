// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Skills come in pairs of one type: the odd ID has the shorter CD and Duration 1, the even ID the
// longer CD and Duration 2. Unlock has two forms. Even IDs list pairs of fish ID and number, so
// [14, 4, 15, 4] means four each of fish 14 and 15. Odd IDs have 0 in place of a fish ID, then an
// amount. Icon and sk follow the ID, but Sound follows the type: skill 4 uses sk skill4 and Sound
// skill2.
globalThis.sdata.RirUzavSkill = [
  { ID: 1, Name: '流星', Icon: 'skill1', type: 1, CD: 10, Duration: 1, Atk1: 1, Atk2: 1, Coin: 300000, MaxLevel: 10, Unlock: [0, 400000], Sound: 'skill1', sk: 'skill1', skScale: 1 },
  { ID: 2, Name: '星陨', Icon: 'skill2', type: 1, CD: 24, Duration: 2, Atk1: 1, Atk2: 1, Coin: 2000000, MaxLevel: 10, Unlock: [14, 4, 15, 4], Sound: 'skill1', sk: 'skill2', skScale: 1 },
  { ID: 3, Name: '闪电', Icon: 'skill3', type: 2, CD: 12, Duration: 1, Atk1: 2, Atk2: 1, Coin: 600000, MaxLevel: 10, Unlock: [0, 1200000], Sound: 'skill2', sk: 'skill3', skScale: 1 },
  { ID: 4, Name: '九天神雷', Icon: 'skill4', type: 2, CD: 26, Duration: 2, Atk1: 2, Atk2: 1, Coin: 4000000, MaxLevel: 10, Unlock: [19, 5, 20, 5], Sound: 'skill2', sk: 'skill4', skScale: 1 },
  { ID: 5, Name: '天剑', Icon: 'skill5', type: 3, CD: 14, Duration: 1, Atk1: 3, Atk2: 1, Coin: 1500000, MaxLevel: 10, Unlock: [0, 5000000], Sound: 'skill3', sk: 'skill5', skScale: 1 },
  { ID: 6, Name: '万剑诀', Icon: 'skill6', type: 3, CD: 28, Duration: 2, Atk1: 3, Atk2: 1, Coin: 8000000, MaxLevel: 10, Unlock: [24, 6, 25, 6], Sound: 'skill3', sk: 'skill6', skScale: 1 },
  { ID: 7, Name: '群鲨', Icon: 'skill7', type: 4, CD: 16, Duration: 1, Atk1: 4, Atk2: 1, Coin: 10000000, MaxLevel: 10, Unlock: [0, 20000000], Sound: 'skill4', sk: 'skill7', skScale: 1 },
  { ID: 8, Name: '龙王出海', Icon: 'skill8', type: 4, CD: 32, Duration: 2, Atk1: 4, Atk2: 2, Coin: 40000000, MaxLevel: 10, Unlock: [34, 6, 35, 6], Sound: 'skill4', sk: 'skill8', skScale: 1.4 },
];

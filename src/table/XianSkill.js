// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// `ID` is `Skill` * 100 + `Level`: skill 2 at level 3 is 2 * 100 + 3 = 203. Skills 1 to 3 have the
// levels 0 to 3, but skills 4, 5 and 7 have level 0 only and there is no skill 6, so IDs such as
// 401 or 600 find no row. Within a skill, a higher level raises `Atk` and never lengthens `CD`,
// while `Mana` stays the same.
globalThis.sdata.XianSkill = [
  { ID: 100, Skill: 1, Level: 0, CD: 1, Mana: 1, Atk: 2, EndOnKill: 0 },
  { ID: 101, Skill: 1, Level: 1, CD: 1, Mana: 1, Atk: 2.6, EndOnKill: 0 },
  { ID: 102, Skill: 1, Level: 2, CD: 1, Mana: 1, Atk: 3.4, EndOnKill: 0 },
  { ID: 103, Skill: 1, Level: 3, CD: 0.5, Mana: 1, Atk: 4.5, EndOnKill: 0 },
  { ID: 200, Skill: 2, Level: 0, CD: 4, Mana: 4, Atk: 0.1, EndOnKill: 0 },
  { ID: 201, Skill: 2, Level: 1, CD: 3.5, Mana: 4, Atk: 0.13, EndOnKill: 0 },
  { ID: 202, Skill: 2, Level: 2, CD: 3, Mana: 4, Atk: 0.17, EndOnKill: 0 },
  { ID: 203, Skill: 2, Level: 3, CD: 2.5, Mana: 4, Atk: 0.23, EndOnKill: 0 },
  { ID: 300, Skill: 3, Level: 0, CD: 12, Mana: 12, Atk: 0.15, EndOnKill: 0 },
  { ID: 301, Skill: 3, Level: 1, CD: 11, Mana: 12, Atk: 0.2, EndOnKill: 0 },
  { ID: 302, Skill: 3, Level: 2, CD: 10, Mana: 12, Atk: 0.26, EndOnKill: 0 },
  { ID: 303, Skill: 3, Level: 3, CD: 8, Mana: 12, Atk: 0.35, EndOnKill: 0 },
  { ID: 400, Skill: 4, Level: 0, CD: 40, Mana: 90, Atk: 0.01, EndOnKill: 0 },
  { ID: 500, Skill: 5, Level: 0, CD: 12, Mana: 30, Atk: 0.05, EndOnKill: 0 },
  { ID: 700, Skill: 7, Level: 0, CD: 6, Mana: 10, Atk: 0.3, EndOnKill: 0 },
];

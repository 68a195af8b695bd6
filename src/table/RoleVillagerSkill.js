// Makes RoleVillagerSkill available as an array with no rows.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RoleVillagerSkill = [];

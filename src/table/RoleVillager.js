globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RoleVillager = [];

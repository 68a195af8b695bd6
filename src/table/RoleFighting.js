globalThis.sdata = globalThis.sdata || {};
// No game uses this table, so it is empty.
globalThis.sdata.RoleFighting = [];

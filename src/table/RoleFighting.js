globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RoleFighting = [];

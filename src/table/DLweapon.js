globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.DLweapon = [];

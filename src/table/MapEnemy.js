globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.MapEnemy = [];

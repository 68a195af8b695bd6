globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.FogEnemy = [];

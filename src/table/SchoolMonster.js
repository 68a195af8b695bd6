globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.SchoolMonster = [];

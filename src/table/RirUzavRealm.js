globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RirUzavRealm = [];

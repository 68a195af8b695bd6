globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RirUzavMap = [];

globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.ZaRUDRole = [];

globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Chemicals = [];

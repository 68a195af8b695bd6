globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Clothing = [];

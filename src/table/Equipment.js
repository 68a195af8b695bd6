globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Equipment = [];

// Registers Sheet1 as an empty array in the shared table object.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Sheet1 = [];

// Defines a table without rows; index 0 is already `undefined`.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.frogNum = [];

// Defines a table without rows, so loops over it end at once.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.frog = [];

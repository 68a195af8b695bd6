// Defines a table without rows, so filtering it gives an empty array.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.insect = [];

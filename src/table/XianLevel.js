// Defines a table without rows, so iterating over it does nothing.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.XianLevel = [];

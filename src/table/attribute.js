// Defines a table without rows; its `length` is 0, not an error.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.attribute = [];

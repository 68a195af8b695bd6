// Defines a table without rows, so a `find` on it gives `undefined`.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.attributeAdd = [];

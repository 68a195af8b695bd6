// Registers an empty Mineral table and keeps the tables that are already there.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Mineral = [];

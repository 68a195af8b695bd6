// Adds Missile to the shared tables as an array without rows.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Missile = [];

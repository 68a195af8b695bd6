// Sets DuVuEq to an array without rows, so its length is 0.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.DuVuEq = [];

// Registers an empty array, so loops over DLmonstor run zero times.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.DLmonstor = [];

globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Reaction = [];

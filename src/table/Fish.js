globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Fish = [];

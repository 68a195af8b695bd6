globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.FishMap = [];

globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.ChineseFish = [];

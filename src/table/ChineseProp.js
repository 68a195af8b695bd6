globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.ChineseProp = [];

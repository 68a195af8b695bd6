globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.DLhun = [];

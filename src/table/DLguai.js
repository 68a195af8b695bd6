globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.DLguai = [];

globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Exchange = [];

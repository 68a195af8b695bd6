globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Goods = [];

globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.ShoolGoods = [];

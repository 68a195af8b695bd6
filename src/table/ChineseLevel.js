globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.ChineseLevel = [];

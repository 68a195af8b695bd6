globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Accessory = [];

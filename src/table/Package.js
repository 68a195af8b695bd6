globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Package = [];

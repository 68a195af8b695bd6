globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.Helmet = [];

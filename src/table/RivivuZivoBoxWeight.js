globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RivivuZivoBoxWeight = [];

globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RivivuZivoBox = [];

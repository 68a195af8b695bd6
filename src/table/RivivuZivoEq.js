globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RivivuZivoEq = [];

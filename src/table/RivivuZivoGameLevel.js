globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RivivuZivoGameLevel = [];

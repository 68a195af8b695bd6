globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RivivuZivoRoleLevel = [];

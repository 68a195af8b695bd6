globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RirUzavSkill = [];

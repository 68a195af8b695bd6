globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.XianSkill = [];

globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.AnnoSkill = [];

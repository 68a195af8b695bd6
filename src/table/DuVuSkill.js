// Makes DuVuSkill an empty list, so searches in it find nothing.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.DuVuSkill = [];

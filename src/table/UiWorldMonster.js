globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.UiWorldMonster = [];

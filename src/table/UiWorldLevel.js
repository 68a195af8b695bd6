globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.UiWorldLevel = [];

globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.UiWorldLevelWnd = [];

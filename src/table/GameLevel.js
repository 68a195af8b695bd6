// Provides GameLevel as an array with no entries yet to read.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.GameLevel = [];

// An empty table: DuVuAttributes exists, but any index gives undefined.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.DuVuAttributes = [];

// Puts an empty RoleLevel array beside the other shared tables.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.RoleLevel = [];

globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.SchoolMap = [];

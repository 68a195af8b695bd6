globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.ChemicalsMenu = [];

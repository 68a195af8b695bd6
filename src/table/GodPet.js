globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.GodPet = [];

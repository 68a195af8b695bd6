globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.ZaRUDPet = [];

// Leaves GunShoot empty; gun figures are built in MaoGun.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.GunShoot = [];

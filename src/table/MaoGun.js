// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.MaoGun = [
  { ID: 1, Name: '老式手枪', Icon: 'qx-1', Quality: 0, GunType: 0, Atk: 20, ShootInterval: 0.4, ShootNum: 1, Range: 500, AimRange: 500, ReloadTime: 1.5, Magazine: 12, Bullet: 1, Price: 500, Weight: 5, PJ0: 1, PJ1: 1, PJ2: 1, PJ3: 0, PJ4: 0, info: '轻便可靠的随身手枪' },
];

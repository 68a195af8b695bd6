globalThis.sdata = globalThis.sdata || {};
// The game picks random monsters, but never the last row. That row is only a placeholder.
globalThis.sdata.SchoolMonster = [
  { ID: 1, Res: 'ghost', Hp: 30, W: 70, H: 110, AtkValue: 15, AtkTime: 1000 },
  { ID: 2, Res: 'pumpkin', Hp: 60, W: 80, H: 120, AtkValue: 20, AtkTime: 1000 },
  { ID: 3, Res: 'bones', Hp: 90, W: 80, H: 180, AtkValue: 25, AtkTime: 1000 },
  { ID: 4, Res: 'ghost', Hp: 30, W: 70, H: 110, AtkValue: 15, AtkTime: 1000 },
];

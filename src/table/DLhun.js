// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Hp is twice Atk in every row, for example 54 and 27 in row 8. Hun rises faster than both: row 10
// has 100 times the Hp of row 1, but 500 times the Hun.
globalThis.sdata.DLhun = [
  { ID: 1, Icon: 'h1', Hp: 2, Atk: 1, Hun: 1 },
  { ID: 2, Icon: 'h2', Hp: 4, Atk: 2, Hun: 3 },
  { ID: 3, Icon: 'h3', Hp: 6, Atk: 3, Hun: 6 },
  { ID: 4, Icon: 'h4', Hp: 10, Atk: 5, Hun: 10 },
  { ID: 5, Icon: 'h5', Hp: 16, Atk: 8, Hun: 20 },
  { ID: 6, Icon: 'h6', Hp: 24, Atk: 12, Hun: 35 },
  { ID: 7, Icon: 'h7', Hp: 36, Atk: 18, Hun: 60 },
  { ID: 8, Icon: 'h8', Hp: 54, Atk: 27, Hun: 100 },
  { ID: 9, Icon: 'h9', Hp: 80, Atk: 40, Hun: 180 },
  { ID: 10, Icon: 'h10', Hp: 200, Atk: 100, Hun: 500 },
];

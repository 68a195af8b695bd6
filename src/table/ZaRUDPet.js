// biome-ignore-all format: one row per line
// Rate: the probability in percent. It is a tenth of `Weight`, but the draw gives the first pet 0.1 more and the last
// pet 0.1 less.
globalThis.sdata = globalThis.sdata || {};
globalThis.sdata.ZaRUDPet = [
  { ID: 1, Icon: 'pet_1', Quality: 1, AddAtk: 5, Weight: 219, Rate: 22, Sell: 20 },
  { ID: 2, Icon: 'pet_2', Quality: 1, AddAtk: 8, Weight: 180, Rate: 18, Sell: 30 },
  { ID: 3, Icon: 'pet_3', Quality: 1, AddAtk: 10, Weight: 150, Rate: 15, Sell: 40 },
  { ID: 4, Icon: 'pet_4', Quality: 2, AddAtk: 12, Weight: 120, Rate: 12, Sell: 50 },
  { ID: 5, Icon: 'pet_5', Quality: 2, AddAtk: 15, Weight: 100, Rate: 10, Sell: 70 },
  { ID: 6, Icon: 'pet_6', Quality: 2, AddAtk: 20, Weight: 80, Rate: 8, Sell: 90 },
  { ID: 7, Icon: 'pet_7', Quality: 3, AddAtk: 25, Weight: 60, Rate: 6, Sell: 120 },
  { ID: 8, Icon: 'pet_8', Quality: 3, AddAtk: 30, Weight: 40, Rate: 4, Sell: 160 },
  { ID: 9, Icon: 'pet_9', Quality: 3, AddAtk: 40, Weight: 25, Rate: 2.5, Sell: 250 },
  { ID: 10, Icon: 'pet_10', Quality: 4, AddAtk: 50, Weight: 15, Rate: 1.5, Sell: 400 },
  { ID: 11, Icon: 'pet_11', Quality: 4, AddAtk: 70, Weight: 7, Rate: 0.7, Sell: 800 },
  { ID: 12, Icon: 'pet_12', Quality: 5, AddAtk: 100, Weight: 4, Rate: 0.3, Sell: 1500 },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Products of reactions. Their columns are the same as in ChemicalsMenu.
// 8 and 39 are colourless salt solutions: 8 reacts with silver nitrate and copper sulfate, 39 with nothing.
globalThis.sdata.Chemicals = [
  // Water, which is added together with every liquid. It is listed as a lump, because sodium explodes in every liquid
  // except ethanol. If water were a liquid, sodium would also explode in ethanol.
  { ID: 2, State: 1, Colour: 1 },
  { ID: 3, State: 0, Colour: 2 },                     // CuSO₄
  { ID: 5, State: 0, Colour: 1, Volatile: 1 },        // ethanol in which sodium has dissolved
  { ID: 6, State: 0, Colour: 3 },                     // FeCl₃
  { ID: 8, State: 0, Colour: 1 },                     // NaCl and others without colour that silver and copper know
  { ID: 11, State: 0, Colour: 1 },                    // phenolphthalein, neutral
  { ID: 17, State: 2, Colour: 11 },                   // Cu(OH)₂
  { ID: 18, State: 0, Colour: 5 },                    // [Cu(NH₃)₄]SO₄
  { ID: 19, State: 2, Colour: 5 },                    // [Cu(NH₃)₄]SO₄·H₂O, crystals
  { ID: 20, State: 2, Colour: 7 },                    // AgCl, AgSCN
  { ID: 21, State: 0, Colour: 1 },                    // [Ag(NH₃)₂]⁺
  { ID: 22, State: 2, Colour: 8 },                    // Fe(OH)₃
  { ID: 23, State: 0, Colour: 4 },                    // Fe(SCN)₃
  { ID: 24, State: 0, Colour: 6 },                    // phenolphthalein in a base
  { ID: 28, State: 0, Colour: 8 },                    // AlI₃, MgI₂
  { ID: 29, State: 0, Colour: 15 },                   // iodine in ethanol
  { ID: 30, State: 2, Colour: 12 },                   // Cu
  { ID: 31, State: 2, Colour: 14 },                   // Ag₂O
  { ID: 32, State: 0, Colour: 13 },                   // CuCl₂
  { ID: 34, State: 2, Colour: 14 },                   // CuO
  { ID: 35, State: 2, Colour: 10 },                   // Ag
  { ID: 36, State: 0, Colour: 15, Volatile: 1 },      // a little iodine in water
  { ID: 37, State: 2, Colour: 7 },                    // Mg(OH)₂
  { ID: 38, State: 2, Colour: 7 },                    // MgO
  { ID: 39, State: 0, Colour: 1 },                    // Na₂SO₄, NaNO₃ and others that nothing here changes
];

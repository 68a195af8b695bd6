// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// If several reactions are possible, the first one in this table happens. Name: the result that the player sees.
// Solution: the liquid that remains above a precipitate. Effect: a visual effect in addition to the change of colour.
// Heat: the minimum temperature of the vessel, from 1 to 10.
globalThis.sdata.Reaction = [
  // Dry powders react with each other when any liquid is added, because every liquid contains water.
  { ID: 1, Formula: [2, 14, 16], Result: 28, Effect: 'violet', Name: '碘化铝 AlI₃' },
  { ID: 2, Formula: [2, 14, 15], Result: 28, Effect: 'violet', Name: '碘化镁 MgI₂' },
  { ID: 56, Formula: [36, 16], Result: 28, Effect: 'violet', Name: '碘化铝 AlI₃' },
  { ID: 57, Formula: [36, 15], Result: 28, Effect: 'violet', Name: '碘化镁 MgI₂' },
  // Reactions of precipitates and other products.
  { ID: 3, Formula: [17, 9], Result: 18, Name: '硫酸四氨合铜 [Cu(NH₃)₄]SO₄' },
  { ID: 4, Formula: [17, 4], Result: 32, Name: '氯化铜 CuCl₂' },
  { ID: 5, Formula: [18, 5], Result: 19, Solution: 39, Name: '硫酸四氨合铜晶体' },
  { ID: 6, Formula: [18, 4], Result: 3, Name: '硫酸铜 CuSO₄' },
  { ID: 7, Formula: [20, 9], Result: 21, Name: '银氨溶液' },
  { ID: 8, Formula: [21, 4], Result: 20, Solution: 8, Name: '氯化银 AgCl' },
  { ID: 9, Formula: [22, 4], Result: 6, Name: '氯化铁 FeCl₃' },
  { ID: 10, Formula: [23, 10], Result: 22, Solution: 8, Name: '氢氧化铁 Fe(OH)₃' },
  { ID: 49, Formula: [23, 9], Result: 22, Solution: 8, Name: '氢氧化铁 Fe(OH)₃' },
  { ID: 50, Formula: [23, 12], Result: 20, Solution: 6, Name: '硫氰化银 AgSCN' },
  { ID: 51, Formula: [34, 4], Result: 32, Name: '氯化铜 CuCl₂' },
  { ID: 11, Formula: [24, 4], Result: 11, Name: '碱没了，酚酞褪色' },
  { ID: 12, Formula: [31, 9], Result: 21, Name: '银氨溶液' },
  { ID: 13, Formula: [32, 9], Result: 17, Solution: 8, Name: '氢氧化铜 Cu(OH)₂' },
  { ID: 14, Formula: [32, 10], Result: 17, Solution: 8, Name: '氢氧化铜 Cu(OH)₂' },
  { ID: 15, Formula: [32, 15], Result: 30, Solution: 8, Name: '铜 Cu' },
  { ID: 16, Formula: [32, 16], Result: 30, Solution: 8, Name: '铜 Cu' },
  // An acid and a base. The reaction produces heat.
  { ID: 17, Formula: [4, 10], Result: 8, Effect: 'steam', Name: '氯化钠 NaCl' },
  { ID: 18, Formula: [4, 9], Result: 8, Effect: 'smoke', Name: '氯化铵 NH₄Cl' },
  // Two solutions.
  { ID: 21, Formula: [6, 7], Result: 23, Name: '硫氰化铁 Fe(SCN)₃' },
  { ID: 22, Formula: [3, 9], Result: 17, Solution: 39, Name: '氢氧化铜 Cu(OH)₂' },
  { ID: 23, Formula: [3, 10], Result: 17, Solution: 39, Name: '氢氧化铜 Cu(OH)₂' },
  { ID: 24, Formula: [3, 4], Result: 32, Name: '氯化铜 CuCl₂' },
  { ID: 25, Formula: [3, 8], Result: 32, Name: '氯化铜 CuCl₂' },
  { ID: 26, Formula: [6, 10], Result: 22, Solution: 8, Name: '氢氧化铁 Fe(OH)₃' },
  { ID: 27, Formula: [6, 9], Result: 22, Solution: 8, Name: '氢氧化铁 Fe(OH)₃' },
  { ID: 28, Formula: [8, 12], Result: 20, Solution: 39, Name: '氯化银 AgCl' },
  { ID: 29, Formula: [4, 12], Result: 20, Solution: 39, Name: '氯化银 AgCl' },
  { ID: 30, Formula: [7, 12], Result: 20, Solution: 39, Name: '硫氰化银 AgSCN' },
  { ID: 31, Formula: [6, 12], Result: 20, Solution: 6, Name: '氯化银 AgCl' },
  { ID: 32, Formula: [10, 12], Result: 31, Solution: 39, Name: '氧化银 Ag₂O' },
  { ID: 33, Formula: [9, 12], Result: 31, Solution: 39, Name: '氧化银 Ag₂O' },
  // A solid in a liquid.
  { ID: 34, Formula: [4, 13], Result: 8, Effect: 'gas', Name: '二氧化碳 CO₂' },
  { ID: 35, Formula: [4, 15], Result: 8, Effect: 'gas', Name: '氢气 H₂' },
  { ID: 36, Formula: [4, 16], Result: 8, Effect: 'gas', Name: '氢气 H₂' },
  { ID: 37, Formula: [10, 16], Result: 39, Effect: 'gas', Name: '氢气 H₂' },
  { ID: 38, Formula: [1, 5], Result: 5, Effect: 'gas', Name: '氢气 H₂' },
  { ID: 39, Formula: [5, 14], Result: 29, Name: '碘酒' },
  { ID: 40, Formula: [29, 14], Result: 29, Name: '碘酒' },
  { ID: 41, Formula: [10, 14], Result: 8, Name: '碘化钠 NaI' },
  { ID: 58, Formula: [36, 10], Result: 8, Name: '碘化钠 NaI' },
  { ID: 59, Formula: [36, 5], Result: 29, Name: '碘酒' },
  { ID: 42, Formula: [3, 15], Result: 30, Solution: 39, Name: '铜 Cu' },
  { ID: 43, Formula: [3, 16], Result: 30, Solution: 39, Name: '铜 Cu' },
  { ID: 44, Formula: [12, 15], Result: 35, Solution: 39, Name: '银 Ag' },
  { ID: 45, Formula: [12, 16], Result: 35, Solution: 39, Name: '银 Ag' },
  { ID: 46, Formula: [6, 13], Result: 22, Solution: 8, Effect: 'gas', Name: '氢氧化铁 Fe(OH)₃' },
  { ID: 47, Formula: [6, 15], Result: 22, Solution: 8, Effect: 'gas', Name: '氢氧化铁 Fe(OH)₃' },
  { ID: 48, Formula: [6, 16], Result: 22, Solution: 8, Effect: 'gas', Name: '氢氧化铁 Fe(OH)₃' },
  { ID: 52, Formula: [2, 14], Result: 36, Name: '碘水' },
  // The indicator comes last, so it only shows a base that is left after all other reactions.
  { ID: 19, Formula: [10, 11], Result: 24, Name: '酚酞遇碱变红' },
  { ID: 20, Formula: [9, 11], Result: 24, Name: '酚酞遇碱变红' },
  // Reactions that need the heat of a lamp.
  { ID: 53, Formula: [17], Result: 34, Heat: 7, Name: '氧化铜 CuO' },
  { ID: 54, Formula: [2, 15], Result: 37, Solution: 39, Heat: 7, Effect: 'gas', Name: '氢氧化镁 Mg(OH)₂' },
  { ID: 55, Formula: [15], Result: 38, Heat: 7, Effect: 'flare', Name: '氧化镁 MgO' },
];

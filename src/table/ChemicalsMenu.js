// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// State: 0 liquid (taken with the dropper), 1 lumps (tweezers), 2 powder (spoon). Colour: an index in `colours.ts`.
// Volatile: 1 if the liquid leaves nothing behind when it boils away.
globalThis.sdata.ChemicalsMenu = [
  { ID: 6, Name: '氯化铁', Bottle: 'bottle6', State: 0, Colour: 3, FormulaText: 'FeCl₃', Lock: 0 },
  { ID: 7, Name: '硫氰化钾', Bottle: 'bottle7', State: 0, Colour: 1, FormulaText: 'KSCN', Lock: 0 },
  { ID: 3, Name: '硫酸铜', Bottle: 'bottle3', State: 0, Colour: 2, FormulaText: 'CuSO₄', Lock: 0 },
  { ID: 9, Name: '氨水', Bottle: 'bottle9', State: 0, Colour: 1, FormulaText: 'NH₃·H₂O', Lock: 0, Volatile: 1 },
  { ID: 4, Name: '稀盐酸', Bottle: 'bottle4', State: 0, Colour: 1, FormulaText: 'HCl', Lock: 0, Volatile: 1 },
  { ID: 10, Name: '氢氧化钠', Bottle: 'bottle10', State: 0, Colour: 1, FormulaText: 'NaOH', Lock: 0 },
  { ID: 11, Name: '酚酞', Bottle: 'bottle11', State: 0, Colour: 1, FormulaText: '指示剂', Lock: 0, Volatile: 1 },
  { ID: 2, Name: '蒸馏水', Bottle: 'bottle2', State: 0, Colour: 1, FormulaText: 'H₂O', Lock: 0, Volatile: 1 },
  { ID: 8, Name: '氯化钠', Bottle: 'bottle8', State: 0, Colour: 1, FormulaText: 'NaCl', Lock: 0 },
  { ID: 5, Name: '乙醇', Bottle: 'bottle5', State: 0, Colour: 1, FormulaText: 'C₂H₅OH', Lock: 0, Volatile: 1 },
  { ID: 12, Name: '硝酸银', Bottle: 'bottle12', State: 0, Colour: 1, FormulaText: 'AgNO₃', Lock: 1 },
  { ID: 13, Name: '大理石', Bottle: 'bottle13', State: 1, Colour: 7, FormulaText: 'CaCO₃', Lock: 0 },
  { ID: 15, Name: '镁粉', Bottle: 'bottle15', State: 2, Colour: 10, FormulaText: 'Mg', Lock: 0 },
  { ID: 16, Name: '铝粉', Bottle: 'bottle16', State: 2, Colour: 10, FormulaText: 'Al', Lock: 0 },
  { ID: 14, Name: '碘', Bottle: 'bottle14', State: 2, Colour: 9, FormulaText: 'I₂', Lock: 1 },
  { ID: 1, Name: '钠', Bottle: 'bottle1', State: 1, Colour: 10, FormulaText: 'Na', Lock: 1 },
];

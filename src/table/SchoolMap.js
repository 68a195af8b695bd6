globalThis.sdata = globalThis.sdata || {};
// Type: 0 home, 1 hallway, 2 toilets, 3 classroom, 4 infirmary, 5 storeroom.
globalThis.sdata.SchoolMap = [
  { ID: 1, Type: 0, Res: 'HomeMap' },
  { ID: 2, Type: 1, Res: 'HallWayMap' },
  { ID: 3, Type: 2, Res: 'CsMap' },
  { ID: 4, Type: 3, Res: 'JsMap' },
  { ID: 5, Type: 4, Res: 'YlMap' },
  { ID: 6, Type: 5, Res: 'CcMap' },
];

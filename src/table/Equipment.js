// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// State: 0 vessels and tools, 1 things that burn.
globalThis.sdata.Equipment = [
  { ID: 8, Name: '试管', icon: 'testTube', State: 0, Lock: 0 },
  { ID: 7, Name: '胶头滴管', icon: 'dropper', State: 0, Lock: 0 },
  { ID: 9, Name: '镊子', icon: 'tweezers', State: 0, Lock: 0 },
  { ID: 6, Name: '药匙', icon: 'spoon', State: 0, Lock: 0 },
  { ID: 1, Name: '酒精灯', icon: 'alcoholLamp', State: 1, Lock: 0 },
  { ID: 5, Name: '火柴', icon: 'matchBox', State: 1, Lock: 0 },
  { ID: 4, Name: '蜡烛', icon: 'candle', State: 1, Lock: 1 },
];

// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Power: bonus as a fraction, so 0.08 means 8 % more power. Players start with rod 1. The other rods with price 0 are
// unlocked by a video.
globalThis.sdata.FishRod = [
  { ID: 1, Name: '竹竿', Power: 0, Coin: 0 },
  { ID: 2, Name: '芦苇竿', Power: 0.08, Coin: 300 },
  { ID: 3, Name: '玻纤竿', Power: 0.16, Coin: 0 },
  { ID: 4, Name: '碳素竿', Power: 0.25, Coin: 5000 },
  { ID: 5, Name: '翠玉竿', Power: 0.34, Coin: 12000 },
  { ID: 6, Name: '赤焰竿', Power: 0.43, Coin: 60000 },
  { ID: 7, Name: '寒冰竿', Power: 0.5, Coin: 90000 },
  { ID: 8, Name: '金龙竿', Power: 0.6, Coin: 130000 },
];

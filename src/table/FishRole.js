// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Power: added to the player's power. Players start with role 1. The other role with price 0 is unlocked by a video.
globalThis.sdata.FishRole = [
  { ID: 1, Name: '小渔夫', icon: 'role1', Power: 0, Coin: 0, SkName: 'role1' },
  { ID: 2, Name: '采莲女', icon: 'role2', Power: 0.3, Coin: 800, SkName: 'role2' },
  { ID: 3, Name: '橘猫', icon: 'role3', Power: 0.6, Coin: 0, SkName: 'role3' },
  { ID: 4, Name: '姜太公', icon: 'role4', Power: 1, Coin: 60000, SkName: 'role4' },
];

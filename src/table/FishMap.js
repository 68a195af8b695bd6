// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// The game announces a map when the player's power, rounded down, equals `Power`. So no new rod or role may add more
// than 1 to the player's power. Otherwise, the announcement of a map could be skipped.
globalThis.sdata.FishMap = [
  { ID: 1, Name: '村口小塘', Power: 2, Fish: '1,2,3,4', MapId: 0 },
  { ID: 2, Name: '荷花湾', Power: 3, Fish: '4,5,6,2', MapId: 1 },
  { ID: 3, Name: '芦苇荡', Power: 5, Fish: '6,7,8,9,101', MapId: 2 },
  { ID: 4, Name: '竹影溪', Power: 7, Fish: '9,10,11,12', MapId: 3 },
  { ID: 5, Name: '大江晚渡', Power: 9, Fish: '12,13,14,15,102', MapId: 4 },
  { ID: 6, Name: '月下龙潭', Power: 12, Fish: '14,15,16,17,103', MapId: 5 },
];

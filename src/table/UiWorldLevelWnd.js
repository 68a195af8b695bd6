// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// Show repeats the BossDrop entries except those of item 0, without the last number: '13&2&100'
// appears as '13&2'. Change both together, or the window shows other rewards than the boss entry
// lists.
globalThis.sdata.UiWorldLevelWnd = [
  { ID: 1, Name: '城外荒野', Show: ['13&2'], Drop: ['13&1&15', '0&15&80'], BossDrop: ['0&150&100', '13&2&100'] },
  { ID: 2, Name: '月下墓地', Show: ['14&3', '15&1'], Drop: ['14&1&20', '0&40&80'], BossDrop: ['0&500&100', '14&3&100', '15&1&100'] },
  { ID: 3, Name: '赤龙山', Show: ['16&2', '15&1'], Drop: ['14&1&10', '0&90&80'], BossDrop: ['0&1000&100', '16&2&100', '15&1&100'] },
  { ID: 4, Name: '霜牛隘口', Show: ['17&2', '16&1'], Drop: ['16&1&6', '0&130&80'], BossDrop: ['0&2500&100', '17&2&100', '16&1&100'] },
  { ID: 5, Name: '深渊裂隙', Show: ['18&2', '17&1'], Drop: ['17&1&6', '0&300&80'], BossDrop: ['0&6000&100', '18&2&100', '17&1&100'] },
];

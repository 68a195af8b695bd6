// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// `Attack` is a factor, so 1 in the first row changes nothing. `Info` repeats it as text (3.5 and
// '伤害*3.5') and must be edited with it. `ClickCount` rises from 0 with each row.
globalThis.sdata.mouseProp = [
  { ID: 1, Name: '1级鼠标', Res: 'sb-1', ClickCount: 0, Attack: 1, Info: '伤害*1' },
  { ID: 2, Name: '2级鼠标', Res: 'sb-2', ClickCount: 100, Attack: 2, Info: '伤害*2' },
  { ID: 3, Name: '3级鼠标', Res: 'sb-3', ClickCount: 500, Attack: 3.5, Info: '伤害*3.5' },
  { ID: 4, Name: '4级鼠标', Res: 'sb-4', ClickCount: 1000, Attack: 5, Info: '伤害*5' },
  { ID: 5, Name: '5级鼠标', Res: 'sb-5', ClickCount: 2000, Attack: 7.5, Info: '伤害*7.5' },
  { ID: 6, Name: '6级鼠标', Res: 'sb-6', ClickCount: 3000, Attack: 10, Info: '伤害*10' },
  { ID: 7, Name: '7级鼠标', Res: 'sb-7', ClickCount: 5000, Attack: 12.5, Info: '伤害*12.5' },
];

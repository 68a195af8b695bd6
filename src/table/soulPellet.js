// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// `Effect` is an amount to add, not a factor, and `Info` repeats it as text: row 3 has 0.22 and
// '点击+0.22'. A change to one needs the same change to the other. The number in `Name` and in `Res`
// is the ID, while the word after it changes at rows 9 and 18. The first effects are fractions, so
// their sums can carry rounding errors: 0.05 + 0.1 gives 0.15000000000000002 and needs rounding
// before it is shown.
globalThis.sdata.soulPellet = [
  { ID: 1, Name: '1级修狗丹', Res: 'dy_1', Effect: 0.05, Info: '点击+0.05' },
  { ID: 2, Name: '2级修狗丹', Res: 'dy_2', Effect: 0.1, Info: '点击+0.1' },
  { ID: 3, Name: '3级修狗丹', Res: 'dy_3', Effect: 0.22, Info: '点击+0.22' },
  { ID: 4, Name: '4级修狗丹', Res: 'dy_4', Effect: 0.5, Info: '点击+0.5' },
  { ID: 5, Name: '5级修狗丹', Res: 'dy_5', Effect: 0.85, Info: '点击+0.85' },
  { ID: 6, Name: '6级修狗丹', Res: 'dy_6', Effect: 1.8, Info: '点击+1.8' },
  { ID: 7, Name: '7级修狗丹', Res: 'dy_7', Effect: 4, Info: '点击+4' },
  { ID: 8, Name: '8级修狗丹', Res: 'dy_8', Effect: 10, Info: '点击+10' },
  { ID: 9, Name: '9级卡卡丹', Res: 'dy_9', Effect: 38, Info: '点击+38' },
  { ID: 10, Name: '10级卡卡丹', Res: 'dy_10', Effect: 79, Info: '点击+79' },
  { ID: 11, Name: '11级卡卡丹', Res: 'dy_11', Effect: 268, Info: '点击+268' },
  { ID: 12, Name: '12级卡卡丹', Res: 'dy_12', Effect: 535, Info: '点击+535' },
  { ID: 13, Name: '13级卡卡丹', Res: 'dy_13', Effect: 1275, Info: '点击+1275' },
  { ID: 14, Name: '14级卡卡丹', Res: 'dy_14', Effect: 3288, Info: '点击+3288' },
  { ID: 15, Name: '15级卡卡丹', Res: 'dy_15', Effect: 7522, Info: '点击+7522' },
  { ID: 16, Name: '16级卡卡丹', Res: 'dy_16', Effect: 15000, Info: '点击+15000' },
  { ID: 17, Name: '17级卡卡丹', Res: 'dy_17', Effect: 36400, Info: '点击+36400' },
  { ID: 18, Name: '18级野人丹', Res: 'dy_18', Effect: 78910, Info: '点击+78910' },
  { ID: 19, Name: '19级野人丹', Res: 'dy_19', Effect: 142000, Info: '点击+142000' },
  { ID: 20, Name: '20级野人丹', Res: 'dy_20', Effect: 245000, Info: '点击+245000' },
];

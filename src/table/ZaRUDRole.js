// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// The rows are sorted by `Lv` without gaps, so level n is at index n - 1. The last row has no
// `UpExp`, as no level follows it; a comparison such as `exp >= undefined` is false. A new `Icon`
// starts at levels 4, 8, 12, 16 and 20, and exactly these rows have the sound 'change' and a new
// `Width` and `Height`; level 1 has 'ready' and the others 'up'. `AtkSound` does not follow the
// icon everywhere: it stays 'blade' at level 12 and 'magic' at level 20. Moving an icon to another
// level means moving its sound and size, too.
globalThis.sdata.ZaRUDRole = [
  { Lv: 1, Hp: 30, Atk: 5, UpExp: 10, Icon: 'role_1', Sound: 'ready', AtkSound: 'bat', Width: 80, Height: 116 },
  { Lv: 2, Hp: 45, Atk: 8, UpExp: 20, Icon: 'role_1', Sound: 'up', AtkSound: 'bat', Width: 80, Height: 116 },
  { Lv: 3, Hp: 60, Atk: 12, UpExp: 35, Icon: 'role_1', Sound: 'up', AtkSound: 'bat', Width: 80, Height: 116 },
  { Lv: 4, Hp: 80, Atk: 18, UpExp: 55, Icon: 'role_2', Sound: 'change', AtkSound: 'hammer', Width: 84, Height: 124 },
  { Lv: 5, Hp: 100, Atk: 26, UpExp: 80, Icon: 'role_2', Sound: 'up', AtkSound: 'hammer', Width: 84, Height: 124 },
  { Lv: 6, Hp: 125, Atk: 38, UpExp: 110, Icon: 'role_2', Sound: 'up', AtkSound: 'hammer', Width: 84, Height: 124 },
  { Lv: 7, Hp: 150, Atk: 55, UpExp: 145, Icon: 'role_2', Sound: 'up', AtkSound: 'hammer', Width: 84, Height: 124 },
  { Lv: 8, Hp: 210, Atk: 80, UpExp: 185, Icon: 'role_3', Sound: 'change', AtkSound: 'blade', Width: 90, Height: 132 },
  { Lv: 9, Hp: 290, Atk: 120, UpExp: 230, Icon: 'role_3', Sound: 'up', AtkSound: 'blade', Width: 90, Height: 132 },
  { Lv: 10, Hp: 400, Atk: 180, UpExp: 280, Icon: 'role_3', Sound: 'up', AtkSound: 'blade', Width: 90, Height: 132 },
  { Lv: 11, Hp: 540, Atk: 250, UpExp: 335, Icon: 'role_3', Sound: 'up', AtkSound: 'blade', Width: 90, Height: 132 },
  { Lv: 12, Hp: 740, Atk: 320, UpExp: 395, Icon: 'role_4', Sound: 'change', AtkSound: 'blade', Width: 96, Height: 140 },
  { Lv: 13, Hp: 920, Atk: 400, UpExp: 455, Icon: 'role_4', Sound: 'up', AtkSound: 'blade', Width: 96, Height: 140 },
  { Lv: 14, Hp: 950, Atk: 480, UpExp: 520, Icon: 'role_4', Sound: 'up', AtkSound: 'blade', Width: 96, Height: 140 },
  { Lv: 15, Hp: 980, Atk: 570, UpExp: 590, Icon: 'role_4', Sound: 'up', AtkSound: 'blade', Width: 96, Height: 140 },
  { Lv: 16, Hp: 1010, Atk: 670, UpExp: 660, Icon: 'role_5', Sound: 'change', AtkSound: 'magic', Width: 102, Height: 148 },
  { Lv: 17, Hp: 1050, Atk: 780, UpExp: 735, Icon: 'role_5', Sound: 'up', AtkSound: 'magic', Width: 102, Height: 148 },
  { Lv: 18, Hp: 1090, Atk: 900, UpExp: 810, Icon: 'role_5', Sound: 'up', AtkSound: 'magic', Width: 102, Height: 148 },
  { Lv: 19, Hp: 1140, Atk: 1050, UpExp: 890, Icon: 'role_5', Sound: 'up', AtkSound: 'magic', Width: 102, Height: 148 },
  { Lv: 20, Hp: 1200, Atk: 1250, Icon: 'role_6', Sound: 'change', AtkSound: 'magic', Width: 106, Height: 154 },
];

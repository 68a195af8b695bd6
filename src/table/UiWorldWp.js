// biome-ignore-all format: one row per line
globalThis.sdata = globalThis.sdata || {};
// `Type` decides which other fields a row has: types 1 and 2 carry `Atk`, sizes, `Skin` and `Act`,
// type 3 carries `Hp`, and type 4 carries no values of its own beyond `Coin: 0`. `AddHp` is
// missing in row 9, so a reader must cope with `undefined`. Rows 4, 11 and 12 have `Coin: 0`
// together with `Exchange`, whose entries join the ID of a type 4 row and a number: '16&8' is row
// 16 with 8. Renumbering the type 4 rows therefore breaks these strings.
globalThis.sdata.UiWorldWp = [
  { ID: 1, Name: '木剑', Type: 1, Res: 'wp1', Coin: 50, Atk: 10, Width: 100, Height: 80, Skin: 'jian', Act: 'jian' },
  { ID: 2, Name: '铁剑', Type: 1, Res: 'wp2', Coin: 300, Atk: 25, Width: 100, Height: 90, Skin: 'jian', Act: 'jian' },
  { ID: 3, Name: '螺旋剑', Type: 1, Res: 'wp3', Coin: 2000, Atk: 60, Width: 100, Height: 90, Skin: 'luoxuanjian', Act: 'luoxuanjian' },
  { ID: 4, Name: '熔岩巨剑', Type: 1, Res: 'wp4', Coin: 0, Exchange: ['16&8', '15&4'], Atk: 160, Width: 120, Height: 110, Skin: 'luoxuanjian', Act: 'luoxuanjian' },
  { ID: 5, Name: '猎弓', Type: 2, Res: 'wp5', Coin: 350, Atk: 12, Width: 70, Height: 24, Skin: 'gong', Act: 'gong' },
  { ID: 6, Name: '连弩', Type: 2, Res: 'wp6', Coin: 1200, Atk: 28, Width: 70, Height: 24, Skin: 'nu', Act: 'nu' },
  { ID: 7, Name: '火枪', Type: 2, Res: 'wp7', Coin: 6000, Atk: 75, Width: 70, Height: 24, Skin: 'qiang', Act: 'qiang' },
  { ID: 8, Name: '转轮炮', Type: 2, Res: 'wp8', Coin: 9000, Atk: 100, Width: 80, Height: 28, Skin: 'qiang', Act: 'qiang' },
  { ID: 9, Name: '布甲', Type: 3, Res: 'cloth', Coin: 400, Hp: 80 },
  { ID: 10, Name: '精钢甲', Type: 3, Res: 'iron', Coin: 5000, Hp: 260, AddHp: 1 },
  { ID: 11, Name: '白骨甲', Type: 3, Res: 'bone', Coin: 0, Exchange: ['14&30', '13&4'], Hp: 180, AddHp: 1 },
  { ID: 12, Name: '龙鳞甲', Type: 3, Res: 'dragon', Coin: 0, Exchange: ['16&9', '15&5'], Hp: 400, AddHp: 2 },
  { ID: 13, Name: '尸牙', Type: 4, Res: 'tooth', Coin: 0 },
  { ID: 14, Name: '白骨', Type: 4, Res: 'bones', Coin: 0 },
  { ID: 15, Name: '王冠宝石', Type: 4, Res: 'ruby', Coin: 0 },
  { ID: 16, Name: '龙鳞', Type: 4, Res: 'scale', Coin: 0 },
];

/*
 * Looks up each data table by name in the global `sdata` object and wraps its rows in a `Table`,
 * which indexes them by a key column. The first read of `TableMgr.inst` runs all field
 * initializers, and each of them calls `registerTable2`, so `sdata` must be filled by then. The
 * row types are imported with `import type` and vanish at run time: they describe the rows but
 * don't check them. The tables share their row arrays with `sdata`, and an index isn't rebuilt if
 * such an array changes later.
 */
import type * as cardBattle from './rows/cardBattle.ts';
import type * as chemistry from './rows/chemistry.ts';
import type * as chineseFishing from './rows/chineseFishing.ts';
import type * as darevoriReziv from './rows/darevoriReziv.ts';
import type * as dav from './rows/dav.ts';
import type * as douLuo from './rows/douLuo.ts';
import type * as duVu from './rows/duVu.ts';
import type * as hjmWorld from './rows/hjmWorld.ts';
import type * as mining from './rows/mining.ts';
import type { Row } from './rows/Row.ts';
import type * as razorora from './rows/razorora.ts';
import type * as rirUzav from './rows/rirUzav.ts';
import type * as rivivuZivo from './rows/rivivuZivo.ts';
import type * as school from './rows/school.ts';
import type * as vaviVivo from './rows/vaviVivo.ts';
import type * as zaRUD from './rows/zaRUD.ts';
import type * as zavIrov from './rows/zavIrov.ts';
import type * as zezOzovud from './rows/zezOzovud.ts';
import type * as zovaraZuz from './rows/zovaraZuz.ts';
import { Table } from './Table.ts';

/**
 * This must be a `var`. TypeScript doesn't add a global `let` or `const` to the type of
 * `globalThis`, so `globalThis.sdata` wouldn't compile.
 */
declare global {
  /** Rows by table name. The table files fill it when they run. */
  var sdata: object | undefined;
}

/**
 * All data tables. The types in `rows/` declare the columns that games use, one file per game. To use another column,
 * add it there.
 */
export class TableMgr {
  private static _inst: TableMgr | null = null;

  /** Don't use this before the table files have run. */
  static get inst(): TableMgr {
    // The instance is kept, so its tables are built just once. If `sdata` is still undefined at
    // this moment, all tables stay empty, even if the files run afterwards.
    TableMgr._inst ??= new TableMgr();
    return TableMgr._inst;
  }

  /**
   * The key is the level here, so `getData(5)` returns the row whose `Level` is 5.
   */
  readonly sys_roleLevel = this.registerTable2<{ readonly Level: number }>('RoleLevel', 'Level');
  readonly sys_fogEnemy = this.registerTable2<cardBattle.FogEnemy>('FogEnemy');
  /**
   * Only the columns that the shared `Row` type declares can be read from this table without a
   * type error.
   */
  readonly sys_enemyFighting = this.registerTable2<Row>('EnemyFighting');
  readonly sys_roleFighting = this.registerTable2<Row>('RoleFighting');
  readonly sys_gunShoot = this.registerTable2<Row>('GunShoot');
  /**
   * These rows have no `ID`. With the default key column, all of them would be indexed under the
   * text 'undefined', and `getData(1)` would find nothing.
   */
  readonly sys_roleLevelCard = this.registerTable2<cardBattle.RoleLevelCard>('RoleLevelCard', 'Level');
  readonly sys_roleVillager = this.registerTable2<cardBattle.RoleVillager>('RoleVillager');
  readonly sys_roleVillagerSkill = this.registerTable2<cardBattle.RoleVillagerSkill>('RoleVillagerSkill');

  readonly sys_Fish = this.registerTable2<vaviVivo.Fish>('Fish');
  readonly sys_FishMap = this.registerTable2<vaviVivo.FishMap>('FishMap');
  readonly sys_FishMethods = this.registerTable2<vaviVivo.FishMethod>('FishMethods');
  readonly sys_FishRod = this.registerTable2<vaviVivo.FishRod>('FishRod');
  readonly sys_FishRole = this.registerTable2<vaviVivo.FishRole>('FishRole');

  readonly sys_GodPet = this.registerTable2<zezOzovud.GodPet>('GodPet');
  readonly sys_Mineral = this.registerTable2<zezOzovud.Mineral>('Mineral');
  readonly sys_Weapon = this.registerTable2<zezOzovud.Weapon>('Weapon');
  readonly sys_Food = this.registerTable2<zezOzovud.Food>('Food');
  readonly sys_Exchange = this.registerTable2<zezOzovud.Exchange>('Exchange');

  readonly sys_MaoGun = this.registerTable2<dav.MaoGun>('MaoGun');
  readonly sys_MaoBullet = this.registerTable2<dav.MaoBullet>('MaoBullet');
  readonly sys_Clothing = this.registerTable2<dav.Clothing>('Clothing');
  readonly sys_Helmet = this.registerTable2<dav.Helmet>('Helmet');
  /**
   * The row type can have any name, as here, but the string has to be the table's name in `sdata`.
   */
  readonly sys_Package = this.registerTable2<dav.Backpack>('Package');
  readonly sys_Accessory = this.registerTable2<dav.Accessory>('Accessory');
  readonly sys_Drug = this.registerTable2<dav.Drug>('Drug');
  readonly sys_Missile = this.registerTable2<Row>('Missile');
  readonly sys_Goods = this.registerTable2<dav.MaoGoods>('Goods');
  readonly sys_MaoBoss = this.registerTable2<dav.MaoBoss>('MaoBoss');

  readonly sys_XianLevel = this.registerTable2<zavIrov.XianLevel>('XianLevel');
  readonly sys_XianProp = this.registerTable2<zavIrov.XianProp>('XianProp');
  readonly sys_XianSkill = this.registerTable2<zavIrov.XianSkill>('XianSkill');
  readonly sys_MapEnemy = this.registerTable2<zavIrov.MapEnemy>('MapEnemy');

  readonly sys_DLweapon = this.registerTable2<douLuo.DLweapon>('DLweapon');
  readonly sys_DLhun = this.registerTable2<douLuo.DLhun>('DLhun');
  readonly sys_DLguai = this.registerTable2<douLuo.DLguai>('DLguai');

  readonly sys_AnnoRole = this.registerTable2<razorora.AnnoRole>('AnnoRole');
  readonly sys_AnnoSkill = this.registerTable2<razorora.AnnoSkill>('AnnoSkill');

  readonly sys_DuVuAttributes = this.registerTable2<duVu.DuVuAttribute>('DuVuAttributes');
  readonly sys_DuVuSkill = this.registerTable2<duVu.DuVuSkill>('DuVuSkill');

  /**
   * The spelling is part of the lookup. Changing it in this string alone would leave the table
   * empty and log an error.
   */
  readonly sys_ShoolGoods = this.registerTable2<school.SchoolGoods>('ShoolGoods');
  readonly sys_SchoolMap = this.registerTable2<school.SchoolMap>('SchoolMap');
  readonly sys_SchoolMonster = this.registerTable2<school.SchoolMonster>('SchoolMonster');

  readonly sys_RirUzav = this.registerTable2<rirUzav.RirUzavFish>('RirUzav');
  readonly sys_RirUzavRod = this.registerTable2<rirUzav.RirUzavRod>('RirUzavRod');
  readonly sys_RirUzavSkill = this.registerTable2<rirUzav.RirUzavSkill>('RirUzavSkill');
  readonly sys_RirUzavMap = this.registerTable2<rirUzav.RirUzavMap>('RirUzavMap');
  readonly sys_RirUzavSkin = this.registerTable2<rirUzav.RirUzavSkin>('RirUzavSkin');
  readonly sys_RirUzavRealm = this.registerTable2<rirUzav.RirUzavRealm>('RirUzavRealm');

  readonly sys_ChemicalsMenu = this.registerTable2<chemistry.ChemicalsMenu>('ChemicalsMenu');
  readonly sys_Chemicals = this.registerTable2<chemistry.Chemical>('Chemicals');
  readonly sys_Equipment = this.registerTable2<chemistry.Equipment>('Equipment');
  readonly sys_TestTemplate = this.registerTable2<chemistry.TestTemplate>('TestTemplate');
  readonly sys_Reaction = this.registerTable2<chemistry.Reaction>('Reaction');

  readonly sys_ChineseFish = this.registerTable2<chineseFishing.ChineseFish>('ChineseFish');
  readonly sys_ChineseProp = this.registerTable2<chineseFishing.ChineseProp>('ChineseProp');
  readonly sys_ChineseLevel = this.registerTable2<chineseFishing.ChineseLevel>('ChineseLevel', 'Level');

  /**
   * The key column is `Lv`, so `getData(2)` finds the row whose `Lv` is 2.
   */
  readonly sys_ZaRUDRole = this.registerTable2<zaRUD.ZaRUDRole>('ZaRUDRole', 'Lv');
  readonly sys_ZaRUDPet = this.registerTable2<zaRUD.ZaRUDPet>('ZaRUDPet');
  readonly sys_ZaRUDMonster = this.registerTable2<zaRUD.ZaRUDMonster>('ZaRUDMonster');

  readonly sys_UiWorldLevelWnd = this.registerTable2<darevoriReziv.UiWorldLevelWnd>('UiWorldLevelWnd');
  readonly sys_UiWorldLevel = this.registerTable2<darevoriReziv.UiWorldLevel>('UiWorldLevel');
  readonly sys_UiWorldMonster = this.registerTable2<darevoriReziv.UiWorldMonster>('UiWorldMonster');
  readonly sys_UiWorldWp = this.registerTable2<darevoriReziv.UiWorldWp>('UiWorldWp');

  readonly sys_RivivuZivoBoxWeight = this.registerTable2<rivivuZivo.BoxLevelWeights>('RivivuZivoBoxWeight');
  readonly sys_RivivuZivoBox = this.registerTable2<rivivuZivo.RivivuZivoBox>('RivivuZivoBox');
  readonly sys_RivivuZivoGoods = this.registerTable2<rivivuZivo.RivivuZivoGoods>('RivivuZivoGoods');
  readonly sys_RivivuZivoEq = this.registerTable2<rivivuZivo.RivivuZivoEq>('RivivuZivoEq');
  readonly sys_RivivuZivoGameLevel =
    this.registerTable2<rivivuZivo.RivivuZivoGameLevel>('RivivuZivoGameLevel');
  readonly sys_RivivuZivoRoleLevel =
    this.registerTable2<rivivuZivo.RivivuZivoRoleLevel>('RivivuZivoRoleLevel');
  /**
   * A `PayType` above 2 is an `ID` in `sys_RivivuZivoGoods`. The rows aren't sorted by `ID`, so
   * find a skin with `getData`, not by its position in `getArr()`.
   */
  readonly sys_RivivuZivoRoleSkin = this.registerTable2<rivivuZivo.RivivuZivoRoleSkin>('RivivuZivoRoleSkin');

  readonly sys_MiningTools = this.registerTable2<mining.MiningTool>('MiningTools');
  readonly sys_MiningOre = this.registerTable2<mining.MiningOre>('MiningOre');

  readonly sys_HjmWorldOre = this.registerTable2<hjmWorld.HjmWorldOre>('HjmWorldOre');
  /**
   * The ids at the start of `Drop` and `Material` entries, and of `Resource` in `sys_HjmWorldOre`,
   * refer to rows of this table. Removing a row can therefore break other tables, and also other
   * rows of this one.
   */
  readonly sys_HjmWorldTool = this.registerTable2<hjmWorld.HjmWorldTool>('HjmWorldTool');
  readonly sys_HjmWorldMapItem = this.registerTable2<hjmWorld.HjmWorldMapItem>('HjmWorldMapItem');

  readonly UpClickEnemy = this.registerTable2<zovaraZuz.UpClickEnemy>('UpClickEnemy');
  /**
   * Names are case-sensitive, and this one starts with a small letter in `sdata` too.
   */
  readonly soulPellet = this.registerTable2<zovaraZuz.SoulPellet>('soulPellet');
  readonly mouseProp = this.registerTable2<zovaraZuz.MouseProp>('mouseProp');
  readonly ZovaraZuzEnemy = this.registerTable2<zovaraZuz.ZovaraZuzEnemy>('ZovaraZuzEnemy');
  readonly playerLeve = this.registerTable2<zovaraZuz.PlayerLevel>('playerLeve');
  readonly soulPelletEating = this.registerTable2<zovaraZuz.SoulPelletEating>('soulPelletEating');
  readonly weaponEating = this.registerTable2<zovaraZuz.WeaponEating>('weaponEating');

  /**
   * Field initializers can call this method although it is declared below them, because methods
   * are on the prototype before an instance is created. `R` can't be inferred from the arguments,
   * so each call has to name its row type.
   */
  private registerTable2<R extends object>(name: string, keyName = 'ID'): Table<R> {
    // `Reflect.get` returns `any`, so nothing checks that the rows really fit `R`. It throws if
    // its target isn't an object, hence the `{}` for an undefined `sdata`.
    const rows: R[] | undefined = Reflect.get(globalThis.sdata ?? {}, name);
    // A missing table is only logged, so the other tables still work. In this one, `getData`
    // returns undefined and `getArr` an empty array.
    if (!rows) console.error('table not found', name);
    // If several rows have the same key, `getData` returns the last one, while `getArr` and
    // `length` still include them all.
    return new Table<R>(rows ?? [], keyName);
  }
}

// Speeds are pixels a step; GRAVITY is that of `#shell/map/fall`.
export const SPEED_PLAYER = 4;
export const SPEED_MONSTER = 2;
export const SPEED_JUMP = -13;
export const SPEED_BULLET = 20;

/** Without armour. */
export const HP_PLAYER = 100;
/** For a video. */
export const COIN_VIDEO = 500;

/** What the player's figure can do. */
export enum UwPlayerAct {
  Idle = 'daiji',
  Move = 'yidong',
  Jump = 'tiao',
  Roll = 'fangun',
  Atk_Jian = 'gongji_jian',
  Atk_Gong = 'gongji_gong',
  Atk_LuoXuan = 'gongji_luoxuanjian',
  Atk_Nu = 'gongji_nu',
  Atk_Qiang = 'gongji_qiang',
  Fallen = 'daodi',
}
/** What armour covers of it. Each piece has the armour's name and that of its place. */
export const ARMOUR_SLOTS = ['trunk', 'skirt', 'nearArm', 'farArm'] as const;
/** A weapon's row ends the name of its attack. */
export const ATTACK_ANIMATION_PREFIX = 'gongji_';

export enum UwMonsterAct {
  Idle = 'daiji',
  Move = 'yidong',
  Atk = 'gongji',
}

/** What a button asks of the player. */
export enum UwButtonKind {
  BtnAtk = 0,
  BtnJump = 1,
  BtnRoll = 2,
  BtnHp = 3,
}

/** The buildings at home, by the names of their places on the map. */
export enum UwBuilding {
  Shop = 'jz_shop',
  Level = 'jz_level',
}

/** The column `Type` of the goods. */
export enum UwGoodsType {
  /** A melee weapon. */
  JZ = 1,
  /** A ranged one: what it shoots flies. */
  YC = 2,
  /** Armour. */
  CD = 3,
  /** A material, only good for exchange. */
  HC = 4,
}

/** Whose blow it is. */
export enum UwCamp {
  My = 0,
  Other = 1,
}

/** The column `Type` of the monsters. */
export const BOSS_TYPE = 2;

// Speeds are in px per step. The gravity for jumps and projectiles is `GRAVITY` from `#shell/map/fall`.
export const SPEED_PLAYER = 4;
export const SPEED_MONSTER = 2;
export const SPEED_JUMP = -13;
export const SPEED_BULLET = 20;

/** Maximum hit points without armour. */
export const HP_PLAYER = 100;
/** Coins for watching a video. */
export const COIN_VIDEO = 500;

/** Animations of the player. There is one attack for each kind of weapon. */
export enum UwPlayerAct {
  Idle = 'daiji',
  Move = 'yidong',
  Jump = 'tiao',
  Roll = 'fangun',
  /** Sword. */
  Atk_Jian = 'gongji_jian',
  /** Bow. */
  Atk_Gong = 'gongji_gong',
  /** Spiral sword. */
  Atk_LuoXuan = 'gongji_luoxuanjian',
  /** Crossbow. */
  Atk_Nu = 'gongji_nu',
  /** Gun. */
  Atk_Qiang = 'gongji_qiang',
  Fallen = 'daodi',
}
/** Slots of the player's figure that show armour. The picture for a slot is called `<armour>/<slot>`. */
export const ARMOUR_SLOTS = ['trunk', 'skirt', 'nearArm', 'farArm'] as const;
/** Start of the name of an attack animation. The weapon's column `Act` is the rest. */
export const ATTACK_ANIMATION_PREFIX = 'gongji_';

export enum UwMonsterAct {
  Idle = 'daiji',
  Move = 'yidong',
  Atk = 'gongji',
}

/** Sent with `MVC_UIWORD_EVENT` when a button is pressed. */
export enum UwButtonKind {
  BtnAtk = 0,
  BtnJump = 1,
  BtnRoll = 2,
  BtnHp = 3,
}

/** Buildings in the fort. The values are names of parts of the map. */
export enum UwBuilding {
  Shop = 'jz_shop',
  Level = 'jz_level',
}

/** Column `Type` of the item table. */
export enum UwGoodsType {
  /** Melee weapon. */
  JZ = 1,
  /** Ranged weapon, which shoots projectiles. */
  YC = 2,
  /** Armour. */
  CD = 3,
  /** Material, used to pay in the shop. */
  HC = 4,
}

/** The side that attacks. */
export enum UwCamp {
  /** The player. */
  My = 0,
  /** The monsters. */
  Other = 1,
}

/** Value of the column `Type` in the monster table for bosses. */
export const BOSS_TYPE = 2;

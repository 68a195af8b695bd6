/** The two ways through the school. */
export enum SchoolGameMode {
  /** Rooms hold oddities; the player marks what he has seen in the room list. */
  GameMode0 = 0,
  /** Rooms hold monsters and the goods that the task asks for. */
  GameMode1 = 1,
}

/** The column "Type" of the maps; those of rooms are named as the doors that lead there. */
export enum SchoolMapType {
  Home = 0,
  HallWay = 1,
  Cs = 2,
  Js = 3,
  Yl = 4,
  Cc = 5,
}

/** The column "Type" of the goods. */
export enum SchoolGoodsType {
  Goods_Gun = 0,
  Goods_Dress = 1,
  Goods_Drug = 2,
  Goods_Sell = 3,
  Goods_Misc = 4,
}

/** What can be odd: the same in every room, and the numbers of the pages "yc0" to "yc7" of their maps. */
export enum SchoolAbnormal {
  /** A clock runs back. */
  Abnormal_0 = 0,
  /** There is a hand too many. */
  Abnormal_1 = 1,
  /** A shadow is of somebody else. */
  Abnormal_2 = 2,
  /** Something makes a noise; the only one that is heard, too. */
  Abnormal_3 = 3,
  /** Something stands on the ceiling. */
  Abnormal_4 = 4,
  /** Somebody stares from a frame. */
  Abnormal_5 = 5,
  /** Steps lead up a wall. */
  Abnormal_6 = 6,
  /** Things float. */
  Abnormal_7 = 7,
}

/** The kinds of doors, as they stand in the doors' names. Those of rooms are named as their maps' types. */
export const SchoolDoorKind = {
  Door_start: 'start',
  Door_Ct: 'Ct',
  Door_Cs: 'Cs',
  Door_Js: 'Js',
  Door_Yl: 'Yl',
  Door_Cc: 'Cc',
} as const;

/** What the player's figure does. */
export const SchoolPlayerAct = { Idle: 'stand', Walk: 'run' } as const;

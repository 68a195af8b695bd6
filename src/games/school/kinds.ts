/** The task of a run. */
export enum SchoolGameMode {
  /** Find anomalies and mark them in the room list. */
  GameMode0 = 0,
  /** Search the rooms for diary pages. Some rooms have monsters. */
  GameMode1 = 1,
}

/**
 * The column `Type` of the map table: the porter's lodge, the hallway, toilets (`Cs`), classrooms (`Js`), the infirmary
 * (`Yl`) and the storeroom (`Cc`). The abbreviations are also in the names of the doors.
 */
export enum SchoolMapType {
  Home = 0,
  HallWay = 1,
  Cs = 2,
  Js = 3,
  Yl = 4,
  Cc = 5,
}

/** The column `Type` of the goods table: guns, clothes, food and medicine, goods to sell, and diary pages. */
export enum SchoolGoodsType {
  Goods_Gun = 0,
  Goods_Dress = 1,
  Goods_Drug = 2,
  Goods_Sell = 3,
  Goods_Misc = 4,
}

/** The anomalies. Every room can have each of them. The controllers `yc0` to `yc7` of the room maps show them. */
export enum SchoolAbnormal {
  /** A clock runs backwards. */
  Abnormal_0 = 0,
  /** An arm sticks out of a piece of furniture. */
  Abnormal_1 = 1,
  /** An object has the shadow of a monster. */
  Abnormal_2 = 2,
  /** An object trembles and makes a noise. */
  Abnormal_3 = 3,
  /** A piece of furniture is upside down on the ceiling. */
  Abnormal_4 = 4,
  /** A face stares out of a picture or mirror. */
  Abnormal_5 = 5,
  /** Footprints lead up a wall. */
  Abnormal_6 = 6,
  /** Objects float in the air. */
  Abnormal_7 = 7,
}

/** The kind of a door is part of its name, for example `door_Js_1_2`. `Ct` is a locked staircase, the others are rooms. */
export const SchoolDoorKind = {
  Door_start: 'start',
  Door_Ct: 'Ct',
  Door_Cs: 'Cs',
  Door_Js: 'Js',
  Door_Yl: 'Yl',
  Door_Cc: 'Cc',
} as const;

/** Animations of the player's figure. */
export const SchoolPlayerAct = { Idle: 'stand', Walk: 'run' } as const;

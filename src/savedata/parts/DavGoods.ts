import type { MaoGoods, MaoGun } from '#core/rows/dav';
import type { Table } from '#core/Table';
import { TableMgr } from '#core/TableMgr';
import type { TypedStack } from '../stacks.ts';

/** The types of goods in the backpack and the warehouse. Each type has its own table. */
export enum MaoGoodsType {
  /** Guns. */
  Goods_qx,
  /** Bullets. */
  Goods_zd,
  /** Clothing. */
  Goods_yf,
  /** Helmets. */
  Goods_tk,
  /** Backpacks. */
  Goods_bb,
  /** Accessories. */
  Goods_pj,
  /** Drugs. */
  Goods_yp,
  /** Goods to sell. */
  Goods_bm,
  /** Number of types. */
  Goods_End,
}

/** The accessory slots of a gun. */
export enum MaoAccType {
  /** Sight. */
  Acc_mj,
  /** Muzzle. */
  Acc_qk,
  /** Magazine. */
  Acc_dx,
  /** Grip. */
  Acc_wb,
  /** Stock. */
  Acc_qt,
  /** Number of slots. */
  Acc_End,
}

export enum MaoEquipSlot {
  Gun_1,
  Gun_2,
  Clothing,
  Helmet,
  Package,
}

/** Maximum weight of the goods in the backpack. An equipped backpack from the shop increases it. */
export const BagWeight = 200;

/** An equipped gun. */
export class MaoGunRecord {
  /** Ids of the accessories, by `MaoAccType`. */
  readonly Accessorys: (number | null)[] = [];
  /** The gun's table row at the time when it was equipped. */
  readonly GunData: MaoGun;
  /** Bullets in the gun. Stored, so that they are still there if the game is closed during a raid. */
  rounds?: number;

  constructor(readonly ID: number) {
    this.GunData = TableMgr.inst.sys_MaoGun.getData(ID)!;
  }
}

/** Equipped items. An empty slot is missing, null or 0. */
export interface MaoEquipRecord {
  Gun_1?: MaoGunRecord | null;
  Gun_2?: MaoGunRecord | null;
  HelmetID?: number;
  ClothingID?: number;
  /** Id of the backpack. */
  PackageID?: number;
}

/** The player's backpack, with the goods for a raid. */
export interface MaoPackage {
  weightMax: number;
  /** Weight of all goods in the backpack. */
  weightHas: number;
  goods: TypedStack[];
}

/** Returns the table for a type of goods, or null for an unknown type. */
export function getMaoGoodsTable(type: MaoGoodsType): Table<MaoGoods> | null {
  const tables = TableMgr.inst;
  // In the order of the values of `MaoGoodsType`.
  const byType: readonly Table<MaoGoods>[] = [
    tables.sys_MaoGun,
    tables.sys_MaoBullet,
    tables.sys_Clothing,
    tables.sys_Helmet,
    tables.sys_Package,
    tables.sys_Accessory,
    tables.sys_Drug,
    tables.sys_Goods,
  ];
  return byType[type] ?? null;
}

/** Returns the table row of an item, or null if there is none. */
export function getMaoGoodsRow(type: MaoGoodsType, id: number): MaoGoods | null {
  return getMaoGoodsTable(type)?.getData(id) ?? null;
}

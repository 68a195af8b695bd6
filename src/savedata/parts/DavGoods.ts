import type { MaoGoods, MaoGun } from '#core/rows/dav';
import type { Table } from '#core/Table';
import { TableMgr } from '#core/TableMgr';
import type { TypedStack } from '../stacks.ts';

/** The types of the stacks in package and warehouse: each has a table of its own. */
export enum MaoGoodsType {
  /** Guns. */
  Goods_qx,
  /** Bullets. */
  Goods_zd,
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
  /** How many types there are. */
  Goods_End,
}

/** The places of a gun's accessories. */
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
  /** How many there are. */
  Acc_End,
}

export enum MaoEquipSlot {
  Gun_1,
  Gun_2,
  Clothing,
  Helmet,
  Package,
}

/** What can be carried without a backpack. */
export const BagWeight = 200;

/** A worn gun. */
export class MaoGunRecord {
  /** The ids of its accessories by `MaoAccType`. */
  readonly Accessorys: (number | null)[] = [];
  /** The gun's row as it was when the gun was put on. */
  readonly GunData: MaoGun;
  /** The bullets in it: those of a raid come back, also when the game was closed in the middle. */
  rounds?: number;

  constructor(readonly ID: number) {
    this.GunData = TableMgr.inst.sys_MaoGun.getData(ID)!;
  }
}

/** What is worn. An empty slot has no field, null or 0. */
export interface MaoEquipRecord {
  Gun_1?: MaoGunRecord | null;
  Gun_2?: MaoGunRecord | null;
  HelmetID?: number;
  ClothingID?: number;
  PackageID?: number;
}

/** What is carried into a raid. */
export interface MaoPackage {
  weightMax: number;
  weightHas: number;
  goods: TypedStack[];
}

/** All goods of a type, or null when there is no such type. */
export function getMaoGoodsTable(type: MaoGoodsType): Table<MaoGoods> | null {
  const tables = TableMgr.inst;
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

/** The row of some goods, or null where there is none. */
export function getMaoGoodsRow(type: MaoGoodsType, id: number): MaoGoods | null {
  return getMaoGoodsTable(type)?.getData(id) ?? null;
}

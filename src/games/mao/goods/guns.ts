import type { MaoGoods, MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';

/** Values of the column `GunType`. */
export enum GunType {
  /** Assault rifles. */
  Gun_tj,
  /** Submachine guns. */
  Gun_cf,
  /** Sniper rifles. */
  Gun_jj,
  /** Machine guns. */
  Gun_ss,
  /** Shotguns. */
  Gun_sd,
  /** Pistols. */
  Gun_sq,
  /** The number of gun types. */
  Gun_End,
  /** Melee weapons don't use bullets. */
  Melee = 8,
}

export const isMelee = ({ GunType: type }: Pick<MaoGun, 'GunType'>): boolean => type === GunType.Melee;

export const gunTypeNames = ['突击步枪', '冲锋枪', '狙击枪', '机枪', '霰弹枪', '手枪'] as const;

/** Leaves out the gun type, for lists in which all guns have the same type. */
export const nameWithoutGunType = ({ Name }: MaoGoods): string =>
  gunTypeNames.reduce((name, kind) => name.replace(kind, ''), Name);

/** Average damage per second while the trigger is held, including the time to reload. */
export function damagePerSecondOf(gun: MaoGun): number {
  const { Atk, ShootNum, ShootInterval, Magazine, ReloadTime } = gun;
  if (isMelee(gun)) return Atk / ShootInterval;
  const shotsPerMagazine = Math.ceil(Magazine / ShootNum);
  const secondsPerMagazine = shotsPerMagazine * ShootInterval + ReloadTime;
  return (Atk * Magazine) / secondsPerMagazine;
}

/** By `AccessoryType`. */
export const accessoryNames = ['瞄具', '枪口', '弹匣', '握把', '枪托'] as const;

/** Width and height of a shot's flash, by gun type. */
export const GunTypeEffectScale: readonly (readonly [x: number, y: number])[] = [
  [0.5, 0.5],
  [0.7, 0.5],
  [1, 0.3],
  [0.5, 0.5],
  [1, 0.5],
  [0.5, 0.5],
];

/** The highest quality in the shop, in crates and in boxes. Better guns come only from bosses. */
export const TOP_ORDINARY_QUALITY = 5;

/** A random gun of the highest ordinary quality. */
export function pickRandomTopGun(): MaoGun | undefined {
  const topGuns = TableMgr.inst.sys_MaoGun
    .getArr()
    .filter((gun) => gun.Quality === TOP_ORDINARY_QUALITY && !isMelee(gun));
  return topGuns[Utils.MakeRandomInt(topGuns.length)];
}

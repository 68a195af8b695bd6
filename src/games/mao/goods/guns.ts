import type { MaoGoods, MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';

/** What `GunType` says of an arm. */
export enum GunType {
  Gun_tj,
  Gun_cf,
  Gun_jj,
  Gun_ss,
  Gun_sd,
  Gun_sq,
  /** How many kinds of guns there are. */
  Gun_End,
  /** A melee weapon: it uses no bullets. */
  Melee = 8,
}

export const gunTypeNames = ['突击步枪', '冲锋枪', '狙击枪', '机枪', '霰弹枪', '手枪'] as const;

/** A gun's name where its kind is told already; other goods keep theirs. */
export const shortName = ({ Name }: MaoGoods): string =>
  gunTypeNames.reduce((name, kind) => name.replace(kind, ''), Name);

/** What a gun does to its target in a second while it is held, reloading included. Blades are swung twice a second. */
export function firepower({
  GunType: type,
  Atk,
  ShootNum,
  ShootInterval,
  Magazine,
  ReloadTime,
}: MaoGun): number {
  if (type === GunType.Melee) return Atk / ShootInterval;
  const shots = Math.ceil(Magazine / ShootNum);
  return (Atk * Magazine) / (shots * ShootInterval + ReloadTime);
}

/** By accessory type. */
export const accessoryNames = ['瞄具', '枪口', '弹匣', '握把', '枪托'] as const;

/** How wide and high the flash of a shot is, by gun type. */
export const GunTypeEffectScale: readonly (readonly [x: number, y: number])[] = [
  [0.5, 0.5],
  [0.7, 0.5],
  [1, 0.3],
  [0.5, 0.5],
  [1, 0.5],
  [0.5, 0.5],
];

/** The highest quality that shops and crates have. What is better comes from bosses alone. */
export const TOP_ORDINARY_QUALITY = 5;

/** Any gun of the highest ordinary quality. */
export function pickRandomTopGun(): MaoGun | undefined {
  const best = TableMgr.inst.sys_MaoGun
    .getArr()
    .filter(({ Quality, GunType: type }) => Quality === TOP_ORDINARY_QUALITY && type !== GunType.Melee);
  return best[Utils.MakeRandomInt(best.length)];
}

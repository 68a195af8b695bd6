import type { MaoGun } from '#core/rows/dav';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { TypedStack } from '#savedata/stacks';
import { GunType } from './guns.ts';

/** What all soldiers of a raid together take before they fall, and what goes astray. */
export const HARM_OF_RAID = 9000;

/** Guns and blades are goods of one type. */
export const isArm = ({ type }: Pick<TypedStack, 'type'>): boolean => type === MaoGoodsType.Goods_qx;

/** What the cat holds, the first gun first. */
export function heldArms(): MaoGun[] {
  const { Gun_1, Gun_2 } = GameData.inst.WearEq;
  return [Gun_1, Gun_2].flatMap((gun) => gun?.GunData ?? []);
}

export const carriedBullets = ({ Bullet }: Pick<MaoGun, 'Bullet'>): number =>
  GameData.inst.getPackage(MaoGoodsType.Goods_zd, Bullet);

export const storedBullets = ({ Bullet }: Pick<MaoGun, 'Bullet'>): number =>
  GameData.inst.getWarehouse(MaoGoodsType.Goods_zd).find(({ id }) => id === Bullet)?.num ?? 0;

/** How many more bullets the cat had better carry into a raid. */
export function lackingBullets(): number {
  const gun = heldArms().find(({ GunType: type }) => type !== GunType.Melee);
  return gun ? Math.max(0, Math.ceil(HARM_OF_RAID / gun.Atk) - carriedBullets(gun)) : 0;
}

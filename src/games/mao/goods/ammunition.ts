import type { MaoGun } from '#core/rows/dav';
import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { GoodsType } from './GoodsType.ts';
import { isMelee } from './guns.ts';

/** Damage needed to kill all soldiers of a raid, including shots that miss. */
export const DAMAGE_NEEDED_PER_RAID = 9000;

/** Guns and melee weapons have the same type. */
export const isWeapon = ({ type }: Pick<TypedStack, 'type'>): boolean => type === GoodsType.Weapon;

/** The cat's weapons. The first one is in hand when a raid starts. */
export function equippedWeapons(): MaoGun[] {
  const { Gun_1, Gun_2 } = GameData.inst.WearEq;
  return [Gun_1, Gun_2].flatMap((gun) => gun?.GunData ?? []);
}

export const carriedBulletsFor = ({ Bullet }: Pick<MaoGun, 'Bullet'>): number =>
  GameData.inst.getPackage(GoodsType.Bullet, Bullet);

export const storedBulletsFor = ({ Bullet }: Pick<MaoGun, 'Bullet'>): number =>
  GameData.inst.getWarehouse(GoodsType.Bullet).find(({ id }) => id === Bullet)?.num ?? 0;

/** Number of bullets that the cat still needs for a whole raid. */
export function countMissingBullets(): number {
  const gun = equippedWeapons().find((weapon) => !isMelee(weapon));
  if (!gun) return 0;
  const bulletsPerRaid = Math.ceil(DAMAGE_NEEDED_PER_RAID / gun.Atk);
  return Math.max(0, bulletsPerRaid - carriedBulletsFor(gun));
}

import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { GoodsType } from '../../goods/GoodsType.ts';
import { BULLETS_WITH_GUN } from '../weapons/Magazine.ts';

/** Whether the package has enough free weight for an entry. */
export const canCarry = ({ type, id, num }: TypedStack): boolean => GameData.inst.hasRoomFor(type, id, num);

/**
 * Whether a new gun would replace one with accessories. It replaces the first gun if both hands are full. During a
 * raid, the accessories are lost together with the gun.
 */
export function wouldNewGunDestroyAccessories(): boolean {
  const { Gun_1, Gun_2 } = GameData.inst.WearEq;
  if (!Gun_1 || !Gun_2) return false;
  return Gun_1.Accessorys.some((id) => (id ?? 0) > 0);
}

/** Puts an entry of a crate into the package, a gun together with some bullets. Returns false if it is too heavy. */
export function pickUp({ type, id, num }: TypedStack, checkWeight = true): boolean {
  if (!GameData.inst.addMaoGoodsToPackage(type, id, num, checkWeight)) return false;
  SoundMgr.instance.playSound('Dav/getGoods');
  if (type === GoodsType.Weapon)
    GameData.inst.addMaoGoodsToPackage(GoodsType.Bullet, BULLETS_WITH_GUN.id, BULLETS_WITH_GUN.num);
  return true;
}
